using MessagePack;

namespace Quorvanel;

/// <summary>
/// The data that a player in a game with two teams sends to the others. Only the master's numbers of kills are used.
/// </summary>
[MessagePackObject]
public class TwoTeamsRecord
{
    [Key(0)] public TeamId teamId;
    [Key(1)] public int teamRedKills;
    [Key(2)] public int teamBlueKills;
}
