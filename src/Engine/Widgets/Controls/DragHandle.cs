namespace Quorvanel.Engine;

/// <summary>Lets the player scroll a view by dragging this widget or anything below it.</summary>
public sealed class DragHandle : Component
{
    /// <summary>The view that is scrolled; unless set, the nearest one around the handle.</summary>
    public ScrollView? View
    {
        get => field ??= GameObject.GetComponentInParents<ScrollView>();
        set => field = value;
    }
}
