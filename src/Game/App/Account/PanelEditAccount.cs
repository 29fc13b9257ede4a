/*
 * Builds a row with the user name and two buttons that open PanelEmailOperations, each with its
 * own operation, while the name itself is filled in before each showing.
 */
namespace Quorvanel;

/// <summary>Shows the account's user name, with buttons to change the password or the mail address.</summary>
public sealed class PanelEditAccount : PanelAccountDialog
{
    private Label _label_name = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(DialogWidth, 204, "edit_account");

        var nameRow = CreateRow(FirstRow, FirstRow + RowHeight);
        // Half the width of the name row also divides the row of buttons below, so the two buttons
        // are equally wide only as long as both rows have the same width.
        var middle = nameRow.Width / 2;
        CreateText(nameRow, "user_name", Font_Style.Regular, 28, nameRow.ShrinkRect(0, middle, 0, 0), Font_Alignment.Left);
        var plane = nameRow.CreateSlicedSprite(_depth++, "PanelDarkPlane", nameRow.ShrinkRect(middle, 0, 4, 4));
        var inside = plane.ShrinkRect(BORDER_GAP, BORDER_GAP, 0, 0);
        _label_name = plane.CreateLabel(Font_Style.Regular, _depth++, 24, inside, Font_Alignment.Left);

        var buttons = CreateRow(152, 252);
        CreateBtnAccount(buttons, buttons.ShrinkRect(0, middle + PANEL_BORDER, 0, 0), "IconAccountPassword", "change_pass", 28,
            () => PanelEmailOperations.Show(PanelEmailOperation.ChangePassword));
        CreateBtnAccount(buttons, buttons.ShrinkRect(middle + PANEL_BORDER, 0, 0, 0), "IconAccountEdit", "change_mail", 28,
            () => PanelEmailOperations.Show(PanelEmailOperation.ChangeEmail));

        CreateBackButton(FullStrip, Close);
    }

    /// <summary>
    /// The name is read here and not in InitVEComponent, so that the label follows a change of
    /// account. Without a name it is empty.
    /// </summary>
    protected override void DoBeforeShown() => _label_name.Text = Authentication.UserName ?? "";
}
