namespace Quorvanel;

/// <summary>The parts of a figure or a custom body. With four legs, the arms are the front legs.</summary>
public enum BodyPartEnum { Head, Body, RightArm, LeftArm, RightLeg, LeftLeg }

public static class BodyPartEnumEx
{
    public static bool IsLimb(this BodyPartEnum part) => part.Opposite() != part;

    /// <summary>Returns the same limb on the other side. Head and body are their own opposites.</summary>
    public static BodyPartEnum Opposite(this BodyPartEnum part) => part switch
    {
        BodyPartEnum.RightArm => BodyPartEnum.LeftArm,
        BodyPartEnum.LeftArm => BodyPartEnum.RightArm,
        BodyPartEnum.RightLeg => BodyPartEnum.LeftLeg,
        BodyPartEnum.LeftLeg => BodyPartEnum.RightLeg,
        _ => part,
    };
}
