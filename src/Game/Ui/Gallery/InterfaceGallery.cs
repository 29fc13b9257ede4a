namespace Quorvanel;

/// <summary>The scene "interface": every kind of widget in its states, to be looked at and tried.</summary>
public static class InterfaceGallery
{
    public static void Build()
    {
        VELocalization.LoadTexts();
        if (VEAudioPlayer.instance == null)
            VEPersistent.instance.CreateChild<VEAudioPlayer>("Sounds").InitVEComponent();

        // They last from one scene to the next.
        var panels = PanelsManager.instance;
        if (!panels.IsRegistered(nameof(PanelProgress)))
        {
            panels.InitPanelProgress();
            panels.InitOtherPanels();
        }
        if (!panels.IsRegistered(nameof(PanelGallery)))
        {
            panels.RegisterPanel<PanelGallery>(VEConfiguration.LayerUIPanel1);
            panels.RegisterPanelLaster<PanelGallerySteps>(VEConfiguration.LayerUIPanel2);
        }
        PanelsManager.ShowUIPanel<PanelGallery>();
    }
}
