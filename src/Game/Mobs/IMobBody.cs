namespace Quorvanel;

/// <summary>The body that a <see cref="MobMotor"/> animates: a creature of boxes or a custom body.</summary>
public interface IMobBody
{
    GameObject GameObject { get; }

    /// <summary>The direction that the body faces.</summary>
    Vector3 forward { get; set; }

    /// <summary>Poses the parts of the body for one frame.</summary>
    /// <param name="limbSwing">The phase of the limbs, which grows with each step.</param>
    /// <param name="limbSwingAmount">How far the limbs swing: 0 at rest, about 0.35 when walking and 0.63 when running.</param>
    /// <param name="ageInTicks">
    /// The age of the creature, for movements such as breathing; it grows by 1 in 0.035 seconds.
    /// </param>
    void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks);

    /// <param name="rotation">The rotation of the head's node in the world.</param>
    void SetHeadDirection(Quaternion rotation);
}
