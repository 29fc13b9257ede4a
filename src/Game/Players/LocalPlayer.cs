namespace Quorvanel;

/// <summary>The player at this machine, as the world sees him.</summary>
public abstract class LocalPlayer
{
    /// <summary>Where his feet are.</summary>
    public abstract Vector3 position { get; set; }

    /// <summary>Whether his body reaches into a cell.</summary>
    public abstract bool IsIntersectedWithBlockPos(Vector3i pos);
}
