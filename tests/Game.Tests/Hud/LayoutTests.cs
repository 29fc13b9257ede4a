/*
 * Goes through the layouts of the gallery and checks that controls stay apart and on the screen,
 * that texts fit in each language, and that a layout leaves no trace in the next. The screen size
 * must be set before a HudGround is made, so that test creates its own after Screen.Start instead
 * of keeping one in a field.
 */
using static Quorvanel.Game.Tests.HudGround;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class LayoutTests : IDisposable
{
    /// <summary>
    /// The screen is static, so a size chosen by a test would otherwise last into the next one.
    /// </summary>
    public void Dispose() => Screen.Start(1366, 768);

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1366, 768)]
    [InlineData(2560, 1080)]
    public void NothingOverlapsOrIsCutOff(int width, int height)
    {
        Screen.Start(width, height);
        using var play = new HudGround();
        foreach (var layout in HudGallery.Layouts.Select(row => row.Layout).Distinct())
        {
            play.Show(layout);
            // Alt frees the pointer, which brings the touchable widgets into play; the second
            // press at the end of the loop gives it back for the next layout.
            play.Press(Key.LeftAlt);
            AssertApart();
            play.Press(Key.H);
            AssertApart();
            // H opens the history, which hides the pad. A layout without a feed has no history to
            // open, so there the pad must stay.
            Assert.Equal(layout.Feed == FeedMode.None, IsPadSeen());
            play.Press(Key.LeftAlt);
        }
        foreach (var language in VELocalization.Languages)
        {
            VELocalization.Language = language;
            HudGallery.FillFeed();
            foreach (var layout in HudGallery.Layouts.Select(row => row.Layout).Distinct())
            {
                play.Show(layout);
                AssertTextsFit();
                play.Press(Key.H);
                AssertTextsFit();
            }
        }
    }

    [Fact]
    public void ALayoutLeavesNothingOfTheOneBefore()
    {
        using var play = new HudGround();
        play.Show(HUDLayout.Building);
        // The lines are sorted on both sides, so only what is on the screen counts, not the order
        // in which it is listed.
        var alone = ScreenReader.List().Split('\n').Order();
        foreach (var (_, layout) in HudGallery.Layouts)
        {
            play.Show(layout);
            // A banner, a health notice and a damage arrow are left running on each layout, so
            // anything that outlives the switch appears as an extra line at the end.
            Hud.information.ShowInformations("Title", "More");
            Hud.shortcuts.ShowGotHpIndicator(20);
            Hud.damage.ShowDamage(play.Player.position);
        }
        play.Show(HUDLayout.Building);
        Assert.Equal(alone, ScreenReader.List().Split('\n').Order());
    }

    private static bool IsPadSeen() => Hud.GameObject.GetComponentsBelow<TouchPadDirection>().Single().widget.Color.A > 0;

    /// <summary>
    /// Asserts that all touchable widgets are on the screen and do not overlap. Of round controls, only the inner part
    /// counts.
    /// </summary>
    private static void AssertApart()
    {
        var places = Hud.GameObject.GetComponentsBelow<TouchBox>()
            .Where(box => box.IsRunning && box.Widget.Width < VEConfiguration.ScreenWidth)
            .Select(box => (box.GameObject.Name, Rect: Core(box))).ToList();
        foreach (var (i, one) in places.Index())
        {
            // A rectangle equals its intersection with the screen only if it lies wholly inside.
            // Each is then compared with those before it, so a pair is checked once.
            Assert.Equal(one.Rect, one.Rect.Intersect(VEConfiguration.ScreenRect));
            Assert.All(places[..i], other => Assert.False(one.Rect.Overlaps(other.Rect), $"{one} and {other}"));
        }

        static Rect Core(TouchBox box)
        {
            // Controls lose 12 units on each side, so one 100 wide counts as 76. Other widgets
            // lose 1, which lets neighbours touch at their edges.
            var inset = box.GameObject.GetComponent<BaseControl>() == null ? 1 : 12;
            var rect = box.RectOnScreen;
            return new Rect(
                MathF.Round(rect.X + inset), MathF.Round(rect.Y + inset),
                MathF.Round(rect.Width - 2 * inset), MathF.Round(rect.Height - 2 * inset));
        }
    }
}
