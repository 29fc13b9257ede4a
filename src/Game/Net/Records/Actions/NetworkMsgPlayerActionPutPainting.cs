using MessagePack;

namespace Quorvanel;

/// <summary>Sent when a visitor has hung a painting, which stays until the room is closed.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerActionPutPainting : NetworkMsgPlayerAction
{
    [Key(1)] public StandOnMapCategory standOnMap;
    [Key(2)] public byte albumId;
    [Key(3)] public byte paintingId;

    /// <summary>The centre of the painting.</summary>
    [Key(5)] public Vector3 position;

    [Key(6)] public Vector3 forward;

    /// <summary>The first and the last cell that the painting covers.</summary>
    [Key(7)] public Vector3i blockMin;
    [Key(8)] public Vector3i blockMax;

    /// <summary>The id of the player who has hung the painting. The receiver sets it.</summary>
    [Key(9)] public string? author;

    /// <summary>Whether the painting is the local player's, and the other members don't know it yet.</summary>
    [IgnoreMember] public bool isUnderWay;

    /// <summary>Removes the painting from the map on which it is shown.</summary>
    private Action? _remove;

    public override bool IsValid() => standOnMap is StandOnMapCategory.WaitingRoom or StandOnMapCategory.Game
        && WorldPosition.Check(blockMin) && WorldPosition.Check(blockMax)
        && position >= blockMin && position <= blockMax + Vector3i.one && ItemAlbumsManager.IsHungProperly(ToDecoration());

    /// <summary>Whether both paintings cover one of the cells.</summary>
    public bool Overlaps(NetworkMsgPlayerActionPutPainting other) =>
        standOnMap == other.standOnMap && blockMin <= other.blockMax && other.blockMin <= blockMax;

    /// <summary>Shows the painting on a map, until <see cref="DestroyModels"/>.</summary>
    public void CreatePainting(MapManager manager)
    {
        var shown = ToDecoration();
        manager.ShowVisitorPainting(shown);
        _remove = () =>
        {
            manager.visitorPaintings.Remove(shown);
            shown.DestroyModels();
        };
    }

    public void DestroyModels() => _remove?.Invoke();

    private ChunkDecorationPainting ToDecoration() => new()
    {
        albumId = albumId,
        paintingId = paintingId,
        min = position,
        max = position,
        forward = forward,
        blockMin = blockMin,
        blockMax = blockMax,
    };
}
