namespace Quorvanel;

/// <summary>
/// Another player of the room, as this game shows that player. State messages contain the position, the appearance, and the
/// actions that are replayed here.
/// </summary>
public sealed partial class RemotePlayer : PlayerBase
{
    /// <summary>Half the size of the hit box of a body that lies on the ground.</summary>
    private static readonly Vector3 _lyingExtent = new(0.84f, 0.2f, 0.84f);

    /// <summary>
    /// The extension of the hit box of a player who stands as a block. The box is slightly larger than the cell, so that shots
    /// hit the player before the block.
    /// </summary>
    private static readonly Vector3 _frozenMargin = new(0.505f, 0.005f, 0.505f);

    /// <summary>
    /// The minimum distance to the local player for showing a disguise while the local player has one too. All start on one spot,
    /// and could take another player's block for their own.
    /// </summary>
    private const float MinDisguiseDistance = 0.5f;

    /// <summary>The player's round-trip time to the room service in milliseconds.</summary>
    public int ping;

    /// <summary>Whether the local player has muted the chat messages and friend requests of this player.</summary>
    public bool muteOn;

    /// <summary>Whether the game hides this player. The player's actions then have no effect here.</summary>
    public bool isHidden;

    /// <summary>Whether the local player has sent this player a friend request.</summary>
    public bool hasRequestFriend;

    /// <summary>Whether a friend request of this player has been shown since the player joined.</summary>
    public bool HasAskedForFriendship { get; set; }

    /// <summary>The content of the name tag.</summary>
    private (bool Badge, string? Name, string? Subtitle)? _tag;

    public TpvController tpvController { get; private set; } = null!;

    private PetRemote Pet => (PetRemote)_pet;

    private static LocalPlayer Local => PlayersManager.localPlayer;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _pet = PetsManager.CreatePet<PetRemote>();
        tpvController = CreateChild<TpvController>("TpvModels");
    }

    public override void CleanVEComponent()
    {
        base.CleanVEComponent();
        NetworkRoom.logic?.AddBlockChangingAction(this, null);
        FilledCell = null;
        tpvController.CleanVEComponent();
        ping = 0;
        muteOn = isHidden = hasRequestFriend = instantMoveTo = isVip = _shareSkins = false;
        HasAskedForFriendship = false;
        _tag = null;
        _heldItemId = null;
        CleanActions();
        CleanProfile();
    }

    public override void OnDead()
    {
        RefreshStandingBlock();
        base.OnDead();
        tpvController.DoPlayDeadAnimation();
    }

    public override void OnHitted(PlayerBase attacker, Vector3 hitPos, Vector3 hitNormal)
    {
        if (standOnMap != Local.standOnMap)
            return;
        base.OnHitted(attacker, hitPos, hitNormal);
        if (!IsKilled)
            tpvController.Avatar.Flinch();
        ParticlesManager.instance.SpawnBloodParticle(MapsManager.activedMap, hitPos, hitNormal);
    }

    /// <summary>Updates the name tag. Its second line depends on the state of the round.</summary>
    public void UpdateHUD()
    {
        var subtitle = NetworkRoom.logic?.GetPlayerSubTitle(this);
        if (_tag == (isVip, nickName, subtitle))
            return;
        _tag = (isVip, nickName, subtitle);
        tpvController.RefreshPlayerHud(isVip, nickName, subtitle);
    }

    public void ShowCursorForMovingBlock() => VECursor.ShowCursorMovingBlock(Disguise.MovingBlockContainer);

    protected override void OnPlayerUpdated()
    {
        if (_crafted.Update())
            ShowCraftedItems();
        Pet.isHidden = IsOutOfSight;
        if (IsOutOfSight)
        {
            LeaveSight();
        }
        else
        {
            FollowRemotePosition();
            Disguise.active = !Local.isBlock || Vector3.Distance(position, Local.position) > MinDisguiseDistance;
            tpvController.DoUpdateTpvController();
        }
        ReplayDueActions();
    }

    protected override void UpdateBoundingBox()
    {
        if (IsKilled)
        {
            var middle = position + up * _lyingExtent.X + Vector3.UnitY * _lyingExtent.Y;
            boundingBox = new Bounds(middle - _lyingExtent, middle + _lyingExtent);
        }
        else if (StandingBlock is { } standing)
        {
            var height = standing.block is DoublePlantBlock ? 2 : 1;
            boundingBox = new Bounds(position - _frozenMargin, position + _frozenMargin + Vector3.UnitY * height);
        }
        else
        {
            base.UpdateBoundingBox();
        }
    }
}
