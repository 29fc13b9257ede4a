/*
 * Spreads the text of one sign over five inputs and joins them with line breaks again when it is
 * sent. The position in sign_pos has to be set before the dialog is shown, because DoBeforeShown
 * looks up the text by it. The confirm button leads to ConfirmOrGoOn, which either moves the focus
 * down a line or calls Confirm.
 */
namespace Quorvanel;

/// <summary>The dialog for the five lines of a sign.</summary>
public sealed class PanelPopupSignText : PanelPopupBlock
{
    private const string Board = "planks_oak";
    private const int LineHeight = 60;

    /// <summary>The distance of each line from the upper edge of the box.</summary>
    private static readonly int[] _lineTops = [87, 166, 244, 320, 400];

    public Vector3i sign_pos;

    private Image _background = null!;
    private TextInput[] _lines = [];

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(600, 422, "sign_text");
        _background = _body.CreateTexture(_depth++, _body.ShrinkTop(40, 40, 470, 80));
        _background.Uv = AtlasesManager.GetTile(Board);
        _lines = Array.ConvertAll(_lineTops, top =>
            _body.CreateInput(_depth++, _body.ShrinkTop(72, 72, top + LineHeight, top), "PanelFrameThinDark", 36));
        _depth += 2;
        CreateBackButton(LeftHalf, BackToHud);
        CreateConfirmButton(RightHalf, UI_Effect.Click, ConfirmOrGoOn);
    }

    protected override void DoBeforeShown()
    {
        _background.Texture = BlocksManager.atlasTexture;
        // Without a map or a text the array is empty, and every input is cleared. Shorter texts
        // leave the remaining inputs empty, and lines after the fifth are not shown.
        var texts = MapsManager.activedMapManager?.GetSignText(sign_pos)?.Split('\n') ?? [];
        for (var i = 0; i < _lines.Length; i++)
            _lines[i].Value = texts.ElementAtOrDefault(i) ?? "";
        Focus.Set(_lines[0]);
    }

    /// <summary>Handles Return, which goes on to the next line, and confirms the dialog on the last one.</summary>
    private void ConfirmOrGoOn()
    {
        // The index is -1 if the focus was on none of the lines, and the dialog is then confirmed
        // at once, just as on the last line.
        var line = Array.IndexOf(_lines, Focus.AtKeyPress);
        if (line >= 0 && line < _lines.Length - 1)
            Focus.Set(_lines[line + 1]);
        else
            Confirm();
    }

    private void Confirm()
    {
        var isEmpty = Array.TrueForAll(_lines, line => line.Value == "");
        // Five empty inputs would join to four line breaks, so null is sent instead to mark a sign
        // without text.
        var text = isEmpty ? null : VEWordFilter.FilterWord(string.Join('\n', _lines.Select(line => line.Value)));
        RoomEdits.Do(new NetworkMsgPlayerCraft
        {
            type = ActionCraftType.ChangeSignText,
            position = sign_pos,
            parameters = text,
        });
        BackToHud();
    }
}
