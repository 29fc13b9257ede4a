namespace Quorvanel;

/// <summary>A cart in the scene. It carries a player along the rails, is shown in a preview, or waits in the pool.</summary>
public sealed class CartController : VEComponent, IPhysicsUpdate
{
    private const float StartSpeed = 0.1f, Boost = 2.5f;

    /// <summary>The speed of the wheels in a preview, in degrees per second.</summary>
    private const float IdleWheelSpeed = 18;

    /// <summary>The acceleration on level rails, uphill and downhill, in blocks per second squared.</summary>
    private const float LevelAcceleration = 5, ClimbAcceleration = 1.6f, DescentAcceleration = 2;

    /// <summary>The target speed on level rails, uphill and downhill, in blocks per second.</summary>
    public float speed, speed_min, speed_max;

    private readonly VELightMap _lightMap = new();

    /// <summary>The points that are left on the way through the current cell.</summary>
    private readonly Queue<Vector3> _waypoints = [];

    private Vector3i _cell;
    private BlockDirection _way;
    private float _speed, _targetSpeed, _acceleration;
    private float _wheelAngle;

    /// <summary>The id of the cart's <see cref="CartKind"/>.</summary>
    public string KindId { get; set; } = "";

    /// <summary>The player who rides in the cart, or null.</summary>
    public PlayerBase? Player { get; set; }

    /// <summary>The position of the player relative to the cart.</summary>
    public Vector3 PlayerPosition { get; set; }

    public Transform[] Wheels { get; set; } = [];
    public float WheelRadius { get; set; }

    public void StartCart(PlayerBase player, Vector3i blockPos, BlockDirection direction)
    {
        Player = player;
        _cell = blockPos;
        _way = direction;
        _speed = StartSpeed;
        Approach(speed, LevelAcceleration);
        _waypoints.Clear();
        _waypoints.Enqueue(RailPath.Edge(blockPos, direction));
        position = blockPos + RailPath.Middle;
        forward = direction.ToVector3i();
        player.position = position + PlayerPosition;
        _lightMap.RefreshMaterials(Transform, position);
    }

    /// <summary>Creates the message that continues this ride on other players' machines.</summary>
    public NetworkMsgPlayerStartDrive DescribeRide() => new() { cart = KindId, block_pos = _cell, direction = _way };

    /// <summary>
    /// Moves the cart and its player. Runs before the player's own update, so that camera, aim and
    /// figure match the new position.
    /// </summary>
    public void PhysicsUpdate()
    {
        TurnWheels();
        if (Player is not { } rider || MapsManager.activedMap is not { } map)
            return;
        if (!Roll(map, _speed * Time.Delta))
        {
            GetDownCart();
            return;
        }
        rider.position = position + PlayerPosition;
        _speed = VEMath.MoveTowards(_speed, _targetSpeed, _acceleration * Time.Delta);
        _lightMap.Follow(position);
    }

    /// <summary>Ends the ride at the cart's position, or in the middle of the last rail if there is a wall ahead.</summary>
    public void GetDownCart() =>
        Player?.PutOffRailCart(IsBlockedAhead() ? Vector3i.Floor(BehindIt()) + RailPath.Middle : position);

    private void TurnWheels()
    {
        if (Wheels.Length == 0)
            return;
        var degreesPerSecond = Player == null ? IdleWheelSpeed : float.RadiansToDegrees(_speed / WheelRadius);
        _wheelAngle = (_wheelAngle + degreesPerSecond * Time.Delta) % 360;
        foreach (var wheel in Wheels)
            wheel.LocalEuler = new Vector3(_wheelAngle, 0, 0);
    }

    private Vector3 BehindIt() => position - (Vector3)_way.ToVector3i() / 2;

    private bool IsBlockedAhead()
    {
        var ahead = _cell + _way.ToVector3i();
        return MapsManager.activedMap is { } map && map.GetBlock(ahead) is { block: { } block } cell
            && block.collider.GetBounds(map, cell, ahead).Max.Y > ahead.y + RailPath.Middle.Y;
    }

    /// <summary>Moves along the rails by a distance. Returns false when the track has ended.</summary>
    private bool Roll(Map map, float distance)
    {
        while (_waypoints.Count > 0 || CalcWaypointsOfNextBlock(map))
        {
            var line = _waypoints.Peek() - position;
            forward = line;
            if (distance < line.Length())
            {
                position += Vector3.Normalize(line) * distance;
                return true;
            }
            distance -= line.Length();
            position = _waypoints.Dequeue();
        }
        return false;
    }

    private bool CalcWaypointsOfNextBlock(Map map)
    {
        var rise = IsClimbing(map.GetBlock(_cell)) ? Vector3i.up : Vector3i.zero;
        if (RailPath.Enter(map, _cell + _way.ToVector3i() + rise, _way, _waypoints) is not { } next)
            return false;
        var rail = map.GetBlock(next);
        _cell = next;
        _way = RailPath.Exit(rail, _way);
        if (IsClimbing(rail))
            Approach(speed_min, ClimbAcceleration);
        else if (rail.block is RailLeanBlock)
            Approach(speed_max, DescentAcceleration);
        else
            Approach(speed, LevelAcceleration);
        if (rail.block is PoweredRailBlock)
            _speed = speed * Boost;
        return true;
    }

    private bool IsClimbing(DataBlock rail) => rail.block is RailLeanBlock && rail.direction == _way;

    private void Approach(float targetSpeed, float acceleration)
    {
        _targetSpeed = targetSpeed;
        _acceleration = acceleration;
    }
}
