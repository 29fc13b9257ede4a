using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Runs actions when its widget is clicked, or when a shortcut key is pressed while nothing covers it. Its sprite shows
/// whether it is pressed.
/// </summary>
public sealed class Button : Component, IUpdate
{
    // The distance by which captions and icons on a pressed button move down.
    private const float PressedDepth = 3;

    private bool _isUsable = true;
    private bool _looksPressed;
    private bool _isSunk;
    private string _normalSprite = "";
    private TouchBox? _box;

    /// <summary>The actions that run on a click, in this order.</summary>
    public List<Action> Clicks { get; } = [];

    /// <summary>The sprite that is shown while the button is pressed; null for the usual one.</summary>
    public string? PressedSprite { get; set; }

    /// <summary>Keys that have the same effect as a click.</summary>
    public Key[] Shortcuts { get; set; } = [];

    /// <summary>Whether the button is enabled.</summary>
    public bool IsUsable
    {
        get => _isUsable;
        set
        {
            if (_isUsable == value)
                return;
            _isUsable = Box.CanClick = value;
            ShowState();
        }
    }

    public Widget Widget =>
        field ??= GameObject.GetComponent<Widget>() ?? throw new InvalidOperationException("A button needs a widget.");

    public TouchBox Box => _box ??= MakeBox();

    public void Click()
    {
        if (!_isUsable)
            return;
        foreach (var click in Clicks.ToArray())
            click();
    }

    public void Update()
    {
        if (_looksPressed != Box.IsPressed)
        {
            _looksPressed = Box.IsPressed;
            ShowState();
        }
        // A popup that covers the button blocks its shortcuts as it blocks touches.
        if (PressedShortcut() is var key and not Key.None && Box.FindReachablePoint() != null)
        {
            Input.TakePress(key);
            Focus.Set(null);
            Click();
        }
    }

    protected override void OnEnable() => _box ??= MakeBox();

    protected override void OnDisable()
    {
        _looksPressed = false;
        ShowState();
    }

    private TouchBox MakeBox()
    {
        var box = GameObject.GetComponent<TouchBox>() ?? GameObject.AddComponent<TouchBox>();
        box.Clicked += Click;
        return box;
    }

    private Key PressedShortcut()
    {
        foreach (var key in Shortcuts)
        {
            if (Input.WasPressed(key) && !Focus.Takes(key))
                return key;
        }
        return Key.None;
    }

    private void ShowState()
    {
        var isSunk = _looksPressed && _isUsable;
        if (isSunk == _isSunk || Widget is not Sprite sprite || PressedSprite == null)
            return;
        _isSunk = isSunk;
        // The button's owner may give it another sprite at any time, also by the click itself.
        if (isSunk)
            (_normalSprite, sprite.SpriteName) = (sprite.SpriteName, PressedSprite);
        else if (sprite.SpriteName == PressedSprite)
            sprite.SpriteName = _normalSprite;
        foreach (var child in Transform.Children)
            child.LocalPosition -= new Vector3(0, isSunk ? PressedDepth : -PressedDepth, 0);
    }
}
