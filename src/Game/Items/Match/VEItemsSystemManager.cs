namespace Quorvanel;

/// <summary>
/// What a game with an economy has: the things that the local player carries, what is paid with, and what lies on the ground. The
/// game's logic creates one for its map, and keeps it as <see cref="LogicBase.items_system"/>.
/// </summary>
public sealed class VEItemsSystemManager : VEComponent, IUpdate
{
    /// <summary>How many cells of the hotbar hold things.</summary>
    public const int SHORTCUTS_COUNT = 5;

    private const int HealthOfPack = 20;

    private IReadOnlyList<VECurrency> _currencies = [];
    private VEItem? _heldItem;

    public InventorySlots slots { get; } = new();

    public GroundItems ground { get; private set; } = null!;

    public IReadOnlyList<VECurrency> Currencies => _currencies;

    /// <summary>The colour in which the name of an item is written, if the game has a wish.</summary>
    public Func<VEItem, Color?> GetTitleColor { get; set; } = static _ => null;

    /// <summary>Another cell of the hotbar is in hand now, even if the same thing lies in both.</summary>
    public event Action? ShortcutChosen;

    /// <summary>The chosen cell of the hotbar; -1 with empty hands.</summary>
    public int ChosenShortcut { get; private set; } = -1;

    public VEItemInventory? ChosenStack => slots[new SlotAddress(SlotGroup.Shortcuts, ChosenShortcut)];

    /// <summary>What the player has in hand: the <see cref="PlayerRole.Hand"/> of those who play.</summary>
    public VEItem? HeldItem => ChosenStack?.HeldItem;

    private static LocalPlayer Player => PlayersManager.localPlayer;

    public static VEItemsSystemManager Create(params IReadOnlyList<VECurrency> currencies)
    {
        var system = new GameObject("ground_items").AddComponent<VEItemsSystemManager>();
        system.InitVEComponent();
        system._currencies = currencies;
        return system;
    }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        ground = new GroundItems(CreateChild("Items"), Receive);
        slots.Changed += TakeHeldItem;
    }

    public VECurrency? GetCurrency(int id) => _currencies.ElementAtOrDefault(id);

    public int GetCurrencyAmount(int currency_id) => GetCurrency(currency_id) is { } currency ? slots.GetItemsAmount(currency.item) : 0;

    /// <returns>False if the player has less than that, and keeps it.</returns>
    public bool ConsumeCurrency(int currency_id, int amount) =>
        GetCurrency(currency_id) is { } currency && slots.TryConsumeItems(currency.item, amount);

    /// <summary>Gives a stack to the player. What there is no room for falls to the ground.</summary>
    public void AddItemIntoInventory(VEItemInventory item_added)
    {
        if (!slots.TryAdd(item_added))
            ground.Drop(item_added);
    }

    /// <summary>Uses up some of what the player has in hand.</summary>
    public void ConsumeChosen(int amount) => slots.Take(new SlotAddress(SlotGroup.Shortcuts, ChosenShortcut), amount);

    /// <summary>Buys a row of a shop. What can be dyed takes the colour of the player's team.</summary>
    /// <returns>False if the player can't pay.</returns>
    public bool PurchaseItems(VEShopItem meta)
    {
        if (!ConsumeCurrency(meta.currency, meta.price))
            return false;
        var isDyed = meta.item.item is ItemBlock { id: BlockId.StainedGlass or BlockId.Wool or BlockId.StainedClay };
        AddItemIntoInventory(isDyed && Player.teamId is >= 0 and < 16
            ? meta.item with { item = ItemBlocksManager.GetBlock(((ItemBlock)meta.item.item).id, Player.teamId) ?? meta.item.item }
            : meta.item);
        return true;
    }

    /// <summary>Takes a stack, or a part of one, out of its slot and throws it in front of the player.</summary>
    public void DropFromSlot(SlotAddress slot, int amount)
    {
        if (slots.Take(slot, amount) is { } taken)
            ground.Drop(taken);
    }

    /// <summary>Takes away what a dying player loses: currencies, armour and hotbar.</summary>
    /// <param name="drop">Whether the others may pick it up.</param>
    public void LocalPlayerDropItemsAll(bool drop)
    {
        foreach (var stack in slots.TakeLosses(_currencies))
        {
            if (drop)
                ground.Drop(stack);
        }
    }

    /// <summary>Takes a cell of the hotbar in hand; -1 puts it away.</summary>
    public void ChooseShortcut(int index)
    {
        ChosenShortcut = index;
        TakeHeldItem();
        ShortcutChosen?.Invoke();
    }

    /// <summary>
    /// Empties inventory and ground. Call it when a round is announced: what others drop may arrive before it has begun here.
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

    /// <summary>Something has flown to the player. A dead one has no use for it.</summary>
    public void Receive(VEItemInventory stack)
    {
        var bar = PanelHUD.Instance.shortcuts;
        if (!Player.IsAlive)
        {
            ground.Drop(stack);
        }
        else if (stack.item is ItemWeapon { id: WeaponId.HealthPack })
        {
            Player.hp = MathF.Min(LocalPlayer.FullHealth, Player.hp + HealthOfPack);
            bar.ShowLabel(VELocalization.Get("got_hp"));
        }
        else
        {
            AddItemIntoInventory(stack);
            bar.ShowGotItemsIndicator(stack);
        }
    }
}
