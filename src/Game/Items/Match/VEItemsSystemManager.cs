namespace Quorvanel;

/// <summary>
/// The economy of a match: the local player's inventory, the currencies, and the items on the ground. The logic of the game
/// mode creates it for its map, as <see cref="LogicBase.items_system"/>.
/// </summary>
public sealed class VEItemsSystemManager : VEComponent, IUpdate
{
    /// <summary>The number of hotbar slots that hold items.</summary>
    public const int SHORTCUTS_COUNT = 5;

    private const int HealthOfPack = 20;

    private IReadOnlyList<VECurrency> _currencies = [];
    private VEItem? _heldItem;

    public InventorySlots slots { get; } = new();

    public GroundItems ground { get; private set; } = null!;

    public IReadOnlyList<VECurrency> Currencies => _currencies;

    /// <summary>Returns the colour for an item's name, or null for the default.</summary>
    public Func<VEItem, Color?> GetTitleColor { get; set; } = static _ => null;

    /// <summary>Raised when another hotbar slot is selected, even if both contain the same item.</summary>
    public event Action? ShortcutChosen;

    /// <summary>The selected hotbar slot, or -1 for none.</summary>
    public int ChosenShortcut { get; private set; } = -1;

    public VEItemInventory? ChosenStack => slots[new SlotAddress(SlotGroup.Shortcuts, ChosenShortcut)];

    /// <summary>The item in the player's hand, which game modes use as <see cref="PlayerRole.Hand"/>.</summary>
    public VEItem? HeldItem => ChosenStack?.HeldItem;

    private static LocalPlayer Player => PlayersManager.localPlayer;

    public static VEItemsSystemManager Create(params IReadOnlyList<VECurrency> currencies)
    {
        var system = new GameObject("ground_items").AddComponent<VEItemsSystemManager>();
        system._currencies = currencies;
        return system;
    }

    protected override void InitVEComponent()
    {
        ground = new GroundItems(CreateChild("Items"), Receive);
        slots.Changed += TakeHeldItem;
    }

    public VECurrency? GetCurrency(int id) => _currencies.ElementAtOrDefault(id);

    public int GetCurrencyAmount(int currency_id) => GetCurrency(currency_id) is { } currency ? slots.GetItemsAmount(currency.item) : 0;

    /// <returns>False if the player has less than the amount. Nothing is removed then.</returns>
    public bool ConsumeCurrency(int currency_id, int amount) =>
        GetCurrency(currency_id) is { } currency && slots.TryConsumeItems(currency.item, amount);

    /// <summary>Gives a stack to the player.</summary>
    /// <returns>False if there is no room for it, and it was dropped on the ground.</returns>
    public bool AddItemIntoInventory(VEItemInventory item_added)
    {
        if (slots.TryAdd(item_added))
            return true;
        ground.Drop(item_added);
        return false;
    }

    /// <summary>Consumes a part of the selected stack.</summary>
    public void ConsumeChosen(int amount) => slots.Take(new SlotAddress(SlotGroup.Shortcuts, ChosenShortcut), amount);

    /// <summary>Buys an item from a shop. Blocks that exist in all colours get the colour of the player's team.</summary>
    /// <returns>False if the player can't pay.</returns>
    public bool PurchaseItems(VEShopItem meta)
    {
        if (!ConsumeCurrency(meta.currency, meta.price))
            return false;
        var isDyed = meta.item.item is ItemBlock { id: BlockId.StainedGlass or BlockId.Wool or BlockId.StainedClay };
        var bought = isDyed && Player.teamId is >= 0 and < 16
            ? meta.item with { item = ItemBlocksManager.GetBlock(((ItemBlock)meta.item.item).id, Player.teamId) ?? meta.item.item }
            : meta.item;
        if (!AddItemIntoInventory(bought))
            PanelPopupOk.Refuse(VELocalization.Get("inventory_full"));
        return true;
    }

    /// <summary>Drops a stack, or a part of it, in front of the player.</summary>
    public void DropFromSlot(SlotAddress slot, int amount)
    {
        if (slots.Take(slot, amount) is { } taken)
            ground.Drop(taken);
    }

    /// <summary>Removes everything that a player loses by dying: currencies, armour and hotbar.</summary>
    /// <param name="drop">Whether other players can pick up the items.</param>
    public void LocalPlayerDropItemsAll(bool drop)
    {
        foreach (var stack in slots.TakeLosses(_currencies))
        {
            if (drop)
                ground.Drop(stack);
        }
        ChooseShortcut(-1);
    }

    /// <summary>Selects a hotbar slot, or none with -1.</summary>
    public void ChooseShortcut(int index)
    {
        ChosenShortcut = index;
        // The player may hold fireworks, which are in no slot.
        _heldItem = Player.equipedItem;
        TakeHeldItem();
        ShortcutChosen?.Invoke();
    }

    /// <summary>
    /// Clears the inventory and the ground. Has to be called when a round is announced, because drops of other players can
    /// arrive before the round has started on this machine.
    /// </summary>
    public void Clean()
    {
        ground.Clear();
        ChosenShortcut = -1;
        slots.Clear();
    }

    public void Update() => ground.Update();

    protected override void OnDestroy() => ground.Clear();

    private void TakeHeldItem()
    {
        if (HeldItem == _heldItem)
            return;
        _heldItem = HeldItem;
        Player.TakeUsualItem();
    }

    /// <summary>Gives an item that was picked up to the player. If the player is dead, it is dropped again.</summary>
    public void Receive(VEItemInventory stack)
    {
        if (!Player.IsAlive)
        {
            ground.Drop(stack);
            return;
        }
        VEAudioPlayer.instance?.Play2DSound("pick_item");
        var bar = PanelHUD.Instance.shortcuts;
        if (stack.item is ItemWeapon { id: WeaponId.HealthPack })
        {
            Player.hp = MathF.Min(LocalPlayer.FullHealth, Player.hp + HealthOfPack);
            bar.ShowLabel(VELocalization.Get("got_hp"));
        }
        else if (AddItemIntoInventory(stack))
        {
            bar.ShowGotItemsIndicator(stack);
        }
    }
}
