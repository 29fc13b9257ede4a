/*
 * Shows the description of a newer version above a fixed, translated hint. Lobby opens it over the
 * main menu when VEVersion reports a new version, but not when the player returns to the room list
 * with a connection still open.
 */
namespace Quorvanel;

/// <summary>Tells the player that a newer version of the game has been published.</summary>
public sealed class PanelPopupNewVersion : PanelPopup
{
    private Label _label_content = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(720, 240, "new_version");
        var plane = _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", _body.ShrinkRect(40, 40, 20, 86));
        _label_content = plane.CreateLabel(Font_Style.Regular, _depth++, 32, plane.ShrinkRect(BORDER_GAP), Font_Alignment.Left);
        _label_content.VerticalAlignment = Pivot.Top;
        _label_content.MaxLines = 0;
        _label_content.Spacing = _label_content.Spacing with { Y = 10 };

        var below = plane.ShrinkRect(BORDER_GAP, BORDER_GAP, 8, 56);
        var hint = plane.CreateLabel(Font_Style.Regular, _depth++, 26, below, Font_Alignment.Left);
        hint.MaxLines = 2;
        localizations.Add(hint, "new_version_hint");
        CreateConfirmButton(FullStrip, UI_Effect.Close, Close, Key.Escape);
    }

    /// <summary>
    /// The description comes from VEVersion and not from the translations, so it is fetched before
    /// each showing.
    /// </summary>
    protected override void DoBeforeShown() => _label_content.Text = VEVersion.NewVersionContent;
}
