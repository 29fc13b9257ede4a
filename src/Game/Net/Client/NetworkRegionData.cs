namespace Quorvanel;

/// <summary>A part of the world with rooms of its own.</summary>
/// <param name="region">Its code at the room service.</param>
public sealed record NetworkRegionData(string region)
{
    /// <summary>From this many milliseconds on a ping counts as none.</summary>
    public const int UselessPing = 700;

    /// <summary>The sprite of its flag; null if it has none.</summary>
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

    /// <summary>The signal bars for a ping in milliseconds. A negative one was never measured.</summary>
    public static string ConvertPingToSprite(int ping) => ping switch
    {
        < 0 or >= UselessPing => "IconSign0",
        < 100 => "IconSign5",
        < 200 => "IconSign4",
        < 300 => "IconSign3",
        < 400 => "IconSign2",
        _ => "IconSign1",
    };
}
