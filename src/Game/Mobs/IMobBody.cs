namespace Quorvanel;

/// <summary>What a <see cref="MobMotor"/> moves: a creature of boxes or a custom body.</summary>
public interface IMobBody
{
    GameObject GameObject { get; }

    /// <summary>Where its body looks.</summary>
    Vector3 forward { get; set; }

    /// <summary>Poses the parts.</summary>
    /// <param name="limbSwing">The phase of the limbs, which grows with each step.</param>
    /// <param name="limbSwingAmount">How far they swing: 0 at rest, about 0.35 at a walk and 0.63 at a run.</param>
    /// <param name="ageInTicks">For what moves by itself; grows by 1 in 0.035 seconds.</param>
    void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks);

    /// <param name="rotation">Of the head's node, in the world.</param>
    void SetHeadDirection(Quaternion rotation);

    /// <summary>Runs after each pose.</summary>
    void UpdateCollisionBoxes() { }
}
