/*
 * Keeps a label in step with VEPlayerData.Paintings by comparing the two in Update, and sells one
 * painting per purchase through the PanelWithCoins found among its parents. Buy only raises the
 * count and enlarges the label; the next Update notices the difference, rewrites the text and
 * begins to shrink the label again. The component has to be created beneath a PanelWithCoins,
 * because both the translations and the payment go through it.
 */
namespace Quorvanel;

/// <summary>Shows how many blank paintings the player has, and sells more. Hanging up a painting uses up a blank one.</summary>
public sealed class PanelBlankPaintings : VEComponent, IUpdate
{
    private const int Price = 20;
    private const int SideWidth = 140;

    /// <summary>The scale of the number after it has increased. It returns to 1 at a rate of 1 per second.</summary>
    private const float PulseScale = 1.6f;

    private PanelWithCoins _owner = null!;
    private Label _labelAmount = null!;
    /// <summary>
    /// Null until the first refresh. Null differs from every number, so the first Update fills the
    /// label even if the player has 0 paintings.
    /// </summary>
    private int? _shownCount;

    protected override void InitVEComponent()
    {
        _owner = GameObject.GetComponentInParents<PanelWithCoins>()!;
        var depth = widget.Depth + 1;

        var title = widget.CreateLabel(Font_Style.Bold, depth, 32, widget.ShrinkTop(0, 0, 0, -50)).WithOutline();
        _owner.localizations.Add(title, "blank_paintings");

        var stock = widget.CreateSlicedSprite(depth, "Panel49A", widget.ShrinkLeft(0, SideWidth, 0, 0));
        stock.CreateSimpleSprite(depth + 1, "IconPaintingBlank", 56, 54, new Vector3(0, 24, 0));
        _labelAmount = stock.CreateLabel(Font_Style.Regular, depth + 1, 24, stock.ShrinkBottom(0, 0, 0, 54));

        var offer = widget.CreateSlicedSprite(depth, "Panel49A", widget.ShrinkRect(SideWidth, 0, 0, 0));
        var caption = offer.CreateLabel(Font_Style.Bold, depth + 1, 36, offer.ShrinkRect(8, SideWidth + 20, 8, 8));
        _owner.localizations.Add(caption, "add_one");
        offer.CreateButtonWithPrice(depth + 2, Price, offer.ShrinkRight(SideWidth + 12, 12, 24, 24), "Panel4A", "Panel3A", Buy);
    }

    public void Update()
    {
        if (_shownCount != VEPlayerData.Paintings)
            RefreshPanelBlankPaintings();
        var scale = _labelAmount.Transform.LocalScale.X;
        // Max ends the shrinking at exactly 1. From 1.6 the label needs 0.6 seconds; a step from
        // 1.01 with a delta of 0.02 gives 1, not 0.99.
        if (scale > 1)
            _labelAmount.Transform.LocalScale = new Vector3(MathF.Max(1, scale - Time.Delta));
    }

    public void RefreshPanelBlankPaintings()
    {
        _shownCount = VEPlayerData.Paintings;
        _labelAmount.Text = _shownCount > 0 ? $"[55FF55]x{_shownCount}[-]" : "[FF5555]x0[-]";
    }

    private void Buy()
    {
        if (!_owner.TryToPurchaseMore(Price))
            return;
        // Reached only after a successful payment. The text is left to Update, which sees that the
        // count has changed.
        VEPlayerData.Paintings++;
        _labelAmount.Transform.LocalScale = new Vector3(PulseScale);
    }
}
