/*
 * Runs one clip from showing to hiding. DoBeforeShown makes a new stage and starts Play, which has
 * the set built and then advances picture and display frame by frame. The end of Play and the
 * close button both just set active to false, and DoWhenDisable cleans up and reports _wasWatched.
 * OnEnded therefore has to be set before the panel is hidden.
 */
namespace Quorvanel;

/// <summary>A video ad of five seconds over the whole screen, with the remaining time and a button to leave.</summary>
public sealed class PanelAdClip : PanelBase
{
    private const float Seconds = 5, FadeSeconds = 0.35f;
    private const int BarHeight = 76;

    /// <summary>Callback that gets whether the clip was watched to its end.</summary>
    public Action<bool>? OnEnded;

    private Sprite _curtain = null!;
    private Sprite _progress = null!;
    private Label _timeLeft = null!;
    private AdStage? _stage;
    private GameTask? _playing;
    private int _clipsShown;
    private bool _wasWatched;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _curtain = CreateBlack(VEConfiguration.ScreenRectWithBorder);

        var top = CreateBlack(_root.ShrinkTop(-2, -2, BarHeight, -2));
        var close = top.CreateButton(_depth, top.ShrinkLeft(BORDER_GAP, BORDER_GAP + 120, 8, 10));
        _depth += 2;
        close.CreateButtonIcon("IconBack");
        close.Shortcuts = [Key.Escape];
        close.AddClick(UI_Effect.Close, () => active = false);
        _timeLeft = top.CreateLabel(Font_Style.Bold, _depth++, 40, top.ShrinkRight(200, 28, 0, 0), Font_Alignment.Right);
        _timeLeft.Color = VEColors.yellow;

        var bottom = CreateBlack(_root.ShrinkBottom(-2, -2, -2, BarHeight));
        localizations.Add(bottom.CreateLabel(Font_Style.Bold, _depth++, 32, bottom.ShrinkRect(24, 24, 0, 6)), "ad_slogan");
        _progress = bottom.CreateSlicedSprite(_depth++, "Panel0", bottom.ShrinkTop(0, 0, 6, 0));
        _progress.Color = VEColors.yellow;
    }

    protected override void DoBeforeShown()
    {
        _wasWatched = false;
        ShowTime(0);
        _stage = new GameObject("Clip").AddComponent<AdStage>();
        // The counter is kept between showings, so successive clips take the shots in order: with
        // two shots, 0, 1, 0, 1.
        _playing = StartTask(Play(_stage, AdShot.All[_clipsShown++ % AdShot.All.Length]));
    }

    protected override void DoWhenDisable()
    {
        _playing?.Stop();
        _stage?.GameObject.Destroy();
        OnEnded?.Invoke(_wasWatched);
    }

    private IEnumerator<Wait> Play(AdStage stage, AdShot shot)
    {
        // The set must not be seen before its camera has a place.
        yield return Wait.Until(() => Alpha >= 1);
        yield return stage.StartTask(stage.Build(shot));
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Harp);
        // A change of the scene destroys the set, which ends the clip.
        for (var time = 0f; stage is { IsBuilt: true, IsDestroyed: false } && !_wasWatched; time += Time.RealDelta)
        {
            stage.PlayClip(time, Seconds);
            ShowTime(time);
            yield return Wait.Frame;
            // Set only after the last picture has had its frame. It stays false if the player
            // leaves earlier or if the set was never built, as the loop then doesn't run.
            _wasWatched = time >= Seconds;
        }
        active = false;
    }

    private void ShowTime(float time)
    {
        var left = Math.Max(Seconds - time, 0);
        // After 4.2 seconds 0.8 are left, which is shown as 1; the label doesn't go down to 0.
        _timeLeft.Text = VELocalization.Get("x_seconds", Math.Max(1, MathF.Ceiling(left)));
        // The nearer end of the clip decides: 0.175 seconds after the start or before the end, the
        // curtain is half opaque. At time 0 it is fully black, which hides the set while it is
        // being built.
        _curtain.Color = Color.Black.WithAlpha(1 - Math.Min(1, Math.Min(time, left) / FadeSeconds));
        _progress.Rect = _progress.Rect with { X = -_root.widthF() / 2, Width = _root.Width * time / Seconds };
    }

    private Sprite CreateBlack(Rect rect)
    {
        var sprite = _root.CreateSlicedSprite(_depth++, "Panel0", rect);
        sprite.Color = Color.Black;
        return sprite;
    }
}
