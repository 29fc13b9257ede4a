namespace Quorvanel;

/// <content>Handles hits, falls, death and revival. The game decides when the player dies and returns.</content>
public partial class LocalPlayer
{
    public const float FullHealth = 100;

    private const float LavaDamage = 25;
    private const float FallDamagePerBlock = 6, MinFallDamage = 16, MaxFallDamage = 82;
    private const double LocalDamageInterval = 0.2;

    public float hp;

    /// <summary>The share of an attack that the player's armour absorbs, up to a half.</summary>
    public float defense;

    public bool isDead;

    /// <summary>The game time at which the player was last revived.</summary>
    public double RevivalTime { get; private set; }

    private float _unTouchableTime;
    private double _next_time_receive_local_damage;

    /// <summary>Protects the player from the attacks of others for some seconds. Falls and lava still hurt.</summary>
    public void SetUnTouchable(float lastTime)
    {
        isUntouchable = lastTime > 0;
        _unTouchableTime = lastTime;
    }

    /// <summary>
    /// Applies damage without an attacker: from lava, a fall or a laser. Armour does not reduce it, and spectators have none.
    /// </summary>
    public void ReceiveLocalDamage(float damage)
    {
        if (hp <= 0 || isUnseen || Time.Real < _next_time_receive_local_damage)
            return;
        _next_time_receive_local_damage = Time.Real + LocalDamageInterval;
        LoseHealth(damage, VEPlayerData.Identify);
        ShowDamage(null);
    }

    /// <summary>Applies a hit by another player. Invalid hits, and those on a protected player, are ignored.</summary>
    /// <param name="protection">The share of the damage that the player does not suffer.</param>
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
        // These follow after leaving the first person, because that rebuilds the model, which then stands upright again.
        base.OnDead();
        _tpvController.OnDead();
    }

    public void OnRevive()
    {
        if (isOnRail || IsSitDown)
            LeaveSeat();
        if (isDead)
        {
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Respawn);
            RevivalTime = Time.Game;
        }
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
        if (Hud.damage.activeInHierarchy)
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
