namespace Quorvanel;

/// <summary>Tilts the hand when the player steps sideways, except while aiming.</summary>
public sealed class AnimWeaponTiltSideways : VEComponent, IUpdate
{
    private const float Degrees = 5, Rate = 4;

    public void Update()
    {
        var aims = PlayersManager.localPlayer is { isAiming: true };
        var step = aims ? 0 : InputsManager.GetAxisValue(InputsManager.MOVEMENT_ALIAS_H);
        Transform.EaseTo(Rotation.FromEuler(0, 0, -step * Degrees), Rate);
    }
}
