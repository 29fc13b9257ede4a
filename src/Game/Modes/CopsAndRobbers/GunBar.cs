namespace Quorvanel;

/// <summary>The shortcut bar of guns, one of which is in the player's hand during a round.</summary>
public sealed class GunBar
{
    public const int Size = VEPlayerData.Settings.SHORTCUT_GUNS_COUNT;

    /// <summary>The player's guns, each only once.</summary>
    public static IEnumerable<ItemGun> All => Enumerable.Range(0, Size).Select(GunIn).OfType<ItemGun>().Distinct();

    public int ChosenSlot { get; private set; }

    public ItemGun? ChosenGun => GunIn(ChosenSlot);

    public static ItemGun? GunIn(int slot) => VEPlayerData.Settings.GetShortcutGun(slot);

    /// <summary>Takes the last selected gun in hand, or the first one if that slot is empty now.</summary>
    public ItemGun? ChooseAny()
    {
        for (var slot = 0; ChosenGun == null && slot < Size; slot++)
            ChosenSlot = GunIn(slot) != null ? slot : ChosenSlot;
        return ChosenGun;
    }

    /// <summary>Takes another gun in hand, unless its slot is empty or the present gun is being reloaded.</summary>
    public void Choose(int slot, LocalPlayer player)
    {
        if (slot == ChosenSlot || GunIn(slot) is not { } gun || player.rig.fpvController.Gun is { isReloading: true })
            return;
        ChosenSlot = slot;
        player.RefreshPlayerModelItem(gun);
    }
}
