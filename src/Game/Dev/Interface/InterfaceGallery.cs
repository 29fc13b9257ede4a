namespace Quorvanel;

/// <summary>The scene "interface": shows every kind of widget in its states, for trying them out.</summary>
public static class InterfaceGallery
{
    public static void Build()
    {
        var panels = PanelsManager.instance;
        if (!panels.IsRegistered(nameof(PanelGallery)))
        {
            panels.RegisterPanel<PanelGallery>(VEConfiguration.LayerUIPanel1);
            panels.RegisterPanelLaster<PanelGallerySteps>(VEConfiguration.LayerUIPanel2);
        }
        PanelsManager.ShowUIPanel<PanelGallery>();
    }
}
