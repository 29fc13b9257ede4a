namespace Quorvanel;

/// <summary>A region of the world, which has rooms of its own.</summary>
/// <param name="region">The region's code at the room service.</param>
public sealed record NetworkRegionData(string region)
{
    /// <summary>The ping in milliseconds from which on a region counts as unreachable.</summary>
    public const int UnreachablePing = 700;

    /// <summary>The sprite of the region's flag; null if it has none.</summary>
    public string? icon => region switch
    {
        "asia" => "FlagSG",
        "au" => "FlagAU",
        "cae" => "FlagCA",
        "eu" => "FlagEU",
        "in" => "FlagIn",
        "jp" => "FlagJP",
        "kr" => "FlagKR",
        "ru" or "rue" => "FlagRU",
        "sa" => "FlagBR",
        "us" or "usw" => "FlagUS",
        _ => null,
    };

    public string RegionName => VELocalization.Get($"server_{region}");

    /// <summary>
    /// Returns the sprite of the signal bars for a ping in milliseconds. It is negative if it was never measured.
    /// </summary>
    public static string ConvertPingToSprite(int ping) => ping switch
    {
        < 0 or >= UnreachablePing => "IconSign0",
        < 100 => "IconSign5",
        < 200 => "IconSign4",
        < 300 => "IconSign3",
        < 400 => "IconSign2",
        _ => "IconSign1",
    };
}
