namespace Quorvanel;

/// <summary>Adapts one kind of model to what an <see cref="Avatar"/> does with all of them.</summary>
internal abstract class AvatarBody
{
    public const float UsualAttackInterval = 0.6f;

    /// <summary>How much deeper than its feet a rider sits in the saddle.</summary>
    private const float SaddleSink = 0.4f;

    public abstract VEComponent Model { get; }

    /// <inheritdoc cref="Avatar.Height"/>
    public abstract float Height { get; }

    public abstract bool IsAttacking { get; }

    public virtual float AttackInterval => UsualAttackInterval;

    /// <summary>Borrows the model for an appearance. Returns null if there is none, as for a disguise.</summary>
    public static AvatarBody? Create(
        NetworkMsgPlayerAppearanceData look, Transform container, ICraftedWear crafted) => look switch
        {
            NetworkMsgPlayerAppearanceModern human =>
                ItemHumansManager.GetItemHuman(human.modelName) is { } kind && kind.GetUnusedHuman(container) is { } model
                    ? new HumanBody(kind, model)
                    : null,
            NetworkMsgPlayerAppearancePlayer => new FigureBody((MobPlayer)ItemMobsManager.GetMeta<MobPlayer>().Get(container)),
            NetworkMsgPlayerAppearanceHuman biped => ItemMobsManager.IsHumanShaped(biped.mob)
                ? new BipedBody((MobHuman)ItemMobsManager.GetMeta(biped.mob)!.Get(container))
                : null,
            NetworkMsgPlayerAppearanceOthers { mob: NetworkMsgPlayerAppearanceOthers.Deformation } custom =>
                crafted.FindBody(custom.skin) is { } body ? new CustomBody(body, body.CreateDeformation(container)) : null,
            NetworkMsgPlayerAppearanceOthers creature =>
                ItemMobsManager.GetMeta(creature.mob)?.GetMoveable(container) is { } model ? new CreatureBody(model) : null,
            _ => null,
        };

    /// <summary>Puts on all that an appearance names. Returns false, and does nothing, if that is of another figure.</summary>
    public abstract bool TryDress(NetworkMsgPlayerAppearanceData look, ICraftedWear crafted, bool canRide);

    public virtual void Hold(VEItem? item) { }

    public virtual void SetTail(ItemTail? tail) { }

    /// <param name="mount">The kind of creature to ride; null for none.</param>
    public virtual void Ride(string? mount, string? skin) { }

    public abstract void Attack(ActionAnimationType type);

    /// <inheritdoc cref="Avatar.DelayHit"/>
    public virtual float DelayHit(ActionAnimationType type) => 0;

    public virtual void Flinch() { }

    /// <inheritdoc cref="Avatar.TryDie"/>
    public virtual bool TryDie() => false;

    public abstract void Face(Vector2 headDirection);

    public abstract void Follow(PlayerBase player);

    public abstract void Idle(bool walks);

    public abstract void Release();

    /// <summary>Where a player goes on the level; zero while standing or falling, which must not turn the body.</summary>
    protected static Vector3 HeadingOf(PlayerBase player)
    {
        var level = player.velocityDirection with { Y = 0 };
        return VEMath.IsZero(level.LengthSquared()) ? Vector3.Zero : level;
    }

    /// <summary>How much higher a rider's head is on a mount.</summary>
    protected static float RiseOn(ItemMob? mount) => mount == null ? 0 : mount.asRidingSaddlePos.Y - SaddleSink;
}
