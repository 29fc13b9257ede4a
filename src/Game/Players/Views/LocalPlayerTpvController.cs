namespace Quorvanel;

/// <summary>
/// The two third-person views: the local player's own avatar, and the moments at which the buttons become attacks and
/// builds. An animated human lands his blow when his animation does.
/// </summary>
public sealed class LocalPlayerTpvController : VEComponent
{
    /// <summary>Seconds from one attack to the next.</summary>
    private const float FigureInterval = 0.6f, HumanInterval = 1.2f;

    /// <summary>Seconds from the button to the hit, for a human.</summary>
    private const float BlowDelay = 0.8f, ThrowDelay = 0.4f, ShotDelay = 0.8f;

    private readonly List<float> _delayedAttacks = [];
    private LocalPlayer _player = null!;
    private double _nextTimeAttack;
    private double? _drawStart;

    public TpvController Avatar { get; private set; } = null!;

    /// <summary>The Euler angles of a figure of boxes that has fallen; zero for other avatars.</summary>
    public Vector3 MobPlayerDeadAngle => Avatar.playerMob is { } mob ? mob.euler with { X = DeathTumble.Degrees } : Vector3.Zero;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _player = GameObject.GetComponentInParents<LocalPlayer>()!;
        Avatar = CreateChild<TpvController>("TpvController");
        Avatar.InitVEComponent();
        Avatar.EmotionCancelled += () => _player.AddNetworkMsgAction(new NetworkMsgPlayerStopEmotion());
    }

    public override void CleanVEComponent()
    {
        _drawStart = null;
        _delayedAttacks.Clear();
        Avatar.CleanVEComponent();
    }

    public void RefreshPlayerModel(NetworkMsgPlayerAppearanceData? appearance)
    {
        CleanVEComponent();
        if (appearance == null)
            return;
        Avatar.RefreshPlayerModel(appearance);
        Avatar.RefreshPlayerHud(showIcon: false, _player.nickName, _player.SubTitle);
        Avatar.RefreshPlayerModelTail(ItemTailsManager.GetItemTail(appearance.tail));
    }

    public void RefreshPlayerModelItem(VEItem? item) => Avatar.RefreshPlayerModelItem(item);

    public void PlayEmotion(int action_id, bool loop, bool with_weapon)
    {
        if (Avatar.activeInHierarchy)
            Avatar.PlayEmotion(action_id, loop, with_weapon);
    }

    public void PlayEmoji(VEEmoji emoji)
    {
        if (Avatar.activeInHierarchy)
            Avatar.PlayEmoji(emoji);
    }

    /// <summary>Ends the emote, also for the others.</summary>
    public void StopEmotion() => Avatar.StopEmotion(sendMessage: true);

    public void OnHitted() => Avatar.DoPlayBeHittedAnimation();

    public void OnDead() => Avatar.DoPlayDeadAnimation();

    public void DoUpdateTpvController()
    {
        position = _player.position + _player.rig.Lag;
        _player.rig.mcController.DoUpdateMainCameraControllerTpv();
        Avatar.DoUpdateTpvController();
        if (_player.IsKilled)
            return;
        LandDelayedAttacks();
        DrawBow();
        if (_player.isInputtingAttack && Time.Real >= _nextTimeAttack)
            BeginAttack();
        if (_player.isInputBuild && TryShowBuild())
        {
            _player.RegisterAttackAnimation();
            _player.Build();
        }
    }

    private void LandDelayedAttacks()
    {
        for (var at = _delayedAttacks.Count - 1; at >= 0; at--)
            _delayedAttacks[at] -= Time.Delta;
        // An attack may rebuild the avatar, which empties the list.
        for (var due = _delayedAttacks.RemoveAll(seconds => seconds <= 0); due > 0; due--)
            _player.Attack();
    }

    private void DrawBow()
    {
        if (_player.BowStage() == null)
            _drawStart = null;
        var seconds = Time.Real - _drawStart;
        _player.HoldBowAt(seconds switch
        {
            null or <= 0.5 or > ShotDelay => WeaponId.Bow,
            <= 0.6 => WeaponId.BowPulling0,
            <= 0.7 => WeaponId.BowPulling1,
            _ => WeaponId.BowPulling2,
        });
        if (seconds is not > ShotDelay)
            return;
        _drawStart = null;
        _player.Attack();
    }

    private void BeginAttack()
    {
        if (Avatar.modernMob is { } human)
        {
            BeginHumanAttack(human);
            return;
        }
        if (Avatar.Motor?.Attack() == false)
            return;
        _nextTimeAttack = Time.Real + FigureInterval;
        _player.RegisterAttackAnimation();
        _player.Attack();
    }

    private void BeginHumanAttack(HumanAnimatorController human)
    {
        if (!human.CanPlayAnimation())
            return;
        _nextTimeAttack = Time.Real + HumanInterval;
        Avatar.PlaySwing(_player.SwingType);
        _player.RegisterAttackAnimation();
        if (_player.SwingType == ActionAnimationType.AttackBow)
        {
            _drawStart = Time.Real;
            human.HitAfter(ShotDelay, isShot: true);
            return;
        }
        var delay = _player.SwingType == ActionAnimationType.AttackThrow ? ThrowDelay : BlowDelay;
        _delayedAttacks.Add(delay);
        human.HitAfter(delay, isShot: false);
    }

    /// <summary>False while the avatar is busy with a swing, and in a disguise, which has no arm to build with.</summary>
    private bool TryShowBuild()
    {
        if (Avatar.modernMob is not { } human)
            return Avatar.Motor?.Attack() == true;
        if (!human.CanPlayAnimation())
            return false;
        human.PlayBuildAnimation();
        return true;
    }
}
