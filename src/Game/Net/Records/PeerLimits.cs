namespace Quorvanel;

/// <summary>Validates the values in records of other players, so that the game can calculate with them.</summary>
public static class PeerLimits
{
    /// <summary>
    /// The maximum coordinate: farther than any player flies or falls, and small enough for the precision of rays.
    /// </summary>
    private const float MaxCoordinate = 20_000;

    private const int MaxNameLength = 256, MaxTextLength = 16 << 10;

    public static bool IsPlace(Vector3 place) => Vector3.LessThanOrEqualAll(Vector3.Abs(place), new Vector3(MaxCoordinate));

    /// <summary>Returns whether a vector has a direction. Its length need not be 1.</summary>
    public static bool IsDirection(Vector3 direction) => IsPlace(direction) && !VEMath.IsZero(direction.LengthSquared());

    public static bool IsBlock(byte id, int subId) =>
        subId is >= 0 and <= DataBlock._bitSubType && BlocksManager.GetBlock(id, subId) != null;

    /// <summary>Returns whether a text is null, or as short as an id or a few numbers.</summary>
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

    /// <summary>Returns whether a text is null, or not longer than the data that a game sends at once.</summary>
    public static bool IsText(string? text) => text is not { Length: > MaxTextLength };
}
