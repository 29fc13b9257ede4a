/*
 * Checks that a color picker returns the color it is given and follows drags on its strip and
 * field. WidgetScreen supplies the panel and the mouse.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

public sealed class ColorPickerTests : IDisposable
{
    private readonly WidgetScreen _screen = new();
    private readonly ColorPicker _picker;

    public ColorPickerTests() => _picker = WidgetScreen.Add<ColorPicker>(_screen.Panel, new Rect(0, 0, 300, 200));

    public void Dispose() => _screen.Dispose();

    [Theory]
    [InlineData(200, 30, 90)]
    [InlineData(20, 180, 100)]
    [InlineData(70, 10, 250)]
    [InlineData(128, 128, 128)]
    [InlineData(0, 0, 0)]
    public void AColorThatIsSetComesBack(byte red, byte green, byte blue)
    {
        var color = new Color32(red, green, blue, 255);
        _picker.Value = color;

        // Compared in bytes, so tiny rounding errors of the float color don't count.
        Assert.Equal(color, (Color32)_picker.Value);
    }

    [Fact]
    public void TheStripChoosesTheHueEvenOfBlackAndADragStaysWhereItBegan()
    {
        var picked = Color.Clear;
        _picker.Value = Color.Black;
        _picker.Picked += color => picked = color;

        // It begins on the strip and sets the hue even after leaving it: 100 of 300 is a third of
        // the circle, green. Black stays black.
        _screen.Drag(new Vector2(20, 10), new Vector2(100, 150));
        Assert.Equal(Color.Black, picked);
        // It begins in the field and ends beyond its corner, which is limited to full strength and
        // brightness.
        _screen.Drag(new Vector2(20, 100), new Vector2(400, 300));
        Assert.Equal(new Color32(0, 255, 0, 255), (Color32)picked);
    }
}
