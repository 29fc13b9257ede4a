/*
 * Each frame the node eases towards a position shifted against the look input and a rotation
 * turned slightly with it, so it settles back once the input stops.
 */
namespace Quorvanel;

/// <summary>Makes the hand follow the player's view with a delay.</summary>
public sealed class AnimWeaponDelay : VEComponent, IUpdate
{
    private const float ShiftPerUnit = -0.03f, MaxShift = 0.3f, DegreesPerUnit = 0.3f, Rate = 3;

    private Vector3 _rest;

    protected override void InitVEComponent() => _rest = localPosition;

    public void Update()
    {
        var around = InputsManager.GetAxisValue(InputsManager.ROTATE_ALIAS_X);
        var upward = InputsManager.GetAxisValue(InputsManager.ROTATE_ALIAS_Y);
        var target = _rest + new Vector3(Shift(around), Shift(upward), 0);
        // The share is capped at 1, so a frame longer than 1/3 s lands on the target instead of
        // overshooting it.
        localPosition = Vector3.Lerp(localPosition, target, MathF.Min(1, Rate * Time.Delta));
        Transform.EaseTo(Rotation.FromEuler(0, around * DegreesPerUnit, 0), Rate);
    }

    private static float Shift(float look) => Math.Clamp(look * ShiftPerUnit * Time.Delta, -MaxShift, MaxShift);
}
