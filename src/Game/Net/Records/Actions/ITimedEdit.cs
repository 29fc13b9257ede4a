namespace Quorvanel;

/// <summary>A change of one block, which must come out the same on every map of the room.</summary>
public interface ITimedEdit
{
    Vector3i position { get; }

    /// <summary>When it was made, by the clock that the room shares; 0 if that is not known.</summary>
    double roomTime { get; set; }

    /// <summary>What of the block has changed, if that can change by itself; empty for the block.</summary>
    string Aspect { get; }
}
