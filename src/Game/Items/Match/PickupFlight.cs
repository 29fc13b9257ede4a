namespace Quorvanel;

/// <summary>How a thing flies to the player who gets it: faster and faster, until it has reached the chest.</summary>
public struct PickupFlight
{
    private const float FirstSpeed = 4, Acceleration = 20, CatchDistance = 0.2f;

    /// <summary>Above the feet.</summary>
    public static readonly Vector3 Chest = new(0, 1.2f, 0);

    private float _gainedSpeed;

    /// <summary>Moves a model on.</summary>
    /// <returns>Whether it has arrived.</returns>
    public bool Advance(Transform model, PlayerBase picker)
    {
        var target = picker.position + Chest;
        model.Position = VEMath.MoveTowards(model.Position, target, (FirstSpeed + _gainedSpeed) * Time.Delta);
        _gainedSpeed += Acceleration * Time.Delta;
        return Vector3.Distance(model.Position, target) <= CatchDistance;
    }
}
