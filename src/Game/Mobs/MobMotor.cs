namespace Quorvanel;

/// <summary>What the pose of a figure made of boxes depends on.</summary>
public sealed class MobMotor
{
    /// <summary>How far the right arm is raised for what it holds; 0 with an empty hand.</summary>
    public float heldItemRight;

    public bool isAiming;
}
