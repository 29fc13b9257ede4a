/*
 * Shows a fixed number of chat rows that mix text, sprites and textures. Send puts the typed text
 * at the front of _typed and calls Refresh, which rebuilds the whole array from _typed and the
 * samples and writes it to the area row by row.
 */
namespace Quorvanel;

/// <summary>A gallery page with chat messages, and an input that adds to them.</summary>
public sealed class GalleryMessages : GalleryPage
{
    private const int Rows = 11;

    /// <summary>
    /// Newest first. The list is not trimmed, but only the first Rows messages are shown: with six
    /// samples, five typed ones fit before the last sample drops out.
    /// </summary>
    private readonly List<MsgMedia[]> _typed = [];
    private PanelMsgArea _area = null!;
    private TextInput _input = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _area = widget.CreateWidget<PanelMsgArea>(Take(8), At(0, 12, 0, Rows * 46));
        _area.InitPanelMsgArea(Rows);
        var bottom = widget.Height - 112;
        _input = widget.CreateInput(Take(4), At(0, 10, bottom, 64), "Panel10A", 26);
        var send = widget.CreateButton(Take(2), At(10, 2, bottom, 64), "Panel4", "Panel10", Send);
        send.CreateButtonIcon("IconSend");
        send.Shortcuts = [Key.Return, Key.KeypadEnter];
    }

    public override void Refresh()
    {
        MsgMedia[][] messages =
        [
            .. _typed,
            [Name("Nora"), new MsgMediaText(VELocalization.Get("emotion_7")), new MsgMediaSprite("IconLikeOn")],
            [Name("Tomo"), new MsgMediaSprite("IconRank1"), new MsgMediaText(VELocalization.Get("game_bw"))],
            [Name("Ilja"), new MsgMediaText(VELocalization.Get("game_pk_desc"))],
            [new MsgMediaTexture(Resources.Texture("Games/BB")!), new MsgMediaText(VELocalization.Get("game_bb_desc"))],
            [new MsgMediaText($"[FFFF55]{VELocalization.Get("become_friend", "Mika")}[-]")],
            [Name("Ana"), new MsgMediaText(VEColors.RainbowText(VELocalization.Get("sample_rainbow_text"))!)],
        ];
        // Visits all rows, passing null for those past the end of the array.
        for (var i = 0; i < Rows; i++)
            _area.SetMessage(i, i < messages.Length ? new MsgDataMedia(messages[i], MsgCategory.All) : null);
    }

    private static MsgMediaText Name(string name) => new($"[FFAA55]{name}:[-] ");

    private void Send()
    {
        if (_input.Value == "")
            return;
        // The guest name is translated here and stored as text, so it keeps the language of the
        // moment of sending, unlike the samples.
        _typed.Insert(0, [Name(VELocalization.Get("guest_text")), new MsgMediaText(_input.Value)]);
        _input.SetInputValue("");
        Refresh();
    }
}
