namespace Quorvanel;

/// <summary>
/// The queue of changes that other players have made to the map, in the order of their arrival. A change that must wait, such as
/// a block at the local player's position, stays in the queue even if its sender leaves, and so do later changes of the same
/// cell. In the end all maps of a room are equal.
/// </summary>
public sealed class RemoteEdits : VEComponent, IUpdate
{
    private const double TimeoutSeconds = 300;
    private const int MaxOfOneSender = 2048;

    /// <summary>Decides which change wins if several members have changed the same cell at once.</summary>
    public EditOrder order { get; } = new();

    private readonly Queue<(RemoteEdit Edit, double Deadline)> _edits = [];
    private readonly Dictionary<string, int> _countsBySender = [];
    private readonly HashSet<Vector3i> _waitingCells = [];

    /// <summary>
    /// The changes that failed when they arrived, because an earlier change by another player may still be on its way.
    /// </summary>
    private List<RemoteEdit> _postponed = [];

    public override void CleanVEComponent()
    {
        order.Clear();
        _edits.Clear();
        _postponed.Clear();
        _countsBySender.Clear();
    }

    public void Submit(RemoteEdit edit)
    {
        var count = _countsBySender.GetValueOrDefault(edit.SenderId);
        if (count >= MaxOfOneSender)
            return;
        _countsBySender[edit.SenderId] = count + 1;
        _edits.Enqueue((edit, Time.Real + TimeoutSeconds));
    }

    /// <summary>
    /// Repeats a change in the next frames. Unlike a change that waits for the local player, it does not block others.
    /// </summary>
    public void Postpone(RemoteEdit edit)
    {
        if (Time.Real - edit.ArrivalTime < EditOrder.MaxDelay && _postponed.Count < MaxOfOneSender)
            _postponed.Add(edit);
    }

    /// <summary>Tries to apply each waiting change once.</summary>
    public void Update()
    {
        ApplyNewEdits();
        if (_postponed.Count == 0)
            return;
        var postponed = _postponed;
        _postponed = [];
        foreach (var edit in postponed.Where(edit => !TryApply(edit)))
            Submit(edit);
    }

    private void ApplyNewEdits()
    {
        _waitingCells.Clear();
        for (var left = _edits.Count; left > 0; left--)
        {
            var (edit, deadline) = _edits.Dequeue();
            if (Time.Real < deadline && (_waitingCells.Contains(edit.Cell) || !TryApply(edit)))
            {
                _waitingCells.Add(edit.Cell);
                _edits.Enqueue((edit, deadline));
            }
            else if (--_countsBySender[edit.SenderId] == 0)
            {
                _countsBySender.Remove(edit.SenderId);
            }
        }
    }

    /// <summary>
    /// Applies a change. Returns false if it has to wait, for example because its permanent map is not shown yet.
    /// </summary>
    private static bool TryApply(RemoteEdit edit)
    {
        if (MapsManager.activedMapManager is not { } manager || manager != NetworkRoom.logic?.GetMap(edit.StandOnMap))
            return edit.StandOnMap == StandOnMapCategory.Crafting || !RemoteEdit.IsLasting(edit.StandOnMap);
        try
        {
            return edit.TryApply(manager);
        }
        catch (Exception failure)
        {
            Log.Error($"An edit of {edit.SenderId} failed: {failure}");
            return true;
        }
    }
}
