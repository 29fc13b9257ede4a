namespace Quorvanel;

/// <summary>A turntable for an exhibit of the item gallery, with a camera that shows it in a part of the screen.</summary>
internal sealed class ItemStand : VEComponent
{
    public const int Layer = VEConfiguration.LayerLobby;

    private const float FieldOfView = 30;

    /// <summary>The camera's view distance, which is less than the distance between two turntables.</summary>
    private const float ViewDistance = 30;

    private static readonly Vector3 _eye = new(0, 1.7f, -4.1f);
    private static readonly Vector3 _target = new(0, 0.85f, 0);

    private Transform _table = null!;
    private Action? _release;

    /// <summary>The rotation of the exhibit in degrees. At 180 a figure faces the camera.</summary>
    public float Yaw { set => _table.LocalEuler = new Vector3(0, value, 0); }

    public void Show(ItemExhibit exhibit, Rect viewport, Color background)
    {
        layer = Layer;
        _table = CreateChild("Table");
        var camera = CreateChild<Camera>("Camera");
        camera.LayerMask = 1u << Layer;
        camera.Viewport = viewport;
        camera.Clear = Clear.Color;
        camera.Background = background;
        camera.FieldOfView = FieldOfView;
        camera.Far = ViewDistance;
        camera.Transform.LocalPosition = _eye;
        camera.Transform.LookAt(position + _target);
        _release = exhibit.Show(_table, camera);
    }

    public override void CleanVEComponent()
    {
        _release?.Invoke();
        _release = null;
    }
}
