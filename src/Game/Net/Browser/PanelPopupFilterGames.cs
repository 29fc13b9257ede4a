/*
 * Extends the name filter with a grid of switches, two in a row, one for each room game except
 * role play. The switches edit the static list PanelRooms.FilterIgnoreGames directly, while the
 * name is stored on confirmation. The rows of the room list follow at the next ApplyFilter, which
 * the inherited confirm button calls.
 */
namespace Quorvanel;

/// <summary>A filter for rooms by their names and by their games.</summary>
public sealed class PanelPopupFilterGames : PanelPopupFilter
{
    private const int RowHeight = 56;
    private const int Gap = 10;

    private readonly ClassMetaGame[] _games = [.. ClassesManager.RoomGames.Where(game => game.id != GameIds.RolePlay)];
    private readonly List<PanelPopupFilterGame> _games_uis = [];

    /// <summary>
    /// The base class reads this while it sizes the body, before the frame exists, so it must
    /// depend on the number of games alone.
    /// </summary>
    protected override int ExtraHeight => FrameHeight + Gap;

    /// <summary>
    /// Adding 1 before halving rounds an odd number up: 5 games give 3 rows, so 3 * 56 + 10 = 178.
    /// </summary>
    private int FrameHeight => (_games.Length + 1) / 2 * RowHeight + Gap;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        var frame = _body.CreateSlicedSprite(_depth++, "PanelFrameThinDark", _body.ShrinkBottom(40, 40, 18, 18 + FrameHeight));
        var width = (frame.widthF() - Gap) / 2;
        foreach (var game in _games)
        {
            // The number of tiles made so far is the index of this one, so index 3 lands in row 1,
            // column 1.
            var (row, column) = Math.DivRem(_games_uis.Count, 2);
            var (left, top) = (column * width, row * RowHeight);
            var place = frame.ShrinkTopLeft(left + Gap, left + width, top + RowHeight, top + Gap);
            _games_uis.Add(new PanelPopupFilterGame(game, frame.CreateWidget(_depth, place)));
        }
    }

    /// <summary>
    /// The list of hidden games outlives this dialog and is cleared on a change of tab, so the
    /// tiles must be redrawn at each showing.
    /// </summary>
    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        _games_uis.ForEach(tile => tile.Refresh());
    }
}

/// <summary>
/// The switch that shows or hides the rooms of one game. It takes effect at once, even if the player then goes back.
/// </summary>
internal sealed class PanelPopupFilterGame
{
    private readonly ClassMetaGame _game;
    private readonly Sprite _highlight;
    private readonly Label _label;

    public PanelPopupFilterGame(ClassMetaGame game, Widget root)
    {
        _game = game;
        root.CreateSlicedSprite(root.Depth + 1, "PanelDarkPlane", root.FullRect());
        _highlight = root.CreateSlicedSprite(root.Depth + 2, "Panel60", root.FullRect());
        _label = root.CreateLabel(Font_Style.Bold, root.Depth + 3, 26, root.ShrinkRect(12, 12, 0, 0));
        root.AttackCollider().Clicked += Switch;
    }

    public void Refresh()
    {
        var isListed = !PanelRooms.FilterIgnoreGames.Contains(_game.id);
        _highlight.SetActive(isListed);
        _label.Text = isListed ? _game.GameName : VEColors.SingleColorText(_game.GameNamePlain, VEColors.gray);
    }

    private void Switch()
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Tab);
        // Remove returns false if the game was not hidden, and then it is added, so a click
        // toggles without a separate lookup.
        if (!PanelRooms.FilterIgnoreGames.Remove(_game.id))
            PanelRooms.FilterIgnoreGames.Add(_game.id);
        Refresh();
    }
}
