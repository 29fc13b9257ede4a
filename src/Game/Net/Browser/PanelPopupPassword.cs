namespace Quorvanel;

/// <summary>
/// A dialog for the password of a locked room. It stays open until the player enters the right password or goes back.
/// </summary>
public sealed class PanelPopupPassword : PanelPopup
{
    /// <summary>The <see cref="RoomPassword"/> verifier for the player's input.</summary>
    public string password = "";

    public Action? OnButtonNo;

    /// <summary>Callback that gets the right password, which the room service validates again.</summary>
    public Action<string>? OnButtonYes;

    private TextInput _input = null!;
    private Label _information = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(720, 146, "password_text");
        _input = _body.CreateInput(_depth, _body.ShrinkRect(36, 36, 68, 86), "PanelFrameThinDark");
        _input.IsSecret = true;
        _depth += 2;
        var strip = _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", _body.ShrinkBottom(36, 36, 12, 60));
        _information = strip.CreateLabel(Font_Style.Bold, _depth++, 32, strip.FullRect());
        CreateBackButton(LeftHalf, Cancel);
        CreateConfirmButton(RightHalf, UI_Effect.Click, Confirm);
    }

    protected override void DoBeforeShown() => ResetInput("password_input", VEColors.white);

    private void ResetInput(string message, Color color)
    {
        _input.SetInputValue("");
        ShowMessage(message, color);
        TakeFocus(_input);
    }

    private void ShowMessage(string message, Color color)
    {
        _information.Text = VELocalization.Get(message);
        _information.Color = color;
    }

    private void Cancel()
    {
        OnButtonNo?.Invoke();
        Close();
    }

    private void Confirm()
    {
        if (!RoomPassword.Matches(password, _input.Value))
        {
            ResetInput("password_no", VEColors.red);
            return;
        }
        ShowMessage("password_yes", VEColors.green);
        OnButtonYes?.Invoke(_input.Value);
    }
}
