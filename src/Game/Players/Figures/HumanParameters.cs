namespace Quorvanel;

/// <summary>What steers the animator of a human.</summary>
internal static class HumanParameters
{
    /// <summary>1 while it is seated.</summary>
    public const string Idle = "Idle";

    /// <summary>Whether its seat is a mount.</summary>
    public const string IsAstride = "IsAstride";

    /// <summary>The pastime of a preview, from 1 on; 0 for none.</summary>
    public const string IdleAnimation = "IdleAnimation";

    /// <summary>Up and to the right, in steps of <see cref="HumanAnimations.HeadDegrees"/>.</summary>
    public const string HeadVert = "HeadVert", HeadHorz = "HeadHorz";

    /// <summary>Velocities are shares of the running speed, along the look and across it.</summary>
    public const string IsMoving = "IsMoving", VelocityZ = "VelocityZ", VelocityX = "VelocityX";

    public const string IsSwimming = "IsSwimming", SwimmingVelocity = "SwimmingVelocity";
    public const string IsLaddering = "IsLaddering", LadderMovingDir = "LadderMovingDir";
    public const string AttackUnArmedId = "AttackUnArmedId", AttackTriggerUnArmed = "AttackTriggerUnArmed";
    public const string AttackWeaponId = "AttackWeaponId", AttackTriggerWeapon = "AttackTriggerWeapon";
    public const string AttackBowId = "AttackBowId", AttackTriggerBow = "AttackTriggerBow";
    public const string AttackTriggerThrow = "AttackTriggerThrow", BuildTrigger = "BuildTrigger";

    /// <summary>How fast an attack or a build plays; 1 unless its wind-up is drawn out.</summary>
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
