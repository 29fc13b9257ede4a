namespace Quorvanel;

/// <summary>The variants of cops and robbers, numbered by the room's mode.</summary>
public enum CopsAndRobbersVariant
{
    /// <summary>Players who are killed spectate until the end of the round.</summary>
    Survival = 0,

    Deathmatch = 1,

    /// <summary>The team that brings the other team's flag to its own base wins.</summary>
    CaptureTheFlag = 2,
}
