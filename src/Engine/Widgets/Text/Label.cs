using System.Numerics;

namespace Quorvanel.Engine;

public enum TextAlignment { Center, Left, Right }

/// <summary>What happens when a text is larger than its label.</summary>
public enum TextFit
{
    /// <summary>It is written smaller.</summary>
    Shrink,

    /// <summary>The rest is left out.</summary>
    Cut,

    /// <summary>The rest is left out, and dots say so.</summary>
    Dots,

    /// <summary>The label grows or shrinks to the height of the text.</summary>
    Grow,

    /// <summary>It stands out over the edges.</summary>
    Free,
}

public enum TextEffect { None, Shadow, Outline }

/// <summary>Shows a text.</summary>
public sealed class Label : Widget
{
    private readonly TextLayout _layout = new();
    private string _text = "";
    private Font? _font;
    private int _fontSize = 26;
    private TextAlignment _alignment;
    private Pivot _vertical = Pivot.Center;
    private TextFit _fit;
    private int _maxLines;
    private bool _hasMarkup = true;
    private Vector2 _spacing;
    private TextEffect _effect;
    private Color _effectColor = new(0, 0, 0, 0.8f);
    private Vector2 _effectDistance = new(2, 2);
    private (Color Lower, Color Upper)? _gradient;
    private bool _isLaidOut;
    private (int From, int To) _selection;

    /// <summary>What labels are written with that have no font of their own.</summary>
    public static Font DefaultFont { get; set; } = new([]);

    public string Text
    {
        get => _text;
        set
        {
            if (_text == value)
                return;
            _text = value;
            LayOutAgain();
        }
    }

    public Font Font
    {
        get => _font ?? DefaultFont;
        set => SetLayout(ref _font, value);
    }

    /// <summary>In units of the virtual screen.</summary>
    public int FontSize
    {
        get => _fontSize;
        set => SetLayout(ref _fontSize, value);
    }

    public TextAlignment Alignment
    {
        get => _alignment;
        set => SetLayout(ref _alignment, value);
    }

    /// <summary>Whether the text stands at the top, in the centre or at the bottom.</summary>
    public Pivot VerticalAlignment
    {
        get => _vertical;
        set => SetLayout(ref _vertical, value);
    }

    public TextFit Fit
    {
        get => _fit;
        set => SetLayout(ref _fit, value);
    }

    /// <summary>The largest number of lines; 0 for any.</summary>
    public int MaxLines
    {
        get => _maxLines;
        set => SetLayout(ref _maxLines, value);
    }

    /// <summary>Whether marks in the text are obeyed; see <see cref="Markup"/>.</summary>
    public bool HasMarkup
    {
        get => _hasMarkup;
        set => SetLayout(ref _hasMarkup, value);
    }

    /// <summary>Room added between letters (x) and between lines (y).</summary>
    public Vector2 Spacing
    {
        get => _spacing;
        set => SetLayout(ref _spacing, value);
    }

    public TextEffect Effect
    {
        get => _effect;
        set => SetLook(ref _effect, value);
    }

    public Color EffectColor
    {
        get => _effectColor;
        set => SetLook(ref _effectColor, value);
    }

    public Vector2 EffectDistance
    {
        get => _effectDistance;
        set => SetLook(ref _effectDistance, value);
    }

    /// <summary>Colours of the lower and upper edge of each line.</summary>
    public (Color Lower, Color Upper)? Gradient
    {
        get => _gradient;
        set => SetLook(ref _gradient, value);
    }

    /// <summary>The size of the text as it is written.</summary>
    public Vector2 PrintedSize
    {
        get
        {
            LayOut();
            return _layout.Size;
        }
    }

    /// <summary>Where the text is written, in the label's frame.</summary>
    public Rect PrintedRect
    {
        get
        {
            var (size, place) = (PrintedSize, LocalRect);
            var x = _alignment switch
            {
                TextAlignment.Left => place.X,
                TextAlignment.Right => place.Right - size.X,
                _ => place.Center.X - size.X / 2,
            };
            var y = _vertical switch
            {
                Pivot.Top => place.Top - size.Y,
                Pivot.Bottom => place.Y,
                _ => place.Center.Y - size.Y / 2,
            };
            return new Rect(x, y, size.X, size.Y);
        }
    }

    /// <summary>The size of the letters: that of the font, unless they had to shrink.</summary>
    public int WrittenSize
    {
        get
        {
            LayOut();
            return _layout.FontSize;
        }
    }

    /// <summary>Whether a part of the text is left out.</summary>
    public bool IsCut
    {
        get
        {
            LayOut();
            return _layout.IsCut;
        }
    }

    /// <summary>How many lines the text takes as it is written.</summary>
    public int LineCount
    {
        get
        {
            LayOut();
            return _layout.Lines.Count;
        }
    }

    /// <summary>The letters that are marked, from the first up to but without the last.</summary>
    internal (int From, int To) Selection
    {
        get => _selection;
        set => SetLook(ref _selection, value);
    }

    /// <summary>Where the caret stands before a letter of the text: its lower end, in the label's frame.</summary>
    internal Vector2 CaretAt(int index)
    {
        LayOut();
        return _layout.CaretAt(index, LocalRect, this);
    }

    /// <summary>The letter of the text whose caret is nearest to a point of the label's frame.</summary>
    internal int IndexAt(Vector2 point)
    {
        LayOut();
        return _layout.IndexAt(point, LocalRect, this);
    }

    internal float LineHeight => _layout.LineHeight;

    /// <summary>How far the text is shown where the rest is cut off.</summary>
    internal int ShownLength
    {
        get
        {
            LayOut();
            return _layout.LengthOf(_text);
        }
    }

    internal override void LettersChanged() => LayOutAgain();

    protected override void SizeChanged() => _isLaidOut = false;

    private protected override void Draw(WidgetMesh mesh)
    {
        LayOut();
        if (_selection.From < _selection.To)
            _layout.Mark(mesh, LocalRect, this);
        if (_effect != TextEffect.None)
        {
            var color = _effectColor with { A = _effectColor.A * Color.A };
            var (x, y) = (_effectDistance.X, _effectDistance.Y);
            ReadOnlySpan<Vector2> outline =
                [new(x, y), new(x, -y), new(-x, y), new(-x, -y), new(x, 0), new(-x, 0), new(0, y), new(0, -y)];
            foreach (var offset in _effect == TextEffect.Shadow ? [new Vector2(x, -y)] : outline)
                _layout.Write(mesh, LocalRect, this, offset, color);
        }
        _layout.Write(mesh, LocalRect, this, Vector2.Zero, null);
    }

    private void LayOut()
    {
        if (_isLaidOut)
            return;
        _isLaidOut = true;
        _layout.LayOut(this);
        if (_fit == TextFit.Grow)
            Height = (int)MathF.Ceiling(_layout.Size.Y);
        _isLaidOut = true;
    }

    private void LayOutAgain()
    {
        _isLaidOut = false;
        Changed();
    }

    private void SetLayout<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        LayOutAgain();
    }

    private void SetLook<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Changed();
    }
}
