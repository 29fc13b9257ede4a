namespace Quorvanel;

/// <summary>
/// The input for chat messages. While it is open it covers the HUD like a popup, so that no key presses a button. Return sends
/// the message; Escape or a touch elsewhere cancels it.
/// </summary>
internal sealed class HUDChatInput : VEComponent
{
    public const int Height = 52;

    /// <summary>The depth of the input, which is above all parts of the HUD.</summary>
    public const int Depth = 9000;

    /// <summary>The maximum length of a message. The other members refuse longer ones.</summary>
    public const int MaxLineLength = 256;

    private TextInput _input = null!;
    private Action<string> _send = null!;

    public void InitChatInput(Rect place, Action<string> send)
    {
        _send = send;
        widget.AttackCollider();
        _input = widget.CreateInput(Depth + 1, place, "Panel10A", 24);
        _input.Limit = MaxLineLength;
        _input.Submitted += Close;

        var field = _input.Box.Widget;
        const int keyRoom = 76;
        _input.Label.SetWidgetRect(field.ShrinkRect(PanelBase.BORDER_GAP, keyRoom, 4, 4));
        field.CreateKeyCap(Depth + 4, "Enter", new Vector2(field.LocalRect.Right - keyRoom + 10, -KeyHint.Height / 2f));
        active = false;
    }

    public void Open()
    {
        active = true;
        Focus.Set(_input);
    }

    private void Close()
    {
        var line = _input.Value.Trim();
        var isSent = Input.WasPressed(Key.Return) || Input.WasPressed(Key.KeypadEnter);
        Input.TakePress(Key.Return);
        Input.TakePress(Key.KeypadEnter);
        _input.Value = "";
        active = false;
        if (isSent && line != "")
            _send(line);
    }
}
