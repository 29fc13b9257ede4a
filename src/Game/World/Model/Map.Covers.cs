using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace VoxelEngine;

/// <content>
/// Covered cells look different on this machine than they are: region blocks hide them, pressed plates are lower, other players
/// stand there as blocks, or the local player was there when a block was built. Edits, copies and circuits see the real cells.
/// </content>
public sealed partial class Map
{
    /// <summary>The real content of all covered cells; during an edit, what covers them.</summary>
    private readonly Dictionary<Vector3i, DataBlock> _covered = [];

    /// <summary>Whether an edit is running, so that all cells have their real content.</summary>
    internal bool IsEditing { get; private set; }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public DataBlock GetRealBlock(Vector3i pos) =>
        _covered.Count > 0 && !IsEditing && _covered.TryGetValue(pos, out var real) ? real : GetBlock(pos);

    /// <summary>Lets a cell look different, until <see cref="Uncover"/> or until another block is placed there.</summary>
    public void Cover(Vector3i pos, DataBlock cover)
    {
        _covered.TryAdd(pos, GetBlock(pos));
        SetAndMarkBlock(pos, cover);
    }

    /// <returns>False if the cell was not covered.</returns>
    public bool Uncover(Vector3i pos)
    {
        if (!_covered.Remove(pos, out var content))
            return false;
        if (IsEditing)
        {
            var cover = content;
            content = GetBlock(pos);
            SetBlock(pos, cover);
        }
        SetAndMarkBlock(pos, content);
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
        IsEditing = false;
        ExchangeCovered();
        circuit.CatchUp();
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
