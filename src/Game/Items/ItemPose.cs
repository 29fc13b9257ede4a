namespace Quorvanel;

/// <summary>The position, rotation and scale of a model within the node that holds it.</summary>
public readonly record struct ItemPose(Vector3 Position, Vector3 Euler, float Scale)
{
    /// <summary>The value of <see cref="MobMotor.heldItemRight"/> for a figure that holds something in front of it.</summary>
    public const float RaisedArm = 2;

    public static readonly ItemPose Identity = new(Vector3.Zero, Vector3.Zero, 1);

    /// <summary>The angles of a preview camera that looks down at an item.</summary>
    public static readonly Vector3 FromAbove = new(25, 0, 0);

    public void ApplyTo(Transform model)
    {
        model.LocalPosition = Position;
        model.LocalEuler = Euler;
        model.LocalScale = new Vector3(Scale);
    }
}
