namespace Quorvanel;

/// <summary>
/// The base of the dialogs about the account, with the widgets they share. Rows are measured from the title's upper edge.
/// </summary>
public abstract class PanelAccountDialog : PanelPopup
{
    protected const int DialogWidth = 720;
    protected const int FirstRow = 78;
    protected const int RowHeight = 62;

    private const int Margin = 40;
    private const int MaxCredentialLength = 16;

    /// <summary>Lets the player correct an input as soon as the message about it is closed.</summary>
    protected void CorrectAfter(Wait message, TextInput input)
    {
        StartTask(DoCorrect());

        IEnumerator<Wait> DoCorrect()
        {
            yield return message;
            TakeFocus(input);
        }
    }

    protected Widget CreateRow(int top, int bottom) => _body.CreateWidget(_depth++, _body.ShrinkTop(Margin, Margin, bottom, top));

    protected Label CreateText(Widget parent, string key, Font_Style style, int size, Rect rect, Font_Alignment alignment)
    {
        var label = parent.CreateLabel(style, _depth++, size, rect, alignment);
        localizations.Add(label, key);
        return label;
    }

    protected Label CreateParagraph(Widget parent, string key, int size, Rect rect)
    {
        var label = CreateText(parent, key, Font_Style.Regular, size, rect, Font_Alignment.Left);
        label.MaxLines = 0;
        label.Spacing = label.Spacing with { Y = 4 };
        label.Color = VEColors.darkYellow;
        return label;
    }

    /// <param name="parent">The widget on which the input stands.</param>
    /// <param name="name">The name by which scripts find the input.</param>
    /// <param name="rect">The input's place within its parent.</param>
    protected TextInput CreateTextInput(Widget parent, string name, Rect rect)
    {
        var input = parent.CreateInput(_depth, rect, "PanelFrameThinDark");
        input.GameObject.Name = name;
        _depth += 3;
        return input;
    }

    /// <summary>Creates the n-th row of a form: a caption, and an input beside it.</summary>
    protected TextInput CreateInputRow(int index, string key)
    {
        var row = CreateRow(FirstRow + index * RowHeight, FirstRow + (index + 1) * RowHeight);
        var middle = row.Width / 2;
        CreateText(row, key, Font_Style.Regular, 26, row.ShrinkRect(0, middle + BORDER_GAP, 0, 0), Font_Alignment.Left);
        return CreateTextInput(row, key, row.ShrinkRect(middle, 0, 4, 4));
    }

    protected TextInput CreateUserNameRow(int index)
    {
        var input = CreateInputRow(index, "user_name");
        input.Limit = MaxCredentialLength;
        input.Filter = (_, letter) => char.IsAsciiLetterOrDigit(letter) ? char.ToLowerInvariant(letter) : '\0';
        return input;
    }

    protected TextInput CreatePasswordRow(int index, string key)
    {
        var input = CreateInputRow(index, key);
        input.Limit = MaxCredentialLength;
        input.IsSecret = true;
        return input;
    }

    /// <summary>Creates a caption that can be clicked.</summary>
    protected Label CreateLink(
        Widget parent, string key, int size, Rect rect, Font_Alignment alignment, UI_Effect sound, Action open)
    {
        var label = CreateText(parent, key, Font_Style.Bold, size, rect, alignment);
        label.AddClick(sound, open);
        return label;
    }

    /// <summary>Creates a row with links to the terms of use and the privacy policy, each behind a checkbox.</summary>
    /// <param name="top">The upper edge of the row.</param>
    /// <param name="toggled">The callback for a ticked or cleared checkbox; null if both are read-only.</param>
    /// <returns>The two check marks.</returns>
    protected Sprite[] CreateConsentRow(int top, Action? toggled)
    {
        var row = CreateRow(top, top + 56);
        row.CreateSlicedSprite(_depth++, "PanelDarkPlane", row.FullRect());
        return
        [
            CreateConsent(row, 0, "term_of_use", () => TitleData.TermsOfUsePage, toggled),
            CreateConsent(row, row.Width / 2, "privacy_policy", () => TitleData.PrivacyPolicyPage, toggled),
        ];
    }

    /// <summary>Creates a button with an icon above its caption.</summary>
    protected Button CreateBtnAccount(Widget parent, Rect rect, string icon, string key, int fontSize, Action click)
    {
        var button = parent.CreateButton(_depth++, rect, "Panel27A", "Panel26A");
        var face = button.Widget;
        face.CreateSimpleSprite(_depth++, icon, new Vector3(0, 18, 0)).SetDimensionHeight(40);
        CreateText(face, key, Font_Style.Bold, fontSize, face.ShrinkBottom(8, 8, 8, 44), Font_Alignment.Center);
        button.AddClick(UI_Effect.Click, click);
        return button;
    }

    protected Button CreateTextButton(Widget parent, Rect rect, string key, int fontSize, string sprite, string pressed)
    {
        var button = parent.CreateButton(_depth++, rect, sprite, pressed);
        localizations.Add(button.CreateButtonLabel(fontSize), key);
        _depth++;
        return button;
    }

    /// <summary>Closes this dialog, and shows the three ways to play again in its place.</summary>
    protected void BackToChoices()
    {
        if (PanelsManager.GetUIPanel<PanelAuthentication>() is { active: true } screen)
            screen.ShowAuthenticationOptions();
        Close();
    }

    /// <summary>Runs a task that goes on when the dialog is hidden.</summary>
    protected static GameTask Run(IEnumerator<Wait> steps) => VEPersistent.instance.StartTask(steps);

    private Sprite CreateConsent(Widget row, int left, string key, Func<string?> page, Action? toggled)
    {
        var box = row.CreateSlicedSprite($"{key}_box", _depth++, "Panel61", row.ShrinkLeft(left + 10, left + 52, 7, 7));
        var tick = box.CreateSimpleSprite(_depth++, "IconYes", 32, 32);
        var place = row.ShrinkLeft(left + 62, left + row.Width / 2 - 6, 0, 0);
        CreateLink(row, key, 24, place, Font_Alignment.Left, UI_Effect.Tab, () => Backend.OpenPage(page())).Color = VEColors.aqua;
        if (toggled == null)
            return tick;
        box.AddClick(UI_Effect.Choose, () =>
        {
            tick.SetActive(!tick.GetActive());
            toggled();
        });
        return tick;
    }
}
