namespace Quorvanel;

/// <summary>
/// Connects guns with the inventory. The rounds in a gun are stored with its stack, so that they stay with the gun when it is
/// dropped. The magazines are items that the player carries.
/// </summary>
public sealed class SkyrendAmmunition(VEItemsSystemManager items)
{
    private const string Grenade = "O5", Launcher = "H6";

    private readonly GrenadeSupply _grenades = new(items);

    private static GunFpvController? Gun => PlayersManager.localPlayer.rig.fpvController.Gun;

    /// <summary>Returns the inventory's currency that stands for a gun's magazines.</summary>
    public static int GetGunMagazineCurrency(ItemGun gun) => gun switch
    {
        { id: Grenade } => 2,
        { id: Launcher } => 3,
        { category: ItemGunCategory.Pistol } => 0,
        _ => 1,
    };

    /// <summary>Loads a gun when the player takes it in hand.</summary>
    public void Load(GunFpvController gun)
    {
        if (items.ChosenStack is { item: ItemGun item } stack)
            gun.PrepareGunAmmos(0, RoundsIn(stack, item), new MagazineSupply(items, item));
        else
            gun.PrepareGunAmmos(0, _grenades.Magazines > 0 ? 1 : 0, _grenades);
    }

    /// <summary>Loads the gun again if it was replaced by another one of the same type.</summary>
    public void Follow()
    {
        if (Gun is { } gun && items.ChosenStack is { item: ItemGun item } stack && RoundsIn(stack, item) != gun.Magazine.Rounds)
            Load(gun);
    }

    /// <summary>Removes thrown grenades from the inventory.</summary>
    /// <param name="now">Whether to remove them before the throwing animation ends.</param>
    public void SpendGrenades(bool now)
    {
        if (now || Gun is not { isReloading: true })
            _grenades.Spend();
    }

    /// <summary>Returns the rounds in a gun. A gun that was just found is full.</summary>
    private static int RoundsIn(VEItemInventory stack, ItemGun gun)
    {
        var size = gun.CommonSettings.ammos;
        return stack.parameters == null ? size : int.TryParse(stack.parameters, out var rounds) ? Math.Clamp(rounds, 0, size) : 0;
    }

    private sealed class MagazineSupply(VEItemsSystemManager items, ItemGun gun) : IGunSupply
    {
        private readonly int _currency = GetGunMagazineCurrency(gun);

        public int Magazines => items.GetCurrencyAmount(_currency);

        public void ChangeMagazines(int change)
        {
            if (change < 0)
                items.ConsumeCurrency(_currency, -change);
            else
                items.AddItemIntoInventory(new VEItemInventory(items.GetCurrency(_currency)!.item, change, stackable: true));
        }

        public void KeepRounds(int rounds)
        {
            if (items.ChosenStack?.item == gun)
                items.slots.SetParameters(new SlotAddress(SlotGroup.Shortcuts, items.ChosenShortcut), $"{rounds}");
        }
    }

    /// <summary>Supplies grenades. A grenade in hand stays in the inventory until it is thrown.</summary>
    private sealed class GrenadeSupply(VEItemsSystemManager items) : IGunSupply
    {
        private const int Currency = 2;

        private int _thrown;

        public int Magazines => items.GetCurrencyAmount(Currency) - _thrown;

        public void ChangeMagazines(int change) { }

        public void KeepRounds(int rounds) => _thrown += rounds == 0 && Magazines > 0 ? 1 : 0;

        public void Spend()
        {
            var thrown = _thrown;
            _thrown = 0;
            if (thrown > 0)
                items.ConsumeCurrency(Currency, thrown);
        }
    }
}
