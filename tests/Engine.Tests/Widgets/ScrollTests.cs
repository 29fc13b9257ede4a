/*
 * Checks scrolling by drag, wheel and Tab, and a list that reuses a few cells for many items. The
 * constructor makes a panel 200 high, centered on the origin, with a ScrollView on it, so four
 * cells of 50 fit. Eight cells are 400 high, which leaves an offset from 0 at the top to 200 at
 * the end. Tests act through WidgetScreen and run it for a while before reading an offset that may
 * still be moving.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

public sealed class ScrollTests : IDisposable
{
    private const int CellHeight = 50;

    private readonly WidgetScreen _screen = new();
    private readonly WidgetPanel _panel;
    private readonly ScrollView _view;

    public ScrollTests()
    {
        _panel = WidgetScreen.AddPanel(_screen.Panel.Transform, 1, new Rect(-100, -100, 200, 200));
        _view = _panel.GameObject.AddComponent<ScrollView>();
    }

    public void Dispose() => _screen.Dispose();

    [Fact]
    public void ADragScrollsUpToTheEndsAndClicksNothing()
    {
        var clicks = 0;
        // The first cell is at the top, from 50 to 100, and each next one is 50 lower.
        for (var i = 0; i < 8; i++)
            AddCell(_panel, 100 - (i + 1) * CellHeight).Clicked += () => clicks++;

        _screen.Drag(Vector2.Zero, new Vector2(0, 60));
        // The view may glide on after the release, so only the lower limit is close.
        Assert.InRange(_view.Offset, 59, 200);
        _screen.Drag(new Vector2(-80, 0), new Vector2(80, 0));
        Assert.Equal(0, clicks);

        // Pulls far past the end; after two seconds the view must rest exactly at 400 - 200.
        _screen.Drag(new Vector2(0, -90), new Vector2(0, 300));
        _screen.Run(2);
        Assert.Equal(200, _view.Offset);
        var seen = _panel.GameObject.GetComponentsBelow<Widget>().Select(_view.Shows);
        // At the end, the upper four of the eight cells are out of view.
        Assert.Equal([false, false, false, false, true, true, true, true], seen);
        _screen.Drag(Vector2.Zero, new Vector2(0, -400));
        _screen.Run(2);
        Assert.Equal(0, _view.Offset);

        _screen.Click(Vector2.Zero);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void TheWheelScrollsWhatIsUnderTheMouse()
    {
        for (var i = 0; i < 8; i++)
            AddCell(_panel, 100 - (i + 1) * CellHeight);

        // The mouse is outside the panel here, so the view must not move.
        _screen.TurnWheel(new Vector2(300, 0), -1);
        _screen.Run(1);
        Assert.Equal(0, _view.Offset);
        _screen.TurnWheel(Vector2.Zero, -1);
        _screen.Run(1);
        Assert.InRange(_view.Offset, 50, 150);
    }

    [Fact]
    public void ASliderInAListIsMovedSidewaysAndTheListUpAndDown()
    {
        for (var i = 0; i < 8; i++)
            AddCell(_panel, 100 - (i + 1) * CellHeight).GameObject.AddComponent<Slider>();
        var slider = _panel.GameObject.GetComponentsBelow<Slider>().ElementAt(2);

        // More sideways than up, so the slider takes the whole drag: x = 50 is 150 of its 200 from
        // the left, or 0.75.
        _screen.Drag(new Vector2(-50, -20), new Vector2(50, 20));
        Assert.Equal((0.75f, 0), (slider.Value, _view.Offset));
        // Mostly upward, so now the list takes it, though it begins on the same slider.
        _screen.Drag(new Vector2(-20, -20), new Vector2(-10, 80));
        Assert.Equal(0.75f, slider.Value);
        Assert.InRange(_view.Offset, 99, 200);
    }

    [Fact]
    public void TabScrollsToAnInputThatIsNotSeen()
    {
        var inputs = Enumerable.Range(1, 8).Select(row =>
        {
            var input = AddCell(_panel, 100 - row * CellHeight).GameObject.AddComponent<TextInput>();
            input.Use(WidgetScreen.Add<Label>(input, default));
            return input;
        }).ToArray();

        // Hits the fourth input, the last in view. Tab goes to the fifth, which lies just below,
        // so the view moves by one cell.
        _screen.Click(new Vector2(0, -90));
        _screen.Press(Key.None, Key.Tab);
        Assert.Equal((true, CellHeight), (inputs[4].HasFocus, _view.Offset));
        // Four steps back, with Shift held, lead to the first input and the top.
        _screen.Press(Key.LeftShift, Key.Tab, Key.Tab, Key.Tab, Key.Tab);
        Assert.Equal((true, 0), (inputs[0].HasFocus, _view.Offset));
    }

    [Fact]
    public void ShortContentStaysAtTheTop()
    {
        AddCell(_panel, 50);

        // Both the drag and the wheel would move longer content, but one cell of 50 leaves nothing
        // to scroll.
        _screen.Drag(new Vector2(0, 70), new Vector2(0, -70));
        _screen.TurnWheel(new Vector2(0, 70), -3);
        _screen.Run(1);

        Assert.Equal(0, _view.Offset);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(200)]
    public void AListShowsEachOfItsItemsWithAFewCells(int items)
    {
        var list = new GameObject("List", _panel.Transform) { Layer = WidgetScreen.Layer }.AddComponent<WrapList>();
        list.Transform.LocalPosition = new Vector3(0, 100 - CellHeight / 2, 0);
        // At most six cells, even for 200 items, so they have to be filled again while scrolling.
        for (var i = 0; i < Math.Min(items, 6); i++)
            AddCell(list, -CellHeight / 2);
        var shown = new Dictionary<int, int>();
        list.ItemSize = CellHeight;
        // Indices go down from 0 to 1 - items, so Fill turns them round to get item numbers from
        // 0.
        list.MinIndex = 1 - items;
        // Keeps only the latest item of each cell, so the values are what the cells show now.
        list.Fill = (_, cell, index) => shown[cell] = -index;
        list.Restart();

        var seen = new HashSet<int>();
        for (var scrolled = 0; scrolled <= items * CellHeight; scrolled += 150)
        {
            // Done before the wheel turns, so that the items shown by Restart count too.
            seen.UnionWith(shown.Values);
            _screen.TurnWheel(Vector2.Zero, -2);
            _screen.Run(1);
            // All items in the visible part of the list must have a cell.
            var first = (int)(_view.Offset / CellHeight);
            for (var item = first; item < Math.Min(items, first + 4); item++)
                Assert.Contains(item, shown.Values);
        }
        Assert.Equal(Enumerable.Range(0, items), seen.Order());
        // 200 items are 10000 high and end at 9800; two items fit into the view and stay at 0.
        Assert.Equal(Math.Max(0, items * CellHeight - 200), _view.Offset);
    }

    private static TouchBox AddCell(Component parent, float y)
    {
        // The y given is the cell's lower edge, measured from its parent.
        var box = WidgetScreen.AddBox(parent, new Rect(-100, y, 200, CellHeight));
        box.GameObject.AddComponent<DragHandle>();
        return box;
    }
}
