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
    private bool _hadFocus;
    private int _firstShown;
    private double _caretSince;
    private double _pressedAt = double.NegativeInfinity;

    /// <summary>The label that shows the text. <see cref="Use"/> sets it.</summary>
    public Label Label { get; private set; } = null!;

    public TouchBox Box { get; private set; } = null!;

    public string Value
    {
        get => _value;
        set
        {
            value = Shortened(value, Room);
            if (_value == value)
                return;
            // If the text becomes shorter, there may be room for its beginning again.
            if (value.Length < _value.Length)
                _firstShown = 0;
            _value = value;
            _editor.Clamp(value.Length);
            Show();
        }
    }

    /// <summary>The text that is shown while the input is empty.</summary>
    public string Hint
    {
        get;
        set
        {
            field = value;
            Show();
        }
    } = "";

    /// <summary>The maximum number of letters; 0 for any number.</summary>
    public int Limit { get; set; }

    /// <summary>Whether the input shows dots instead of letters, as for a password.</summary>
    public bool IsSecret
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Whether the input has several lines. Return then begins a new line.</summary>
    public bool HasLines => Label.MaxLines != 1;

    /// <summary>
    /// Filters typed letters. It gets the text before the letter and the letter itself, and returns the letter to insert, or
    /// '\0' for none. See <see cref="TextFilters"/>.
    /// </summary>
    public Func<string, char, char>? Filter { get; set; }

    /// <summary>Raised when the player has changed the text.</summary>
    public event Action? Changed;

    /// <summary>Raised when the player pressed Return or left the input.</summary>
    public event Action? Submitted;

    public bool HasFocus => Focus.Current == this;

    private int Room => Limit > 0 ? Limit : int.MaxValue;

    /// <summary>
    /// Connects the input to the label that shows its text. The widget on the input's own object is the one that is touched.
    /// </summary>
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
        if (Focus.HasJustChanged)
            return;
        if (Focus.Current == null && Input.WasPressed(Key.Tab) && !Window.Main.CapturesPointer && Box.IsReachable)
            Focus.MoveToFirst(this);
        else if (HasFocus && Box.IsCovered)
            Focus.Set(null);
        else if (HasFocus)
            Edit();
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

    private void Edit()
    {
        var before = (_editor.Caret, _editor.Anchor);
        for (var i = 0; i < Input.Presses.Count && HasFocus; i++)
            HandleKey(Input.Presses[i]);
        if (before != (_editor.Caret, _editor.Anchor))
            _caretSince = Time.Real;
        if (HasFocus)
            ShowCaret();
    }

    private void HandleKey(KeyPress press)
    {
        switch (press.Key)
        {
            case Key.Escape:
                Focus.Set(null);
                return;
            case Key.Tab:
                Focus.MoveOn(this, press.IsShift ? -1 : 1);
                return;
            case Key.Return or Key.KeypadEnter when !HasLines:
                Focus.Set(null);
                return;
            case Key.Up or Key.Down when HasLines:
                MoveCaret(0, press.Key == Key.Up ? 1 : -1, press.IsShift);
                return;
            case Key.Home or Key.End when HasLines && !press.IsCommand:
                MoveCaret(press.Key == Key.Home ? -Label.Width : Label.Width, 0, press.IsShift);
                return;
        }
        if (_editor.HandleKey(press, _value, IsSecret) is { } typed)
            Type(typed);
    }

    private void MoveCaret(float right, int linesUp, bool isSelecting)
    {
        var place = Label.CaretAt(_editor.Caret) + new Vector2(right, (linesUp + 0.5f) * Label.LineHeight);
        _editor.MoveTo(Label.IndexAt(place), isSelecting);
    }

    /// <summary>
    /// Replaces tabs and other control characters by spaces: pasted text may contain them, and no font has them.
    /// </summary>
    private string Printable(string typed) => string.Concat(typed
        .ReplaceLineEndings(HasLines ? "\n" : " ")
        .Select(letter => char.IsControl(letter) && letter != '\n' ? ' ' : letter));

    /// <summary>Replaces the selection by as much of a typed text as there is room for. The text after it stays.</summary>
    private void Type(string typed)
    {
        // In an input for a single letter, a new letter replaces the old one.
        if (Limit == 1 && typed != "")
            _editor.Select(0, _value.Length);
        var (before, behind) = (_value[.._editor.Start], _value[_editor.End..]);
        var upToCaret = Shortened(Joined(before, Printable(typed)), Room - behind.Length);
        if (upToCaret == before && (typed != "" || _editor.Start == _editor.End))
            return;
        _editor.MoveTo(upToCaret.Length, isSelecting: false);
        Value = Joined(upToCaret, behind);
        Changed?.Invoke();
    }

    /// <summary>Appends those letters to a text that the filter allows.</summary>
    private string Joined(string text, string letters)
    {
        if (Filter == null)
            return text + letters;
        foreach (var letter in letters)
        {
            if (Filter(text, letter) is var allowed and not '\0')
                text += allowed;
        }
        return text;
    }

    private static string Shortened(string text, int length)
    {
        if (text.Length <= length)
            return text;
        return length <= 0 ? "" : text[..(char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)];
    }

    /// <summary>Places the caret; a double click selects a word.</summary>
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
        var index = Math.Min(_value.Length, _firstShown + Label.IndexAt(Label.FromScreen(touch.Position)));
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

    /// <summary>Hides the beginning of a line that is longer than the input, so that the caret is visible.</summary>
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
