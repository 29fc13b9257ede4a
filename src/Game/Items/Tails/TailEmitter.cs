namespace Quorvanel;

/// <summary>The tail that a figure wears, and when it leaves its particles next.</summary>
public sealed class TailEmitter
{
    /// <summary>For a figure that names no node as its head.</summary>
    public const float HeadHeight = 1.6f;

    private double _nextTimeHeadTail;

    public ItemTail? Tail { get; set; }

    public void Clear()
    {
        Tail = null;
        _nextTimeHeadTail = 0;
    }

    /// <summary>Emits the tail at a height above a node, if it is due and a camera sees it.</summary>
    public void Update(Transform node, Transform? faceTo, float height)
    {
        if (Tail == null || faceTo == null || Time.Game < _nextTimeHeadTail)
            return;
        _nextTimeHeadTail = Time.Game + (Tail is ItemTailSingle ? 0.3 : 1);
        Tail.CreateTail(node, faceTo, height);
    }
}
