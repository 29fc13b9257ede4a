using MessagePack;

namespace Quorvanel;

/// <summary>A player used a block: a door, a button, a chair.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerAdvancedOperation : NetworkMsgPlayerAction
{
    [Key(1)] public Vector3i position;

    /// <summary>What was done, such as "switch_status".</summary>
    [Key(2)] public string action_id = "";

    [Key(3)] public string? action_content;
}
