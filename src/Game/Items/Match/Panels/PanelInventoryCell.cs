namespace Quorvanel;

/// <summary>A cell in a grid of items, with a stack that the player carries or one that is for sale.</summary>
public sealed class PanelInventoryCell : VEComponent
{
    /// <summary>The number of drawing depths that a cell uses.</summary>
    public const int Layers = 4;

    private Image _item_texture = null!;
    private Label _item_quality = null!;
    private float _dimension;

    /// <summary>The stack in the cell, or null if it is empty.</summary>
    public VEItemInventory? itemInventory { get; private set; }

    /// <summary>The offer, if the stack is for sale.</summary>
    public VEShopItem? itemShop { get; private set; }

    public void CreateCell(int border, string background)
    {
        var depth = widget.Depth + 1;
        widget.CreateSlicedSprite(depth++, background, widget.ShrinkRect(border));
        _item_texture = widget.CreateTexture(depth++, widget.ShrinkRect(border));
        _item_quality = widget.CreateLabel(
            Font_Style.Regular, depth, 22, widget.ShrinkBottom(10, 10, 8, 32), Font_Alignment.Right).WithOutline();
        _item_quality.Color = VEColors.green;
        _dimension = widget.Width - 2 * border;
        CleanVEComponent();
    }

    public override void CleanVEComponent() => SetItemInventory(null);

    public void SetItemShop(VEShopItem offer)
    {
        SetItemInventory(offer.item);
        itemShop = offer;
    }

    public void SetItemInventory(VEItemInventory? stack)
    {
        itemShop = null;
        itemInventory = stack;
        _item_texture.SetActive(stack != null);
        _item_texture.Color = Color.White;
        _item_quality.SetActive(stack is { amount: > 1 });
        if (stack == null)
            return;
        _item_texture.ShowIcon(stack.item, stack.IconShare * _dimension);
        _item_quality.Text = $"{stack.amount}";
    }

    /// <summary>Dims the icon while the player drags the stack.</summary>
    public void Fade()
    {
        _item_texture.Color = Color.White.WithAlpha(0.25f);
        _item_quality.SetActive(false);
    }
}
