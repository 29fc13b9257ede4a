namespace Quorvanel;

/// <summary>Fades the screen to black before the scene changes, and back afterwards.</summary>
public sealed class PanelFadeInOut : PanelBase
{
    private const float OpacityPerSecond = 3;

    private GameTask? _fade;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        var cover = _root.CreateSlicedSprite(_depth++, "Panel0", _root.ShrinkRect(-2));
        cover.Color = Color.Black;
        Alpha = 0;
    }

    /// <summary>Fades the screen to black. The caller waits for the returned task.</summary>
    public GameTask DoFadeOut() => Fade(from: 0, to: 1);

    /// <summary>Fades from black back to the scene.</summary>
    public GameTask DoFadeIn() => Fade(from: 1, to: 0);

    // The task runs on the persistent object, because the caller may be destroyed before the fade ends.
    private GameTask Fade(float from, float to) => _fade = VEPersistent.instance.StartTask(Steps(_fade, from, to));

    private IEnumerator<Wait> Steps(GameTask? before, float from, float to)
    {
        if (before is { IsRunning: true })
            yield return before;
        if (Alpha != from)
            yield break;
        active = true;
        while (Alpha != to)
        {
            Alpha = Math.Clamp(Alpha + (to - from) * OpacityPerSecond * Time.RealDelta, 0, 1);
            yield return Wait.EndOfFrame;
        }
        active = to > 0;
    }
}
