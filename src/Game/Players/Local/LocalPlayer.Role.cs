namespace Quorvanel;

/// <content>What the game lets the player do.</content>
public partial class LocalPlayer
{
    public bool canCraft, canHardness, canRestrict, canFly, isForceFlying;

    /// <summary>The only blocks that can be broken while <see cref="canRestrict"/> is set: those placed in this round.</summary>
    public Dictionary<Vector3i, DataBlock> restrictCraftPositions { get; } = [];

    public PlayerRole Role { get; private set; } = PlayerRole.Usual;

    /// <summary>Applies all of a role, and undoes what the last one had and this one has not.</summary>
    public void TakeRole(PlayerRole role)
    {
        Role = role;
        canCraft = role.CanCraft;
        canHardness = role.CanHardness;
        canRestrict = role.CanRestrict;
        canFly = role.CanFly;
        isForceFlying = role.IsForceFlying;
        isUnseen = role.IsUnseen;
        isOnVehicle = role.IsOnVehicle;
        isOnParachute = role.IsOnParachute;
        isUntouchable = role.UntouchableSeconds > 0;
        _unTouchableTime = role.UntouchableSeconds;
        appearance = role.Look() ?? appearance;
    }
}
