namespace Quorvanel;

/// <content>
/// Places paintings and artifacts. Their creator's game places them at once, and requests an index from the master. All others
/// place them after the master's response.
/// </content>
public sealed partial record RemoteEdit
{
    /// <summary>
    /// Whether the local player, as the master, has already responded to this request, and only has to place the decoration.
    /// </summary>
    private bool _isAnswered;

    private bool MayDecorate(MapManager manager, ChunkDecoration decoration) =>
        StandOnMap == StandOnMapCategory.Crafting && GameRules.Current.LetsBuild(StandOnMap)
        && manager.IsValidCraftPosition(Vector3i.Floor(decoration.position))
        && (decoration is ChunkDecorationPainting
            || manager.IsValidCraftPosition(decoration.blockMin) && manager.IsValidCraftPosition(decoration.blockMax));

    private bool TryDecorate(MapManager manager, NetworkMsgPlayerCraftDecoration placed)
    {
        var decoration = placed.decoration!;
        if (placed.status == ActionCraftDecorationStatus.Request)
            return !NetworkRoom.IsMasterClient || placed.creator != SenderId || TryRespond(manager, placed);
        if (!IsFromMaster)
            return true;
        if (placed.creator != Local.identify)
            return TryPlace(manager, decoration);
        if (manager.map.GetDecoration(placed.localId) != null)
            manager.map.UpdateDecorationId(placed.localId, decoration.index);
        else
            ResendDestruction(decoration);
        return true;
    }

    /// <summary>
    /// Sends the destruction of a decoration again. Its creator broke it before the master's response, with a temporary index
    /// that nobody else knows.
    /// </summary>
    private static void ResendDestruction(ChunkDecoration decoration) => Local.AddNetworkMsgAction(new NetworkMsgPlayerCraft
    {
        type = ActionCraftType.DestroyFurniture,
        position = Vector3i.Floor(decoration.position),
        parameters = $"{decoration.index}",
    });

    private bool TryRespond(MapManager manager, NetworkMsgPlayerCraftDecoration request)
    {
        var decoration = request.decoration!;
        if (!_isAnswered && !manager.map.HasRoomForDecoration)
            return true;
        if (!_isAnswered && HasModel(manager.map, decoration))
        {
            _isAnswered = true;
            decoration.index = manager.map.GetDecorationIndexDelayed();
            Local.AddNetworkMsgAction(new NetworkMsgPlayerCraftDecoration
            {
                status = ActionCraftDecorationStatus.Response,
                creator = request.creator,
                localId = request.localId,
                decoration = decoration,
            });
        }
        return _isAnswered && TryPlace(manager, decoration);
    }

    private static bool TryPlace(MapManager manager, ChunkDecoration decoration)
    {
        if (decoration is not ChunkDecorationArtifact artifact)
        {
            manager.SetDecorationAndRebuild(decoration);
            return true;
        }
        if (!HasModel(manager.map, artifact) || Local.IsIntersectedWithBox(artifact.min, artifact.max))
            return false;
        var size = ItemCraftedMeshArtifact.TurnSize(manager.map.artifacts_data[artifact.id].Anchor, artifact.direction);
        if (artifact.blockMax - artifact.blockMin + Vector3i.one == size)
            manager.SetArtifactAndRebuild(artifact);
        return true;
    }

    /// <summary>Returns whether the voxels of an artifact are known. They are sent separately, and may arrive later.</summary>
    private static bool HasModel(Map map, ChunkDecoration decoration) =>
        decoration is not ChunkDecorationArtifact artifact || map.artifacts_data.ContainsKey(artifact.id);

    /// <summary>
    /// Destroys a decoration if it covers the cell of this change. If not, the sender meant another one, because temporary
    /// indices are not unique.
    /// </summary>
    private void DestroyDecoration(MapManager manager, ChunkDecoration? decoration)
    {
        if (decoration == null || !decoration.Covers(Cell))
            return;
        if (decoration is ChunkDecorationArtifact artifact)
        {
            manager.DestroyArtifactAndRebuild(artifact);
        }
        else
        {
            var wood = LocalPlayer.FrameWood;
            ParticlesManager.instance.SpawnBlockCrackParticle(manager.map, Cell, wood.blockID, wood.subId);
            manager.DestroyDecorationAndRebuild(decoration);
        }
        VEAudioPlayer.instance?.Play3DSound("break_wood", decoration.position);
    }
}
