namespace Quorvanel;

/// <summary>
/// A player at another machine, as this one shows him. He decides nothing: his state records say where he goes and how he
/// looks, and bring the actions that he repeats here.
/// </summary>
public sealed partial class RemotePlayer : PlayerBase
{
    /// <summary>Half the extent of a body that lies on the ground.</summary>
    private static readonly Vector3 _lyingExtent = new(0.84f, 0.2f, 0.84f);

    /// <summary>A frozen hider reaches a hair out of his cell, so that what flies at him meets him before his block.</summary>
    private static readonly Vector3 _frozenMargin = new(0.505f, 0.005f, 0.505f);

    /// <summary>Hiders begin a round on one spot. Nearer than this, one would take another's block for his own.</summary>
    private const float MinDisguiseDistance = 0.5f;

    /// <summary>His time to the room service and back, in milliseconds.</summary>
    public int ping;

    /// <summary>Whether the local player does not want to read him.</summary>
    public bool muteOn;

    /// <summary>Set by games: he is not drawn, and what he does to the world does not happen here.</summary>
    public bool isHidden;

    /// <summary>Whether the local player has asked him to be his friend.</summary>
    public bool hasRequestFriend;

    /// <summary>What his name tag shows now.</summary>
    private (bool Badge, string? Name, string? Subtitle)? _tag;

    public TpvController tpvController { get; private set; } = null!;

    private PetRemote Pet => (PetRemote)_pet;

    private static LocalPlayer Local => PlayersManager.localPlayer;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _pet = PetsManager.CreatePet<PetRemote>();
        tpvController = CreateChild<TpvController>("TpvModels");
        tpvController.InitVEComponent();
    }

    public override void CleanVEComponent()
    {
        base.CleanVEComponent();
        NetworkRoom.logic?.AddBlockChangingAction(this, null);
        FilledCell = null;
        tpvController.CleanVEComponent();
        ping = 0;
        muteOn = isHidden = hasRequestFriend = instantMoveTo = isVip = _shareSkins = false;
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

    /// <summary>Brings his name tag up to date.</summary>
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
            UpdateHUD();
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
