namespace Quorvanel;

/// <summary>A loading indicator: a row of turning squares.</summary>
/// <param name="squars">The number of squares, from two to four.</param>
public sealed class VELoadingStyle1(int squars) : VEComponent, IUpdate
{
    private const float DegreesPerSecond = 360;

    private static readonly Color[] _colors = [.. new[] { "fd7b8d", "f38664", "f7ab69", "abbc84" }.Select(VEColors.HexToColor)];

    private Sprite[] _squars = [];

    public static VELoadingStyle1 Create(Widget parent, int depth, Rect place, int squars = 4) =>
        parent.CreateWidget(depth, place).GameObject.AddComponent(new VELoadingStyle1(squars));

    protected override void InitVEComponent()
    {
        // The gaps are half as wide as the squares.
        var size = widget.Width / (squars * 1.5f - 0.5f);
        _squars = new Sprite[squars];
        for (var i = 0; i < squars; i++)
        {
            var square = widget.CreateSlicedSprite(widget.Depth + 1 + i, "IconLoading1", widget.ShrinkMiddle(size, size));
            square.Transform.LocalPosition = new Vector3((size - widget.Width) / 2 + 1.5f * size * i, 0, 0);
            square.Color = _colors[i];
            _squars[i] = square;
        }
    }

    public void Update()
    {
        foreach (var square in _squars)
            square.Transform.Rotate(new Vector3(0, 0, DegreesPerSecond * Time.Delta));
    }
}
