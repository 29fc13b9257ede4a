namespace Quorvanel;

/// <summary>What the values in another player's records must keep to, so that the game can compute with them.</summary>
public static class PeerLimits
{
    /// <summary>Far beyond anywhere a player flies or falls, and far short of where a step along a ray stops counting.</summary>
    private const float FarthestPlace = 20_000;

    private const int MaxNameLength = 256, MaxTextLength = 16 << 10;

    public static bool IsPlace(Vector3 place) => Vector3.LessThanOrEqualAll(Vector3.Abs(place), new Vector3(FarthestPlace));

    /// <summary>Whether it points somewhere. Its length need not be 1.</summary>
    public static bool IsDirection(Vector3 direction) => IsPlace(direction) && !VEMath.IsZero(direction.LengthSquared());

    public static bool IsBlock(byte id, int subId) =>
        subId is >= 0 and <= DataBlock._bitSubType && BlocksManager.GetBlock(id, subId) != null;

    /// <summary>Whether it is missing, or as short as an id or a few numbers.</summary>
    public static bool IsName(string? name) => name is not { Length: > MaxNameLength };

    public static bool AreNames(params ReadOnlySpan<string?> names)
    {
        foreach (var name in names)
        {
            if (!IsName(name))
                return false;
        }
        return true;
    }

    /// <summary>Whether it is missing, or no longer than what a game has to tell at once.</summary>
    public static bool IsText(string? text) => text is not { Length: > MaxTextLength };
}
