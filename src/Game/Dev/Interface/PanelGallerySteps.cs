/*
 * Sets up a wizard with three steps, added in InitVEComponent in the order left, middle, right,
 * after the base class and the frame are ready; confirming only hides the panel and shows a popup,
 * and saves nothing.
 */
namespace Quorvanel;

/// <summary>A wizard of three steps, like the one that creates a room.</summary>
public sealed class PanelGallerySteps : PanelSteps
{
    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        InitPanelSteps(_root.ShrinkMiddle(1120, 700), 3);
        CreateStep<GalleryStepGames>(PanelStepTabType.Left, "IconGames", "games", 0);
        CreateStep<GalleryStepOptions>(PanelStepTabType.Middle, "IconSettings", "options", 0);
        CreateStep<GalleryStepMaps>(PanelStepTabType.Right, "IconMap", "maps", 0);
    }

    protected override void OnConfirmSteps()
    {
        active = false;
        PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get("share_succ")]);
    }
}
