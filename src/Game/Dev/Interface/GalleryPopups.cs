/*
 * Lays out launch buttons in a grid: three rows of four for popups and timed screens, then a
 * fourth row of twelve narrow buttons for the mini-games and the voice message sample. The popup
 * table pairs an icon and a caption key with an action. Simple actions show a panel directly,
 * while Load, Block, Download and Fade are step-by-step tasks passed to StartTask, the first three
 * of which hide the panel they showed.
 */
namespace Quorvanel;

/// <summary>
/// A gallery page that opens the common popups, a wizard, the loading screens, and the mini-games of the spaceship.
/// </summary>
public sealed class GalleryPopups : GalleryPage
{
    /// <summary>
    /// Rows are 16 further apart than the buttons are high, which leaves the gap between them.
    /// </summary>
    private const int RowHeight = 156, ButtonHeight = 140;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        (string Icon, string Key, Action Open)[] popups =
        [
            ("IconAvailable", "warning", () => Show<PanelPopupOk>("share_succ")),
            ("IconDelete", "delete", () => PanelPopupYesNo.AskToDestroy(VELocalization.Get("delete_map_warning"), () => { })),
            ("IconSun", "day_time_1", () => Show<PanelPopupOptions>("day_time", "day_time_1", "day_time_2")),
            ("IconExit3", "exit_text", AskToLeave),
            ("IconYes", "accept_plain", Describe),
            ("IconRank1", "rank", () => PanelsManager.ShowUIPanel<PanelPopupRank>(["12"])),
            ("IconLanguage", "language", () => PanelsManager.ShowUIPanel<PanelPopupLanguage>()),
            ("IconGames", "create", () => PanelsManager.ShowUIPanel<PanelGallerySteps>()),
            ("IconTime", "room_time", () => StartTask(Load())),
            ("IconPend", "loading_status", () => StartTask(Block())),
            ("IconDownload", "btn_workshop", () => StartTask(Download())),
            ("IconMoon", "day_time_2", () => StartTask(Fade())),
        ];
        for (var i = 0; i < popups.Length; i++)
        {
            // Item 6 lands in row 1 and column 2, which is layout column 6 with a top of 156.
            var (row, column) = Math.DivRem(i, 4);
            widget.CreateButtonWithIconLabel(
                Take(3), At(column * 3, 3, row * RowHeight, ButtonHeight), popups[i].Icon, popups[i].Key,
                "Panel7A", "Panel8A", popups[i].Open, 76);
        }
        for (var task = 0; task < 10; task++)
        {
            // The lambda runs long after the loop has ended, so it needs its own copy; the shared
            // variable would then be 10.
            var index = task;
            AddMission($"#{task}", task, onDone => PanelAIMission.Open(index, onDone));
        }
        AddMission("#O2", 10, PanelAIMission.Open<PanelAIMissionO2>);
        AddRecording(11);
    }

    /// <summary>Adds a button that cycles through the states of a voice message: recording, cancelling, and hidden.</summary>
    private void AddRecording(int column)
    {
        // One buffer is refilled and handed out at each call of Recording, so nothing is allocated
        // while the level is drawn.
        var samples = new float[128];
        var place = widget.ShrinkMiddle(220, 220);
        var recording = widget.CreateWidget<PanelRecordingOn>(Take(10), place);
        var cancelling = widget.CreateWidget<PanelRecordingHang>(Take(5), place);
        recording.Recording = () =>
        {
            // All samples get the same level, which swings between 0 and 0.5 with time.
            samples.AsSpan().Fill(MathF.Abs(MathF.Sin((float)Time.Real)) / 2);
            return samples;
        };
        recording.active = cancelling.active = false;
        var button = widget.CreateButton(Take(2), At(column, 1, 3 * RowHeight, ButtonHeight), "Panel7A", "Panel8A");
        button.CreateButtonIcon("IconMicrophone");
        // The right side is evaluated before either flag is written. Starting with both off,
        // clicks give recording, then cancelling, then both off again; two separate assignments
        // would let the second read the new value of the first.
        button.AddClick(UI_Effect.Click, () =>
        {
            (recording.active, cancelling.active) = (!recording.active && !cancelling.active, recording.active);
            recording.DoBeforeShown();
            cancelling.DoBeforeShown();
        });
    }

    /// <summary>Adds a button that opens a mini-game. Its caption turns green when the game was won.</summary>
    private void AddMission(string name, int column, Action<Action> open)
    {
        var button = widget.CreateButton(Take(2), At(column, 1, 3 * RowHeight, ButtonHeight), "Panel7A", "Panel8A");
        var label = button.Widget.CreateLabel(Font_Style.Bold, Take(1), 30, button.Widget.FullRect());
        label.Text = name;
        button.AddClick(UI_Effect.Click, () => open(() => label.Color = VEColors.green));
    }

    /// <summary>
    /// The translated keys become the panel's arguments in the order given.
    /// </summary>
    private static void Show<T>(params string[] keys) where T : PanelBase =>
        PanelsManager.ShowUIPanel<T>([.. keys.Select(VELocalization.Get)]);

    private static void AskToLeave()
    {
        var popup = PanelsManager.ShowUIPanel<PanelPopupYesNoAction>([VELocalization.Get("exit_warning")]);
        // Both answers only close the popup, so trying it out never leaves the gallery.
        popup.OnButtonYes = popup.OnButtonNo = PanelsManager.HideUIPanel<PanelPopupYesNoAction>;
    }

    private static void Describe() =>
        PanelsManager.ShowUIPanel<PanelPopupAction>([VELocalization.Get("download_succ")]).OnClosePanel =
            PanelsManager.HideUIPanel<PanelPopupAction>;

    /// <summary>
    /// An iterator runs only as it is stepped and cannot be restarted, so the button calls this
    /// method again for each click. The bar advances by 0.01 a frame, about 100 frames in all, and
    /// then the panel is hidden.
    /// </summary>
    private static IEnumerator<Wait> Load()
    {
        var loading = PanelsManager.ShowUIPanel<PanelProgress>();
        for (var progress = 0f; progress < 1; progress += 0.01f)
        {
            loading.SetProgress(progress);
            yield return Wait.Frame;
        }
        PanelsManager.HideUIPanel<PanelProgress>();
    }

    /// <summary>
    /// The panel is hidden by the task itself after one second, with no action by the player.
    /// </summary>
    private static IEnumerator<Wait> Block()
    {
        PanelsManager.ShowUIPanel<PanelBlocking>();
        yield return Wait.Seconds(1);
        PanelsManager.HideUIPanel<PanelBlocking>();
    }

    private static IEnumerator<Wait> Download()
    {
        var box = PanelsManager.ShowUIPanel<PanelProgressSimple>();
        for (var progress = 0f; progress < 1; progress += 0.01f)
        {
            box.UpdateProgress(VELocalization.Get("downloading_data"), progress);
            yield return Wait.Frame;
        }
        PanelsManager.HideUIPanel<PanelProgressSimple>();
    }

    /// <summary>
    /// The second fade is not started until the wait returned by the first is over, so the screen
    /// ends up visible again.
    /// </summary>
    private static IEnumerator<Wait> Fade()
    {
        var fade = PanelsManager.fade;
        yield return fade.DoFadeOut();
        yield return fade.DoFadeIn();
    }
}
