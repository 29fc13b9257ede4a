namespace Quorvanel;

/// <summary>
/// The actions that members of a round send each other beside their states. All except <see cref="UpgradeSummoner"/> come from
/// the master. Their parameters are separated by tabs.
/// </summary>
public enum BedWarsAction : byte
{
    /// <summary>An ingot falls at a team's base. Parameters: team, slot.</summary>
    ServerSpawnTeamIngots = 0,

    /// <summary>A diamond falls. Parameter: generator.</summary>
    ServerSpawnDiamondIngots = 1,

    /// <summary>A crystal falls. Parameter: generator.</summary>
    ServerSpawnCrystalIngots = 2,

    /// <summary>
    /// A player collects everything at a team's base. Parameters: player, team, and the amount in each of the four slots.
    /// </summary>
    ServerPickTeamIngots = 3,

    /// <summary>A player collects diamonds. Parameters: player, generator, amount.</summary>
    ServerPickDiamondIngots = 4,

    /// <summary>A player collects crystals. Parameters: player, generator, amount.</summary>
    ServerPickCrystalIngots = 5,

    /// <summary>The sender has bought an upgrade for the team's generator. Parameters: team, slot, new level.</summary>
    UpgradeSummoner = 6,
}
