namespace Quorvanel;

/// <content>The paintings that visitors hang. They are no part of a map: they last as long as the room.</content>
public abstract partial class LogicBase
{
    /// <summary>All of them are sent to everybody who joins.</summary>
    private const int MaxPaintings = 2048;

    private static readonly DataBlock _placehold = new(BlockId.Placehold);

    /// <summary>Those whose map is not built yet.</summary>
    private readonly List<NetworkMsgPlayerActionPutPainting> _pendingPutPaintings = [];

    /// <summary>Those that hang.</summary>
    public List<NetworkMsgPlayerActionPutPainting> putPaintings { get; } = [];

    /// <summary>Hangs a painting as soon as its map is there. One that no player could have hung is dropped.</summary>
    public void AddPutPaintingAction(NetworkMsgPlayerActionPutPainting action)
    {
        if (!action.IsValid() || putPaintings.Count + _pendingPutPaintings.Count >= MaxPaintings)
            return;
        if (GetMap(action.standOnMap) is { } manager)
            CreatePutPainting(action, manager);
        else
            _pendingPutPaintings.Add(action);
    }

    private void PlaceWaitingPaintings()
    {
        NetworkMsgPlayerActionPutPainting[] waiting = [.. _pendingPutPaintings];
        _pendingPutPaintings.Clear();
        foreach (var painting in waiting.Reverse())
            AddPutPaintingAction(painting);
    }

    private void CreatePutPainting(NetworkMsgPlayerActionPutPainting painting, MapManager manager)
    {
        var map = manager.map;
        Map.ExecuteForBlocks(painting.blockMin, painting.blockMax, (x, y, z) =>
        {
            if (map.GetBlock(x, y, z).isEmpty)
                map.SetBlock(x, y, z, _placehold);
        });
        painting.light = manager.GetLight(Vector3i.Floor(painting.position));
        painting.CreatePainting(manager);
        putPaintings.Add(painting);
    }

    private void CleanPaintings()
    {
        foreach (var painting in putPaintings)
            painting.DestroyModels();
        putPaintings.Clear();
        _pendingPutPaintings.Clear();
    }
}
