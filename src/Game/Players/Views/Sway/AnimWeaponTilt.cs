/*
 * Two successive easings per frame pull the node's rotation towards targets that grow with the
 * look input.
 */
namespace Quorvanel;

/// <summary>Tilts the camera slightly while the player's view turns.</summary>
public sealed class AnimWeaponTilt : VEComponent, IUpdate
{
    private const float DegreesPerUnit = 0.2f, Rate = 2;

    public bool isOn = true;

    public void Update()
    {
        // Zero turns both targets into no rotation, so a tilted node eases back instead of
        // freezing when this is switched off.
        var degrees = isOn ? DegreesPerUnit : 0;
        var sideways = -degrees * InputsManager.GetAxisValue(InputsManager.ROTATE_ALIAS_X);
        Transform.EaseTo(Rotation.FromEuler(0, sideways, sideways), Rate);
        Transform.EaseTo(Rotation.FromEuler(degrees * InputsManager.GetAxisValue(InputsManager.ROTATE_ALIAS_Y), 0, 0), Rate);
    }
}
