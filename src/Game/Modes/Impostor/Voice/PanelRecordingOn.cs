/*
 * Polls Recording in every frame and turns the loudest of the newest samples into a row of bars.
 * While there is no recording, it shows dots and no bars. DoBeforeShown returns to that state and
 * makes the next reading due at once.
 */
namespace Quorvanel;

/// <summary>Tells the player that a voice message is being recorded, with its volume. It fills its widget of 220 x 220.</summary>
public sealed class PanelRecordingOn : VEComponent, IUpdate
{
    private const int Bars = 5, SamplesRead = 128;
    private const float Pause = 0.2f, LoudnessOfBar = 0.1f;

    private readonly Sprite[] _bars = new Sprite[Bars];
    private Label _label = null!;
    private float _timeToNextReading;

    /// <summary>Returns the samples that were recorded so far, from -1 to 1; null while there is no recording.</summary>
    public Func<ReadOnlyMemory<float>?> Recording { get; set; } = () => null;

    protected override void InitVEComponent()
    {
        var depth = widget.Depth + 1;
        widget.CreateSlicedSprite(depth++, "PanelRR", widget.FullRect()).Color = VEColors.black.WithAlpha(0.5f);
        widget.CreateSimpleSprite(depth++, "IconMicrophone", new Vector3(-30, 28, 0));
        _label = widget.CreateLabel(Font_Style.Regular, depth++, 30, widget.ShrinkBottom(4, 4, 4, 56));
        _label.Color = VEColors.HexToColor("FEFEFE");
        for (var i = 0; i < Bars; i++)
        {
            var bar = widget.CreateSimpleSprite(depth++, "Panel0");
            bar.SetSize(26 + 10 * i, 12);
            bar.Pivot = Pivot.Left;
            // The left pivot lines the bars up at x = 34 while their widths grow from 26 to 66.
            // They rise in steps of 25.2, from y = -32 to 68.8.
            bar.Transform.LocalPosition = new Vector3(34, 126f / Bars * i - 32, 0);
            _bars[i] = bar;
        }
    }

    public void DoBeforeShown()
    {
        _label.Text = "...";
        _timeToNextReading = 0;
        ShowBars(_ => false);
    }

    public void Update()
    {
        if (Recording() is not { } samples)
        {
            _label.Text = "...";
            ShowBars(_ => false);
            return;
        }
        _label.Text = VELocalization.Get("recording");
        _timeToNextReading -= Time.Delta;
        // The label follows the recording in every frame, but the bars change only once per Pause.
        if (_timeToNextReading > 0)
            return;
        _timeToNextReading = Pause;
        var loudness = 0f;
        // A shorter recording can't supply the range below, so it counts as silent.
        if (samples.Length >= SamplesRead)
        {
            foreach (var sample in samples.Span[^SamplesRead..])
                loudness = MathF.Max(loudness, sample);
        }
        // The thresholds are 0, 0.1, 0.2 and so on: a loudness of 0.25 shows bars 0 to 2, and
        // silence still shows bar 0.
        ShowBars(bar => loudness >= LoudnessOfBar * bar);
    }

    private void ShowBars(Func<int, bool> isShown)
    {
        for (var i = 0; i < Bars; i++)
            _bars[i].SetActive(isShown(i));
    }
}
