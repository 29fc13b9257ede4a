namespace Quorvanel;

/// <summary>Emits the particles of a figure's tail at regular intervals.</summary>
public sealed class TailEmitter
{
    /// <summary>The height of the head in blocks, for figures without a node for their head.</summary>
    public const float HeadHeight = 1.6f;

    private double _nextTimeHeadTail;

    public ItemTail? Tail { get; set; }

    public void Clear()
    {
        Tail = null;
        _nextTimeHeadTail = 0;
    }

    /// <summary>Emits particles at a height above a node, if it is time for the next ones and a camera can see them.</summary>
    public void Update(Transform node, Transform? faceTo, float height)
    {
        if (Tail == null || faceTo == null || Time.Game < _nextTimeHeadTail)
            return;
        _nextTimeHeadTail = Time.Game + (Tail is ItemTailSingle ? 0.3 : 1);
        Tail.CreateTail(node, faceTo, height);
    }
}
