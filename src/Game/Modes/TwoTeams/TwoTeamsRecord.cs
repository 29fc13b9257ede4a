using MessagePack;

namespace Quorvanel;

/// <summary>What a member of a round with two teams tells the others. The master's count of the kills holds for all.</summary>
[MessagePackObject]
public class TwoTeamsRecord
{
    [Key(0)] public TeamId teamId;
    [Key(1)] public int teamRedKills;
    [Key(2)] public int teamBlueKills;
}
