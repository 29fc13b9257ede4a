using System.Numerics;

namespace Quorvanel.Engine;

public enum TextAlignment { Center, Left, Right }

/// <summary>What a label does with a text that is too large for it.</summary>
public enum TextFit
{
    /// <summary>The text is written in a smaller size.</summary>
    Shrink,

    /// <summary>The text is cut off where the label ends.</summary>
    Cut,

    /// <summary>The text is cut off and ends with an ellipsis.</summary>
    Dots,

    /// <summary>The label's height is adapted to the text.</summary>
    Grow,

    /// <summary>The text extends over the label's edges.</summary>
    Free,
}

public enum TextEffect { None, Shadow, Outline }

/// <summary>A widget that shows a text.</summary>
public sealed class Label : Widget
{
    private readonly TextLayout _layout = new();
    private string _text = "";
    private TextAlignment _alignment;
    private Pivot _vertical = Pivot.Center;
    private TextFit _fit;
    private TextEffect _effect;
    private Color _effectColor = new(0, 0, 0, 0.8f);
    private Vector2 _effectDistance = new(2, 2);
    private bool _isLaidOut;
    private (int From, int To) _selection;

    /// <summary>The font of all labels that have none of their own.</summary>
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
        get => field ?? DefaultFont;
        set => SetLayout(ref field, value);
    }

    /// <summary>The font size in units of the virtual screen.</summary>
    public int FontSize
    {
        get;
        set => SetLayout(ref field, value);
    } = 26;

    public TextAlignment Alignment
    {
        get => _alignment;
        set => SetLayout(ref _alignment, value);
    }

    /// <summary>Whether the text is aligned to the top, the centre or the bottom.</summary>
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

    /// <summary>The maximum number of lines; 0 for any number.</summary>
    public int MaxLines
    {
        get;
        set => SetLayout(ref field, value);
    }

    /// <summary>Whether the text may contain <see cref="Markup"/>.</summary>
    public bool HasMarkup
    {
        get;
        set => SetLayout(ref field, value);
    } = true;

    /// <summary>Additional space between letters (x) and between lines (y).</summary>
    public Vector2 Spacing
    {
        get;
        set => SetLayout(ref field, value);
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

    /// <summary>A gradient from the lower to the upper edge of each line; null for one colour.</summary>
    public (Color Lower, Color Upper)? Gradient
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>The size of the written text.</summary>
    public Vector2 PrintedSize
    {
        get
        {
            LayOut();
            return _layout.Size;
        }
    }

    /// <summary>The rectangle of the written text, in the label's coordinates.</summary>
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

    /// <summary>The font size in which the text is written; smaller than <see cref="FontSize"/> if it had to shrink.</summary>
    public int WrittenSize
    {
        get
        {
            LayOut();
            return _layout.FontSize;
        }
    }

    /// <summary>Whether a part of the text is cut off.</summary>
    public bool IsCut
    {
        get
        {
            LayOut();
            return _layout.IsCut;
        }
    }

    /// <summary>The number of lines in which the text is written.</summary>
    public int LineCount
    {
        get
        {
            LayOut();
            return _layout.Lines.Count;
        }
    }

    /// <summary>The selected letters, from the first up to but without the last.</summary>
    internal (int From, int To) Selection
    {
        get => _selection;
        set => SetLook(ref _selection, value);
    }

    /// <summary>Returns the lower end of the caret before a letter, in the label's coordinates.</summary>
    internal Vector2 CaretAt(int index)
    {
        LayOut();
        return _layout.CaretAt(index, LocalRect, this);
    }

    /// <summary>Returns the letter whose caret position is nearest to a point in the label's coordinates.</summary>
    internal int IndexAt(Vector2 point)
    {
        LayOut();
        return _layout.IndexAt(point, LocalRect, this);
    }

    internal float LineHeight => _layout.LineHeight;

    /// <summary>The number of characters that are visible before the text is cut off.</summary>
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
