using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>Lets the player type a text into a label, with caret, selection and clipboard.</summary>
public sealed class TextInput : Component, IUpdate
{
    private const float HintLight = -0.4f;
    private const double DoubleClickSeconds = 0.4;

    private readonly TextEditor _editor = new();
    private ColorArea _caret = null!;
    private string _value = "";
    private string _hint = "";
    private bool _isSecret;
    private bool _hadFocus;
    private int _firstShown;
    private double _caretSince;
    private double _pressedAt = double.NegativeInfinity;

    /// <summary>Shows the text. Set it before the input is used.</summary>
    public Label Label { get; private set; } = null!;

    public TouchBox Box { get; private set; } = null!;

    public string Value
    {
        get => _value;
        set => Take(value, isTyped: false);
    }

    /// <summary>Shown while nothing is typed.</summary>
    public string Hint
    {
        get => _hint;
        set
        {
            _hint = value;
            Show();
        }
    }

    /// <summary>The most letters it takes; 0 for any number.</summary>
    public int Limit { get; set; }

    /// <summary>Whether dots are shown instead of letters.</summary>
    public bool IsSecret
    {
        get => _isSecret;
        set
        {
            _isSecret = value;
            Show();
        }
    }

    /// <summary>Whether its label has room for several lines; Return then begins a new one.</summary>
    public bool HasLines => Label.MaxLines != 1;

    /// <summary>Changes a letter as it is typed, or answers '\0' to refuse it.</summary>
    public Func<string, char, char>? Filter { get; set; }

    /// <summary>The player changed the text.</summary>
    public event Action? Changed;

    /// <summary>The player pressed Return or went elsewhere.</summary>
    public event Action? Submitted;

    public bool HasFocus => Focus.Current == this;

    /// <summary>Binds the input to the label that shows it. Its own object carries the widget that is touched.</summary>
    public void Use(Label label)
    {
        Label = label;
        Label.HasMarkup = false;
        Box = GameObject.GetComponent<TouchBox>() ?? GameObject.AddComponent<TouchBox>();
        Box.Pressed += Press;
        Box.Dragged += touch => PlaceCaret(touch, isSelecting: true);
        Box.Released += touch =>
        {
            if (!touch.HasEnded && !_hadFocus)
                Focus.Set(null);
        };
        _caret = new GameObject("Caret", label.Transform) { Layer = GameObject.Layer }.AddComponent<ColorArea>();
        _caret.Depth = label.Depth + 1;
        Show();
    }

    public void Update()
    {
        if (!HasFocus || Focus.HasJustChanged)
            return;
        var before = (_editor.Caret, _editor.Anchor);
        foreach (var press in Input.Presses)
            Obey(press);
        if (before != (_editor.Caret, _editor.Anchor))
            _caretSince = Time.Real;
        if (HasFocus)
            ShowCaret();
    }

    internal void FocusChanged()
    {
        if (!HasFocus)
        {
            _firstShown = 0;
            Show();
            Submitted?.Invoke();
            return;
        }
        _caretSince = Time.Real;
        _editor.Select(0, _value.Length);
        Label.HasMarkup = false;
        Show();
    }

    protected override void OnDisable()
    {
        if (HasFocus)
            Focus.Set(null);
    }

    private void Obey(KeyPress press)
    {
        switch (press.Key)
        {
            case Key.Escape:
                Focus.Set(null);
                return;
            case Key.Tab:
                Focus.MoveOn(this, Input.IsShiftDown ? -1 : 1);
                return;
            case Key.Return or Key.KeypadEnter when !HasLines:
                Focus.Set(null);
                return;
            case Key.Up or Key.Down when HasLines:
                var way = press.Key == Key.Up ? 1.5f : -0.5f;
                var place = Label.CaretAt(_editor.Caret) + new Vector2(0, way * Label.LineHeight);
                _editor.MoveTo(Label.IndexAt(place), Input.IsShiftDown);
                return;
        }
        if (_editor.Obey(press, _value, HasLines) is { } changed)
            Take(changed, isTyped: true);
    }

    private void Take(string text, bool isTyped)
    {
        if (Filter != null && isTyped)
            text = Filtered(text);
        if (Limit > 0 && text.Length > Limit)
            text = text[..(char.IsHighSurrogate(text[Limit - 1]) ? Limit - 1 : Limit)];
        _editor.Clamp(text.Length);
        if (text == _value)
            return;
        // A shorter text may have room for its beginning again.
        if (text.Length < _value.Length)
            _firstShown = 0;
        _value = text;
        Show();
        if (isTyped)
            Changed?.Invoke();
    }

    private string Filtered(string text)
    {
        var filtered = "";
        foreach (var letter in text)
        {
            if (Filter!(filtered, letter) is var allowed and not '\0')
                filtered += allowed;
        }
        return filtered;
    }

    /// <summary>Places the caret; the second of two quick presses marks a word.</summary>
    private void Press(Touch touch)
    {
        _hadFocus = HasFocus;
        var before = _hadFocus && Time.Real - _pressedAt < DoubleClickSeconds ? _editor.Caret : -1;
        _pressedAt = Time.Real;
        PlaceCaret(touch, isSelecting: Input.IsShiftDown);
        if (_editor.Caret == before)
            _editor.SelectWord(_value);
    }

    private void PlaceCaret(Touch touch, bool isSelecting)
    {
        isSelecting &= HasFocus;
        Focus.Set(this);
        var at = Label.Transform.ToLocal(GameObject.GetComponentInParents<WidgetRoot>()!.Transform.ToWorld(new Vector3(touch.Position, 0)));
        var index = Math.Min(_value.Length, _firstShown + Label.IndexAt(new Vector2(at.X, at.Y)));
        _editor.MoveTo(index, isSelecting);
        _caretSince = Time.Real;
    }

    private void Show()
    {
        if (Label == null)
            return;
        var shown = IsSecret ? new string('•', _value.Length) : _value;
        var isHint = _value == "" && !HasFocus;
        Label.Light = isHint ? HintLight : 0;
        Label.Text = isHint ? Hint : shown[Math.Min(_firstShown, shown.Length)..];
        Label.Selection = default;
        _caret.GameObject.IsActive = false;
    }

    private void ShowCaret()
    {
        ScrollToCaret();
        var caret = Label.CaretAt(_editor.Caret - _firstShown);
        var height = (int)Label.LineHeight;
        _caret.Rect = new Rect(caret.X, caret.Y - height * 0.2f, 2, height);
        _caret.GameObject.IsActive = (Time.Real - _caretSince) % 1 < 0.5;
        Label.Selection = (_editor.Start - _firstShown, _editor.End - _firstShown);
    }

    /// <summary>Leaves out the beginning of a line that is longer than the input, so that the caret can be seen.</summary>
    private void ScrollToCaret()
    {
        if (HasLines)
            return;
        var first = Math.Min(_firstShown, _editor.Caret);
        while (true)
        {
            if (first != _firstShown)
            {
                _firstShown = first;
                Show();
            }
            if (first >= _editor.Caret || Label.CaretAt(_editor.Caret - first).X <= Label.LocalRect.Right - 2
                && Label.ShownLength >= _editor.Caret - first)
            {
                return;
            }
            first = TextEditor.After(_value, first);
        }
    }
}
