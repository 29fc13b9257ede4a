namespace Quorvanel;

public sealed partial class PanelHUD
{
    public void ShowHUDForMazeRunner() => ShowLayout(MazeRunnerMode.Layout, GetPart<HUDMazeRunner>());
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
