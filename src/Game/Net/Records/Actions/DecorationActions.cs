using MessagePack;

namespace Quorvanel;

/// <summary>Sent when a builder has placed a painting or an artifact.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerCraftDecoration : NetworkMsgPlayerAction
{
    [Key(1)] public ActionCraftDecorationStatus status;
    [Key(2)] public string? creator;

    /// <summary>The index that the builder's own game has given to the decoration.</summary>
    [Key(3)] public int localId;

    [Key(4)] public ChunkDecoration? decoration;

    public override bool IsValid() => decoration switch
    {
        ChunkDecorationPainting painting => HasPlace(painting) && ItemAlbumsManager.IsHungProperly(painting),
        ChunkDecorationArtifact artifact => HasPlace(artifact) && PeerLimits.IsName(artifact.id),
        _ => false,
    };

    /// <summary>Returns whether the decoration's cells lie in the world, and its box within them.</summary>
    private static bool HasPlace(ChunkDecoration placed) =>
        WorldPosition.Check(placed.blockMin) && WorldPosition.Check(placed.blockMax) && placed.blockMin <= placed.blockMax
        && IsNear(placed.min, placed) && IsNear(placed.max, placed) && PeerLimits.IsPlace(placed.forward);

    private static bool IsNear(Vector3 corner, ChunkDecoration placed) =>
        corner >= placed.blockMin - Vector3i.one && corner <= placed.blockMax + Vector3i.one * 2;
}

/// <summary>Whether a decoration is waiting for its index from the room's master, or has one.</summary>
public enum ActionCraftDecorationStatus
{
    Request = 0,
    Response = 1,
}
