namespace Quorvanel;

/// <summary>
/// The items that the local player carries in a match. Stacks are immutable and replaced on every change. Each operation
/// succeeds completely or changes nothing, so no item is duplicated or lost.
/// </summary>
public sealed class InventorySlots
{
    private const int ArmorCount = 4, InventoryCount = 16;

    private static readonly SlotGroup[] _searchOrder = [SlotGroup.Shortcuts, SlotGroup.Inventory];

    /// <summary>The slots, indexed by <see cref="SlotGroup"/>.</summary>
    private readonly VEItemInventory?[][] _stacks =
        [new VEItemInventory?[ArmorCount], new VEItemInventory?[VEItemsSystemManager.SHORTCUTS_COUNT], new VEItemInventory?[InventoryCount]];

    private bool _isArmorChanged;

    /// <summary>Raised once for each operation that changes a slot.</summary>
    public event Action? Changed;

    /// <summary>Raised when the player wears different armour, after <see cref="Changed"/>.</summary>
    public event Action? ArmorChanged;

    /// <summary>The slots of a group. Empty ones are null.</summary>
    public IReadOnlyList<VEItemInventory?> this[SlotGroup group] => _stacks[(int)group];

    /// <summary>The stack in a slot, or null if the slot is empty or does not exist.</summary>
    public VEItemInventory? this[SlotAddress slot] => this[slot.Group].ElementAtOrDefault(slot.Index);

    /// <summary>Returns the armour that is worn on a part of the body, or null.</summary>
    public ItemArmor? GetArmor(ArmorPart part) => this[ArmorSlot(part)]?.item as ItemArmor;

    /// <summary>Returns the share of the damage that the worn armour absorbs, up to a half.</summary>
    public float GetDefense() => ItemArmor.ReductionOf(this[SlotGroup.Armors].Select(stack => stack?.item as ItemArmor));

    /// <summary>Returns the amount in the first stack of an item, which is also the one that is consumed.</summary>
    public int GetItemsAmount(VEItem item) => FindStack(stack => stack.item == item) is { } slot ? this[slot]!.amount : 0;

    /// <summary>
    /// Adds a stack. Armour is worn if its part of the body is free. Other items join a stack of the same
    /// kind, or go to an empty slot.
    /// </summary>
    /// <returns>False if there is no room.</returns>
    public bool TryAdd(VEItemInventory stack)
    {
        if (stack.item is ItemArmor armor && GetArmor(armor.part) == null)
            Set(ArmorSlot(armor.part), stack);
        else if (stack.stackable && FindStack(other => other.CanTake(stack)) is { } like)
            Set(like, Join(this[like]!, stack));
        else if (FindEmpty(_searchOrder) is { } free)
            Set(free, stack);
        else
            return false;
        Notify();
        return true;
    }

    /// <summary>Consumes a part of the first stack of an item.</summary>
    /// <returns>False if the stack is too small. It is not changed then.</returns>
    public bool TryConsumeItems(VEItem item, int amount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        return FindStack(stack => stack.item == item) is { } slot && this[slot]!.amount >= amount && Take(slot, amount) != null;
    }

    /// <summary>Removes an amount from a slot. Worn armour is always removed as a whole.</summary>
    /// <returns>The removed stack, which can be smaller than the given amount, or null if there was nothing.</returns>
    public VEItemInventory? Take(SlotAddress slot, int amount = int.MaxValue)
    {
        if (this[slot] is not { } stack || amount < 1)
            return null;
        var taken = slot.Group == SlotGroup.Armors ? stack.amount : Math.Min(amount, stack.amount);
        Set(slot, taken < stack.amount ? stack with { amount = stack.amount - taken } : null);
        Notify();
        return stack with { amount = taken };
    }

    /// <summary>
    /// Moves a stack that the player has dragged. It joins a stack of the same kind. Otherwise, the two stacks are swapped if
    /// they are in the same group; in another group, it goes to the first empty slot. Armour is swapped with the worn piece.
    /// </summary>
    public void Move(SlotAddress from, SlotAddress to)
    {
        if (from == to || this[from] is not { } moved || to.Index < 0 || to.Index >= this[to.Group].Count)
            return;
        var target = this[to];
        if (to.Group == SlotGroup.Armors)
        {
            if (moved.item is ItemArmor armor && ArmorSlot(armor.part) == to)
                Swap(from, to);
        }
        else if (target == null || from.Group == to.Group && !(target.stackable && target.CanTake(moved)))
        {
            Swap(from, to);
        }
        else if (target.stackable && target.CanTake(moved))
        {
            Set(to, Join(target, moved));
            Set(from, null);
        }
        else if (FindEmpty(to.Group) is { } free)
        {
            Swap(from, free);
        }
        Notify();
    }

    /// <summary>Removes everything that a player loses by dying: all currencies, the armour and the hotbar.</summary>
    public IReadOnlyList<VEItemInventory> TakeLosses(IReadOnlyList<VECurrency> currencies)
    {
        var lost = new List<VEItemInventory>();
        foreach (var (group, stacks) in _stacks.Index())
        {
            for (var i = 0; i < stacks.Length; i++)
            {
                if (stacks[i] is not { } stack || group == (int)SlotGroup.Inventory && currencies.All(money => money.item != stack.item))
                    continue;
                lost.Add(stack);
                Set(new SlotAddress((SlotGroup)group, i), null);
            }
        }
        Notify();
        return lost;
    }

    /// <summary>Changes the data that the game mode stores for an item.</summary>
    public void SetParameters(SlotAddress slot, string? parameters)
    {
        if (this[slot] is not { } stack || stack.parameters == parameters)
            return;
        Set(slot, stack with { parameters = parameters });
        Notify();
    }

    public void Clear()
    {
        foreach (var group in _stacks)
            Array.Clear(group);
        _isArmorChanged = true;
        Notify();
    }

    private static SlotAddress ArmorSlot(ArmorPart part) => new(SlotGroup.Armors, (int)part);

    private static VEItemInventory Join(VEItemInventory stack, VEItemInventory added) =>
        stack with { amount = stack.amount + added.amount };

    private SlotAddress? FindStack(Func<VEItemInventory, bool> isWanted) =>
        Find(stack => stack != null && isWanted(stack), _searchOrder);

    private SlotAddress? FindEmpty(params ReadOnlySpan<SlotGroup> groups) => Find(stack => stack == null, groups);

    private SlotAddress? Find(Predicate<VEItemInventory?> isWanted, ReadOnlySpan<SlotGroup> groups)
    {
        foreach (var group in groups)
        {
            if (Array.FindIndex(_stacks[(int)group], isWanted) is >= 0 and var index)
                return new SlotAddress(group, index);
        }
        return null;
    }

    private void Swap(SlotAddress a, SlotAddress b)
    {
        var (first, second) = (this[a], this[b]);
        Set(a, second);
        Set(b, first);
    }

    private void Set(SlotAddress slot, VEItemInventory? stack)
    {
        _stacks[(int)slot.Group][slot.Index] = stack;
        _isArmorChanged |= slot.Group == SlotGroup.Armors;
    }

    private void Notify()
    {
        Changed?.Invoke();
        if (!_isArmorChanged)
            return;
        _isArmorChanged = false;
        ArmorChanged?.Invoke();
    }
}
