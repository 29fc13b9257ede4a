namespace Quorvanel;

/// <content>The paintings that visitors hang up. They are not saved with a map, and last as long as the room.</content>
public abstract partial class LogicBase
{
    /// <summary>The maximum number of paintings in a room, because all of them are sent to everyone who joins.</summary>
    private const int MaxPaintings = 2048;

    private const int MaxPaintingsOfPlayer = 128;

    private static readonly DataBlock _placehold = new(BlockId.Placehold);

    /// <summary>The paintings on the walls.</summary>
    public List<NetworkMsgPlayerActionPutPainting> putPaintings { get; } = [];

    /// <summary>
    /// Hangs up a painting that another player has sent. The room's owner can forbid this in the waiting room, but not in rounds,
    /// where it is part of the game.
    /// </summary>
    public void ReceivePainting(string authorId, NetworkMsgPlayerActionPutPainting painting)
    {
        if (authorId == Player.identify)
        {
            putPaintings.Find(own => own.occurredTime == painting.occurredTime && own.author == authorId)?.isUnderWay = false;
            return;
        }
        painting.author = authorId;
        var isAllowed = painting.standOnMap != StandOnMapCategory.WaitingRoom || NetworkRoom.room is { allowPaintings: true };
        if (isAllowed && putPaintings.Count(hung => hung.author == authorId) < MaxPaintingsOfPlayer)
            AddPutPaintingAction(painting);
    }

    /// <summary>Hangs up a painting as soon as its map is loaded. Invalid paintings are ignored.</summary>
    public void AddPutPaintingAction(NetworkMsgPlayerActionPutPainting action)
    {
        if (action.IsValid())
            ChangeMap(action.standOnMap, manager => CreatePutPainting(action, manager));
    }

    /// <summary>
    /// Reserves the cells of paintings again through which a piston has reached. A new member reserves all free ones, so the others
    /// have to do the same at that moment.
    /// </summary>
    public void ReservePaintings()
    {
        foreach (var painting in putPaintings)
        {
            if (GetSharedMap(painting.standOnMap)?.map is { } map)
                Reserve(painting, map);
        }
    }

    /// <summary>Reserves a cell of the game's map again that a disguised player has left, if a painting was hung there meanwhile.</summary>
    protected void ReserveIfPainted(Map gameMap, Vector3i cell)
    {
        if (putPaintings.Exists(hung => hung.standOnMap == StandOnMapCategory.Game && hung.blockMin <= cell && cell <= hung.blockMax))
            Reserve(gameMap, cell);
    }

    private static void Reserve(NetworkMsgPlayerActionPutPainting painting, Map map) =>
        Map.ExecuteForBlocks(painting.blockMin, painting.blockMax, (x, y, z) => Reserve(map, new Vector3i(x, y, z)));

    /// <summary>Fills a cell of a painting if it is free, so that nobody hangs up another one or turns into a block there.</summary>
    private static void Reserve(Map map, Vector3i cell)
    {
        if (map.CanCover(cell))
            map.Cover(cell, _placehold);
    }

    private void CreatePutPainting(NetworkMsgPlayerActionPutPainting painting, MapManager manager)
    {
        // If several were hung in one place at the same time, the first that all members got stays.
        var inItsPlace = putPaintings.FindAll(painting.Overlaps);
        if (putPaintings.Count >= MaxPaintings || inItsPlace.Exists(hung => !hung.isUnderWay))
            return;
        foreach (var late in inItsPlace)
            TakeBack(late, manager.map);
        Reserve(painting, manager.map);
        painting.CreatePainting(manager);
        putPaintings.Add(painting);
    }

    /// <summary>Takes down a painting of the local player, who can hang it up elsewhere.</summary>
    private void TakeBack(NetworkMsgPlayerActionPutPainting painting, Map map)
    {
        Map.ExecuteForBlocks(painting.blockMin, painting.blockMax, (x, y, z) => map.Uncover(new Vector3i(x, y, z)));
        painting.DestroyModels();
        putPaintings.Remove(painting);
        VEPlayerData.Paintings++;
    }

    private void CleanPaintings()
    {
        foreach (var painting in putPaintings)
            painting.DestroyModels();
        putPaintings.Clear();
    }
}
