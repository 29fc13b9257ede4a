namespace Quorvanel;

/// <summary>Tells the rest of the program about the parkour.</summary>
public static class ParkourMode
{
    public static readonly GameMode Mode = new(GameIds.Parkour, () => new ParkourLogic());
}

/// <summary>The creator's home is a course to jump through. Who falls off begins again.</summary>
public sealed class ParkourLogic : RoundlessLogic;
