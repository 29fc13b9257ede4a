namespace Quorvanel;

/// <summary>What the scenes share that consist of one panel with buttons for opening others.</summary>
internal static class ScreenButtons
{
    private const int Step = 96;

    /// <summary>Shows a panel, which is registered if necessary, in front of an empty world.</summary>
    public static void Show<T>() where T : PanelBase, new()
    {
        if (!PanelsManager.instance.IsRegistered(typeof(T).Name))
            PanelsManager.instance.RegisterPanel<T>(VEConfiguration.LayerUIPanel1);
        var camera = new GameObject("Camera").AddComponent<Camera>();
        camera.LayerMask = 0;
        camera.Clear = Clear.Color;
        camera.Background = new Color(0.33f, 0.47f, 0.6f);
        PanelsManager.ShowUIPanel<T>();
    }

    public static void AddGrid(Widget root, int depth, int columns, int width, (string Caption, Action Click)[] buttons)
    {
        foreach (var (place, (caption, click)) in buttons.Index())
        {
            var (row, column) = Math.DivRem(place, columns);
            var area = new Rect((column - columns / 2f) * width + 4, (1 - row) * Step, width - 8, PanelBase.BUTTON_HEIGHT);
            var button = root.CreateButton(depth, area);
            button.CreateButtonLabel().Text = caption;
            button.AddClick(UI_Effect.Click, click);
        }
    }
}
