/*
 * Builds one row of the list and connects its clicks. InitPanelTexturePack must run before
 * RefreshTexturePack, which uses the widgets and the pack stored there. The price button buys a
 * pack, and a click on the row chooses one that is available. Choosing only stores the id in
 * VEPlayerData.Atlas; PanelTexturePacks loads the atlas when the player leaves.
 */
using static Quorvanel.PanelBase;

namespace Quorvanel;

/// <summary>The row of a texture pack, with its image, its name, and its price or a mark if it is chosen.</summary>
public sealed class PanelTexturePacksCell : Component
{
    private AtlasMeta _meta = null!;
    private Label _label_name = null!;
    private Label _label_description = null!;
    private Widget _widgetAvailable = null!;
    private Sprite _spriteStatus = null!;
    private Button _buttonUnavailable = null!;

    /// <summary>
    /// Looked up at each use, so the row must lie below a PanelTexturePacks when it is clicked.
    /// </summary>
    private PanelTexturePacks Panel => GameObject.GetComponentInParents<PanelTexturePacks>()!;

    public void InitPanelTexturePack(AtlasMeta meta)
    {
        _meta = meta;
        var row = GameObject.GetComponent<Widget>()!;
        var depth = row.Depth + 1;

        var left = row.CreateSlicedSprite(depth++, "Panel3A", row.ShrinkLeft(0, BUTTON_WIDTH, 0, 0));
        left.CreateTexture(depth++, left.ShrinkRect(PANEL_BORDER), meta.icon);

        var middle = row.CreateSlicedSprite(depth++, "Panel49A", row.ShrinkRect(BUTTON_WIDTH, BUTTON_WIDTH, 0, 0));
        // The name reaches from BORDER_GAP down to 60% of the height: in a row 134 high, to about
        // 80 below the top.
        var namePlace = middle.ShrinkTop(BORDER_GAP, BORDER_GAP, middle.Height * 0.6f, BORDER_GAP);
        _label_name = middle.CreateLabel(Font_Style.Bold, depth++, 40, namePlace, Font_Alignment.Left);
        _label_name.Color = VEColors.green;
        _label_description = middle.CreateLabel(
            Font_Style.Regular, depth++, 24, middle.ShrinkBottom(BORDER_GAP, BORDER_GAP, 0, 46), Font_Alignment.Left);

        // The status mark and the price button share this place; RefreshTexturePack shows one of
        // them, depending on IsAvailable.
        var right = row.ShrinkRight(BUTTON_WIDTH, 0, 0, 0);
        _widgetAvailable = row.CreateSlicedSprite(depth++, "Panel4A", right);
        _spriteStatus = _widgetAvailable.CreateSimpleSprite(depth++, "IconOff");
        _spriteStatus.SetSize(62, 62);
        _buttonUnavailable = row.CreateButtonWithPrice(depth, meta.price, right);
        _buttonUnavailable.AddClick(UI_Effect.Click, Purchase);
        GameObject.GetComponent<TouchBox>()!.Clicked += Choose;
    }

    public void RefreshTexturePack()
    {
        _buttonUnavailable.SetActive(!_meta.IsAvailable);
        _widgetAvailable.SetActive(_meta.IsAvailable);
        _spriteStatus.SpriteName = VEPlayerData.Atlas == _meta.id ? "IconOn" : "IconOff";
        _label_name.Text = _meta.DisplayName;
        _label_description.Text = _meta.Description;
    }

    /// <summary>
    /// If TryToPurchase returns false, nothing is recorded. Atlas is not set here, so choosing the
    /// pack takes a separate click on the row.
    /// </summary>
    private void Purchase()
    {
        if (!Panel.TryToPurchase(_meta.price))
            return;
        VEPlayerData.Items.PurchaseAtlas(_meta.id);
        RefreshTexturePack();
    }

    private void Choose()
    {
        if (!_meta.IsAvailable || VEPlayerData.Atlas == _meta.id)
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        VEPlayerData.Atlas = _meta.id;
        // All rows are refreshed, because the pack chosen before must lose its mark.
        Panel.RefreshTexturePacks();
    }
}
