namespace Quorvanel;

/// <summary>A row that shows a message of texts and images. It pools its widgets.</summary>
public sealed class PanelMsg : VEComponent
{
    private const int BORDER_GAP = PanelBase.BORDER_GAP;
    private const float ImageShare = 0.86f;

    private readonly List<Label> _labels = [];
    private readonly List<Sprite> _sprites = [];
    private readonly List<Image> _textures = [];
    private Sprite _plate = null!;

    protected override void InitVEComponent()
    {
        _plate = widget.CreateSlicedSprite(widget.Depth + 1, "PanelMessage", widget.FullRect());
    }

    public void SetMessage(string message)
    {
        HideAll();
        var label = Take(_labels, CreateLabel);
        label.SetWidgetRect(widget.ShrinkRect(BORDER_GAP, BORDER_GAP, 0, 0));
        label.Fit = TextFit.Shrink;
        label.MaxLines = 2;
        label.Text = VEColors.LightenText(message);
        FitPlate(BORDER_GAP + label.PrintedSize.X);
    }

    /// <summary>Shows texts and images beside each other. Those for which the row has no room are left out.</summary>
    public void SetMediaMessage(IEnumerable<MsgMedia> medias)
    {
        HideAll();
        var x = BORDER_GAP;
        foreach (var media in medias)
        {
            if (x >= widget.Width - BORDER_GAP)
                break;
            switch (media)
            {
                case MsgMediaText text:
                    var label = Take(_labels, CreateLabel);
                    label.SetWidgetRect(widget.ShrinkRect(x, BORDER_GAP, 0, 0));
                    label.Fit = TextFit.Cut;
                    label.MaxLines = 1;
                    label.Text = VEColors.LightenText(text.text);
                    x += (int)MathF.Ceiling(label.PrintedSize.X);
                    break;
                case MsgMediaSprite sprite:
                    var icon = Take(_sprites, () => widget.CreateSimpleSprite(widget.Depth + 3, sprite.sprite));
                    icon.SpriteName = sprite.sprite;
                    x += Place(icon, x, icon.Info?.Size ?? Vector2.One);
                    break;
                case MsgMediaTexture texture:
                    var image = Take(_textures, () => widget.CreateTexture(widget.Depth + 4, widget.FullRect()));
                    image.Texture = texture.texture;
                    x += Place(image, x, new Vector2(texture.texture.Width, texture.texture.Height));
                    break;
            }
        }
        FitPlate(x);
    }

    /// <summary>Makes the row's background as wide as the message, so that it hides no more of the world than it must.</summary>
    private void FitPlate(float messageEnd) =>
        _plate.SetWidgetRect(widget.ShrinkLeft(0, MathF.Min(messageEnd + BORDER_GAP, widget.Width), 2, 2));

    private void HideAll()
    {
        foreach (var part in _labels.Concat<Widget>(_sprites).Concat(_textures))
            part.SetActive(false);
    }

    private static T Take<T>(List<T> pool, Func<T> create) where T : Widget
    {
        var part = pool.Find(part => !part.GetActive());
        if (part == null)
            pool.Add(part = create());
        part.SetActive(true);
        return part;
    }

    private Label CreateLabel() =>
        widget.CreateLabel(Font_Style.Dynamic, widget.Depth + 2, 24, widget.FullRect(), Font_Alignment.Left);

    /// <summary>Puts an image at a distance from the left edge, and returns the width that it takes there.</summary>
    private int Place(Widget image, int x, Vector2 shape)
    {
        var height = widget.Height * ImageShare;
        image.SetDimensions(height * shape.X / shape.Y, height);
        image.Transform.LocalPosition = new Vector3(x + BORDER_GAP + (image.Width - widget.Width) / 2f, 0, 0);
        return image.Width + 2 * BORDER_GAP;
    }
}
