namespace Quorvanel;

/// <content>The room's maps, and which of them the local player is on.</content>
public abstract partial class LogicBase
{
    protected MapManager? _homeMap, _gameMap, _craftingMap;

    /// <summary>The id of the texture pack that the game's map must be seen in; null for the player's own.</summary>
    protected virtual string? GameAtlas => null;

    protected static LocalPlayer Player => PlayersManager.localPlayer;

    /// <summary>Null if the room has no such map, or not yet.</summary>
    public MapManager? GetMap(StandOnMapCategory category) => category switch
    {
        StandOnMapCategory.WaitingRoom => _homeMap,
        StandOnMapCategory.Game => _gameMap,
        StandOnMapCategory.Crafting => _craftingMap,
        _ => null,
    };

    public void SetHomeMap(MapManager homeMap)
    {
        _homeMap = homeMap;
        PlaceWaitingPaintings();
    }

    /// <summary>Takes the map of the rounds. If that is not what the game needs it may throw, and the room is left.</summary>
    /// <returns>Whether the game has changed the map, which is then given a frame to build that.</returns>
    public virtual bool SetGameMap(MapManager gameMap)
    {
        _gameMap = gameMap;
        PlaceWaitingPaintings();
        return false;
    }

    public void SetCraftingMap(MapManager craftingMap) => _craftingMap = craftingMap;

    /// <summary>Only the creator of a crafting room has something to save.</summary>
    public void SaveCraftedMapIfNeeded() => _craftingMap?.SaveMapDataFully();

    /// <summary>Shows one of the maps alone. If the local player was on another, he is put at its spawn.</summary>
    public void SetPlayerStandOnMap(StandOnMapCategory category)
    {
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
        Player.standOnMap = category;
        Spawn(chosen.map, NetworkRoom.MapsDataCraft is { owner_position: { Y: >= 0 } owner } ? owner : chosen.map.spawnPosition);
    }

    /// <summary>Puts the local player somewhere, turned as the map wants it. On a chair he sits.</summary>
    internal static void Spawn(Map map, Vector3 place)
    {
        Player.Teleport(place);
        Player.headDirection = map.spawnForward;
        Player.IsSitDown = map.GetBlock(Vector3i.Floor(place)).block is ChairBlock;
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
