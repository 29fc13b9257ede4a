namespace Quorvanel;

/// <content>The room's maps, and which of them the local player is on.</content>
public abstract partial class LogicBase
{
    /// <summary>The maximum number of changes that wait for the game's map.</summary>
    private const int MaxWaitingChanges = 4096;

    /// <summary>The changes of the game's map that other members have made while this one is still loading it.</summary>
    protected readonly List<Action> _waitingChanges = [];

    protected MapManager? _homeMap, _gameMap, _craftingMap;

    /// <summary>The id of the texture pack that the game's map requires; null for the player's own choice.</summary>
    protected virtual string? GameAtlas => null;

    protected static LocalPlayer Player => PlayersManager.localPlayer;

    /// <summary>Returns a map of the room; null if the room has no such map, or it is not loaded yet.</summary>
    public MapManager? GetMap(StandOnMapCategory category) => category switch
    {
        StandOnMapCategory.WaitingRoom => _homeMap,
        StandOnMapCategory.Game => _gameMap,
        StandOnMapCategory.Crafting => _craftingMap,
        _ => null,
    };

    /// <summary>Returns a map that all members have, if it is loaded. Its edits are sent to all, and applied by all in the same order.</summary>
    public virtual MapManager? GetSharedMap(StandOnMapCategory category) => GetMap(category);

    public void SetHomeMap(MapManager homeMap) => _homeMap = homeMap;

    /// <summary>Sets the map of the rounds. It may throw if the map does not suit the game; the room is then left.</summary>
    /// <returns>Whether the game has changed the map. The caller then waits a frame, in which the changes are built.</returns>
    public virtual bool SetGameMap(MapManager gameMap)
    {
        _gameMap = gameMap;
        MakeWaitingChanges();
        return false;
    }

    /// <summary>
    /// Changes one of the room's maps. Some games load theirs when the round has begun, and not all members at the same speed: the
    /// change then waits for it.
    /// </summary>
    public void ChangeMap(StandOnMapCategory category, Action<MapManager> change)
    {
        if (GetSharedMap(category) is { } manager)
            change(manager);
        else if (category == StandOnMapCategory.Game && status == GameStatus.Playing && _waitingChanges.Count < MaxWaitingChanges)
            _waitingChanges.Add(() => ChangeMap(category, change));
    }

    public void SetCraftingMap(MapManager craftingMap) => _craftingMap = craftingMap;

    /// <summary>Saves the map of a crafting room, if the local player is its creator.</summary>
    public void SaveCraftedMapIfNeeded() => _craftingMap?.SaveMapDataFully();

    /// <summary>
    /// Shows one of the maps, and hides the others. The player is healed, and moved to its spawn point from another map.
    /// </summary>
    public void SetPlayerStandOnMap(StandOnMapCategory category)
    {
        Player.OnRevive();
        var chosen = GetMap(category);
        foreach (var other in (MapManager?[])[_homeMap, _gameMap])
        {
            if (other != null && other != chosen)
                MapsManager.instance.HideMap(other);
        }
        if (GameAtlas != null)
            AtlasesManager.LoadCurrentAtlas(category == StandOnMapCategory.Game ? GameAtlas : null);
        if (chosen != null)
            MapsManager.instance.ShowMap(chosen);

        Player.active = true;
        if (chosen == null || Player.standOnMap == category)
            return;
        // A state tells which map its edits are about.
        MsgUpdatePlayer.SendNow();
        Player.standOnMap = category;
        Player.Spawn(chosen.map, NetworkRoom.MapsDataCraft is { owner_position: { Y: >= 0 } owner } ? owner : chosen.map.spawnPosition);
    }

    private void MakeWaitingChanges()
    {
        Action[] changes = [.. _waitingChanges];
        _waitingChanges.Clear();
        foreach (var change in changes)
        {
            try
            {
                change();
            }
            catch (Exception failure)
            {
                Log.Error($"A change of the game's map failed: {failure}");
            }
        }
    }

    private void DestroyMaps()
    {
        foreach (var map in (MapManager?[])[_homeMap, _gameMap, _craftingMap])
        {
            if (map != null)
                MapsManager.instance.DestroyMap(MapsManager.instance.HideMap(map));
        }
        _homeMap = _gameMap = _craftingMap = null;
        if (GameAtlas != null)
            AtlasesManager.LoadCurrentAtlas(null);
    }
}
