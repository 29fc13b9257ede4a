namespace Quorvanel;

/// <summary>Something that is shot or thrown. It flies on all machines, but does damage only on that of its owner.</summary>
/// <param name="speed">At the start, in blocks a second.</param>
public abstract class AmmoBase(float speed, float damage) : VEComponent, IUpdate
{
    private const float Gravity = 9.8f, Life = 5;

    private PlayerBase _owner = null!;
    private Vector3 _velocity;
    private double _expiredTime;

    public bool IsFlying { get; private set; }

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
        _velocity = forward * speed;
        IsFlying = true;
        EndIn(Life);
    }

    public void Update()
    {
        if (Time.Real >= _expiredTime)
        {
            CleanVEComponent();
            active = false;
            return;
        }
        if (IsFlying)
            Fly();
        OnItemUpdated();
    }

    protected void EndIn(double seconds) => _expiredTime = Time.Real + seconds;

    protected abstract void OnItemUpdated();

    protected abstract void OnHitBlock(HitBlockInformation hit, Vector3 direction);

    protected abstract void OnHitPlayer(HitPlayerInformation hit);

    private void Fly()
    {
        var step = _velocity * Time.Delta;
        var ray = new Ray(position, VEMath.Normalize(step));
        position += step;
        _velocity.Y -= Gravity * Time.Delta;
        if (MapsManager.activedMap is not { } map || step == Vector3.Zero)
            return;
        var (player, block) = VERaycastPlayer.Raycast(_owner, map, ray, step.Length());
        IsFlying = player == null && block == null;
        if (block != null)
            OnHitBlock(block.Value, ray.Direction);
        else if (player != null)
            Strike(player.Value);
    }

    private void Strike(HitPlayerInformation hit)
    {
        EndIn(0);
        OnHitPlayer(hit);
        hit.player.OnHitted(_owner, hit.hitPosition, hit.hitNormal);
        (_owner as LocalPlayer)?.RegisterAttackPlayerAction(damage, hit);
    }
}
