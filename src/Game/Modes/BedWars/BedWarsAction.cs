namespace Quorvanel;

/// <summary>What members of a round tell each other beside their states. All but the last come from the master.</summary>
public enum BedWarsAction : byte
{
    /// <summary>Team, slot: something falls there.</summary>
    ServerSpawnTeamIngots = 0,

    /// <summary>Generator.</summary>
    ServerSpawnDiamondIngots = 1,

    /// <summary>Generator.</summary>
    ServerSpawnCrystalIngots = 2,

    /// <summary>Player, team, the amount in each of the four slots: the player gets all that lies there.</summary>
    ServerPickTeamIngots = 3,

    /// <summary>Player, generator, amount.</summary>
    ServerPickDiamondIngots = 4,

    /// <summary>Player, generator, amount.</summary>
    ServerPickCrystalIngots = 5,

    /// <summary>Team, slot, new level: the sender has paid for that.</summary>
    UpgradeSummoner = 6,
}
