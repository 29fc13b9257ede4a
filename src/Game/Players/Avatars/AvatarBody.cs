namespace Quorvanel;

/// <summary>The base of the bodies of an <see cref="Avatar"/>. Each controls one kind of model.</summary>
internal abstract class AvatarBody
{
    public const float UsualAttackInterval = 0.6f;

    /// <summary>The difference between the height of a saddle and the height that a rider gains on it.</summary>
    private const float SaddleSink = 0.4f;

    public abstract VEComponent Model { get; }

    /// <inheritdoc cref="Avatar.Height"/>
    public abstract float Height { get; }

    /// <inheritdoc cref="Avatar.Rise"/>
    public float Rise => Mount == null ? 0 : Mount.asRidingSaddlePos.Y - SaddleSink;

    /// <summary>The creature that the body rides; null for none.</summary>
    protected virtual ItemMob? Mount => null;

    public abstract bool IsAttacking { get; }

    public virtual float AttackInterval => UsualAttackInterval;

    /// <summary>Takes the model of an appearance out of its pool. Returns null if there is none, as for a disguise.</summary>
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

    /// <summary>Puts on everything in an appearance. Returns false without any change if it needs another figure.</summary>
    public abstract bool TryDress(NetworkMsgPlayerAppearanceData look, ICraftedWear crafted, bool canRide);

    public virtual void Hold(VEItem? item) { }

    public virtual void SetTail(ItemTail? tail) { }

    /// <param name="mount">The kind of creature to ride, or null for none.</param>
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

    /// <summary>
    /// Returns the horizontal direction in which a player moves. It is zero if the player stands or falls, which must not turn
    /// the body.
    /// </summary>
    protected static Vector3 HeadingOf(PlayerBase player)
    {
        var level = player.velocityDirection with { Y = 0 };
        return VEMath.IsZero(level.LengthSquared()) ? Vector3.Zero : level;
    }
}
