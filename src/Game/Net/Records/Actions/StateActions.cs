using MessagePack;

namespace Quorvanel;

/// <summary>Sent when a player has left a cart before the end of the track.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerStopDrive : NetworkMsgPlayerAction
{
    [Key(1)] public Vector3 stop_position;

    public override bool IsValid() => PeerLimits.IsPlace(stop_position);
}

/// <summary>Sent regularly with the ping of a player.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerUpdateStatistics : NetworkMsgPlayerAction
{
    /// <summary>The round-trip time to the server in milliseconds.</summary>
    [Key(1)] public short ping;

    public override bool IsValid() => ping >= 0;
}

/// <summary>Sent regularly with the position of a player's pet.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerUpdatePet : NetworkMsgPlayerAction
{
    [Key(1)] public float pos_x;
    [Key(2)] public float pos_y;
    [Key(3)] public float pos_z;

    [IgnoreMember] public Vector3 Position => new(pos_x, pos_y, pos_z);

    public override bool IsValid() => PeerLimits.IsPlace(Position);
}
