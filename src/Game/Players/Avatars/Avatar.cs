namespace Quorvanel;

/// <summary>
/// The figure of an appearance, in whatever kind of body it asks for. Its owner calls one of the two updates each frame.
/// A disguise, and what the catalogues don't have, is no figure: all calls are allowed then, and nothing but the tail shows.
/// </summary>
/// <param name="container">The model becomes a child of this node.</param>
/// <param name="crafted">The crafted items of the player who is shown.</param>
public sealed class Avatar(Transform container, ICraftedWear crafted)
{
    /// <summary>For a disguise; a body emits its tail itself.</summary>
    private readonly TailEmitter _tail = new();

    private AvatarBody? _body;
    private VEItem? _heldItem;
    private bool _canRide;

    /// <summary>Null without a figure.</summary>
    public VEComponent? Model => _body?.Model;

    /// <summary>From the ground to the top of its head, in blocks; null without a figure.</summary>
    public float? Height => _body?.Height;

    /// <summary>Whether it is in the middle of an attack, and can't begin another one.</summary>
    public bool IsAttacking => _body is { IsAttacking: true };

    /// <summary>Seconds from one attack to the next.</summary>
    public float AttackInterval => _body?.AttackInterval ?? AvatarBody.UsualAttackInterval;

    /// <summary>How an arm is swung with an item in its hand.</summary>
    public static ActionAnimationType SwingOf(VEItem? item) => item switch
    {
        null => ActionAnimationType.AttackUnarmed,
        ItemWeapon { id: WeaponId.Snowball } => ActionAnimationType.AttackThrow,
        _ when BowStages.Of(item) != null => ActionAnimationType.AttackBow,
        _ => ActionAnimationType.AttackArmed,
    };

    /// <summary>Builds the figure anew, with empty hands and without a tail.</summary>
    /// <param name="canRide">Whether it sits on its mount, if it has one.</param>
    public void Show(NetworkMsgPlayerAppearanceData? look, bool canRide = true)
    {
        Release();
        _canRide = canRide;
        _body = look == null ? null : AvatarBody.Create(look, container, crafted);
        _body?.TryDress(look!, crafted, canRide);
    }

    /// <summary>
    /// Changes what the figure wears and rides, and keeps its pose. Returns false if the appearance is that of another figure.
    /// </summary>
    public bool TryChange(NetworkMsgPlayerAppearanceData look) => _body?.TryDress(look, crafted, _canRide) == true;

    /// <summary>Gives the model back.</summary>
    public void Release()
    {
        _body?.Release();
        _body = null;
        _heldItem = null;
        _tail.Clear();
    }

    /// <summary>Creatures without hands hold nothing.</summary>
    public void Hold(VEItem? item)
    {
        _heldItem = item;
        _body?.Hold(item);
    }

    public void SetTail(ItemTail? tail)
    {
        _tail.Tail = tail;
        _body?.SetTail(tail);
    }

    /// <summary>Attacks in the way that suits what it holds.</summary>
    public void Attack() => Attack(SwingOf(_heldItem));

    public void Attack(ActionAnimationType type) => _body?.Attack(type);

    /// <summary>Adapts the attack that has just begun to the moment at which it hits.</summary>
    /// <returns>Seconds until then.</returns>
    public float DelayHit(ActionAnimationType type) => _body?.DelayHit(type) ?? 0;

    public void Flinch() => _body?.Flinch();

    /// <summary>Plays the death of its own that the body has. Returns false if it has none.</summary>
    public bool TryDie() => _body?.TryDie() == true;

    /// <summary>Takes its mount away, until the figure is built anew.</summary>
    public void Dismount()
    {
        _canRide = false;
        _body?.Ride(null, null);
    }

    /// <summary>Turns body and head at once.</summary>
    /// <param name="headDirection">Downward and around, in degrees.</param>
    public void Face(Vector2 headDirection) => _body?.Face(headDirection);

    /// <summary>Poses it for what a player in the world does.</summary>
    public void Follow(PlayerBase player)
    {
        if (_body != null)
            _body.Follow(player);
        else
            _tail.Update(container, VECamera.cameraTransform, TailEmitter.HeadHeight);
    }

    /// <summary>Lets it stand on the spot.</summary>
    /// <param name="walks">Whether its legs move, or those of its mount.</param>
    public void Idle(bool walks) => _body?.Idle(walks);
}
