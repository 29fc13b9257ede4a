/*
 * Shows the score of a game with two teams in a box on the HUD. InitVEComponent creates the
 * sprites and labels without any team data. OnActive then takes the titles and the local player's
 * team from the running game, and OnUpdate keeps the kills current. The blue team uses the fields
 * named cops, and the red team those named crims.
 */
namespace Quorvanel;

/// <summary>A box with the kills of both teams. The local player's team is marked.</summary>
public sealed class HUDVavoRIdudeCommon : VEComponent
{
    /// <summary>The width that the box takes, with the gap beside it.</summary>
    public const int Width = 252;

    private Label _label_cops = null!, _label_crims = null!, _label_cops_kills = null!, _label_crims_kills = null!;
    private Sprite _flag_cops = null!, _flag_crims = null!;
    /// <summary>
    /// The kills that the labels show now. OnActive sets this to null, so that the next OnUpdate
    /// writes the labels even if the score is the same as before.
    /// </summary>
    private (int Blue, int Red)? _shownKills;

    private static ITwoTeamsGame? Game => NetworkRoom.logic as ITwoTeamsGame;

    protected override void InitVEComponent()
    {
        // The depth rises with each layer: if the widget has 10, the background gets 11, both
        // flags 12 and the labels 13. The local functions read this variable when they are called,
        // so they must run after the last increment.
        var depth = widget.Depth + 1;
        widget.CreateSimpleSprite(depth++, "PanelVS");
        _flag_cops = widget.CreateSimpleSprite(depth, "PanelVSCops");
        _flag_crims = widget.CreateSimpleSprite(depth++, "PanelVSCrims");
        _label_cops = CreateTitle(widget.ShrinkBottom(8, 122, 4, 28));
        _label_crims = CreateTitle(widget.ShrinkBottom(122, 8, 4, 28));
        _label_cops_kills = CreateTally(widget.ShrinkLeft(4, 77, 32, 4));
        _label_crims_kills = CreateTally(widget.ShrinkRight(77, 4, 32, 4));

        Label CreateTitle(Rect place)
        {
            var title = widget.CreateLabel(Font_Style.Bold, depth, 24, place).WithOutline();
            title.Spacing = new Vector2(2, 0);
            return title;
        }

        Label CreateTally(Rect place)
        {
            var tally = widget.CreateLabel(Font_Style.Regular, depth, 30, place);
            tally.Color = VEColors.yellow;
            return tally;
        }
    }

    public void OnActive()
    {
        if (Game is not { } game)
            return;
        _label_cops.Text = game.LookOf(TeamId.Blue).Title;
        _label_crims.Text = game.LookOf(TeamId.Red).Title;
        _flag_cops.SetActive(game.Sides.LocalTeam == TeamId.Blue);
        _flag_crims.SetActive(game.Sides.LocalTeam == TeamId.Red);
        _shownKills = null;
        OnUpdate();
    }

    public void OnUpdate()
    {
        if (Game?.Sides is not { } sides || _shownKills == (sides.BlueKills, sides.RedKills))
            return;
        _shownKills = (sides.BlueKills, sides.RedKills);
        _label_cops_kills.Text = $"{sides.BlueKills}";
        _label_crims_kills.Text = $"{sides.RedKills}";
    }
}
