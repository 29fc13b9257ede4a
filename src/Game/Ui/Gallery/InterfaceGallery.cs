namespace Quorvanel;

/// <summary>The scene "interface": every kind of widget in its states, to be looked at and tried.</summary>
public static class InterfaceGallery
{
    public static void Build()
    {
        VELocalization.LoadTexts();
        VEPersistent.instance.CreateChild<VEAudioPlayer>("Sounds").InitVEComponent();

        var panels = PanelsManager.instance;
        panels.InitPanelProgress();
        panels.InitOtherPanels();
        panels.RegisterPanel<PanelGallery>(VEConfiguration.LayerUIPanel1);
        panels.RegisterPanelLaster<PanelGallerySteps>(VEConfiguration.LayerUIPanel2);
        PanelsManager.ShowUIPanel<PanelGallery>();
    }
}
