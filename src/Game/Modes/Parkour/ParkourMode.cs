namespace Quorvanel;

/// <summary>Describes the parkour to the rest of the program.</summary>
public static class ParkourMode
{
    public static readonly GameMode Mode = new(GameIds.Parkour, () => new ParkourLogic());
}

/// <summary>The parkour: the creator's home is an obstacle course. Players who fall off start again.</summary>
public sealed class ParkourLogic : RoundlessLogic;
