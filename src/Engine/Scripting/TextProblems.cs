namespace Quorvanel.Engine;

/// <summary>
/// Checks all texts on the screen: none may be cut off, much smaller than intended, or drawn over something else.
/// </summary>
internal static class TextProblems
{
    private const float MinShare = 0.7f;

    // Letters may overlap something else by this many units.
    private const float Tolerance = 2;

    /// <summary>Returns a line for each problem: the screen, the text, and what is wrong with it.</summary>
    public static string List()
    {
        var widgets = WidgetPanel.All.SelectMany(panel => panel.Widgets).Where(IsSeen).ToList();
        return string.Concat(widgets.OfType<Label>().SelectMany(label =>
            Own(label).Concat(Overlaps(label, widgets)).Select(problem =>
                $"\n{ScreenReader.ScreenOf(label)} \"{Markup.Strip(label.Text).ReplaceLineEndings(" ")}\" {problem}")));
    }

    private static bool IsSeen(Widget widget) => ScreenReader.RectOnScreen(widget) != null && widget switch
    {
        Label label => label.Text.Length > 0,
        Sprite sprite => sprite is { Info: not null, Color.A: > 0 },
        Image image => image.Texture != null,
        _ => false,
    };

    private static IEnumerable<string> Own(Label label)
    {
        // A text that the player types may be longer than its field.
        if (label.GameObject.GetComponentInParents<TextInput>() != null)
            yield break;
        if (label.IsCut)
            yield return "is cut off";
        if (label.WrittenSize < label.FontSize * MinShare)
            yield return $"is written in size {label.WrittenSize} instead of {label.FontSize}";
        var (text, place) = (Ink(label), label.LocalRect);
        if (label.Fit != TextFit.Free && (text.Width > place.Width + Tolerance || text.Height > place.Height + Tolerance))
            yield return $"takes {text.Width:0} x {text.Height:0} units and has {place.Width:0} x {place.Height:0}";
        if (label.GameObject.GetComponentInParents<ScrollView>() == null && text.Width - Visible(label).Width > Tolerance)
            yield return "reaches over an edge";
    }

    private static IEnumerable<string> Overlaps(Label label, List<Widget> widgets)
    {
        var text = Visible(label);
        var screen = ScreenReader.ScreenOf(label);
        foreach (var other in widgets)
        {
            if (other == label || IsAround(other, label) || IsAround(label, other) || ScreenReader.ScreenOf(other) != screen)
                continue;
            var place = other is Label neighbour ? Visible(neighbour) : ScreenReader.RectOnScreen(other)!.Value;
            var common = text.Intersect(place);
            if (common.Width > Tolerance && common.Height > Tolerance && !IsGround(other, place, text))
                yield return $"overlaps {Describe(other)}";
        }
    }

    /// <summary>Whether a text may be drawn over a widget: a panel all around it, a larger image, or a progress bar.</summary>
    private static bool IsGround(Widget widget, Rect place, Rect text) => widget switch
    {
        Label => false,
        Sprite { Shape: SpriteShape.Sliced or SpriteShape.Tiled } =>
            place.Intersect(text) == text || widget.GameObject.GetComponentInParents<ProgressBar>()?.Bar == widget,
        _ => place.Width > text.Width && place.Height > text.Height,
    };

    private static Rect Visible(Label label) => ScreenReader.RectOnScreen(label, Ink(label)) ?? default;

    /// <summary>Returns the rectangle of the letters themselves, which are lower than their line.</summary>
    private static Rect Ink(Label label)
    {
        var (rect, room) = (label.PrintedRect, label.WrittenSize * 0.2f);
        return rect with { Y = rect.Y + room, Height = rect.Height - 2 * room };
    }

    private static bool IsAround(Widget outer, Widget inner)
    {
        for (var at = inner.Transform; at != null; at = at.Parent)
        {
            if (at == outer.Transform)
                return true;
        }
        return false;
    }

    private static string Describe(Widget widget) => widget switch
    {
        Label label => $"\"{Markup.Strip(label.Text)}\"",
        Sprite sprite => sprite.SpriteName,
        _ => "an image",
    };
}
