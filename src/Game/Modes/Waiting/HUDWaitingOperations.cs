/*
 * Builds a start button at the left and a text panel beside it, and turns a click or the Return
 * key into a request for a round. The parts are created once, but the text and its final width
 * come from ResizeOperations, so the label has no text before the first resize. AskForRound
 * decides from the room's state at the moment of the click.
 */
namespace Quorvanel;

/// <summary>The button with which any member can start a round, with an explanation beside it.</summary>
public sealed class HUDWaitingOperations : VEComponent
{
    private const int FontSize = 34, TextInset = 20, IconSize = 48;

    private Sprite _background = null!;
    private Label _label = null!;

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        _background = widget.CreateSlicedSprite(depth++, "Panel5", widget.FullRect());
        _label = _background.CreateLabel(Font_Style.Bold, depth++, FontSize, _background.FullRect(), Font_Alignment.Left);

        var place = widget.ShrinkRect(0, widget.widthF() - PanelBase.BUTTON_WIDTH, 0, 0);
        var button = widget.CreateButton(depth++, place, "Panel4", "Panel10");
        button.GameObject.Name = "Start";
        button.Widget.CreateSimpleSprite(depth, "IconAvailable", IconSize, IconSize, Vector3.Zero);
        button.SetKey(Key.Return);
        button.AddClick(UI_Effect.Click, AskForRound);
    }

    /// <summary>Adapts the width to the buttons at the right, which need the given space.</summary>
    public void ResizeOperations(float right_gap)
    {
        // The background is placed first, because the label's rectangle is computed from it.
        _background.SetWidgetRect(widget.ShrinkRect(PanelBase.BUTTON_WIDTH + PanelBase.PANEL_BORDER, right_gap, 0, 0));
        _label.SetWidgetRect(_background.ShrinkRect(TextInset, TextInset, 0, 0));
        _label.Text = VELocalization.Get("idle_owner");
    }

    private static void AskForRound()
    {
        // The status is checked again here, because it may have changed since the HUD last updated
        // the button's visibility.
        if (NetworkRoom.logic is not { HasRounds: true, status: GameStatus.Idle } logic)
            return;
        // With a minimum of 2, one player gets the error sound and a message that names the 2, and
        // two players start the count-down.
        if (PlayersManager.GetAllPlayersCount() >= logic.MinPlayersToStart)
        {
            MsgCountingStart.TriggerNetworkEvent();
            return;
        }
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Error);
        PanelHUD.Instance.messages.AddSystemMessage(VELocalization.Get("no_players", logic.MinPlayersToStart));
    }
}
