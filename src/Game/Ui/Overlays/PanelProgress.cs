namespace Quorvanel;

/// <summary>The loading screen: an image, and below it a progress bar or a line of text.</summary>
public sealed class PanelProgress : PanelBase
{
    private readonly List<Texture> _images = [];
    private Label _title = null!;
    private Image _background = null!;
    private Label _indicator = null!;
    private ProgressBar _progress = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        foreach (var path in Resources.AllIn("Backgrounds", ".png"))
        {
            if (Resources.Texture(path) is not { } image)
                continue;
            image.Filter = TextureFilter.Smooth;
            _images.Add(image);
        }
        _background = _root.CreateTexture(_depth++, _root.FullRect());

        var top = _root.CreateSlicedSprite(_depth++, "PanelBgTop", _root.ShrinkTop(-4, -4, PanelWithHeader.HEADER_HEIGHT, -4));
        _title = top.CreateTitleLabel(_depth++);
        _title.SetWidgetRect(top.ShrinkRect(BORDER_GAP, BORDER_GAP, 0, PanelWithHeader.BelowRibbon + 4));

        var bottom = _root.CreateWidget(_depth++, _root.ShrinkBottom(0, 0, 0, BUTTON_HEIGHT));
        bottom.CreateSlicedSprite(_depth++, "PanelBgBottom", bottom.ShrinkRect(-4, -4, -4, 0));
        _indicator = bottom.CreateLabel(Font_Style.Bold, _depth++, 28, bottom.FullRect());
        _indicator.Color = VEColors.aqua;
        _progress = bottom.CreateProgressBar(_depth, bottom.ShrinkMiddle(480, 40));
        _depth += 2;

        CreateRibbons(_root.CreateWidget(_depth++, _root.ShrinkTop(0, 0, 20, -30)), light: false);
    }

    /// <param name="progress">The progress, from 0 to 1.</param>
    public void SetProgress(float progress)
    {
        _indicator.SetActive(false);
        _progress.GameObject.IsActive = true;
        _progress.Value = progress;
    }

    /// <summary>Shows a text in place of the progress bar.</summary>
    public void SetIndicator(string text)
    {
        _progress.GameObject.IsActive = false;
        _indicator.SetActive(true);
        _indicator.Text = text;
    }

    /// <summary>Frees the memory of the screen's large images until it is next shown.</summary>
    public void UnloadImages() => _images.ForEach(image => image.Unload());

    protected override void DoBeforeShown()
    {
        _title.Text = VELocalization.Get("waiting");
        _indicator.SetActive(false);
        _progress.GameObject.IsActive = false;
        if (_images.Count > 0)
            ShowImage(_images[GameRandom.Shared.Next(_images.Count)]);
    }

    /// <summary>Covers the screen with an image, whose surplus is cut off evenly on both sides.</summary>
    private void ShowImage(Texture image)
    {
        var scale = MathF.Max(_root.widthF() / image.Width, _root.heightF() / image.Height);
        image.Prefetch();
        _background.Texture = image;
        _background.SetWidgetRect(_root.ShrinkMiddle(image.Width * scale, image.Height * scale));
    }
}
