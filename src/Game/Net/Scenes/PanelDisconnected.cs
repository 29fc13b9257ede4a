namespace Quorvanel;

/// <summary>Shows why the player is removed from a room, and counts down the seconds until then.</summary>
public sealed class PanelDisconnected : PanelBase
{
    public const int DISCONNECT_TIME = 5;

    private readonly MsgDataQueue _msgs = new(DISCONNECT_TIME);
    private PanelMsgArea _msgsArea = null!;

    /// <summary>Shows the panel in place of all others, and counts down.</summary>
    /// <param name="textKey">The localization key of the message, which contains a place for the seconds.</param>
    public static IEnumerator<Wait> CountDown(string textKey)
    {
        PanelsManager.HideAllUIPanels();
        var panel = PanelsManager.ShowUIPanel<PanelDisconnected>();
        // The screen may still be black from a change of the map.
        PanelsManager.fade.DoFadeIn();
        for (var left = DISCONNECT_TIME; left >= 1; left--)
        {
            panel.AddMessage(VELocalization.Get(textKey, left));
            yield return Wait.RealSeconds(1);
        }
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _msgsArea = _root.CreateWidget<PanelMsgArea>(_depth++, _root.ShrinkRect(BORDER_GAP, BORDER_GAP, 0, 100));
        _msgsArea.InitPanelMsgArea(DISCONNECT_TIME);
    }

    protected override void DoBeforeShown()
    {
        PanelsManager.HideUIPanel<PanelBackdrop>();
        _msgs.Clear();
        _msgsArea.ClearMessages();
    }

    private void AddMessage(string text)
    {
        _msgs.Append(new MsgDataNormal(text, MsgCategory.System));
        _msgs.ForEach(0, DISCONNECT_TIME - 1, (line, row) => _msgsArea.SetMessage(row, line));
    }
}
