namespace Quorvanel;

/// <summary>A change of one block, which must have the same result on the maps of all members.</summary>
public interface ITimedEdit
{
    Vector3i position { get; }

    /// <summary>The time of the change on the clock that the room shares; 0 if it is unknown.</summary>
    double roomTime { get; set; }

    /// <summary>
    /// The property of the block that has changed, if it can change independently; empty if the whole block has changed.
    /// </summary>
    string Aspect { get; }
}
