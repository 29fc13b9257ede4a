namespace Quorvanel;

/// <summary>
/// Keeps a map equal on the machines of all members of a room. All apply the same edits in the order in which the server returns
/// them. The local player's own edits are applied at once; if another member's edit comes first, they are taken back, and repeated
/// after it.
/// </summary>
public sealed class SharedMap : Component, IUpdate
{
    /// <summary>The own edits that the server has not returned yet, oldest first. They have all been applied in this order.</summary>
    private List<OwnEdit> _own = [];

    /// <summary>The cells that were filled where the local player stood. They appear when the player has left them.</summary>
    private readonly List<Vector3i> _aroundPlayer = [];

    private MapManager _manager = null!;

    /// <summary>The map without own edits that are under way, which is the same for all members.</summary>
    public Map Agreed => _own is [var first, ..] ? first.Before : _manager.map;

    /// <summary>The own edits for which the master has not assigned an index yet.</summary>
    public MapEdit[] Requests => [.. _own.Select(own => own.Edit).Where(edit => edit.IsRequest)];

    private LocalPlayer? PlayerInside =>
        _manager == MapsManager.activedMapManager ? PlayersManager.activeLocalPlayer : null;

    /// <summary>Returns the one that belongs to a map. It is removed together with the map.</summary>
    public static SharedMap Of(MapManager manager)
    {
        if (manager.GameObject.TryGetComponent<SharedMap>(out var existing))
            return existing;
        var shared = manager.GameObject.AddComponent<SharedMap>();
        shared._manager = manager;
        return shared;
    }

    /// <summary>Applies an edit of the local player. The caller then sends it.</summary>
    /// <returns>False if it is not possible.</returns>
    public bool Do(MapEdit edit)
    {
        var own = Try(edit, isRepeated: false);
        if (own.HasSucceeded)
            _own.Add(own);
        return own.HasSucceeded;
    }

    /// <summary>Applies an edit that the server has returned.</summary>
    /// <param name="edit">The edit of any member.</param>
    /// <param name="isAwaited">Whether it decides about one of the local player's.</param>
    /// <returns>Whether the edit has had an effect on the map that all members share.</returns>
    public bool Receive(MapEdit edit, out bool isAwaited)
    {
        var index = _own.FindIndex(own => edit.IsSameAs(own.Edit) || edit.IsResponseTo(own.Edit));
        isAwaited = index >= 0;
        if (index == 0 && !edit.DependsOnSender && !_manager.map.IsEditing)
        {
            // It has been repeated after everything that came before it.
            var own = _own[0];
            _own.RemoveAt(0);
            return own.HasSucceeded;
        }

        using var change = BeginChange();
        if (isAwaited)
            RemoveOwn(index);
        return Apply(edit, isRepeated: isAwaited);
    }

    /// <summary>
    /// Takes back the own edits that are under way. They are repeated when the result is disposed. Changes within a change are part
    /// of it.
    /// </summary>
    public ChangeScope BeginChange()
    {
        if (_manager.map.IsEditing)
            return default;
        var body = DescribeBody();
        // In one edit, so that power does not follow what is taken back only to be repeated.
        var edit = _manager.map.BeginEdit();
        if (_own.Count > 0)
            _manager.Restore(Agreed);
        return new ChangeScope(this, edit, body);
    }

    /// <summary>Forgets the own edits that are under way, because the map has been reset.</summary>
    public void Forget() => _own.Clear();

    public void Update() => _aroundPlayer.RemoveAll(cell =>
    {
        if (PlayerInside?.IsIntersectedWithBlockPos(cell) == true)
            return false;
        _manager.map.Uncover(cell);
        return true;
    });

    /// <summary>
    /// Removes an own edit that has returned, and the earlier ones: they return in their order, so everybody has refused those. Only
    /// requests may take longer.
    /// </summary>
    private void RemoveOwn(int index) =>
        _own = [.. _own.Where((own, place) => place > index || place < index && own.Edit.IsRequest)];

    private void RepeatOwn()
    {
        for (var i = 0; i < _own.Count; i++)
            _own[i] = Try(_own[i].Edit, isRepeated: true);
    }

    private OwnEdit Try(MapEdit edit, bool isRepeated) => new(edit, _manager.map.Copy(), Apply(edit, isRepeated));

    /// <param name="isRepeated">Whether this is an own edit, whose sound was played before.</param>
    private bool Apply(MapEdit edit, bool isRepeated)
    {
        var wasSilent = _manager.map.isSilent;
        _manager.map.isSilent |= isRepeated;
        var hasSucceeded = edit.TryApply(_manager);
        _manager.map.isSilent = wasSilent;
        return hasSucceeded;
    }

    /// <summary>Returns the cells that the local player's body touches, with their content.</summary>
    private List<(Vector3i Pos, DataBlock Cell)> DescribeBody()
    {
        List<(Vector3i, DataBlock)> cells = [];
        if (PlayerInside is not { boundingBox: var body } player)
            return cells;
        Map.ExecuteForBlocks(Vector3i.Floor(body.Min), Vector3i.Floor(body.Max), (x, y, z) =>
        {
            var cell = new Vector3i(x, y, z);
            if (player.IsIntersectedWithBlockPos(cell))
                cells.Add((cell, _manager.map.GetBlock(cell)));
        });
        return cells;
    }

    /// <summary>
    /// Leaves the cells of the local player's body as they look, so that a new block neither holds nor pushes the player, and the view
    /// from inside of it is not strange.
    /// </summary>
    private void KeepOutOf(List<(Vector3i Pos, DataBlock Cell)> body)
    {
        foreach (var (pos, old) in body)
        {
            if (!_manager.map.GetBlock(pos).isSolid || _manager.map.GetBlock(pos) == old)
                continue;
            _manager.map.Cover(pos, old);
            _aroundPlayer.Add(pos);
        }
    }

    public readonly ref struct ChangeScope(SharedMap? shared, Map.EditScope edit, List<(Vector3i Pos, DataBlock Cell)> body)
    {
        private readonly Map.EditScope _edit = edit;

        public void Dispose()
        {
            shared?.RepeatOwn();
            _edit.Dispose();
            shared?.KeepOutOf(body);
        }
    }

    private sealed record OwnEdit(MapEdit Edit, Map Before, bool HasSucceeded);
}
