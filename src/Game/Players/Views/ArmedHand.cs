namespace Quorvanel;

/// <summary>The hand with an item in first person, which can swing or thrust it.</summary>
internal sealed class ArmedHand : VEComponent
{
    /// <summary>The seconds of half the motion. The way back takes as long as the way out.</summary>
    private const float ThrustTime = 0.12f, SwingTime = 0.16f;

    private static readonly Vector3 _rest = new(0.085f, -0.08f, 0.1f);
    private static readonly Vector3 _thrust = new(0, 0, -0.01f), _swing = new(85, -30, 0);

    private Action? _putItemAway;
    private bool _thrusts;
    private double _motionStart;

    public bool IsMoving { get; private set; }

    protected override void InitVEComponent()
    {
        scale = new Vector3(0.1f);
        Pose(0);
    }

    public override void CleanVEComponent()
    {
        _putItemAway?.Invoke();
        _putItemAway = null;
        IsMoving = false;
        Pose(0);
    }

    public void Show(VEItem item)
    {
        active = true;
        _thrusts = item is ItemWeapon { IsThrust: true };
        _putItemAway = item.ShowInHandFpv(Transform);
    }

    public void Strike()
    {
        IsMoving = true;
        _motionStart = Time.Real;
    }

    public void UpdateMotion()
    {
        if (!IsMoving)
            return;
        var halves = (float)(Time.Real - _motionStart) / (_thrusts ? ThrustTime : SwingTime);
        IsMoving = halves <= 2;
        Pose(halves <= 1 ? VEEase.QuadIn(0, 1, halves) : VEEase.QuadIn(1, 0, halves - 1));
    }

    /// <param name="share">The progress of the motion: 0 at rest, and 1 at its far end.</param>
    private void Pose(float share)
    {
        localPosition = _thrusts ? _rest + _thrust * share : _rest;
        localEuler = _thrusts ? Vector3.Zero : _swing * share;
    }
}
