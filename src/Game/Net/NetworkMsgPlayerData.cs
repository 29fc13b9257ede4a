using MessagePack;

namespace Quorvanel;

/// <summary>What a player tells the others in a room about himself.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerData
{
    [Key(0)] public string? identify;
    [Key(1)] public string? qrv_id;
    [Key(2)] public string? account_id;
    [Key(3)] public string? nickName;
}
