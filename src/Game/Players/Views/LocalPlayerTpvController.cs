namespace Quorvanel;

/// <summary>
/// The two third-person views. It shows the local player's avatar, and starts attacks and building at the right moments of its
/// animations.
/// </summary>
public sealed class LocalPlayerTpvController : VEComponent
{
    private readonly List<float> _delayedAttacks = [];
    private LocalPlayer _player = null!;
    private double _nextTimeAttack;
    private double? _drawStart;
    private TpvController _tpv = null!;

    /// <summary>The Euler angles of a dead figure of boxes; zero for other avatars.</summary>
    public Vector3 MobPlayerDeadAngle =>
        Avatar.Model is MobBaseMoveable mob ? mob.euler with { X = DeathTumble.Degrees } : Vector3.Zero;

    private Avatar Avatar => _tpv.Avatar;

    protected override void InitVEComponent()
    {
        _player = GameObject.GetComponentInParents<LocalPlayer>()!;
        _tpv = CreateChild<TpvController>("TpvController");
        _tpv.EmotionCancelled += () => _player.AddNetworkMsgAction(new NetworkMsgPlayerStopEmotion());
    }

    public override void CleanVEComponent()
    {
        _drawStart = null;
        _delayedAttacks.Clear();
        _tpv.CleanVEComponent();
    }

    public void RefreshPlayerModel(NetworkMsgPlayerAppearanceData? appearance)
    {
        CleanVEComponent();
        if (appearance == null)
            return;
        _tpv.RefreshPlayerModel(appearance);
        RefreshTagAndTail(appearance);
    }

    /// <inheritdoc cref="TpvController.TryChangeModel"/>
    public bool TryChangeModel(NetworkMsgPlayerAppearanceData appearance)
    {
        if (!_tpv.TryChangeModel(appearance))
            return false;
        RefreshTagAndTail(appearance);
        return true;
    }

    public void RefreshPlayerModelItem(VEItem? item) => _tpv.RefreshPlayerModelItem(item);

    public void PlayEmotion(int action_id, bool loop)
    {
        if (_tpv.activeInHierarchy)
            _tpv.PlayEmotion(action_id, loop);
    }

    public void PlayEmoji(VEEmoji emoji)
    {
        if (_tpv.activeInHierarchy)
            _tpv.PlayEmoji(emoji);
    }

    /// <summary>Stops the emote, also for the other players.</summary>
    public void StopEmotion() => _tpv.StopEmotion(sendMessage: true);

    public void OnHitted() => Avatar.Flinch();

    public void OnDead() => _tpv.DoPlayDeadAnimation();

    public void DoUpdateTpvController()
    {
        position = _player.position + _player.rig.Lag;
        _player.rig.mcController.DoUpdateMainCameraControllerTpv();
        _tpv.DoUpdateTpvController();
        if (_player.IsKilled)
            return;
        LandDelayedAttacks();
        DrawBow();
        if (_player.isInputtingAttack && Time.Real >= _nextTimeAttack)
            BeginAttack();
        if (_player.isInputBuild && TryShowBuild())
            _player.Build();
    }

    /// <summary>Plays the motion of the arm for using a block.</summary>
    public void ShowUse()
    {
        StopEmotion();
        TryShowBuild();
    }

    private void RefreshTagAndTail(NetworkMsgPlayerAppearanceData appearance)
    {
        _tpv.RefreshPlayerHud(showIcon: false, _player.nickName, _player.SubTitle);
        _tpv.RefreshPlayerModelTail(ItemTailsManager.GetItemTail(appearance.tail));
    }

    private void LandDelayedAttacks()
    {
        for (var at = _delayedAttacks.Count - 1; at >= 0; at--)
            _delayedAttacks[at] -= Time.Delta;
        // The loop does not use the list, because an attack may rebuild the avatar, which clears it.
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
            null or <= 0.5 or > HumanBody.ShotDelay => WeaponId.Bow,
            <= 0.6 => WeaponId.BowPulling0,
            <= 0.7 => WeaponId.BowPulling1,
            _ => WeaponId.BowPulling2,
        });
        if (seconds is not > HumanBody.ShotDelay)
            return;
        _drawStart = null;
        _player.Attack();
    }

    private void BeginAttack()
    {
        if (Avatar.IsAttacking)
            return;
        var type = _player.SwingType;
        Avatar.Attack(type);
        _nextTimeAttack = Time.Real + Avatar.AttackInterval;
        _player.RegisterAttackAnimation();
        var delay = Avatar.DelayHit(type);
        if (delay == 0)
            _player.Attack();
        else if (type == ActionAnimationType.AttackBow)
            _drawStart = Time.Real;
        else
            _delayedAttacks.Add(delay);
    }

    /// <summary>
    /// Plays the motion of the arm for building. Returns false during an attack, and for disguises, which have no arm.
    /// </summary>
    private bool TryShowBuild()
    {
        if (Avatar.Model == null || Avatar.IsAttacking)
            return false;
        Avatar.Attack(ActionAnimationType.Operation);
        _player.RegisterAttackAnimation();
        return true;
    }
}
