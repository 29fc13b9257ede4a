using MessagePack;

namespace Quorvanel;

/// <summary>A player's part in a murder mystery.</summary>
public enum MurderMysteryRole
{
    Innocent = 0,
    Murder = 1,
    Detective = 2,
}

/// <summary>A member's view of a murder mystery. The master's word on the two roles holds for everybody.</summary>
[MessagePackObject]
public sealed class MurderMysteryPlayerData : ICheckedRecord
{
    public const int MaxPoints = 31;

    [Key(0)] public string? currentMurder;
    [Key(1)] public string? currentDetective;
    [Key(2)] public int killsCorrect;
    [Key(3)] public int killsWrong;

    /// <summary>On the server's clock; 0 while he lives.</summary>
    [Key(4)] public double killedTime;

    /// <summary>Where he fell, and how he lay.</summary>
    [Key(5)] public Vector3 killedPosition;

    [Key(6)] public Vector3 killedRotation;

    public MurderMysteryRole RoleOf(string? playerId) =>
        playerId == currentMurder ? MurderMysteryRole.Murder
        : playerId == currentDetective ? MurderMysteryRole.Detective
        : MurderMysteryRole.Innocent;

    /// <summary>What he has earned, with these points for his place.</summary>
    public int PointsWith(int basePoints) => (int)Math.Clamp((long)basePoints + killsCorrect - killsWrong, 0, MaxPoints);

    public void Check()
    {
        if (!PeerLimits.AreNames(currentMurder, currentDetective) || killsCorrect < 0 || killsWrong < 0)
            throw new InvalidDataException("There are no such players or kills.");
    }
}
