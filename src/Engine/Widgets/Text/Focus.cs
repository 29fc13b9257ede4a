namespace Quorvanel.Engine;

/// <summary>Which text input gets what is typed.</summary>
public static class Focus
{
    public static TextInput? Current { get; private set; }

    private static (TextInput? Input, long Frame) _last;

    /// <summary>Whether the focus came or went in this frame, whose keys were meant for what had it before.</summary>
    internal static bool HasJustChanged => _last.Frame == Time.Frame;

    /// <summary>Whether a key is for the text that is being typed. Return, which ends a line of text, is for all.</summary>
    public static bool Takes(Key key)
    {
        // What ended the typing in this frame has done its work.
        var input = Current ?? (HasJustChanged ? _last.Input : null);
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

    /// <summary>
    /// Goes on to the next input of the same screen, from top to bottom and left to right, and scrolls to it if need be.
    /// </summary>
    internal static void MoveOn(TextInput from, int step)
    {
        var view = from.GameObject.GetComponentInParents<ScrollView>();
        var inputs = from.Transform.Root.GameObject.GetComponentsBelow<TextInput>()
            .Where(input => input.IsRunning && input.GameObject.Layer == from.GameObject.Layer
                && (input.Box.IsReachable || view != null && input.GameObject.GetComponentInParents<ScrollView>() == view))
            .OrderByDescending(input => MathF.Round(input.Transform.Position.Y, 2)).ThenBy(input => input.Transform.Position.X)
            .ToList();
        if (inputs.Count == 0)
            return;
        var next = inputs[(inputs.IndexOf(from) + step + inputs.Count) % inputs.Count];
        next.GameObject.GetComponentInParents<ScrollView>()?.Show(next.Box.Widget);
        Set(next);
    }
}
