namespace Quorvanel;

/// <summary>
/// The figure of a player's appearance, with any kind of body. The owner calls one of the two update methods each frame.
/// Disguises and unknown appearances have no figure: all methods then have no effect, except that the tail is still visible.
/// </summary>
/// <param name="container">The parent node for the model.</param>
/// <param name="crafted">The crafted items of the player who is shown.</param>
public sealed class Avatar(Transform container, ICraftedWear crafted)
{
    /// <summary>The tail behind a disguised player. Other bodies have a tail of their own.</summary>
    private readonly TailEmitter _tail = new();

    private AvatarBody? _body;
    private VEItem? _heldItem;
    private bool _canRide;

    /// <summary>The model of the figure, or null if the appearance has none.</summary>
    public VEComponent? Model => _body?.Model;

    /// <summary>The height of the figure in blocks, without a mount; 0 if the appearance has none.</summary>
    public float Height => _body?.Height ?? 0;

    /// <summary>How much higher the figure's head is on its mount.</summary>
    public float Rise => _body?.Rise ?? 0;

    /// <summary>Whether the figure is attacking, and can't start another attack.</summary>
    public bool IsAttacking => _body is { IsAttacking: true };

    /// <summary>The seconds between two attacks.</summary>
    public float AttackInterval => _body?.AttackInterval ?? AvatarBody.UsualAttackInterval;

    /// <summary>Returns the motion of the arm for an attack with an item.</summary>
    public static ActionAnimationType SwingOf(VEItem? item) => item switch
    {
        null => ActionAnimationType.AttackUnarmed,
        ItemWeapon { id: WeaponId.Snowball } => ActionAnimationType.AttackThrow,
        _ when BowStages.Of(item) != null => ActionAnimationType.AttackBow,
        _ => ActionAnimationType.AttackArmed,
    };

    /// <summary>Rebuilds the figure, with empty hands and without a tail.</summary>
    /// <param name="canRide">Whether the figure sits on its mount, if it has one.</param>
    public void Show(NetworkMsgPlayerAppearanceData? look, bool canRide = true)
    {
        Release();
        _canRide = canRide;
        _body = look == null ? null : AvatarBody.Create(look, container, crafted);
        _body?.TryDress(look!, crafted, canRide);
    }

    /// <summary>
    /// Changes the clothes and the mount of the figure, and keeps its pose. Returns false if the new appearance needs another
    /// figure.
    /// </summary>
    public bool TryChange(NetworkMsgPlayerAppearanceData look) => _body?.TryDress(look, crafted, _canRide) == true;

    /// <summary>Returns the model to its pool.</summary>
    public void Release()
    {
        _body?.Release();
        _body = null;
        _heldItem = null;
        _tail.Clear();
    }

    /// <summary>Changes the item in the figure's hand. Creatures without hands ignore it.</summary>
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

    /// <summary>Plays the attack that suits the held item.</summary>
    public void Attack() => Attack(SwingOf(_heldItem));

    public void Attack(ActionAnimationType type) => _body?.Attack(type);

    /// <summary>Slows the current attack down, so that its animation hits at the right moment.</summary>
    /// <returns>The seconds until the hit.</returns>
    public float DelayHit(ActionAnimationType type) => _body?.DelayHit(type) ?? 0;

    public void Flinch() => _body?.Flinch();

    /// <summary>Plays the body's own animation of dying. Returns false if it has none.</summary>
    public bool TryDie() => _body?.TryDie() == true;

    /// <summary>Removes the mount until the figure is rebuilt.</summary>
    public void Dismount()
    {
        _canRide = false;
        _body?.Ride(null, null);
    }

    /// <summary>Turns body and head immediately.</summary>
    /// <param name="headDirection">The direction of the view in degrees: downward, and around.</param>
    public void Face(Vector2 headDirection) => _body?.Face(headDirection);

    /// <summary>Poses the figure for the current activity of a player in the world.</summary>
    public void Follow(PlayerBase player)
    {
        if (_body != null)
            _body.Follow(player);
        else
            _tail.Update(container, VECamera.cameraTransform, TailEmitter.HeadHeight);
    }

    /// <summary>Plays an animation on the spot, for a preview.</summary>
    /// <param name="walks">Whether the legs of the figure or of its mount move.</param>
    public void Idle(bool walks) => _body?.Idle(walks);
}
