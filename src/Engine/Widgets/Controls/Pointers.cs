using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>Sends touches and mouse events to the widgets under them.</summary>
public static class Pointers
{
    // In a scroll view, a touch that moved farther than this is a drag and not a click.
    private const float ClickReach = 10;

    private static readonly List<Held> _held = [];
    private static readonly List<WidgetRoot> _roots = [];

    /// <summary>The topmost touchable widget under the mouse.</summary>
    public static TouchBox? Hovered { get; private set; }

    /// <summary>The position of the last touch on the virtual screen.</summary>
    public static Vector2 LastPosition { get; private set; }

    internal static void Add(WidgetRoot root) => _roots.Add(root);

    internal static void Remove(WidgetRoot root) => _roots.Remove(root);

    /// <summary>Returns the topmost touchable widget at a point of the virtual screen; null if there is none.</summary>
    public static TouchBox? FindBox(Vector2 point)
    {
        TouchBox? highest = null;
        foreach (var box in TouchBox.All)
        {
            if (RootOf(box) is not { } root || !box.Contains(root.Transform.ToWorld(new Vector3(point, 0))))
                continue;
            if (highest == null || IsAbove(box, highest))
                highest = box;
        }
        return highest;
    }

    internal static void Step()
    {
        // While the pointer is captured it turns the view and touches no widgets.
        var isCaptured = Window.Main.CapturesPointer;
        Hover(isCaptured ? null : FindBox(Input.Pointer));
        if (Input.Wheel.Y != 0)
            TurnWheel(Input.Wheel.Y);
        for (var i = 0; i < Input.Touches.Count; i++)
        {
            var touch = Input.Touches[i];
            LastPosition = touch.Position;
            if (touch.HasBegun && !(isCaptured && touch.Id < 0))
                Begin(touch);
            if (touch.Movement != Vector2.Zero)
                Move(touch);
            if (touch.HasEnded)
                End(touch);
        }
        _held.RemoveAll(static held => held.Box.IsDestroyed);
    }

    private static WidgetRoot? RootOf(TouchBox box)
    {
        foreach (var root in _roots)
        {
            if (root.GameObject.Layer == box.GameObject.Layer)
                return root;
        }
        return null;
    }

    internal static bool IsAbove(TouchBox one, TouchBox other)
    {
        var (layer, otherLayer) = (RootOf(one)!.Camera.Order, RootOf(other)!.Camera.Order);
        return (layer, one.Widget.Panel!.Order, one.Widget.Depth)
            .CompareTo((otherLayer, other.Widget.Panel!.Order, other.Widget.Depth)) >= 0;
    }

    private static void Hover(TouchBox? box)
    {
        if (box == Hovered)
            return;
        Hovered?.IsHovered = false;
        Hovered = box;
        box?.IsHovered = true;
    }

    private static void TurnWheel(float steps)
    {
        for (var at = Hovered?.Transform; at != null; at = at.Parent)
        {
            if (at.GameObject.GetComponent<TouchBox>() is { Wheel: { } wheel } && wheel(steps))
                return;
            var view = at.GameObject.GetComponent<DragHandle>()?.View ?? at.GameObject.GetComponent<ScrollView>();
            if (view is { IsRunning: true } && view.Wheel(steps))
                return;
        }
    }

    private static void Begin(Touch touch)
    {
        // Removing the focus from a text input may change the screen, so the widget under the touch is looked up again.
        Focus.TouchBegan(FindBox(touch.Position));
        if (FindBox(touch.Position) is not { } box)
            return;
        // A click on a widget must not also hit something in the world behind it.
        if (touch.Id < 0)
            Input.TakePress(Input.ButtonOf(touch.Id));
        var view = box.GameObject.GetComponentInParents<DragHandle>()?.View;
        _held.Add(new Held(touch.Id, box, view, touch.Position));
        view?.Hold();
        box.Press(touch);
    }

    private static void Move(Touch touch)
    {
        if (HeldBy(touch) is not { } held)
            return;
        var way = Vector2.Abs(touch.Position - held.Start);
        if (held.View != null && !held.IsScrolling && held.Box.TakesDrags && way.X > ClickReach)
        {
            // After a drag has begun to move a slider sideways, it no longer scrolls the view, wherever it goes.
            held.View.LetGo();
            held.View = null;
        }
        if (held.View != null && !held.IsScrolling && MathF.Max(way.X, way.Y) > ClickReach)
        {
            held.IsScrolling = true;
            held.Box.Release(touch with { HasEnded = false });
        }
        if (held.IsScrolling)
            held.View!.Drag(touch.Movement.Y);
        else if (held.Box.IsRunning)
            held.Box.Drag(touch);
    }

    private static void End(Touch touch)
    {
        if (HeldBy(touch) is not { } held)
            return;
        _held.Remove(held);
        held.View?.LetGo();
        if (held.IsScrolling || !held.Box.IsRunning)
            return;
        held.Box.Release(touch);
        if (touch.Id >= -1 && held.Box.IsRunning && FindBox(touch.Position) == held.Box)
            held.Box.Click();
    }

    private static Held? HeldBy(Touch touch)
    {
        foreach (var held in _held)
        {
            if (held.Id == touch.Id)
                return held;
        }
        return null;
    }

    /// <summary>A touch that began on a widget and has not ended.</summary>
    private sealed class Held(int id, TouchBox box, ScrollView? view, Vector2 start)
    {
        public int Id => id;
        public TouchBox Box => box;
        public ScrollView? View { get; set; } = view;
        public Vector2 Start => start;
        public bool IsScrolling { get; set; }
    }
}
