namespace Quorvanel;

/// <summary>
/// The movement of an item towards the player who picks it up. It accelerates until it reaches the player's chest.
/// </summary>
public struct PickupFlight
{
    private const float FirstSpeed = 4, Acceleration = 20, CatchDistance = 0.2f;

    /// <summary>The offset from the feet to the chest.</summary>
    public static readonly Vector3 Chest = new(0, 1.2f, 0);

    private float _gainedSpeed;

    /// <summary>Moves the model for one frame.</summary>
    /// <returns>Whether the model has arrived.</returns>
    public bool Advance(Transform model, PlayerBase picker)
    {
        var target = picker.position + Chest;
        model.Position = VEMath.MoveTowards(model.Position, target, (FirstSpeed + _gainedSpeed) * Time.Delta);
        _gainedSpeed += Acceleration * Time.Delta;
        return Vector3.Distance(model.Position, target) <= CatchDistance;
    }
}
