namespace Quorvanel;

/// <summary>A cell of the prize wheel, which can be highlighted. The award popup shows the prize in such a cell, too.</summary>
public sealed class PanelPopupXmas2020Cell : PanelPopupItemsCell
{
    protected override string Background => "Btn1Off";

    public void SetIsHighlight(bool value) => _bg.SpriteName = value ? "Btn1On" : Background;

    public void SetQuestionMark()
    {
        CleanVEComponent();
        _sprite.SetActive(true);
        _sprite.SpriteName = "IconQuestion";
        _sprite.ResizeSimpleSprite(0.72f * _bg.Height);
    }

    public void SetItem(Prize prize)
    {
        switch (prize.Kind)
        {
            case PrizeKind.Coins:
                SetCoins(prize.Amount);
                break;
            case PrizeKind.BlankPaintings:
                SetBlankPaintings(prize.Amount);
                break;
            case PrizeKind.Fireworks:
                SetFireworks(prize.Amount);
                break;
            default:
                // The icon of a creature is that of its default skin.
                SetItem(prize.Item is ItemMob mob ? ItemSkinsManager.GetDefaultSkin(mob.mobName) : prize.Item, prize.Amount);
                break;
        }
    }
}
