using System.Numerics;
using System.Text;

namespace Quorvanel.Engine;

/// <summary>Finds and lists the visible widgets, for scripts.</summary>
internal static class ScreenReader
{
    /// <summary>
    /// Returns a point where the n-th widget with a caption, object name or sprite name can be touched, in reading order.
    /// </summary>
    public static Vector2? Find(string text, int number)
    {
        var found = TouchBox.All
            .SelectMany(box => Find(box, text))
            .OrderByDescending(point => MathF.Round(point.Y / 8)).ThenBy(point => point.X)
            .Skip(number - 1).Take(1).ToArray();
        return found is [var point] ? point : null;
    }

    /// <summary>Lists every visible widget, from back to front: its screen, name, content and rectangle.</summary>
    public static string List()
    {
        var text = new StringBuilder();
        foreach (var panel in WidgetPanel.All)
        {
            foreach (var widget in panel.Widgets)
            {
                if (RectOnScreen(widget) is not { } rect)
                    continue;
                var shown = widget switch
                {
                    Label label => Markup.Strip(label.Text).ReplaceLineEndings(" "),
                    Sprite sprite => sprite.SpriteName,
                    Image image => image.Texture?.Name ?? "",
                    _ => "",
                };
                if (shown == "" && widget.GameObject.GetComponent<TouchBox>() == null)
                    continue;
                text.Append($"\n{ScreenOf(widget)} {widget.GameObject.Name} \"{shown}\" ");
                text.Append($"{rect.X:0} {rect.Y:0} {rect.Width:0} {rect.Height:0}");
            }
        }
        return text.ToString();
    }

    /// <summary>Lists the names of all visible screens and popups.</summary>
    public static string ListScreens()
    {
        var screens = WidgetPanel.All.SelectMany(panel => panel.Widgets)
            .Where(widget => RectOnScreen(widget) != null).Select(ScreenOf);
        return string.Join(", ", screens.Distinct()) is { Length: > 0 } names ? names : "nothing";
    }

    private static IEnumerable<Vector2> Find(TouchBox box, string text)
    {
        // A text belongs to the innermost widget around it that can be touched.
        var shown = box.GameObject.GetComponentsBelow<Widget>().Where(widget =>
            widget.IsRunning && Shows(widget, text) && widget.GameObject.GetComponentInParents<TouchBox>() == box);
        if (!box.LightsUp)
        {
            // A click on a named part of a touchable widget must hit that part.
            var named = box.GameObject.GetComponentsBelow<Widget>()
                .Where(widget => widget.IsRunning && widget.GameObject.Name == text);
            return shown.Concat(named).Select(RectOnScreen).OfType<Rect>().Select(rect => rect.Center)
                .Where(point => Pointers.FindBox(point) == box);
        }
        return (box.GameObject.Name == text || shown.Any()) && box.FindReachablePoint() is { } place ? [place] : [];
    }

    private static bool Shows(Widget widget, string text) => widget switch
    {
        Label label => label.Text == text || Markup.Strip(label.Text).Trim() == text,
        Sprite sprite => sprite.SpriteName == text,
        Image image => image.Texture?.Name == text,
        _ => false,
    };

    /// <summary>Returns the visible part of a widget on the virtual screen; null if it is hidden.</summary>
    public static Rect? RectOnScreen(Widget widget) => RectOnScreen(widget, widget.LocalRect);

    /// <summary>Returns the visible part of a rectangle in a widget's own coordinates; null if it is hidden.</summary>
    public static Rect? RectOnScreen(Widget widget, Rect part)
    {
        if (widget.FinalOpacity <= 0 || widget.GameObject.GetComponentInParents<WidgetRoot>() is not { } root)
            return null;
        var rect = OnScreen(widget.Transform, part, root);
        if (widget.Panel!.FinalClip is { } clip)
            rect = rect.Intersect(OnScreen(widget.Panel.Transform, clip, root));
        return rect is { Width: > 0, Height: > 0 } ? rect : null;
    }

    private static Rect OnScreen(Transform frame, Rect rect, WidgetRoot root)
    {
        // A rotated rectangle extends as far as its outermost corners.
        Vector3[] corners =
            [new(rect.X, rect.Y, 0), new(rect.X, rect.Top, 0), new(rect.Right, rect.Top, 0), new(rect.Right, rect.Y, 0)];
        var points = Array.ConvertAll(corners, corner => root.Transform.ToLocal(frame.ToWorld(corner)));
        var (lower, upper) = (points.Aggregate(Vector3.Min), points.Aggregate(Vector3.Max));
        return Rect.Between(new Vector2(lower.X, lower.Y), new Vector2(upper.X, upper.Y));
    }

    /// <summary>
    /// Returns the name of the screen or popup that contains a widget: the topmost object below the layer's root.
    /// </summary>
    public static string ScreenOf(Widget widget)
    {
        var at = widget.Transform;
        while (at.Parent is { } parent && parent.GameObject.GetComponent<WidgetRoot>() == null)
            at = parent;
        return at.Name;
    }
}
