namespace Quorvanel;

/// <summary>
/// What the local player carries in a match. Stacks are never changed, only replaced. Each operation is done as a whole or not
/// at all, so no item is made or lost.
/// </summary>
public sealed class InventorySlots
{
    private const int ArmorCount = 4, InventoryCount = 16;

    private static readonly SlotGroup[] _searchOrder = [SlotGroup.Shortcuts, SlotGroup.Inventory];

    /// <summary>By <see cref="SlotGroup"/>.</summary>
    private readonly VEItemInventory?[][] _stacks =
        [new VEItemInventory?[ArmorCount], new VEItemInventory?[VEItemsSystemManager.SHORTCUTS_COUNT], new VEItemInventory?[InventoryCount]];

    private bool _isArmorChanged;

    /// <summary>Something is in another slot, or in another amount. It is raised once for each operation.</summary>
    public event Action? Changed;

    /// <summary>The player wears something else. It is raised after <see cref="Changed"/>.</summary>
    public event Action? ArmorChanged;

    /// <summary>The slots of a group; those that are empty are null.</summary>
    public IReadOnlyList<VEItemInventory?> this[SlotGroup group] => _stacks[(int)group];

    /// <summary>Null for an empty slot, and for one that does not exist.</summary>
    public VEItemInventory? this[SlotAddress slot] => this[slot.Group].ElementAtOrDefault(slot.Index);

    /// <summary>The worn piece for a part of the body.</summary>
    public ItemArmor? GetArmor(ArmorPart part) => this[ArmorSlot(part)]?.item as ItemArmor;

    /// <summary>The share of the damage that the worn armour keeps off, up to a half.</summary>
    public float GetDefense() => ItemArmor.ReductionOf(this[SlotGroup.Armors].Select(stack => stack?.item as ItemArmor));

    /// <summary>How many there are in the first stack of an item, which is also the one that is used up.</summary>
    public int GetItemsAmount(VEItem item) => FindStack(stack => stack.item == item) is { } slot ? this[slot]!.amount : 0;

    /// <summary>Puts a stack away: armour onto the body if that part is bare, other things to their like or into a free slot.</summary>
    /// <returns>False if there is no room for it.</returns>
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

    /// <summary>Uses up some of the first stack of an item.</summary>
    /// <returns>False if that has fewer; then it keeps them.</returns>
    public bool TryConsumeItems(VEItem item, int amount)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(amount);
        return FindStack(stack => stack.item == item) is { } slot && this[slot]!.amount >= amount && Take(slot, amount) != null;
    }

    /// <summary>Takes some of a stack out of its slot. Worn armour comes off whole.</summary>
    /// <returns>What was taken: never more than was there, and null if that was nothing.</returns>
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
    /// Moves a stack as one does with a finger: it joins its like, and changes places within a group. In another group it goes to
    /// the first free slot if its goal is taken. A piece of armour changes places with the one that is worn.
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

    /// <summary>Takes out what a dying player loses: the currencies, wherever they are, the armour and the hotbar.</summary>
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

    /// <summary>Changes what a game keeps of the thing in a slot.</summary>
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
