namespace Quorvanel;

/// <summary>Something that is shot or thrown. It flies on all machines, but does damage only on that of its owner.</summary>
/// <param name="speed">At the start, in blocks a second.</param>
/// <param name="damage">Of a hit on a player.</param>
/// <param name="life">In seconds, unless a hit ends it.</param>
public abstract class AmmoBase(float speed, float damage, float life = 5) : VEComponent, IUpdate
{
    private const float Gravity = 9.8f;

    private PlayerBase _owner = null!;
    private double _expiredTime;

    public bool IsFlying { get; private set; }

    /// <summary>In blocks a second.</summary>
    public Vector3 movementDelta { get; protected set; }

    /// <summary>A renderer from the pool, which goes back when it ends.</summary>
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

    /// <summary>Its time is up. It is not called for what is taken back before.</summary>
    protected virtual void OnItemDestroyed() { }

    protected abstract void OnHitBlock(HitBlockInformation hit, Vector3 direction);

    protected virtual void OnHitPlayer(HitPlayerInformation hit) { }

    /// <summary>Hurts those around it, as far as the room's game wants.</summary>
    protected void HurtAround(float radius, float explosionDamage)
    {
        if (_owner is LocalPlayer)
            NetworkRoom.logic?.HandleExplorsionHitPlayers(position, radius, explosionDamage);
    }

    /// <summary>Stops at what lies on the way of this frame, however long that is.</summary>
    protected virtual void Collide(Map map, Ray ray, float distance)
    {
        var (player, block) = VERaycastPlayer.Raycast(_owner, map, ray, distance);
        IsFlying = player == null && block == null;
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
