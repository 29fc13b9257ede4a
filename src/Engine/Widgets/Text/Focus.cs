namespace Quorvanel.Engine;

/// <summary>Determines which text input gets the typed keys.</summary>
public static class Focus
{
    public static TextInput? Current { get; private set; }

    private static (TextInput? Input, long Frame) _last;

    /// <summary>
    /// The input that had the focus when the keys of this frame were pressed, even if a key has ended the typing since.
    /// </summary>
    public static TextInput? AtKeyPress => Current ?? (HasJustChanged ? _last.Input : null);

    /// <summary>
    /// Whether the focus changed in this frame. Its key presses were meant for the input that had the focus before.
    /// </summary>
    internal static bool HasJustChanged => _last.Frame == Time.Frame;

    /// <summary>Whether a key belongs to the text that is being typed. In an input of one line, Return does not.</summary>
    public static bool Takes(Key key)
    {
        // The key that ended the typing in this frame must not have another effect, too.
        var input = AtKeyPress;
        return input != null && (input.HasLines || key is not (Key.Return or Key.KeypadEnter));
    }

    public static void Set(TextInput? input)
    {
        if (input == Current)
            return;
        _last = (Current, Time.Frame);
        var last = Current;
        Current = input;
        Window.Main.TypingPlace = input?.Box.RectOnScreen;
        last?.FocusChanged();
        input?.FocusChanged();
    }

    /// <summary>Removes the focus when the player touches anything but the focused input.</summary>
    internal static void TouchBegan(TouchBox? box)
    {
        if (Current != null && Current.Box != box)
            Set(null);
    }

    /// <summary>Moves the focus to the first input on the same screen as a given one.</summary>
    internal static void MoveToFirst(TextInput any) => MoveTo(InputsAround(any)[0]);

    /// <summary>Moves the focus to the next or previous input on the same screen.</summary>
    internal static void MoveOn(TextInput from, int step)
    {
        var inputs = InputsAround(from);
        if (inputs.Count > 0)
            MoveTo(inputs[(inputs.IndexOf(from) + step + inputs.Count) % inputs.Count]);
    }

    private static void MoveTo(TextInput input)
    {
        input.GameObject.GetComponentInParents<ScrollView>()?.Show(input.Box.Widget);
        Set(input);
    }

    /// <summary>Returns the inputs that can be touched or scrolled to, from top to bottom and left to right.</summary>
    private static List<TextInput> InputsAround(TextInput one)
    {
        var view = one.GameObject.GetComponentInParents<ScrollView>();
        return one.Transform.Root.GameObject.GetComponentsBelow<TextInput>()
            .Where(input => input.IsRunning && input.GameObject.Layer == one.GameObject.Layer
                && (input.Box.IsReachable || view != null && input.GameObject.GetComponentInParents<ScrollView>() == view))
            .OrderByDescending(input => MathF.Round(input.Transform.Position.Y, 2)).ThenBy(input => input.Transform.Position.X)
            .ToList();
    }
}
