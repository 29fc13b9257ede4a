namespace Quorvanel;

public sealed partial class PanelHUD
{
    public HUDMazeRunner mazeRunner => GetPart<HUDMazeRunner>(1200);

    public void ShowHUDForMazeRunner() => ShowLayout(HUDLayout.MazeRunner, mazeRunner);
}

/// <summary>The time that is left above, and the gestures below.</summary>
public sealed class HUDMazeRunner : HUDRunner
{
    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateParts(0, HUDProgressPart.Progress, HUDProgressPart.ProgressLabel);
    }
}
