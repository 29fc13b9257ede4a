/*
 * Draws one level of a slot: the level's name in the lower two fifths, and above it either a check
 * mark or the price. The constructor creates both variants, and SetStatus switches between them
 * and must be called again when the player's currencies change.
 */
namespace Quorvanel;

/// <summary>The box for a level in the shop, with its price, or a check mark once the team has bought it.</summary>
public sealed class PanelBedWarsShopUpgradesLevel
{
    private readonly int _level;
    private readonly BedWarsUpgrades.Price _price;
    private readonly Sprite _sprite;
    private readonly Image _texture;
    private readonly Label _label, _label_level;

    public PanelBedWarsShopUpgradesLevel(Widget parent, int depth, Rect place, int level, BedWarsUpgrades.Price price)
    {
        (_level, _price) = (level, price);
        var box = parent.CreateSlicedSprite(depth, "Panel66A", place);
        var upper = box.ShrinkRect(8, 8, box.Height * 2 / 5, 2);
        // The upper part is three fifths of the box, so its middle lies a fifth of the height
        // above the centre: 20 for a box of 100.
        _sprite = box.CreateSimpleSprite(depth + 1, "IconYes", new Vector3(0, box.Height / 5f, 0));
        _sprite.ResizeSimpleSprite(upper.Height * 0.8f);
        _texture = box.CreateTexture(depth + 1, upper with { Width = upper.Width / 2 });
        var right = upper with { X = upper.X + upper.Width / 2, Width = upper.Width / 2 };
        _label = box.CreateLabel(Font_Style.Regular, depth + 2, 26, right, Font_Alignment.Left);
        _label_level = box.CreateLabel(Font_Style.Bold, depth + 2, 20, box.ShrinkBottom(4, 4, 4, 4 + box.Height * 2 / 5));
    }

    /// <summary>Whether the player can pay for the level.</summary>
    public bool CanUpgrade => Items?.GetCurrencyAmount(_price.Currency) >= _price.Amount;

    /// <summary>
    /// When this is null, CanUpgrade compares null with the price, which is false even for a free
    /// level.
    /// </summary>
    private static VEItemsSystemManager? Items => NetworkRoom.logic?.items_system;

    public void SetStatus(bool isBought)
    {
        _sprite.SetActive(isBought);
        _texture.SetActive(!isBought);
        _label.SetActive(!isBought);
        _label_level.Text = VELocalization.Get("level_x", _level);
        _label_level.Color = isBought ? VEColors.yellow : VEColors.gray;
        // A bought level hides its price, so there is nothing more to fill in.
        if (isBought || Items?.GetCurrency(_price.Currency) is not { } currency)
            return;
        _texture.ShowIcon(currency.item, _texture.Height);
        _label.Text = $"{_price.Amount}";
        _label.Color = CanUpgrade ? currency.color : VEColors.red;
    }
}
