namespace Quorvanel;

/// <summary>The axis about which the view turns: x for up and down, y for around.</summary>
public enum RotationAxes { AxisX, AxisY }

/// <summary>Turns its node about one axis by the player's input.</summary>
public sealed class PlayerLookArround : VEComponent
{
    private const float MaxPitch = 80;

    public RotationAxes axes;

    /// <summary>
    /// Returns the degrees by which one unit of the input turns the view around. Up and down it is half as much.
    /// </summary>
    public static float DegreesPerUnit(float fov) => VEPlayerData.Settings.Seneitivity * fov / 60;

    /// <param name="fov">The field of view of the main camera. A zoomed view turns more slowly.</param>
    public void UpdateLook(float fov)
    {
        if (axes == RotationAxes.AxisY)
            Turn(InputsManager.GetAxisValue(InputsManager.ROTATE_ALIAS_X) * DegreesPerUnit(fov));
        else
            TiltUp(InputsManager.GetAxisValue(InputsManager.ROTATE_ALIAS_Y) * DegreesPerUnit(fov) / 2);
    }

    private void Turn(float degrees)
    {
        if (degrees != 0)
            RotateArroundSelf(new Vector3(0, degrees, 0));
    }

    private void TiltUp(float degrees)
    {
        var pitch = MathF.IEEERemainder(localEuler.X, 360);
        // The angle is only written if it changes, because rounding would otherwise accumulate.
        if (degrees != 0 || MathF.Abs(pitch) > MaxPitch)
            localEuler = new Vector3(Math.Clamp(pitch - degrees, -MaxPitch, MaxPitch), 0, 0);
    }
}
