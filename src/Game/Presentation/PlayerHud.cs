namespace Quorvanel;

/// <summary>The name tag above a player, a pet or a character of a map: one or two lines of text, and a badge.</summary>
public sealed class PlayerHud : VEComponent
{
    private const float BlocksPerUnit = 0.006f, SneakDrop = 0.2f, UpperLine = 32, BadgeDistance = 24;

    /// <summary>The minimum light of the texts, which must be readable by night.</summary>
    private const float MinLight = 0.9f;

    /// <summary>Below this distance from the viewer, the tag shrinks so that it does not look larger on the screen.</summary>
    private const float FullSizeDistance = 5;

    /// <summary>The depth of the panel of a tag that is where the viewer is. Those further away have lower ones.</summary>
    private const int MaxDepth = 100_000;

    /// <summary>Any text that the owner of the tag stores with it.</summary>
    public string Parameter = "";

    private WidgetPanel _panel = null!;
    private Transform _face = null!;
    private Sprite _icon = null!;
    private TagLine _first = null!, _second = null!;
    private Vector3 _position;

    /// <summary>The tag is hidden from viewers who are nearer than this.</summary>
    public float MinViewerDistance { get; set; }

    public bool isSneaking { set => localPosition = value ? _position - Vector3.UnitY * SneakDrop : _position; }

    protected override void InitVEComponent()
    {
        scale = new Vector3(BlocksPerUnit);
        _panel = GameObject.AddComponent<WidgetPanel>();
        // The front of a widget points to -z, but the tag turns its +z axis to the viewer.
        _face = new GameObject("Face", Transform).Transform;
        _face.LocalEuler = new Vector3(0, 180, 0);
        _first = new TagLine(_face, Font_Style.Dynamic, size: 26, height: 32);
        _second = new TagLine(_face, Font_Style.Bold, size: 24, height: 24);
        _icon = _face.CreateSimpleSprite(2, "IconStar", 37, 34);
    }

    public void SetLocalPosition(Vector3 pos) => localPosition = _position = pos;

    /// <param name="text2">The second line, below the first. Without it there is only one.</param>
    public void SetHud(bool showIcon, string text, string? text2 = null)
    {
        var height = string.IsNullOrEmpty(text2) ? 0 : UpperLine;
        _first.Show(text, height);
        _second.Show(text2, 0);
        _icon.GameObject.IsActive = showIcon;
        _icon.Transform.LocalPosition = new Vector3(_first.Background.Width / 2f + BadgeDistance, height, 0);
    }

    public void SetEnvironmentLight(float light)
    {
        light = MathF.Max(light, MinLight);
        _icon.Color = _first.Label.Color = _second.Label.Color = new Color(light, light, light);
    }

    /// <summary>Turns the tag to a viewer, around the vertical axis only.</summary>
    public void LookAtTransform(Transform? target)
    {
        if (target == null)
            return;
        var toViewer = target.Position - position;
        forward = toViewer with { Y = 0 };
        var distance = toViewer.Length();
        _face.GameObject.IsActive = distance >= MinViewerDistance;
        scale = new Vector3(BlocksPerUnit * MathF.Min(1, distance / FullSizeDistance));
        // Of tags that overlap, the nearest is on top.
        _panel.Depth = (int)(MaxDepth / (1 + distance));
    }

    /// <summary>A line of text on a background that is as wide as the text.</summary>
    private sealed class TagLine
    {
        private const float MaxWidth = 500, Margin = 10;

        public TagLine(Transform parent, Font_Style style, int size, int height)
        {
            var area = new Rect(-MaxWidth / 2, -height / 2f, MaxWidth, height);
            Background = parent.CreateSlicedSprite(1, "Panel1", area);
            Background.Color = Color.Black.WithAlpha(0.55f);
            Label = parent.CreateLabel(style, 3, size, area);
            Label.Fit = TextFit.Cut;
            Label.Height = 2 * height;
        }

        public Sprite Background { get; }
        public Label Label { get; }

        public void Show(string? text, float y)
        {
            Background.GameObject.IsActive = Label.GameObject.IsActive = !string.IsNullOrEmpty(text);
            Background.Transform.LocalPosition = Label.Transform.LocalPosition = new Vector3(0, y, 0);
            Label.Text = text ?? "";
            Background.Width = (int)(Label.PrintedSize.X + 2 * Margin);
        }
    }
}
