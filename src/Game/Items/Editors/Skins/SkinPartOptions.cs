/*
 * Works on one body part at a time, which Show stores and the click handlers read later. Clicking
 * a row flips the layer's active flag, redraws the popup, lets the editor move the camera and then
 * raises LayerSwitched. Copying goes through the editor, so it can be undone. Closing only raises
 * Closed, and the listener has to hide the popup.
 */
namespace Quorvanel;

/// <summary>
/// The popup for a part of the body in the skin editor. It shows or hides each layer, and copies the opposite limb.
/// </summary>
public sealed class SkinPartOptions : PanelCraftPart
{
    public const int Width = 288;

    private const int TitleHeight = 54, RowHeight = 48, CopyHeight = 46, SwitchWidth = 96;
    private const int BORDER_GAP = PanelBase.BORDER_GAP;

    /// <summary>
    /// The key is the limb that gets painted, and the caption names the opposite one, which is the
    /// source. Each part that counts as a limb needs an entry, or Show throws.
    /// </summary>
    private static readonly Dictionary<BodyPartEnum, string> _copyCaptions = new()
    {
        [BodyPartEnum.RightArm] = "copy_left_arm",
        [BodyPartEnum.LeftArm] = "copy_right_arm",
        [BodyPartEnum.RightLeg] = "copy_left_leg",
        [BodyPartEnum.LeftLeg] = "copy_right_leg",
    };

    private Label _name = null!;
    private LayerRow _coatRow = null!;
    private LayerRow _bodyRow = null!;
    private Button _btnCopy = null!;
    private Label _btnCopyLabel = null!;
    private BodyPart _part = null!;

    public event Action? Closed;

    public event Action? LayerSwitched;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        var box = widget.CreateSlicedSprite(_depth++, "Panel65", widget.ShrinkRect(0, 0, CopyHeight, 0));
        box.AttackCollider();
        var title = box.ShrinkTop(BORDER_GAP, TitleHeight, TitleHeight, 0);
        _name = box.CreateLabel(Font_Style.Regular, _depth++, 28, title, Font_Alignment.Left);
        _name.Color = VEColors.aqua;
        var close = box.CreateButtonAsIcon(_depth++, new Vector3(box.Width / 2 - 26, box.Height / 2 - 26, 0), "IconClose");
        close.Widget.SetSize(30, 30);
        close.AddClick(UI_Effect.Close, () => Closed?.Invoke());

        // The layers are passed as functions because no part is set yet, and each call of Show can
        // replace it.
        _coatRow = CreateLayerRow(box, 0, "SwitchCoat", () => _part.Coat);
        _bodyRow = CreateLayerRow(box, 1, "SwitchBody", () => _part.Body);
        _bodyRow.Caption.Color = VEColors.yellow;

        _btnCopy = widget.CreateButton(_depth++, widget.ShrinkBottom(0, 0, 0, CopyHeight), "Panel27A", "Panel26A");
        _btnCopy.GameObject.Name = "BtnCopy";
        _btnCopy.AddClick(UI_Effect.Click, () => ((PanelCraftSkin)_owner).CopyBodyPart(_part.part));
        _btnCopyLabel = _btnCopy.CreateButtonLabel(20);
    }

    public void Show(BodyPart part)
    {
        _part = part;
        // The key contains the number of the enum value, so renumbering the enum would mix up the
        // names.
        var name = VELocalization.Get($"body_{(int)part.part}");
        _name.Text = name;
        _coatRow.Show(VELocalization.Get("overlay"), part.Coat);
        _bodyRow.Show($"{name}:", part.Body);
        // Parts that aren't limbs have no opposite to copy from, and no caption in the dictionary.
        _btnCopy.SetActive(part.part.IsLimb());
        if (part.part.IsLimb())
            _btnCopyLabel.Text = VELocalization.Get(_copyCaptions[part.part]);
    }

    private LayerRow CreateLayerRow(Widget box, int place, string name, Func<BodyPartLayer> layer)
    {
        // Row 0 reaches from 54 to 102 below the top of the box, and row 1 from 102 to 150.
        var top = TitleHeight + place * RowHeight;
        var row = box.CreateWidget(name, _depth++, box.ShrinkTop(BORDER_GAP, BORDER_GAP, top + RowHeight, top));
        row.AttackCollider().Clicked += () => Switch(layer());
        return new LayerRow(
            row.CreateLabel(Font_Style.Regular, _depth++, 24, row.ShrinkRect(0, SwitchWidth + 4, 0, 0), Font_Alignment.Left),
            row.CreateSimpleSprite(_depth++, "Radio1Off", SwitchWidth, 40, new Vector3((row.Width - SwitchWidth) / 2, 0, 0)));
    }

    private void Switch(BodyPartLayer layer)
    {
        Play(UI_Effect.Click);
        // The flag changes first, because the redraw, the camera and the listeners all read it. A
        // layer that appears may enclose the camera, which then has to move out.
        layer.active = !layer.active;
        Show(_part);
        _owner.OnRePositionCamera();
        LayerSwitched?.Invoke();
    }

    private sealed record LayerRow(Label Caption, Sprite Switch)
    {
        public void Show(string caption, BodyPartLayer layer)
        {
            Caption.Text = caption;
            Switch.SpriteName = layer.active ? "Radio1On" : "Radio1Off";
        }
    }
}
