namespace Quorvanel;

/// <summary>What a look turns about: x is up and down, y is around.</summary>
public enum RotationAxes { AxisX, AxisY }

/// <summary>Turns its node by the look input, about one axis, and by the recoil of a gun.</summary>
public sealed class PlayerLookArround : VEComponent
{
    private const float SteepestPitch = 80;

    public RotationAxes axes;

    /// <summary>The recoil, in degrees a frame: to the right, and upward.</summary>
    public float offsetX, offsetY;

    /// <summary>Seconds for which the recoil is held before it fades.</summary>
    public float kickTime;

    /// <summary>How far one unit of the look input turns the view around. It tilts it half as far.</summary>
    public static float DegreesPerUnit(float fov) => VEPlayerData.Settings.Seneitivity * fov / 60;

    /// <param name="fov">Of the main camera: a zoomed view turns more slowly.</param>
    public void UpdateLook(float fov)
    {
        if (axes == RotationAxes.AxisY)
            Turn(InputsManager.GetAxisValue(InputsManager.ROTATE_ALIAS_X) * DegreesPerUnit(fov) + offsetX);
        else
            TiltUp(InputsManager.GetAxisValue(InputsManager.ROTATE_ALIAS_Y) * DegreesPerUnit(fov) / 2 + offsetY);
        FadeRecoil();
    }

    public override void CleanVEComponent() => offsetX = offsetY = kickTime = 0;

    private void Turn(float degrees)
    {
        if (degrees != 0)
            RotateArroundSelf(new Vector3(0, degrees, 0));
    }

    private void TiltUp(float degrees)
    {
        var pitch = MathF.IEEERemainder(localEuler.X, 360);
        // Angles that are read back and written again would creep.
        if (degrees != 0 || MathF.Abs(pitch) > SteepestPitch)
            localEuler = new Vector3(Math.Clamp(pitch - degrees, -SteepestPitch, SteepestPitch), 0, 0);
    }

    private void FadeRecoil()
    {
        if (kickTime >= 0)
        {
            kickTime -= Time.Delta;
            return;
        }
        offsetX = Faded(offsetX);
        offsetY = Faded(offsetY);
    }

    private static float Faded(float offset)
    {
        var speed = 0f;
        return VEMath.IsZero(offset) ? 0 : Damping.SmoothDamp(offset, 0, ref speed, Time.RealDelta, Time.Delta);
    }
}
