namespace Quorvanel;

/// <summary>Where a model lies in the node that holds it, how it is turned and how large it is.</summary>
public readonly record struct ItemPose(Vector3 Position, Vector3 Euler, float Scale)
{
    /// <summary>The <see cref="MobMotor.heldItemRight"/> of a figure that carries something in front of it.</summary>
    public const float RaisedArm = 2;

    public static readonly ItemPose Identity = new(Vector3.Zero, Vector3.Zero, 1);

    /// <summary>The angles of a preview camera that looks down on something.</summary>
    public static readonly Vector3 FromAbove = new(25, 0, 0);

    public void ApplyTo(Transform model)
    {
        model.LocalPosition = Position;
        model.LocalEuler = Euler;
        model.LocalScale = new Vector3(Scale);
    }
}
