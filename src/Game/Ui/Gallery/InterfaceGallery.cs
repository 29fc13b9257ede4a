namespace Quorvanel;

/// <summary>The scene "interface": every kind of widget in its states, to be looked at and tried.</summary>
public static class InterfaceGallery
{
    public static void Build()
    {
        VELocalization.LoadTexts();
        VEPersistent.instance.CreateChild<VEAudioPlayer>("Sounds").InitVEComponent();
        PanelsManager.instance.InitPanelProgress();
        PanelsManager.instance.InitOtherPanels();
        PanelsManager.instance.RegisterPanel<PanelGallery>(VEConfiguration.LayerUIPanel1);
        PanelsManager.ShowUIPanel<PanelGallery>();
    }
}
