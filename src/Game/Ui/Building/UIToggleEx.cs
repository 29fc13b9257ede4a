namespace Quorvanel;

public enum Toggle_Style { Simple, Sliced }

public static class UIToggleEx
{
    /// <summary>Creates a switch with one sprite for its off state, and another one that covers it in its on state.</summary>
    public static Toggle CreateToggle(
        this Transform parent, Toggle_Style style, int depth, Rect rect, string bg = "Radio1Off", string fg = "Radio1On")
    {
        var background = parent.CreateSlicedSprite(depth, bg, rect);
        var mark = background.CreateSlicedSprite(depth + 1, fg, background.FullRect());
        background.Shape = mark.Shape = style == Toggle_Style.Sliced ? SpriteShape.Sliced : SpriteShape.Simple;
        var toggle = background.GameObject.AddComponent<Toggle>();
        toggle.Mark = mark;
        return toggle;
    }

    public static Toggle CreateToggle(
        this Widget parent, Toggle_Style style, int depth, Rect rect, string bg = "Radio1Off", string fg = "Radio1On") =>
        parent.Transform.CreateToggle(style, depth, rect, bg, fg);
}
