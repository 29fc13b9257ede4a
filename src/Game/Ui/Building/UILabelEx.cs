namespace Quorvanel;

public enum Font_Style
{
    /// <summary>For texts that players write, and for long ones; drawn with a shadow.</summary>
    Dynamic,
    Regular,
    Bold,
}

public enum Font_Alignment { Center, Left, Right }

/// <summary>Creates the text labels of the interface. Each has one line unless its number of lines is raised.</summary>
public static class UILabelEx
{
    private const int MaxSizeWithSmallShadow = 26;
    private static readonly Vector2 _letterSpacing = new(0.5f, 0);

    public static Label CreateLabel(
        this Transform parent, Font_Style style, int depth, int size, Rect rect, Font_Alignment alignment = Font_Alignment.Center)
    {
        var label = parent.CreateWidgetOf<Label>("L", depth, rect);
        label.Font = style switch
        {
            Font_Style.Bold => VEResources.fontBold,
            Font_Style.Regular => VEResources.fontRegular,
            _ => VEResources.fontDynamic,
        };
        (label.Alignment, label.Pivot) = alignment switch
        {
            Font_Alignment.Left => (TextAlignment.Left, Pivot.Left),
            Font_Alignment.Right => (TextAlignment.Right, Pivot.Right),
            _ => (TextAlignment.Center, Pivot.Center),
        };
        if (style == Font_Style.Dynamic)
        {
            label.Effect = TextEffect.Shadow;
            label.EffectColor = new Color(0.2f, 0.2f, 0.2f);
            label.EffectDistance = new Vector2(size > MaxSizeWithSmallShadow ? 3 : 2);
        }
        label.Spacing = _letterSpacing;
        label.FontSize = size;
        label.MaxLines = 1;
        return label;
    }

    public static Label CreateLabel(
        this Widget parent, Font_Style style, int depth, int size, Rect rect, Font_Alignment alignment = Font_Alignment.Center) =>
        parent.Transform.CreateLabel(style, depth, size, rect, alignment);

    /// <summary>Adds an outline to a text on a light or a changing background.</summary>
    public static Label WithOutline(this Label label)
    {
        label.Effect = TextEffect.Outline;
        label.EffectDistance = new Vector2(1.5f);
        return label;
    }

    /// <summary>
    /// Creates a dark background for a centred text in colours, which an outline alone does not set off from the world.
    /// </summary>
    public static Sprite CreatePlate(this Label label) =>
        label.CreateSlicedSprite(label.Depth - 1, "PanelMessage", label.FullRect());

    /// <summary>Resizes a label's background to the size of its text.</summary>
    public static void FitPlate(this Label label, Sprite plate)
    {
        const int MarginX = 14, MarginY = 4;
        var text = label.PrintedSize;
        plate.SetWidgetRect(label.ShrinkMiddle(text.X + 2 * MarginX, text.Y + 2 * MarginY));
    }

    /// <summary>Creates the logo with the name of the game, in gold.</summary>
    public static void CreateGameName(this Widget parent, int depth, int size, Rect rect)
    {
        var name = parent.CreateLabel(Font_Style.Bold, depth, size, rect).WithOutline();
        name.Text = "Quorvanel";
        name.Gradient = (VEColors.gold, VEColors.headGradientTop);
        name.EffectColor = VEColors.HexToColor("1E2836");
        name.EffectDistance = new Vector2(size / 26f);
    }

    /// <summary>Creates the title of a screen, as large as its widget.</summary>
    public static Label CreateTitleLabel(this Widget w, int depth)
    {
        var label = w.CreateLabel(Font_Style.Bold, depth, 48, w.FullRect());
        label.Gradient = (VEColors.headGradientBottom, VEColors.headGradientTop);
        return label;
    }
}
