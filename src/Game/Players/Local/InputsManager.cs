namespace Quorvanel;

/// <summary>
/// Stores the input of the touch controls and their keys for the local player. A press, a release or a double click is reported
/// once, in the same frame or the next one. Names of unregistered controls are ignored.
/// </summary>
public static class InputsManager
{
    public const string ROTATE_ALIAS_X = "RotateX", ROTATE_ALIAS_Y = "RotateY";
    public const string MOVEMENT_ALIAS_V = "MoveV", MOVEMENT_ALIAS_H = "MoveH";

    /// <summary>The maximum number of frames between the two releases of a double click.</summary>
    private const int DoubleClickFrames = 15;

    private static readonly Dictionary<string, float> _axisValues = [];
    private static readonly Dictionary<string, InputButton> _buttons = [];

    public static void RegisterAxis(string name) => _axisValues[name] = 0;

    public static void SetAxisValue(string name, float value)
    {
        if (_axisValues.ContainsKey(name))
            _axisValues[name] = value;
    }

    public static float GetAxisValue(string name) => _axisValues.GetValueOrDefault(name);

    public static void RegisterButton(string name) => _buttons[name] = new InputButton();

    /// <summary>Records that a button was pressed or released, regardless of its previous state.</summary>
    public static void SetButtonValue(string name, bool pressed)
    {
        if (!_buttons.TryGetValue(name, out var button))
            return;
        button.IsPressed = pressed;
        if (pressed)
        {
            button.PressedFrame = Time.Frame;
            button.PressedTime = Time.Real;
            return;
        }
        if (Time.Frame - button.ClickedFrame <= DoubleClickFrames)
            button.DoubleClickedFrame = Time.Frame;
        button.ReleasedFrame = button.ClickedFrame = Time.Frame;
    }

    /// <summary>Releases a held button. This counts as a release, but never as half of a double click.</summary>
    public static void ReleaseButton(string name)
    {
        if (_buttons.GetValueOrDefault(name) is not { IsPressed: true } button)
            return;
        button.IsPressed = false;
        button.ReleasedFrame = Time.Frame;
        button.ClickedFrame = null;
    }

    public static bool GetButtonStatus(string name) => _buttons.GetValueOrDefault(name)?.IsPressed == true;

    public static bool GetButtonStatus<T>() => GetButtonStatus(typeof(T).Name);

    public static bool GetButtonDown<T>() => Find<T>() is { } button && Take(ref button.PressedFrame);

    public static bool GetButtonUp<T>() => Find<T>() is { } button && Take(ref button.ReleasedFrame);

    public static bool GetButtonDoubleClicked<T>() => Find<T>() is { } button && Take(ref button.DoubleClickedFrame);

    /// <summary>Returns the seconds for which a button has been held, or -1 if it is not pressed.</summary>
    public static float GetButtonPressedTime<T>() =>
        Find<T>() is { IsPressed: true } button ? (float)(Time.Real - button.PressedTime) : -1;

    /// <summary>Releases all buttons, without reporting the releases.</summary>
    public static void CleanInputs()
    {
        foreach (var name in _axisValues.Keys)
            _axisValues[name] = 0;
        foreach (var button in _buttons.Values)
        {
            button.IsPressed = false;
            button.PressedFrame = null;
        }
    }

    private static InputButton? Find<T>() => _buttons.GetValueOrDefault(typeof(T).Name);

    private static bool Take(ref long? frame)
    {
        if (Time.Frame - frame is not (0 or 1))
            return false;
        frame = null;
        return true;
    }

    private sealed class InputButton
    {
        public bool IsPressed;
        public double PressedTime;
        public long? PressedFrame, ReleasedFrame, ClickedFrame, DoubleClickedFrame;
    }
}
