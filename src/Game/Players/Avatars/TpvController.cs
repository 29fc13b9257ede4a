namespace Quorvanel;

/// <summary>
/// The body of a player as others see it, with his name tag, shadow and tail. It decides nothing: it shows the state of
/// the player above it, who is at this machine or at another one. Its models and its emotes are in the other two files.
/// </summary>
public sealed partial class TpvController : VEComponent
{
    /// <summary>Degrees by which the head of a seated figure may look away from the chair.</summary>
    private const float SeatedTwist = 45;

    /// <summary>With the camera pushed nearer than this by a wall, a player would see nothing but his own head.</summary>
    private const float NearestOwnBody = 0.9f;

    /// <summary>With the camera nearer than this, a player's own tag would cover what he aims at.</summary>
    private const float NearestOwnTag = 3.5f;

    /// <summary>Another player's tag would fill the view from nearer than this.</summary>
    private const float NearestTag = 1.2f;

    private readonly VELightMap _lightMap = new();
    private PlayerBase _owner = null!;
    private DeathTumble _tumble = null!;
    private bool _hasShadow;

    /// <summary>Holds the models. Tag and emojis are beside it: they neither fall with them nor take their tint.</summary>
    private Transform _body = null!;

    public PlayerHud Hud { get; private set; } = null!;

