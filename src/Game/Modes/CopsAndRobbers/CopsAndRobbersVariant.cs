namespace Quorvanel;

/// <summary>The rule sets of cops and robbers, as a room's mode names them.</summary>
public enum CopsAndRobbersVariant
{
    /// <summary>Whoever is killed looks on until the end.</summary>
    Survival = 0,

    Deathmatch = 1,

    /// <summary>The team wins that brings the others' flag to its own base.</summary>
    CaptureTheFlag = 2,
}
