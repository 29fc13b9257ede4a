namespace Quorvanel;

/// <summary>
/// The base of everything that is shot or thrown. All members of a room see it fly, but only the owner's game causes damage.
/// </summary>
/// <param name="speed">The initial speed in blocks a second.</param>
/// <param name="damage">The damage of a hit on a player.</param>
/// <param name="life">The maximum flight time in seconds.</param>
public abstract class AmmoBase(float speed, float damage, float life = 5) : VEComponent, IUpdate
{
    private const float Gravity = 9.8f;

    private PlayerBase _owner = null!;
    private double _expiredTime;

    public bool IsFlying { get; private set; }

    /// <summary>The current velocity in blocks a second.</summary>
    public Vector3 movementDelta { get; protected set; }

    /// <summary>The pooled renderer of the model, which is released at the end of the flight.</summary>
    protected VERenderer? Model { get; set; }

    public override void CleanVEComponent()
    {
        VEPool<VERenderer>.instance.Release(Model);
        Model = null;
    }

    public virtual void Launch(Vector3 position, Vector3 forward, PlayerBase owner)
    {
        CleanVEComponent();
        this.position = position;
        _owner = owner;
        movementDelta = forward * speed;
        IsFlying = true;
        EndIn(life);
    }

    public void Update()
    {
        if (Time.Real >= _expiredTime)
        {
            CleanVEComponent();
            OnItemDestroyed();
            active = false;
            return;
        }
        if (IsFlying)
            Fly();
        OnItemUpdated();
    }

    protected void EndIn(double seconds) => _expiredTime = Time.Real + seconds;

    protected abstract void OnItemUpdated();

    /// <summary>Called at the end of the flight time, but not if the object is returned to its pool before.</summary>
    protected virtual void OnItemDestroyed() { }

    protected abstract void OnHitBlock(HitBlockInformation hit, Vector3 direction);

    protected virtual void OnHitPlayer(HitPlayerInformation hit) { }

    /// <summary>Causes damage to all players around, if the room's game allows it.</summary>
    protected void DamageAround(float radius, float explosionDamage)
    {
        if (_owner is LocalPlayer)
            NetworkRoom.logic?.HandleExplorsionHitPlayers(position, radius, explosionDamage);
    }

    /// <summary>Looks for a player or a block on this frame's part of the flight, and handles the hit.</summary>
    protected virtual void Collide(Map map, Ray ray, float distance)
    {
        var (player, block) = VERaycastPlayer.Raycast(_owner, map, ray, distance);
        IsFlying = player == null && block == null;
        // It has already moved on, into the wall or behind the player, and must not explode there.
        position = player?.hitPosition ?? block?.Position ?? position;
        if (block != null)
            OnHitBlock(block.Value, ray.Direction);
        else if (player != null)
            Strike(player.Value);
    }

    private void Fly()
    {
        var step = movementDelta * Time.Delta;
        var ray = new Ray(position, VEMath.Normalize(step));
        position += step;
        movementDelta -= new Vector3(0, Gravity * Time.Delta, 0);
        if (MapsManager.activedMap is { } map && step != Vector3.Zero)
            Collide(map, ray, step.Length());
    }

    private void Strike(HitPlayerInformation hit)
    {
        EndIn(0);
        OnHitPlayer(hit);
        hit.player.OnHitted(_owner, hit.hitPosition, hit.hitNormal);
        (_owner as LocalPlayer)?.RegisterAttackPlayerAction(damage, hit);
    }
}
