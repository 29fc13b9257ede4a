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

    /// <summary>Its middle.</summary>
    [Key(5)] public Vector3 position;

    [Key(6)] public Vector3 forward;

    /// <summary>The first and the last cell it covers.</summary>
    [Key(7)] public Vector3i blockMin;
    [Key(8)] public Vector3i blockMax;

    /// <summary>Owns the models, but is no decoration of any map.</summary>
    private ChunkDecorationPainting? _shown;

    public override bool IsValid() => standOnMap is StandOnMapCategory.WaitingRoom or StandOnMapCategory.Game
        && WorldPosition.Check(blockMin) && WorldPosition.Check(blockMax)
        && position >= blockMin && position <= blockMax + Vector3i.one && ItemAlbumsManager.IsHungProperly(ToDecoration());

    /// <summary>Makes frame and picture, in its light. They are shown and hidden with the map.</summary>
    public void CreatePainting(MapManager manager)
    {
        _shown ??= ToDecoration();
        _shown.CreateOrUpdateModels(manager, light);
    }

    public void DestroyModels() => _shown?.DestroyModels();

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
