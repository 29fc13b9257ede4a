namespace Quorvanel.Engine;

/// <summary>Which text input gets what is typed.</summary>
public static class Focus
{
    public static TextInput? Current { get; private set; }

    private static (TextInput? Input, long Frame) _last;

    /// <summary>Where the key that was pressed in this frame found the focus, even if the key has ended the typing.</summary>
    public static TextInput? AtKeyPress => Current ?? (HasJustChanged ? _last.Input : null);

    /// <summary>Whether the focus came or went in this frame, whose keys were meant for what had it before.</summary>
    internal static bool HasJustChanged => _last.Frame == Time.Frame;

    /// <summary>Whether a key is for the text that is being typed. Return, which ends a line of text, is for all.</summary>
    public static bool Takes(Key key)
    {
        // What ended the typing in this frame has done its work.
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

    /// <summary>A touch anywhere else takes the focus away.</summary>
    internal static void TouchBegan(TouchBox? box)
    {
        if (Current != null && Current.Box != box)
            Set(null);
    }

    /// <summary>Goes to the first input of the screen on which one stands.</summary>
    internal static void MoveToFirst(TextInput any) => MoveTo(InputsAround(any)[0]);

    /// <summary>Goes on to the next input of the same screen, or back to the last one.</summary>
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

    /// <summary>The inputs that can be touched or scrolled to, from top to bottom and left to right.</summary>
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
