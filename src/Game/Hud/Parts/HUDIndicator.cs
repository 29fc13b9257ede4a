namespace Quorvanel;

/// <summary>An arrow on the screen that points to a place in the world. Up means ahead, and down behind.</summary>
public abstract class HUDIndicator : VEComponent
{
    public Sprite Sprite { get; set; } = null!;

    /// <summary>Returns the horizontal vector from the player to a place.</summary>
    protected static Vector3 WayTo(Vector3 place) => (place - PlayersManager.localPlayer.position) with { Y = 0 };

    /// <summary>Turns the arrow into a direction of the world, and returns its direction on the screen.</summary>
    protected Vector2 PointAlong(Vector3 way)
    {
        var direction = way == Vector3.Zero ? Vector3.UnitZ : Vector3.Normalize(way);
        var view = PlayersManager.localPlayer.mcController.mcTransform.Forward;
        var isToTheRight = Vector3.Cross(view, direction).Y > 0;
        var degrees = (1 - Vector3.Dot(view, direction)) * (isToTheRight ? -90 : 90);
        localEuler = new Vector3(0, 0, degrees);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector2(-sin, cos);
    }
}

/// <summary>A pool of the arrows of one part of the HUD. Disabled ones are free.</summary>
internal sealed class IndicatorPool<T> where T : HUDIndicator, new()
{
    private const int FirstSize = 24, Growth = 4;

    private readonly Func<T> _create;

    public IndicatorPool(Widget root, int depth, string sprite, float scale)
    {
        _create = () =>
        {
            var indicator = root.CreateChild<T>("Indicator");
            indicator.Sprite = indicator.Transform.CreateSimpleSprite(depth, sprite);
            indicator.Sprite.Transform.LocalScale = new Vector3(scale);
            indicator.active = false;
            return indicator;
        };
        Grow(FirstSize);
    }

    public List<T> All { get; } = [];

    public T Take()
    {
        if (All.TrueForAll(indicator => indicator.active))
            Grow(Growth);
        var free = All.First(indicator => !indicator.active);
        free.active = true;
        return free;
    }

    public void ReleaseAll() => All.ForEach(indicator => indicator.active = false);

    private void Grow(int count)
    {
        for (var i = 0; i < count; i++)
            All.Add(_create());
    }
}
