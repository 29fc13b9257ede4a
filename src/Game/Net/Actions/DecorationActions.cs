using MessagePack;

namespace Quorvanel;

/// <summary>A visitor hung a painting, which stays as long as the room.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerActionPutPainting : NetworkMsgPlayerAction
{
    [Key(1)] public StandOnMapCategory standOnMap;
    [Key(2)] public byte albumId;
    [Key(3)] public byte paintingId;
    [Key(4)] public Color32 light;
    [Key(5)] public Vector3 position;
    [Key(6)] public Vector3 forward;
    [Key(7)] public Vector3i blockMin;
    [Key(8)] public Vector3i blockMax;
}

/// <summary>A builder placed a painting or an artifact.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerCraftDecoration : NetworkMsgPlayerAction
{
    [Key(1)] public ActionCraftDecorationStatus status;
    [Key(2)] public string? creator;

    /// <summary>The index that its creator gave it.</summary>
    [Key(3)] public int localId;

    [Key(4)] public ChunkDecoration? decoration;
}

/// <summary>Whether a decoration still waits for its index from the room's master, or carries it.</summary>
public enum ActionCraftDecorationStatus
{
    Request = 0,
    Response = 1,
}
