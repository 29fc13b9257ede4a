/*
 * Tests the geometry, opacity and drawing order of widgets. The first two tests read properties of
 * widgets on a WidgetScreen. The drawn ones build a scene of their own inside DrawnScene.Draw,
 * refresh the panels and compare single pixels of the resulting picture. At turns widget
 * coordinates, which start in the middle of the screen, into pixels of that picture, and Area adds
 * a plain coloured rectangle.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

public sealed class WidgetTests : IDisposable
{
    private readonly WidgetScreen _screen = new();

    public void Dispose() => _screen.Dispose();

    /// <summary>
    /// The rectangle is rounded to (10, 20, 100, 30), and the position is the pivot's point on it:
    /// the centre is 10 + 50 = 60 and 20 + 15 = 35, the top right corner 110 and 50.
    /// </summary>
    [Theory]
    [InlineData(Pivot.Center, 60, 35)]
    [InlineData(Pivot.Left, 10, 35)]
    [InlineData(Pivot.TopRight, 110, 50)]
    public void ARectangleStaysWhereItIsWhateverItsPivot(Pivot pivot, float x, float y)
    {
        var widget = WidgetScreen.Add<Widget>(_screen.Panel, new Rect(10.2f, 19.8f, 100.4f, 30));

        widget.Pivot = pivot;

        Assert.Equal(new Rect(10, 20, 100, 30), widget.Rect);
        Assert.Equal(new Vector3(x, y, 0), widget.Transform.LocalPosition);
    }

    [Fact]
    public void OpacityIsThatOfAllWidgetsAndPanelsAround()
    {
        _screen.Panel.Opacity = 0.5f;
        var outer = WidgetScreen.Add<Widget>(_screen.Panel, new Rect(0, 0, 100, 100));
        outer.Color = new Color(1, 1, 1, 0.5f);
        // The inner widget has a panel of its own below the outer widget, so opacity must be
        // passed on across panels: 0.5 of the main panel times 0.5 of the outer colour gives 0.25.
        var inner = WidgetScreen.Add<Widget>(WidgetScreen.AddPanel(outer.Transform, 1), new Rect(0, 0, 10, 10));

        _screen.Run(0.1);
        Assert.Equal(0.25f, inner.FinalOpacity);

        outer.Color = Color.White;
        // The final opacity is read after the loop has run, so that the new colour has reached the
        // widgets below.
        _screen.Run(0.1);
        Assert.Equal(0.5f, inner.FinalOpacity);
    }

    [DrawnFact]
    public void HigherWidgetsCoverLowerOnesAndPanelsCutOffWhatStandsOut()
    {
        var image = DrawnScene.Draw(() =>
        {
            var ground = WidgetScreen.AddPanel(WidgetRoot.Create("Root", WidgetScreen.Layer, 1).Transform, 0);
            Area(ground, new Rect(-200, -200, 400, 400), 1, new Color(1, 0, 0));
            // The green area is added after the red one but has a lower depth, so it must stay
            // hidden; the pixel at x = -150 is red.
            Area(ground, new Rect(-200, -200, 200, 400), 0, new Color(0, 1, 0));
            Area(ground, new Rect(-100, -200, 100, 400), 2, new Color(0, 0, 1));
            // The panel is drawn above all the other widgets, but only within its visible area.
            Area(WidgetScreen.AddPanel(ground.Transform, 1, new Rect(0, 0, 50, 50)),
                new Rect(-200, -200, 400, 400), 0, Color.White);
            WidgetPanel.RefreshAll();
        });

        Assert.Equal(new Color32(255, 0, 0), At(image, -150, 0));
        Assert.Equal(new Color32(0, 0, 255), At(image, -50, 25));
        Assert.Equal(Color32.White, At(image, 25, 25));
        // The white area reaches as far as x = 200, but its panel ends at 50, so at 75 the red
        // ground shows.
        Assert.Equal(new Color32(255, 0, 0), At(image, 75, 25));
    }

    [DrawnFact]
    public void ImagesThatComeAndGoStayBetweenTheirNeighbours()
    {
        var image = DrawnScene.Draw(() =>
        {
            var panel = WidgetScreen.AddPanel(WidgetRoot.Create("Root", WidgetScreen.Layer, 1).Transform, 0);
            Area(panel, new Rect(-200, -200, 400, 400), 0, new Color(1, 0, 0));
            var lower = AddImage(new Rect(-100, -100, 200, 200), 1, new Color32(0, 255, 0));
            var upper = AddImage(new Rect(0, -100, 100, 200), 2, new Color32(0, 0, 255));
            Area(panel, new Rect(50, -100, 50, 200), 3, Color.White);
            // The images come and go in several steps and end with both visible. Upper is there
            // before lower, so lower has to be put in beneath an image that is already drawn.
            foreach (var (hasLower, hasUpper) in ((bool, bool)[])[(false, true), (true, true), (true, false), (true, true)])
            {
                (lower.IsActive, upper.IsActive) = (hasLower, hasUpper);
                // The refresh belongs inside the loop: otherwise only the last state would be
                // built and the changes between would go untested.
                WidgetPanel.RefreshAll();
            }

            GameObject AddImage(Rect rect, int depth, Color32 color)
            {
                var added = WidgetScreen.Add<Image>(panel, rect, depth);
                added.Texture = new Texture(1, 1, [color]);
                return added.GameObject;
            }
        });

        Assert.Equal(new Color32(255, 0, 0), At(image, -150, 0));
        Assert.Equal(new Color32(0, 255, 0), At(image, -50, 0));
        // At 25 both images overlap and the upper one wins. At 75 the white area, from 50 to 100,
        // covers both.
        Assert.Equal(new Color32(0, 0, 255), At(image, 25, 0));
        Assert.Equal(Color32.White, At(image, 75, 0));
    }

    /// <summary>
    /// Both axes are scaled by the height, so shapes keep their proportions whatever the picture's
    /// width. In a picture half as high as VirtualHeight, x = -150 lies 75 pixels left of the
    /// middle.
    /// </summary>
    private static Color32 At(Texture image, float x, float y) => image[
        (int)(image.Width / 2 + x * image.Height / Screen.VirtualHeight),
        (int)(image.Height / 2 + y * image.Height / Screen.VirtualHeight)];

    private static void Area(WidgetPanel panel, Rect rect, int depth, Color color) =>
        WidgetScreen.Add<ColorArea>(panel, rect, depth).Color = color;
}
