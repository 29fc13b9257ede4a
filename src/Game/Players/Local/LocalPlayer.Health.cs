namespace Quorvanel;

/// <content>Hits, falls, death and revival. When he dies and comes back is up to the game.</content>
public partial class LocalPlayer
{
    public const float FullHealth = 100;

    private const float LavaDamage = 25;
    private const float FallDamagePerBlock = 6, MinFallDamage = 16, MaxFallDamage = 82;
    private const double LocalDamageInterval = 0.2;

    public float hp;

    /// <summary>The share of an attack that his armour takes, up to a half.</summary>
    public float defense;

    public bool isDead;

    private float _unTouchableTime;
    private double _next_time_receive_local_damage;

    /// <summary>Shields him for some seconds.</summary>
    public void SetUnTouchable(float lastTime)
    {
        isUntouchable = true;
        _unTouchableTime = lastTime;
    }

    /// <summary>Damage that nobody dealt: of lava, a fall or a laser. Armour does not help.</summary>
    public void ReceiveLocalDamage(float damage)
    {
        if (hp <= 0 || Time.Real < _next_time_receive_local_damage)
            return;
        _next_time_receive_local_damage = Time.Real + LocalDamageInterval;
        LoseHealth(damage, VEPlayerData.Identify);
        ShowDamage(null);
    }

    /// <summary>A hit that another player has announced. One that makes no sense, or meets his shield, does nothing.</summary>
    /// <param name="protection">The share of the damage that he is spared.</param>
    public void ReceiveAttack(PlayerBase attacker, NetworkMsgPlayerActionAttack attack, float protection)
    {
        if (isUntouchable || !float.IsFinite(attack.damage) || attack.damage < 0)
            return;
        if (hp > 0)
            LoseHealth(attack.damage * (1 - protection), attacker.identify);
        OnHitted(attacker, attack.hitPos, attack.hitNormal);
    }

    public override void OnHitted(PlayerBase attacker, Vector3 hitPos, Vector3 hitNormal)
    {
        base.OnHitted(attacker, hitPos, hitNormal);
        ParticlesManager.instance.SpawnBloodParticle(MapsManager.activedMap, hitPos, hitNormal);
        if (IsKilled)
            return;
        if (IsThirdPerson)
            _tpvController.OnHitted();
        else
            rig.ShowHit();
        _motor.InputHitBack(-hitNormal);
        ShowDamage(attacker.position);
    }

    public override void OnDead()
    {
        deaded++;
        if (isOnRail || IsSitDown)
            LeaveSeat();
        isDead = true;
        LeaveFirstPerson();
        // Only now: a model that is made anew stands upright again.
        base.OnDead();
        _tpvController.OnDead();
    }

    public void OnRevive()
    {
        if (isOnRail || IsSitDown)
            LeaveSeat();
        isDead = isUntouchable = isUnseen = false;
        _unTouchableTime = 0;
        hp = FullHealth;
        killedBy = null;
        SetAngleOfView(_prevAov, refreshModel: true);
    }

    protected override void OnBurned()
    {
        if (!canCraft)
            ReceiveLocalDamage(LavaDamage);
    }

    protected override void OnFallWithoutDamage() => rig.ShowFall(withDamage: false);

    protected override void OnFallWithDamage(float height)
    {
        VEAudioPlayer.instance?.Play3DSound(_hitSounds, rotationPitch.Position);
        rig.ShowFall(withDamage: true);
        if (NetworkRoom.logic is { status: GameStatus.Playing } logic && logic.ReceiveFallDamageDuringGame())
            ReceiveLocalDamage(Math.Clamp(height * FallDamagePerBlock, MinFallDamage, MaxFallDamage));
    }

    private static void ShowDamage(Vector3? attacker)
    {
        if (Hud.active)
            Hud.damage.ShowDamage(attacker);
    }

    private void LoseHealth(float damage, string? killer)
    {
        hp -= damage;
        if (hp <= 0 && !IsKilled)
            killedBy = killer;
    }

    private void CountDownUntouchable()
    {
        _unTouchableTime = MathF.Max(_unTouchableTime - Time.Delta, 0);
        isUntouchable = _unTouchableTime > 0;
    }
}
