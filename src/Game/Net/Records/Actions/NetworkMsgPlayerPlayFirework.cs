using MessagePack;

namespace Quorvanel;

/// <summary>Sent when a player has started a firework.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerPlayFirework : NetworkMsgPlayerAction
{
    [Key(1)] public StandOnMapCategory stand_on_map;

    /// <summary>The corner of the cell in which the rocket stands.</summary>
    [Key(2)] public Vector3 position;

    /// <summary>The kind of each burst.</summary>
    [Key(3)] public string?[]? ids;

    /// <summary>The seconds before each burst.</summary>
    [Key(4)] public float[]? delta_times;

    public override bool IsValid() =>
        PeerLimits.IsPlace(position) && ids is { Length: <= FireworksManager.MaxBursts } && ids.Length == delta_times?.Length;
}