    /// <summary>The node below which emojis play.</summary>
    public Transform Emojis { get; private set; } = null!;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _owner = GameObject.GetComponentInParents<PlayerBase>()!;
        Emojis = CreateChild("Emojis");
        Hud = CreateChild<PlayerHud>("Hud");
        Hud.InitVEComponent();
        Hud.NearestViewer = _owner is LocalPlayer ? NearestOwnTag : NearestTag;
        Hud.active = false;
        _body = CreateChild("Body");
        _tumble = new DeathTumble(_body);
        _emotionMob = EmotionsManager.CreateInstance(_body);
        _emotionMob.active = false;
        layer = VEConfiguration.LayerTpvModels;
    }

    public override void CleanVEComponent()
    {
        base.CleanVEComponent();
        StopEmotion(sendMessage: true);
        _hasShadow = false;
        RemoveShadow();
        _tumble.Reset();
        Hud.active = false;
        _tail.Clear();
        CloseViewer.Hide(_body, false);
        EmojisManager.ReleaseEmojis(Emojis);
        ReleaseModels();
    }

    public void RefreshPlayerHud(bool showIcon, string? nickName, string? subtitle) =>
        Hud.SetHud(showIcon, nickName ?? "", subtitle);

    /// <summary>Lets a sign rise above the tag.</summary>
    public void PlayEmoji(VEEmoji? emoji) => emoji?.Spawn(Emojis, Hud.localPosition + new Vector3(0, 0.4f, 0));

    /// <summary>Takes the shadow away until the next update, as for a player who is out of sight.</summary>
    public void RemoveShadow() => VEShadowsManager.UpdateShadow(_owner, null, 0);

    /// <summary>Called by the owner once in each frame, after he has moved.</summary>
    public void DoUpdateTpvController()
    {
        _lightMap.Follow(_owner.position);
        UpdateTag();
        CloseViewer.Hide(_body, !_owner.IsKilled && IsInTheWay());
        EmojisManager.ReleaseFinishedEmojis(Emojis);
        _tumble.Update();
        if (!_owner.IsKilled)
        {
            UpdateLiving();
            return;
        }
        StopEmotionToDead();
        RemoveShadow();
    }

    /// <summary>Swings his arm. An animated human has a motion for each purpose.</summary>
    public void PlaySwing(ActionAnimationType type)
    {
        Motor?.Attack();
        switch (type)
        {
            case ActionAnimationType.AttackUnarmed:
                modernMob?.PlayAttackAnimationUnArmed();
                break;
            case ActionAnimationType.AttackArmed:
                modernMob?.PlayAttackAnimationArmed();
                break;
            case ActionAnimationType.AttackThrow:
                modernMob?.PlayAttackAnimationThrow();
                break;
            case ActionAnimationType.AttackBow:
                modernMob?.PlayAttackAnimationBow();
                break;
            case ActionAnimationType.Operation:
                modernMob?.PlayBuildAnimation();
                break;
        }
    }

    /// <summary>Only animated humans flinch.</summary>
    public void DoPlayBeHittedAnimation() => modernMob?.PlayBeHittedAnimation();

    public void DoPlayDeadAnimation()
    {
        if (modernMob is { } human)
        {
            human.SetEquipedRiding(null, null);
            human.PlayDeadAnimation();
        }
        else if (playerMob is MobPlayer figure)
        {
            figure.SetEquipedRiding(null, null);
            PlayEmotionDead();
        }
        else
        {
            _tumble.Start(_owner);
        }
    }

    protected override void OnDisable()
    {
        StopEmotion(sendMessage: true);
        EmojisManager.ReleaseEmojis(Emojis);
        RemoveShadow();
    }

    private bool IsInTheWay() => _owner is LocalPlayer local
        ? local.mcController.DistanceFromHead < NearestOwnBody
        : CloseViewer.IsInside(position, Hud.localPosition.Y);

    private void UpdateTag()
    {
        if (!Hud.active)
            return;
        Hud.LookAtTransform(VECamera.cameraTransform);
        Hud.SetEnvironmentLight(_lightMap.EnvironmentLight);
    }

    private void UpdateLiving()
    {
        if (playerMob != null)
            PoseCreature(playerMob);
        else if (modernMob != null)
            PoseHuman(modernMob);
        else if (deformationMob != null)
            deformationMob.UpdateMobConstrained(_owner.velocity, Heading(), _owner.headDirection);
        else
            _tail.Update(Transform, VECamera.cameraTransform, TailEmitter.HeadHeight);
        _tumble.StandUp();
        if (_hasShadow)
            VEShadowsManager.UpdateShadow(_owner, MapsManager.activedMap, 0.1f);
        UpdateEmotion();
    }

    private void PoseCreature(MobBaseMoveable mob)
    {
        mob.motor.isSneaking = _owner.isSneaking;
        mob.motor.isRunning = _owner.isRunning;
        mob.motor.isRiding = _isSeatedOrMounted || _owner.isOnParachute;
        if (FindSeat() is { } seat)
            PoseSeated(mob, seat.direction.ToVector3i());
        else
            mob.UpdateMobConstrained(_owner.isOnParachute ? 0 : _owner.velocity, Heading(), _owner.headDirection);
    }

    /// <summary>Where he goes on the level. Who only jumps or falls goes nowhere, and must not turn for it.</summary>
    private Vector3 Heading()
    {
        var level = _owner.velocityDirection with { Y = 0 };
        return VEMath.IsZero(level.LengthSquared()) ? Vector3.Zero : level;
    }

    private void PoseSeated(MobBaseMoveable mob, Vector3 chairForward)
    {
        mob.forward = chairForward;
        var head = _owner.headDirection;
        var bodyYaw = mob.euler.Y;
        var twist = Math.Clamp(MathF.IEEERemainder(head.Y - bodyYaw, 360), -SeatedTwist, SeatedTwist);
        mob.UpdateMobConstrained(0, Vector3.Zero, head with { Y = bodyYaw + twist });
    }

    private void PoseHuman(HumanAnimatorController human)
    {
        var heading = Heading();
        human.SetIsSwimming(_owner.isSwimming);
        if (_owner.isSwimming)
            human.SetSwimmingProperties(heading == Vector3.Zero ? 0 : _owner.velocity / VEConfiguration.runSpeed);
        human.SetIsLaddering(_owner.isLaddering);
        if (_owner.isLaddering)
            human.SetLadderingProperties(_owner.ladderDirection, VEMath.IsZero(_owner.velocity) ? 0 : _owner.velocityDirection.Y);
        human.UpdateHumanPoser(_owner.velocity, heading, _owner.headDirection);
    }

    /// <summary>The cell in which he sits.</summary>
    private DataBlock? FindSeat() => _owner.IsSitDown ? MapsManager.activedMap?.GetBlock(_owner.FeetCell) : null;
}
