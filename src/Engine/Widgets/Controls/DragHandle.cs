namespace Quorvanel.Engine;

/// <summary>Lets drags that begin on its widget, or on anything below, move a scroll view.</summary>
public sealed class DragHandle : Component
{
    private ScrollView? _view;

    /// <summary>The nearest one around the handle, unless set.</summary>
    public ScrollView? View
    {
        get => _view ??= GameObject.GetComponentInParents<ScrollView>();
        set => _view = value;
    }
}
