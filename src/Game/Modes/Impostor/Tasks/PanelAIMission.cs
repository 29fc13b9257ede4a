namespace Quorvanel;

/// <summary>
/// The base for the panels with mini-games. Each game creates its widgets in
/// <see cref="CreateMissionBody"/>, and resets them whenever the panel is shown. There is no
/// close button: the panel closes when the game is won, or together with all other panels.
/// </summary>
public abstract class PanelAIMission : PanelBase
{
    private const string ImagesFolder = "ZivuvIdaziviriAssets";
    private const int HeaderHeight = 64, FooterHeight = 39, Gap = 12, BodyInset = 4;
    private const int EdgeWidth = 4, TeethHeight = 17;

    /// <summary>The depth of the panel's frame, which is in front of all widgets of the games.</summary>
    private const int DecorationDepth = 1000;

    private Action? _onDone;

    /// <summary>Opens the mini-game of a task.</summary>
    /// <param name="taskIndex">The index of the mini-game, from 0 to 9.</param>
    /// <param name="onDone">The callback for when the player has won and the panel is closed.</param>
    public static void Open(int taskIndex, Action onDone)
    {
        var panel = PanelsManager.ShowUIPanel($"{nameof(PanelAIMission)}{taskIndex}") as PanelAIMission
            ?? throw new ArgumentOutOfRangeException(nameof(taskIndex), taskIndex, "There is no mini-game for this task.");
        panel._onDone = onDone;
    }

    public static void Open<T>(Action onDone) where T : PanelAIMission => PanelsManager.ShowUIPanel<T>()._onDone = onDone;

    protected internal sealed override void ClearCallbacks() => _onDone = null;

    /// <summary>Creates the panel, and the game in it by <see cref="CreateMissionBody"/>.</summary>
    protected void SetDimension(int width, int height)
    {
        base.InitVEComponent();
        _root.CreateSlicedSprite(_depth++, "Panel1", _root.ShrinkRect(-2)).Color = VEColors.white.WithAlpha(0.8f);
        var window = _root.CreateWidget(_depth++, _root.ShrinkMiddle(width, height));
        var header = window.CreateSlicedSprite(_depth++, "PanelSCHeader", window.ShrinkTop(0, 0, HeaderHeight, 0));
        localizations.Add(header.CreateLabel(Font_Style.Bold, _depth++, 34, header.ShrinkRect(0, 0, 8, 0)), "mission");
        window.CreateSlicedSprite(_depth++, "PanelSCBottom", window.ShrinkBottom(0, 0, 0, FooterHeight));
        var background = window.CreateSlicedSprite(
            _depth++, "PanelSCBackground", window.ShrinkRect(0, 0, FooterHeight + Gap, HeaderHeight + Gap));
        CreateDecoration(window);
        CreateMissionBody(background.CreateWidget(_depth++, background.ShrinkRect(BodyInset)));
    }

    /// <summary>Creates the widgets of the game. Each takes the next depth of the panel.</summary>
    protected abstract void CreateMissionBody(Widget body);

    /// <summary>Called by the game when the player has won.</summary>
    protected void MissionComplete()
    {
        active = false;
        _onDone?.Invoke();
    }

    protected static Texture? LoadImage(string name) => Resources.Texture($"{ImagesFolder}/{name}");

    protected static void PlaySound(UI_Effect sound) => VEAudioPlayer.instance?.PlayUISound(sound);

    /// <summary>Returns the numbers from 0 to <paramref name="count"/> - 1 in random order.</summary>
    protected static int[] ShuffledIndexes(int count)
    {
        int[] indexes = [.. Enumerable.Range(0, count)];
        GameRandom.Shared.Shuffle(indexes);
        return indexes;
    }

    private void CreateDecoration(Widget window)
    {
        var depth = _depth + DecorationDepth;
        window.CreateWidget(depth, window.ShrinkTop(0, 0, HeaderHeight + TeethHeight, HeaderHeight))
            .CreateTiledSprite(depth, "PanelSCLineTop");
        window.CreateWidget(depth, window.ShrinkBottom(0, 0, FooterHeight, FooterHeight + TeethHeight))
            .CreateTiledSprite(depth, "PanelSCLineBottom");
        Rect[] edges =
        [
            window.ShrinkTop(0, 0, EdgeWidth, 0), window.ShrinkBottom(0, 0, 0, EdgeWidth),
            window.ShrinkLeft(0, EdgeWidth, 0, 0), window.ShrinkRight(EdgeWidth, 0, 0, 0),
        ];
        foreach (var edge in edges)
            window.CreateSlicedSprite(depth + 1, "Panel0", edge).Color = VEColors.HexToColor("88a3b5");
    }
}
