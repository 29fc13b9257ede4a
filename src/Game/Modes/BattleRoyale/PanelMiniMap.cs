namespace Quorvanel;

/// <summary>The map of the battle royale from above, with the player or the plane, and the circles of the zone.</summary>
public sealed class PanelMiniMap : PanelPopup
{
    private const int CircleCount = 8;

    private readonly Image[] _circles = new Image[CircleCount];
    private Image _container = null!;
    private Sprite _arrow = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(434, 398, "share_type_1");
        var place = _body.CreateWidget(_depth++, _body.ShrinkRect(24, 24, 12, 66));
        var view = place.CreateSubPanel(0, 0);
        _container = view.CreateTexture(_depth++, place.FullRect(), Resources.Texture("Skyrend/MiniMap"));
        for (var i = 0; i < CircleCount; i++)
            _circles[i] = _container.CreateTexture(_depth++, _container.FullRect(), VEResources.circle);
        _arrow = _container.CreateSimpleSprite(_depth++, "IconNav");
        CreateBackButton(FullStrip, Close).Shortcuts = [Key.Escape, Key.M];
    }

    /// <param name="map">The map whose bounds are the edges of the image.</param>
    /// <param name="pos">The position of the player, or of the plane with the player on board.</param>
    /// <param name="zone">The zone whose circles are shown; null for none.</param>
    public void UpdateNav(MapMeta map, bool on_plane, Vector3 pos, Vector3 direction, SkyrendZone? zone)
    {
        _arrow.SetSize(on_plane ? 50 : 25, 28);
        _arrow.Transform.LocalPosition = ToImage(map, new Vector2(pos.X, pos.Z));
        _arrow.Transform.LocalEuler = new Vector3(0, 0, -float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z)));

        SkyrendServerDataCircle[] shown = zone == null ? [] : zone.SafeCircle is { } safe ? [safe] : [.. zone.Started];
        for (var i = 0; i < CircleCount; i++)
        {
            _circles[i].SetActive(i < shown.Length);
            if (i < shown.Length)
                SetCircle(map, _circles[i], shown[i], zone!.Elapsed);
        }
    }

    private void SetCircle(MapMeta map, Image image, SkyrendServerDataCircle circle, float elapsed)
    {
        var size = 2 * circle.RadiusAt(elapsed) / (map.maxBlock.x + 1 - map.minBlock.x) * _container.Width;
        image.SetDimensions(size, size);
        image.Color = (circle.Nuclear ? VEColors.red : VEColors.green).WithAlpha(0.4f);
        image.Transform.LocalPosition = ToImage(map, circle.Center);
    }

    private Vector3 ToImage(MapMeta map, Vector2 place)
    {
        var min = new Vector2(map.minBlock.x, map.minBlock.z);
        var size = new Vector2(map.maxBlock.x + 1, map.maxBlock.z + 1) - min;
        var share = Vector2.Clamp((place - min) / size, Vector2.Zero, Vector2.One) - new Vector2(0.5f);
        return new Vector3(share.X * _container.Width, share.Y * _container.Height, 0);
    }
}
