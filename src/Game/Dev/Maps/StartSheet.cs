using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// A test scene that saves one sheet with the first view of all built-in maps in a round, as far as players see at the usual
/// settings. Whoever knows the list of their names should be able to name each. The script command <c>print starts</c> shows
/// the path of the sheet once it is complete.
/// </summary>
public static class StartSheet
{
    private const int Columns = 8, Width = 480, Height = 270;

    public static void Build()
    {
        Label.DefaultFont = Font.Load("Fonts/Inter-SemiBold");
        var camera = new GameObject("Camera").AddComponent<Camera>();
        WorldScene.ShowWorldIn(camera);
        Script.Queries["starts"] = static _ => "";
        camera.StartTask(Shoot(camera, AddCaption(camera)));
    }

    private static IEnumerator<Wait> Shoot(Camera camera, Label caption)
    {
        var rows = (MapLayouts.All.Length + Columns - 1) / Columns;
        var sheet = new Texture(Columns * Width, rows * Height);
        foreach (var (index, layout) in MapLayouts.All.Index())
        {
            // The caption is drawn anew while the map loads.
            caption.Text = layout.Name;
            var meta = BuiltInMaps.Describe(layout);
            yield return camera.StartTask(WorldScene.Load(meta));
            WorldScene.PlaceAtStart(camera, meta);
            EnterGame(camera, MapsManager.instance.GetMap(meta)!);
            yield return Wait.Frame;
            sheet.WriteBlock(
                index % Columns * Width, (rows - 1 - index / Columns) * Height, Width, Height,
                VECamera.CaptureScreeshot(camera, Width, Height).Pixels);
            MapsManager.instance.DestroyMap(meta);
        }
        var file = Path.GetFullPath(Path.Combine(Folders.Assets, "..", "sheets", "maps-starts.png"));
        VEPath.WriteBytes(file, Images.EncodePng(sheet));
        Script.Queries["starts"] = _ => file;
    }

    /// <summary>Moves the camera to where rounds begin, if that is not the map's start, and builds what the game adds there.</summary>
    private static void EnterGame(Camera camera, MapManager manager)
    {
        var eyes = new Vector3(0, VEConfiguration.humanPlayerEyeHeight, 0);
        switch (manager.meta)
        {
            case BlockPartyMapMeta hall:
                var stage = new BlockPartyStage(manager, hall);
                stage.BuildStage(stage.CreateStageData(0));
                camera.Transform.Position = stage.stageCenterPosition + eyes;
                break;
            case SkyrendMapMeta city:
                var plane = manager.CreateChild<SkyrendPlane>("Plane");
                plane.InitPlane(city.minBlock, city.maxBlock);
                camera.Transform.Position = plane.position + eyes;
                camera.Transform.Euler = new Vector3(0, 180, 0);
                break;
        }
    }

    private static Label AddCaption(Camera camera)
    {
        var panel = new GameObject("Caption", camera.Transform).AddComponent<WidgetPanel>();
        panel.Transform.LocalPosition = new Vector3(0, -0.55f, 1);
        panel.Transform.LocalScale = new Vector3(0.002f);
        var plate = new GameObject("Plate", panel.Transform).AddComponent<ColorArea>();
        plate.Color = new Color(0.12f, 0.16f, 0.21f, 0.92f);
        var label = new GameObject("Name", panel.Transform).AddComponent<Label>();
        label.FontSize = 40;
        label.Depth = 1;
        label.Rect = plate.Rect = new Rect(-170, -30, 340, 60);
        return label;
    }
}
