namespace Quorvanel;

/// <summary>
/// Records a voice message while the player holds a button. Releasing it on the button sends the message; releasing it elsewhere
/// cancels it. The state is shown in a widget of 220 x 220.
/// </summary>
public sealed class VoiceRecorder : VEComponent, IUpdate
{
    private const int MaxSeconds = 20, Rate = 10_000;

    private PanelRecordingOn _panel_recording = null!;
    private PanelRecordingHang _panel_recording_hang = null!;
    private PanelAIMeetingBtn _button = null!;

    /// <summary>The open microphone; null unless the player is recording.</summary>
    private Microphone? _microphone;

    protected override void InitVEComponent()
    {
        _panel_recording = widget.CreateWidget<PanelRecordingOn>(widget.Depth + 1, widget.FullRect());
        _panel_recording.Recording = () => _microphone?.Samples;
        _panel_recording_hang = widget.CreateWidget<PanelRecordingHang>(widget.Depth + 1, widget.FullRect());
    }

    /// <param name="button">The button that the player holds.</param>
    /// <param name="maySpeak">Returns whether the player can send voice messages.</param>
    public void Use(PanelAIMeetingBtn button, Func<bool> maySpeak)
    {
        _button = button;
        button.Box.Pressed += _ =>
        {
            if (maySpeak())
                StartRecording();
        };
        button.Box.Dragged += touch => ShowIndicator(isCancelling: !button.IsPositionInRange(touch.Position));
        button.Box.Released += _ => EndRecording(isSent: !_panel_recording_hang.active);
    }

    public void DoBeforeShown()
    {
        _panel_recording.DoBeforeShown();
        _panel_recording_hang.DoBeforeShown();
        _panel_recording.active = _panel_recording_hang.active = false;
    }

    public void Update()
    {
        if (_microphone is not { } microphone)
            return;
        _ = microphone.Samples;
        if (microphone.IsFull)
            EndRecording(isSent: !_panel_recording_hang.active);
    }

    protected override void OnDisable() => EndRecording(isSent: false);

    private void StartRecording()
    {
        if (_microphone != null)
            return;
        _microphone = Microphone.Open(Rate, MaxSeconds);
        if (_microphone == null)
        {
            PanelPopupOk.Refuse(VELocalization.Get("no_microphone"));
            return;
        }
        _button.SetBackgroundHighlight(false);
        _panel_recording.DoBeforeShown();
        ShowIndicator(isCancelling: false);
    }

    private void ShowIndicator(bool isCancelling)
    {
        _panel_recording.active = _microphone != null && !isCancelling;
        _panel_recording_hang.active = _microphone != null && isCancelling;
    }

    /// <summary>Closes the microphone. Recordings of less than a second are discarded.</summary>
    private void EndRecording(bool isSent)
    {
        if (_microphone == null)
            return;
        var samples = _microphone.Samples;
        _microphone.Dispose();
        _microphone = null;
        ShowIndicator(isCancelling: false);
        _button.SetBackgroundHighlight(true);
        if (!isSent || samples.Length < Rate)
            return;
        _button.Rest();
        var logic = NetworkRoom.logic as ZivuvIdaziviriLogic;
        VEAudioPlayer.instance?.SendVoiceMessage(new VoiceMessage(samples, Rate), () => logic?.OnSendVoiceMessage());
    }
}
