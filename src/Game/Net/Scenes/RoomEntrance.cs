namespace Quorvanel;

/// <summary>Loads the maps of a room behind the loading screen, and then announces the player to the other members.</summary>
/// <param name="logic">The logic of the room.</param>
/// <param name="progress">Callback that gets the progress of loading, from 0 to 1.</param>
internal sealed class RoomEntrance(LogicBase logic, Action<float> progress)
{
    private bool _hasMaps;

    public bool HasSucceeded => _hasMaps && logic.HasEntered;

    public IEnumerator<Wait> Enter()
    {
        // The maps that this member receives contain all edits until the member has asked for them.
        RoomChannel.HoldMapCalls();
        Backend.Rooms.IsPaused = false;
        logic.InitLogic();
        yield return RoomTasks.Start(logic is CraftingLogic ? LoadCraftingMap() : LoadGameMaps());
        if (!_hasMaps)
            yield break;
        yield return RoomTasks.Start(MsgPlayerReady.TriggerNetworkEvent(logic));
        if (logic is CraftingLogic { HasEntered: true })
            yield return Wait.Until(IsCreatorKnownOrGone, NetworkRoom.TimeoutSeconds);
    }

    private static bool IsCreatorKnownOrGone() =>
        PlayersManager.GetPlayerById(NetworkRoom.room?.creatorId) != null || !NetworkRoom.HasMember(NetworkRoom.room?.creatorId);

    /// <summary>
    /// Loads the maps of a game room. The creator uploads them to the server, where they stay until the room is closed.
    /// </summary>
    private IEnumerator<Wait> LoadGameMaps()
    {
        var maps = NetworkRoom.MapsDataGame;
        var request = maps != null
            ? VES3.CreatePutRoomData(RoomMapsDataGame.ObjectName, Records.EncodeLZ4(maps))
            : VES3.CreateGetRoomData(RoomMapsDataGame.ObjectName);
        yield return Wait.For(request.Send());
        if (request.Error != null)
        {
            Log.Warning($"The room's maps could not be transferred: {request.Error.Message}");
            yield break;
        }
        if (maps == null && !Records.TryDecode(request.Data, RoomMapsDataGame.ObjectName, out maps))
            yield break;

        var building = RoomTasks.Start(maps.BuildHomeAndGameMaps(logic, progress));
        yield return building;
        var needsGameMap = !string.IsNullOrEmpty(maps.game_name)
            || ClassesManager.GetMeta(NetworkRoom.room!.game)?.mapMetas != null;
        _hasMaps = !building.HasFailed
            && logic.GetMap(StandOnMapCategory.WaitingRoom) != null
            && (!needsGameMap || logic.GetMap(StandOnMapCategory.Game) != null);
    }

    private IEnumerator<Wait> LoadCraftingMap()
    {
        var received = 0f;
        // A creator who rejoins the room is refused, because nobody would save the map that is built there.
        if (NetworkRoom.MapsDataCraft == null && NetworkRoom.room?.creatorId != VEPlayerData.Identify)
            yield return RoomTasks.Start(MsgMapData.TriggerNetworkEvent(share => progress(received = share / 2)));
        if (NetworkRoom.MapsDataCraft is not { } payload)
            yield break;
        yield return RoomTasks.Start(payload.BuildCraftedMap(logic, share => progress(received + (1 - received) * share)));
        if (logic.GetMap(StandOnMapCategory.Crafting) is not { } map)
            yield break;
        MapsManager.instance.ShowMap(map);
        Backend.Rooms.IsPaused = false;
        _hasMaps = true;
    }
}
