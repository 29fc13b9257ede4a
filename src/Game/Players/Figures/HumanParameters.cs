namespace Quorvanel;

/// <summary>The parameters of the animator of humans.</summary>
internal static class HumanParameters
{
    /// <summary>The parameter that is 1 while the human sits.</summary>
    public const string Idle = "Idle";

    /// <summary>Whether the human sits on a mount.</summary>
    public const string IsAstride = "IsAstride";

    /// <summary>The number of the idle animation in a preview, from 1; 0 for none.</summary>
    public const string IdleAnimation = "IdleAnimation";

    /// <summary>The direction of the head up and to the right, in steps of <see cref="HumanAnimations.HeadDegrees"/>.</summary>
    public const string HeadVert = "HeadVert", HeadHorz = "HeadHorz";

    /// <summary>The velocities in the direction of the view and across it, as shares of the running speed.</summary>
    public const string IsMoving = "IsMoving", VelocityZ = "VelocityZ", VelocityX = "VelocityX";

    public const string IsSwimming = "IsSwimming", SwimmingVelocity = "SwimmingVelocity";
    public const string IsLaddering = "IsLaddering", LadderMovingDir = "LadderMovingDir";
    public const string AttackUnArmedId = "AttackUnArmedId", AttackTriggerUnArmed = "AttackTriggerUnArmed";
    public const string AttackWeaponId = "AttackWeaponId", AttackTriggerWeapon = "AttackTriggerWeapon";
    public const string AttackBowId = "AttackBowId", AttackTriggerBow = "AttackTriggerBow";
    public const string AttackTriggerThrow = "AttackTriggerThrow", BuildTrigger = "BuildTrigger";

    /// <summary>The playback speed of attacks and building. It is 1 unless the wind-up is slowed down.</summary>
    public const string AttackSpeed = "AttackSpeed";

    public static readonly string[] HittedTriggers = ["HittedTrigger1", "HittedTrigger2"];
    public static readonly string[] DeadTriggers = ["DeadTrigger1", "DeadTrigger2"];

    public static readonly string[] All =
    [
        Idle, IsAstride, IdleAnimation, HeadVert, HeadHorz, IsMoving, VelocityZ, VelocityX, IsSwimming, SwimmingVelocity,
        IsLaddering, LadderMovingDir, AttackUnArmedId, AttackTriggerUnArmed, AttackWeaponId, AttackTriggerWeapon, AttackBowId,
        AttackTriggerBow, AttackTriggerThrow, BuildTrigger, AttackSpeed, .. HittedTriggers, .. DeadTriggers,
    ];
}
