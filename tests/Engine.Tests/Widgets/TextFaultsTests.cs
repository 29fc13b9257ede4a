/*
 * Checks what TextFaults.List reports about labels on a simulated screen. The constructor lays a
 * one-line caption at depth 1 over a sliced sprite with the same 200 by 60 rectangle, and a test
 * then changes that scene. Reading Faults first runs the loop for 0.05 seconds, so the report
 * reflects the latest change. An empty string means there is nothing to report.
 */
namespace Quorvanel.Engine.Tests;

public sealed class TextFaultsTests : IDisposable
{
    private readonly WidgetScreen _screen = new();
    private readonly Sprite _button;
    private readonly Label _label;

    public TextFaultsTests()
    {
        _button = WidgetScreen.Add<Sprite>(_screen.Panel, new Rect(0, 0, 200, 60));
        (_button.SpriteName, _button.Shape) = ("Panel4A", SpriteShape.Sliced);
        _label = _screen.AddLabel("A caption", 200, 60);
        _label.MaxLines = 1;
        _label.Depth = 1;
    }

    public void Dispose() => _screen.Dispose();

    private string Faults
    {
        get
        {
            _screen.Run(0.05);
            return TextFaults.List();
        }
    }

    [Fact]
    public void ATextThatHasRoomIsFine()
    {
        // The icon spans x from -60 to -10 and the caption starts at 0, so the two do not meet
        // although the icon lies higher.
        WidgetScreen.Add<Sprite>(_screen.Panel, new Rect(-60, 0, 50, 50), 2).SpriteName = "IconStar";
        Assert.Equal("", Faults);
    }

    [Fact]
    public void ATextThatIsMuchTooLongIsFound()
    {
        _label.Text = "A caption that nobody has room for";
        Assert.Contains("is written in size", Faults);
        // The text stays equally long; only the way of fitting changes, and with it the kind of
        // report.
        _label.Fit = TextFit.Cut;
        Assert.Contains("is cut off", Faults);
        _label.Fit = TextFit.Free;
        Assert.Contains("overlaps Panel4A", Faults);
    }

    [Fact]
    public void ATextOverAnIconOrAnotherTextIsFound()
    {
        // The icon covers x 60 to 100 and y 10 to 50, inside the caption's rectangle.
        var icon = WidgetScreen.Add<Sprite>(_screen.Panel, new Rect(60, 10, 40, 40), 2);
        icon.SpriteName = "IconStar";
        Assert.Contains("overlaps IconStar", Faults);
        icon.GameObject.Destroy();
        _screen.AddLabel("Another one", 240, 60);
        Assert.Contains("overlaps \"A caption\"", Faults);
    }
}
