namespace Quorvanel;

/// <summary>The loading screen of a scene that has to load a map first.</summary>
public static class LoadingScreen
{
    /// <summary>
    /// Covers the window at once, with an empty progress bar. The caller moves the bar, and hides the panel in the end.
    /// </summary>
    public static PanelProgress Show()
    {
        var panel = PanelsManager.ShowUIPanel<PanelProgress>();
        panel.Alpha = 1;
        panel.SetProgress(0);
        return panel;
    }

    /// <summary>
    /// Frees the loading screen's images and other memory that is no longer needed. To be called while the screen is dark.
    /// </summary>
    public static void FreeMemory()
    {
        PanelsManager.GetUIPanel<PanelProgress>().UnloadImages();
        ColumnBuilder.FreeTools();
        ProcessMemory.Trim();
    }
}
