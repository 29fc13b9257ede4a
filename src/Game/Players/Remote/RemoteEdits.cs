namespace Quorvanel;

/// <summary>
/// Makes the other players' edits on the map, in the order in which they came. One that can't be made yet, as a block where
/// the local player stands, waits here even if its sender leaves, and so do the later edits of its cell: in the end all
/// maps of a room are alike.
/// </summary>
public sealed class RemoteEdits : VEComponent, IUpdate
{
    private const double LongestWait = 300;
    private const int MostOfOneSender = 2048;

    /// <summary>Decides between the edits that several members made in one cell at once.</summary>
    public EditOrder order { get; } = new();

    private readonly Queue<(RemoteEdit Edit, double Deadline)> _edits = [];
    private readonly Dictionary<string, int> _countsBySender = [];
    private readonly HashSet<Vector3i> _waitingCells = [];

    public override void CleanVEComponent()
    {
        order.Clear();
        _edits.Clear();
        _countsBySender.Clear();
    }

    public void Submit(RemoteEdit edit)
    {
        var count = _countsBySender.GetValueOrDefault(edit.SenderId);
        if (count >= MostOfOneSender)
            return;
        _countsBySender[edit.SenderId] = count + 1;
        _edits.Enqueue((edit, Time.Real + LongestWait));
    }

    /// <summary>Tries each edit once.</summary>
    public void Update()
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

    /// <summary>False if it has to wait. One for the waiting room waits until that is shown; one for a round does not.</summary>
    private static bool TryApply(RemoteEdit edit)
    {
        if (MapsManager.activedMapManager is not { } manager || manager != NetworkRoom.logic?.GetMap(edit.StandOnMap))
            return edit.StandOnMap != StandOnMapCategory.WaitingRoom;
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
