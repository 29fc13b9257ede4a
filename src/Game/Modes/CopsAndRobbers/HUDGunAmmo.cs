/*
 * Chooses on each call of Show between the round counter, the offer to buy ammunition and the
 * notice that the gun is empty. The conditions exclude one another, so at most one of the three is
 * visible, and none while the player holds no gun, reloads, or has a gun with endless ammunition.
 * A click on the offer, or its key, goes through Resupply to the game logic, which checks gun and
 * distance again before it takes coins.
 */
namespace Quorvanel;

/// <summary>Shows the ammunition of the gun in hand, and sells more near the team's ammunition point.</summary>
public sealed class HUDGunAmmo : VEComponent
{
    private const int SupplyPrice = 10, NoticeWidth = 720;

    private HUDAmmoCounter _counter = null!;
    private Widget _root_no_ammos = null!, _supplementary = null!;
    private Label _label_no_ammos_can_supply = null!, _label_no_ammos_cannot_supply = null!, _label_price = null!;

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        var localizations = GameObject.GetComponentInParents<PanelBase>()!.localizations;

        _counter = widget.CreateWidget<HUDAmmoCounter>(depth, widget.FullRect());
        _counter.ClipsColor = VEColors.yellow;

        _root_no_ammos = widget.CreateWidget(depth, widget.FullRect());
        _label_no_ammos_can_supply = CreateNotice(_root_no_ammos, "out_of_ammo");
        _label_no_ammos_cannot_supply = CreateNotice(_root_no_ammos, "out_of_ammo_text");

        _supplementary = widget.CreateWidget(depth, widget.FullRect());
        CreateNotice(_supplementary, "supplementary");
        var place = new Rect(-90, widget.heightF() / 2, 180, 64);
        var offer = _supplementary.CreateButtonWithPrice(depth + 3, SupplyPrice, place, "Panel4A", "Panel3A", Resupply);
        _label_price = offer.GameObject.GetComponentsBelow<Label>().First();
        offer.SetKey(Key.F);

        Label CreateNotice(Widget parent, string text)
        {
            var notice = parent.CreateLabel(
                Font_Style.Bold, depth + 3, 28, widget.ShrinkMiddle(NoticeWidth, widget.Height)).WithOutline();
            localizations.Add(notice, text);
            return notice;
        }
    }

    public void Show(VavoRIdudeLogic logic)
    {
        var gun = PlayersManager.localPlayer.rig.fpvController.Gun;
        // Whether a gun can be resupplied is a setting of the item in the shortcut bar, while the
        // rounds come from the controller in the player's hand.
        var canSupply = logic.Guns.ChosenGun?.suppliable == true;
        var isMelee = gun?.AmmosAvailable == GunMagazine.Endless;
        var isIdle = gun is { isReloading: false } && !isMelee;
        var isAtSupply = isIdle && canSupply && !gun!.IsFullAmmos && logic.AmmoPoint.IsInReach(PlayersManager.localPlayer.position);
        var isEmpty = isIdle && !isAtSupply && gun!.AmmosAvailable < 1;
        _supplementary.SetActive(isAtSupply);
        // The colour is only a hint: the button still works without enough coins, and
        // BuyAmmunition then plays an error sound instead of refilling.
        _label_price.Color = VEPlayerData.Coins < SupplyPrice ? VEColors.red : VEColors.yellow;
        _root_no_ammos.SetActive(isEmpty);
        // Both notices fill the same rectangle, so exactly one of them may be active.
        _label_no_ammos_can_supply.SetActive(canSupply);
        _label_no_ammos_cannot_supply.SetActive(!canSupply);
        _counter.active = isIdle && !isAtSupply && !isEmpty;
        // The gun can't be null here, because isIdle is true only for an existing gun.
        if (isIdle)
            _counter.Show(gun!.Magazine.Rounds, gun.Magazine.Spares);
    }

    private static void Resupply() => (NetworkRoom.logic as VavoRIdudeLogic)?.BuyAmmunition(SupplyPrice);
}
