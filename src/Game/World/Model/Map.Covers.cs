using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace VoxelEngine;

/// <content>
/// Covered cells look different than they are. Region blocks hide them, for all members of a room. On this machine alone, pressed
/// plates are lower, other players stand there as blocks, or the local player was there when a block was built. Edits, copies and
/// circuits see the real cells.
/// </content>
public sealed partial class Map
{
    /// <summary>What covers single cells, unless a region block hides the block there.</summary>
    private readonly Dictionary<Vector3i, DataBlock> _covers = [];

    /// <summary>The real content of all cells that look different; during an edit, what they look like.</summary>
    private readonly Dictionary<Vector3i, DataBlock> _covered = [];

    /// <summary>Whether an edit is running, so that all cells have their real content.</summary>
    internal bool IsEditing { get; private set; }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public DataBlock GetRealBlock(Vector3i pos) =>
        _covered.Count > 0 && !IsEditing && _covered.TryGetValue(pos, out var real) ? real : GetBlock(pos);

    /// <summary>Whether a cell is free for a painting or a disguised player: it is empty, and nobody else covers it.</summary>
    public bool CanCover(Vector3i pos) => GetLook(pos).isEmpty && GetRealBlock(pos).isEmpty;

    /// <summary>Lets a cell look different, until <see cref="Uncover"/> or until another block is placed there.</summary>
    public void Cover(Vector3i pos, DataBlock cover)
    {
        _covers[pos] = cover;
        RefreshLook(pos);
    }

    /// <returns>False if the cell was not covered.</returns>
    public bool Uncover(Vector3i pos)
    {
        if (!_covers.Remove(pos))
            return false;
        RefreshLook(pos);
        return true;
    }

    /// <summary>
    /// Begins an edit, which ends when the result is disposed. It sees and changes the real cells, and power follows at its end.
    /// </summary>
    public EditScope BeginEdit()
    {
        if (IsEditing)
            return default;
        ExchangeCovered();
        IsEditing = true;
        return new EditScope(this);
    }

    private void EndEdit()
    {
        circuit.CatchUp();
        IsEditing = false;
        ExchangeCovered();
        RefreshRegions();
    }

    /// <summary>Returns what a cell looks like, even during an edit.</summary>
    private DataBlock GetLook(Vector3i pos) =>
        IsEditing && _covered.TryGetValue(pos, out var look) ? look : GetBlock(pos);

    /// <summary>Updates what a cell looks like, after its content or what covers it has changed.</summary>
    private void RefreshLook(Vector3i pos)
    {
        var real = GetRealBlock(pos);
        // Players and paintings in an empty cell are no part of the region.
        var look = real.hasValue && IsHidden(pos) ? DataBlock.empty : _covers.GetValueOrDefault(pos, real);
        if (_covered.Remove(pos, out var oldLook) && IsEditing)
            SetBlock(pos, oldLook);
        if (GetBlock(pos) != look)
            SetAndMarkBlock(pos, look);
        if (look == real)
            return;
        _covered.Add(pos, IsEditing ? look : real);
        if (IsEditing)
            SetBlock(pos, real);
    }

    private void ExchangeCovered()
    {
        foreach (var pos in _covered.Keys)
        {
            ref var other = ref CollectionsMarshal.GetValueRefOrNullRef(_covered, pos);
            var cell = GetBlock(pos);
            SetBlock(pos, other);
            other = cell;
        }
    }

    public readonly ref struct EditScope(Map? map)
    {
        public void Dispose() => map?.EndEdit();
    }
}
