using MessagePack;

namespace Quorvanel;

/// <summary>Sent when a player has used a block, such as a door, a button or a chair.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerAdvancedOperation : NetworkMsgPlayerAction
{
    [Key(1)] public Vector3i position;

    /// <summary>The kind of use, which is one of <see cref="BlockOperations"/>.</summary>
    [Key(2)] public string? action_id;

    [Key(3)] public string? action_content;

    public override bool IsValid() => WorldPosition.Check(position) && PeerLimits.AreNames(action_id, action_content);
}
