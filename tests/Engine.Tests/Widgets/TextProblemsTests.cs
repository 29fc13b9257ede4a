/*
 * Checks the list of layout problems that TextProblems.List returns for labels. Every test starts
 * from a caption at depth 1 on a sliced sprite of equal size, built by the constructor, and then
 * alters the text or adds a neighbour. The Problems property lets the loop run for 0.05 seconds
 * before it fetches the list, so changes made just before are included. A scene without problems
 * gives an empty string.
 */
namespace Quorvanel.Engine.Tests;

public sealed class TextProblemsTests : IDisposable
{
    private readonly WidgetScreen _screen = new();
    private readonly Sprite _button;
    private readonly Label _label;

    public TextProblemsTests()
    {
        _button = WidgetScreen.Add<Sprite>(_screen.Panel, new Rect(0, 0, 200, 60));
        (_button.SpriteName, _button.Shape) = ("Panel4A", SpriteShape.Sliced);
        _label = _screen.AddLabel("A caption", 200, 60);
        _label.MaxLines = 1;
        _label.Depth = 1;
    }

    public void Dispose() => _screen.Dispose();

    private string Problems
    {
        get
        {
            _screen.Run(0.05);
            return TextProblems.List();
        }
    }

    [Fact]
    public void ATextThatHasRoomIsFine()
    {
        // This icon ends at x = -10, ten units left of the caption's rectangle, so its greater
        // depth does no harm.
        WidgetScreen.Add<Sprite>(_screen.Panel, new Rect(-60, 0, 50, 50), 2).SpriteName = "IconStar";
        Assert.Equal("", Problems);
    }

    [Fact]
    public void ATextThatIsMuchTooLongIsFound()
    {
        _label.Text = "A caption that nobody has room for";
        Assert.Contains("is written in size", Problems);
        // Each way of fitting turns the same excess length into another problem: smaller letters,
        // a cut text, or letters lying over the sprite.
        _label.Fit = TextFit.Cut;
        Assert.Contains("is cut off", Problems);
        _label.Fit = TextFit.Free;
        Assert.Contains("overlaps Panel4A", Problems);
    }

    [Fact]
    public void ATextOverAnIconOrAnotherTextIsFound()
    {
        var icon = WidgetScreen.Add<Sprite>(_screen.Panel, new Rect(60, 10, 40, 40), 2);
        icon.SpriteName = "IconStar";
        Assert.Contains("overlaps IconStar", Problems);
        icon.GameObject.Destroy();
        // The new label begins at the same corner as the caption, so their letters collide.
        _screen.AddLabel("Another one", 240, 60);
        Assert.Contains("overlaps \"A caption\"", Problems);
    }
}
