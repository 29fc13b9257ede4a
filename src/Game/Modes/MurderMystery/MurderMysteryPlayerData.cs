using MessagePack;

namespace Quorvanel;

/// <summary>The roles in a murder mystery.</summary>
public enum MurderMysteryRole
{
    Innocent = 0,
    Murder = 1,
    Detective = 2,
}

/// <summary>
/// The data that a player of a murder mystery sends to the others. Only the master's two roles are used.
/// </summary>
[MessagePackObject]
public sealed class MurderMysteryPlayerData : ICheckedRecord
{
    public const int MaxPoints = 31;

    [Key(0)] public string? currentMurder;
    [Key(1)] public string? currentDetective;
    [Key(2)] public int killsCorrect;
    [Key(3)] public int killsWrong;

    /// <summary>The time of the player's death by the server's clock; 0 while the player is alive.</summary>
    [Key(4)] public double killedTime;

    /// <summary>The position and direction of the player's body.</summary>
    [Key(5)] public Vector3 killedPosition;

    [Key(6)] public Vector3 killedRotation;

    public MurderMysteryRole RoleOf(string? playerId) =>
        playerId == currentMurder ? MurderMysteryRole.Murder
        : playerId == currentDetective ? MurderMysteryRole.Detective
        : MurderMysteryRole.Innocent;

    /// <summary>Returns the player's points: those for kills, and the given ones for the place.</summary>
    public int PointsWith(int basePoints) => (int)Math.Clamp((long)basePoints + killsCorrect - killsWrong, 0, MaxPoints);

    public void Check()
    {
        if (!PeerLimits.AreNames(currentMurder, currentDetective) || killsCorrect < 0 || killsWrong < 0)
            throw new InvalidDataException("A player's id or a number of kills is invalid.");
    }
}
