namespace Quorvanel;

/// <summary>What a scene that begins with a map shows until the map is there.</summary>
public static class LoadingScreen
{
    /// <summary>
    /// Covers the window at once, with an empty bar. The caller moves the bar, and switches the panel off in the end.
    /// </summary>
    public static PanelProgress Show()
    {
        var panel = PanelsManager.ShowUIPanel<PanelProgress>();
        panel.Alpha = 1;
        panel.SetProgress(0);
        return panel;
    }

    /// <summary>Gives back what the loading and the last scene have left behind. For when the screen is dark.</summary>
    public static void FreeMemory()
    {
        PanelsManager.GetUIPanel<PanelProgress>().UnloadImages();
        ColumnBuilder.FreeTools();
        ProcessMemory.Trim();
    }
}
