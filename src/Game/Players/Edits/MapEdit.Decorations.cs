namespace Quorvanel;

/// <content>
/// Paintings and artifacts. Their creator's game shows them at once, and requests an index from the master. They belong to the map
/// when the master's response arrives.
/// </content>
public sealed partial record MapEdit
{
    /// <summary>Whether the edit waits for an index from the master. It changes only the map of its author.</summary>
    public bool IsRequest => Action is NetworkMsgPlayerCraftDecoration { status: ActionCraftDecorationStatus.Request };

    /// <summary>Whether this is the master's response to a request. A former master's comes too late.</summary>
    public bool IsResponseTo(MapEdit request) => request.IsRequest && IsFromMaster
        && Action is NetworkMsgPlayerCraftDecoration { status: ActionCraftDecorationStatus.Response } response
        && response.creator == request.AuthorId
        && response.localId == ((NetworkMsgPlayerCraftDecoration)request.Action).localId;

    /// <summary>Returns the decoration that the player breaks. Its index alone does not tell whether the player meant it.</summary>
    public ChunkDecoration? FindDecoration(Map map) =>
        Action is NetworkMsgPlayerCraft { type: ActionCraftType.DestroyFurniture } craft && int.TryParse(craft.parameters, out var index)
        && map.GetDecoration(index) is { } decoration && decoration.Covers(Cell)
            ? decoration
            : null;

    private bool MayDecorate(MapManager manager, NetworkMsgPlayerCraftDecoration placed) =>
        StandOnMap == StandOnMapCategory.Crafting && manager.IsValidCraftPosition(placed.decoration!.blockMax)
        && (placed.status == ActionCraftDecorationStatus.Request ? placed.creator == AuthorId : IsFromMaster);

    private static bool PutDecoration(MapManager manager, ChunkDecoration decoration)
    {
        var map = manager.map;
        var hasRoom = map.HasRoomForDecoration && map.GetDecoration(decoration.index) == null
            && map.IsRegionBlank(decoration.blockMin, decoration.blockMax);
        if (!hasRoom)
            return false;
        if (decoration is not ChunkDecorationArtifact artifact)
        {
            manager.SetDecorationAndRebuild(decoration);
            return true;
        }
        if (!map.artifacts_data.TryGetValue(artifact.id, out var data)
            || artifact.blockMax - artifact.blockMin + Vector3i.one != ItemCraftedMeshArtifact.TurnSize(data.Anchor, artifact.direction))
        {
            return false;
        }
        manager.SetArtifactAndRebuild(artifact);
        return true;
    }

    private static bool Destroy(MapManager manager, ChunkDecoration decoration)
    {
        if (decoration is ChunkDecorationArtifact artifact)
            manager.DestroyArtifactAndRebuild(artifact);
        else
            manager.DestroyDecorationAndRebuild(decoration);
        return true;
    }
}
