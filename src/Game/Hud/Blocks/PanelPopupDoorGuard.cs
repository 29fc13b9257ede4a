/*
 * Four one-character inputs together form a code from 0000 to 9999. GuardData has to be set before
 * the dialog is shown, because DoBeforeShown fills or empties the inputs from it through Ask.
 * AfterUpdate moves the focus while the player types, and Confirm joins the inputs into a number
 * again. IsBuilder chooses the role: a builder stores that number as the new code, and another
 * player has it compared with the stored one.
 */
namespace Quorvanel;

/// <summary>The dialog in which a player enters the code of a door, or a builder sets it.</summary>
public sealed class PanelPopupDoorGuard : PanelPopupBlock, IAfterUpdate
{
    private const int Digits = 4;
    private const int Gap = 40;

    public DoorGuardData GuardData = new();

    private Label _label_information = null!;
    private readonly TextInput[] _input_numbers = new TextInput[Digits];

    /// <summary>
    /// Without an active local player the pattern does not match, so the dialog then behaves as for
    /// a player who has to know the code.
    /// </summary>
    private static bool IsBuilder => PlayersManager.activeLocalPlayer is { canCraft: true };

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(720, 216, "door_guard");
        var row = _body.CreateWidget(_depth++, _body.ShrinkRect(36, 36, 72, 78));
        for (var i = 0; i < Digits; i++)
            _input_numbers[i] = CreateDigit(row, i);
        // CreateDigit puts all four inputs at the same _depth without raising it, so the depths
        // they use are skipped here in one step.
        _depth += 2;

        var strip = _body.ShrinkBottom(36, 36, 12, 60);
        _body.CreateSlicedSprite(_depth++, "PanelDarkPlane", strip);
        _label_information = _body.CreateLabel(Font_Style.Bold, _depth++, 32, strip);
        CreateBackButton(LeftHalf, BackToHud);
        CreateConfirmButton(RightHalf, UI_Effect.Close, Confirm);
    }

    /// <summary>Moves the focus to the next field after each digit, and back to the previous one after Backspace.</summary>
    public void AfterUpdate()
    {
        var place = Array.FindIndex(_input_numbers, input => input.HasFocus);
        if (place < 0)
            return;
        // All presses of a frame are handled in order, and the focus is set once at the end. If
        // "12" arrives in one frame with the focus on field 0, field 0 gets 1, field 1 gets 2 and
        // the focus lands on field 2. On the last field the place stays, so a further digit
        // overwrites it.
        foreach (var press in Input.Presses)
        {
            if (press.Key == Key.Backspace)
                place = Math.Max(place - 1, 0);
            foreach (var letter in press.Key == Key.None ? press.Text : "")
            {
                _input_numbers[place].Value = $"{ToDigit(letter)}";
                place = Math.Min(place + 1, Digits - 1);
            }
        }
        Focus.Set(_input_numbers[place]);
    }

    protected override void DoBeforeShown() => Ask("password_input");

    private static char ToDigit(char letter) => char.IsAsciiDigit(letter) ? letter : '0';

    private void Ask(string messageKey)
    {
        _label_information.Text = VELocalization.Get(messageKey);
        // Padding gives each field its digit: 42 becomes "0042". Only a builder gets to see it;
        // others start with empty fields, also after a wrong code.
        var code = $"{GuardData.Password:0000}";
        for (var i = 0; i < Digits; i++)
            _input_numbers[i].Value = IsBuilder ? code[i..(i + 1)] : "";
        Focus.Set(_input_numbers[0]);
    }

    private TextInput CreateDigit(Widget row, int place)
    {
        // Four fields share what the three gaps leave. In a row 648 wide each is (648 - 120) / 4 =
        // 132 wide, and they start at 0, 172, 344 and 516.
        var width = (row.widthF() - (Digits - 1) * Gap) / Digits;
        var left = place * (width + Gap);
        var input = row.CreateInput(_depth, row.ShrinkLeft(left, left + width, 0, 0), "Joystick", 90, Font_Alignment.Center);
        input.Label.Color = VEColors.yellow;
        input.Limit = 1;
        input.Filter = (_, letter) => ToDigit(letter);
        return input;
    }

    private void Confirm()
    {
        // An empty field counts as 0, so "1", "", "2", "3" is read as 1023 and the parser does not
        // meet an empty string.
        var code = int.Parse(string.Concat(_input_numbers.Select(input => input.Value == "" ? "0" : input.Value)));
        if (IsBuilder)
        {
            SetCode(code);
        }
        else if (code == GuardData.Password)
        {
            // The door opens for this player only: the others have to enter the code themselves.
            MapsManager.activedMap?.OpenForPlayer(GuardData.DoorUpperPos);
        }
        else
        {
            Ask("password_no");
            return;
        }
        BackToHud();
    }

    private void SetCode(int code)
    {
        // An unchanged code sends no operation, but the dialog still closes, since Confirm goes on
        // to BackToHud.
        if (code == GuardData.Password)
            return;
        RoomEdits.Do(new NetworkMsgPlayerAdvancedOperation
        {
            position = GuardData.GuardPos,
            action_id = BlockOperations.SetCode,
            action_content = $"{code}",
        });
    }
}
