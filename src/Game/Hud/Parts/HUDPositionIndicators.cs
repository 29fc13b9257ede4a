namespace Quorvanel;

/// <summary>Coloured markers along the edge of the screen. Each points to a place until it is hidden by its tag.</summary>
public sealed class HUDPositionIndicators : HUDBase
{
    private const int Margin = 44, TopMargin = 128;

    private IndicatorPool<HUDPositionIndicator> _indicators = null!;

    /// <summary>
    /// The rectangle on whose edge the markers lie, below the buttons at the top, and above the hotbar and the list of keys.
    /// </summary>
    public Rect RegionBoundary =>
        widget.ShrinkRect(Margin, Margin, Margin + MathF.Max(HUDShortcuts.RowTop, Hud.legend.Top), TopMargin);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _indicators = new IndicatorPool<HUDPositionIndicator>(widget, depth++, "PositionIndicator", scale: 1);
    }

    public override void OnPanelHUDUpdated()
    {
        foreach (var indicator in _indicators.All)
        {
            if (indicator.active)
                indicator.UpdateIndicator(RegionBoundary);
        }
    }

    public void ShowIndicator(Vector3 target_position, Color color, string tag)
    {
        var indicator = _indicators.Take();
        indicator.Tag = tag;
        indicator.TargetPosition = target_position;
        indicator.Sprite.Color = color;
        indicator.UpdateIndicator(RegionBoundary);
    }

    /// <summary>Hides one marker with this tag.</summary>
    public void HideIndicator(string tag) =>
        _indicators.All.Find(indicator => indicator.active && indicator.Tag == tag)?.active = false;

    public void HideIndicators() => _indicators.ReleaseAll();
}

/// <summary>A marker that shows the direction of a place, and disappears when the player is there.</summary>
public sealed class HUDPositionIndicator : HUDIndicator
{
    private const float ArrivedDistance = 2;

    public string Tag = "";
    public Vector3 TargetPosition;

    public void UpdateIndicator(Rect boundary)
    {
        var way = WayTo(TargetPosition);
        Sprite.SetActive(way.Length() > ArrivedDistance);
        var direction = PointAlong(way);
        var corner = new Vector2(direction.X < 0 ? boundary.X : boundary.Right, direction.Y < 0 ? boundary.Y : boundary.Top);
        var reach = Vector2.Abs(corner / direction);
        localPosition = new Vector3(direction * MathF.Min(reach.X, reach.Y), 0);
    }
}
