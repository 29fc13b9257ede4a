/*
 * Turns an attack of the local player into rays or projectiles, effects and messages to the room.
 * Update starts the three gun shots directly, while MeleeAttack and ThrowGrenade run as delayed
 * actions, some time after the animation has begun. The gun shots first take a round and stop if
 * there is none. Bullets and pellets then share Fire, which lets Hit resolve one ray at a time,
 * and messages leave through Announce as text whose field order the receiving code depends on.
 */
using System.Text;

namespace Quorvanel;

/// <content>
/// The effects of a gun on the world. All members of the room are notified of every shot and every hit; the victim's own game
/// subtracts the damage.
/// </content>
public sealed partial class GunFpvController
{
    private const float FlashSeconds = 0.05f;

    /// <summary>The distance in blocks at which the radius of a cone of pellets is measured.</summary>
    private const float PelletConeLength = 15;

    /// <summary>
    /// Bounds the buffer on the stack. GunTpvController also stops at 64 rays, so a higher limit
    /// here alone would leave the extra pellets without traces for other players.
    /// </summary>
    private const int MaxPellets = 64;

    /// <summary>The maximum angle in degrees by which a shot from the hip turns the gun.</summary>
    private const float JoltDegrees = 30;

    private readonly StringBuilder _rays = new();

    private static LocalPlayerMainCameraController Camera => Player.mcController;

    private ArmControllerScript.shotComponents Effects => Description.Components;

    /// <summary>The visible position of the muzzle, or the position of the eye if the muzzle is behind a wall.</summary>
    private Vector3 MuzzlePosition
    {
        get
        {
            var eye = Camera.mcTransform.Position;
            if (Description.Spawnpoints.bulletSpawnPoint is not { } node || MapsManager.activedMap is not { } map)
                return eye;
            var muzzle = Player.rig.fpvController.ToWorld(node.Position);
            var way = new Ray(eye, VEMath.Normalize(muzzle - eye));
            var isBehindWall = MapRaycast.Raycast(map, way, Vector3.Distance(eye, muzzle), out _, out _).hasValue;
            return isBehindWall ? eye : muzzle;
        }
    }

    private void Shoot()
    {
        if (!TakeRoundOrClick())
            return;
        // The crosshair still holds the spread computed in the previous frame, because Update sets
        // it after the shot. Each coordinate strays on its own around 0.5, the centre of the view.
        var stray = PanelHUD.Instance.crosshair.accuracy;
        var ray = Camera.GetMainCameraRay(
            0.5f + GameRandom.Shared.Between(-stray, stray), 0.5f + GameRandom.Shared.Between(-stray, stray));
        Fire([ray]);
        ShowShot(withCasings: true);
        KickView();
    }

    private void ShotgunShoot()
    {
        if (!TakeRoundOrClick())
            return;
        ShowShot(withCasings: true);
        KickView();
        Span<Ray> pellets = stackalloc Ray[Math.Min(Shooting.pellets, MaxPellets)];
        foreach (ref var pellet in pellets)
        {
            // The radius is drawn evenly, not the area, so pellets gather near the centre. A
            // radius of 1.5 at the length of 15 is a slope of 0.1, about 5.7 degrees off the view.
            var radius = GameRandom.Shared.Between(0, Shooting.spreadSize);
            var (up, across) = MathF.SinCos(GameRandom.Shared.Between(0, MathF.Tau));
            var direction = Vector3.Normalize(new Vector3(radius * across, radius * up, PelletConeLength));
            pellet = new Ray(Camera.mcTransform.Position, Vector3.Transform(direction, Camera.mcTransform.Rotation));
        }
        Fire(pellets);
    }

    private void ProjectileShoot()
    {
        if (!TakeRoundOrClick())
            return;
        ShowShot(withCasings: false);
        KickView();
        // The projectile flies from the muzzle to the point under the crosshair.
        var position = MuzzlePosition;
        var direction = DirectionToTarget(position);
        _assets.SpawnInstance(Shooting.projectile, position, direction, Player);
        Announce(VavoRIdudeAction.LaunchProjectile, position, $"{_meta.id},{Format(direction)}");
        ShowLoadedProjectile(false);
    }

    private void ThrowGrenade()
    {
        // The grenade leaves parallel to the view and is not aimed at a point under the crosshair
        // as a projectile is. ThrowIfPressed has already taken its round.
        var (position, ray) = (MuzzlePosition, Camera.GetMainCameraRay(0.5f, 0.5f));
        var thrown = _assets.SpawnInstance(Shooting.projectile, position, ray.Direction, Player);
        if (thrown is AmmoGrenade grenade)
            Announce(VavoRIdudeAction.ThrowGrenade, position, $"{_meta.id},{grenade.movementDelta.Length()},{Format(ray.Direction)}");
    }

    /// <summary>
    /// Reports the rays of a shot in one message. A ray is six numbers, or nine with the point it
    /// hit, and ends with a tab: a miss from (1, 2, 3) along (0, 0, 1) gives 1,2,3,0,0,1. Hit sends
    /// its own messages inside the loop, so hits are announced before the shot.
    /// </summary>
    private void Fire(ReadOnlySpan<Ray> bullets)
    {
        if (MapsManager.activedMap is not { } map)
            return;
        _rays.Clear();
        foreach (var ray in bullets)
        {
            var hit = Hit(map, ray);
            _rays.Append($"{Format(ray.Origin)},{Format(ray.Direction)}");
            if (hit is { } point)
                _rays.Append($",{Format(point)}");
            _rays.Append('\t');
        }
        Announce(VavoRIdudeAction.Fire, MuzzlePosition, _rays.ToString());
    }

    /// <summary>
    /// Prefers a player to a block, and returns the point that was struck, or null for a miss. A
    /// ray deals the full damage by itself, so three pellets in one victim send three hits.
    /// </summary>
    private Vector3? Hit(Map map, Ray ray)
    {
        var (player, block) = VERaycastPlayer.Raycast(Player, map, ray, Shooting.bulletDistance);
        if (player is { } victim)
        {
            HitPlayer(victim, _meta.CommonSettings.damage);
        }
        else if (block is { } wall)
        {
            ParticlesManager.instance.SpawnBlockImpactDustParticle(map, wall.Position, wall.Normal, wall.Block);
            Announce(VavoRIdudeAction.HitBlock, wall.Position,
                $"{Format(wall.Normal)},{wall.Block.blockID},{wall.Block.subId}");
        }
        return player?.hitPosition ?? block?.Position;
    }

    private void MeleeAttack(float distance)
    {
        Announce(VavoRIdudeAction.MeleeAttack);
        if (MapsManager.activedMap is not { } map)
            return;
        var ray = Camera.GetMainCameraRay(0.5f, 0.5f);
        var (player, block) = VERaycastPlayer.Raycast(Player, map, ray, distance);
        if (player is { } victim)
            HitPlayer(victim, _meta.CommonSettings.damage);
        if (block is not { } wall)
            return;
        // The hit lies on the face of the block, so it is moved slightly inwards before rounding
        // down. On a top face at height 5, 4.99 gives cell 4, while 5 would give the cell above.
        var cell = Vector3i.Floor(wall.Position - wall.Normal * 0.01f);
        ParticlesManager.instance.SpawnBlockDustParticle(map, cell, wall.Normal, wall.Block.blockID, wall.Block.subId);
        Announce(VavoRIdudeAction.MeleeHitBlock, default,
            $"{Format(cell)},{Format(wall.Normal)},{wall.Block.blockID},{wall.Block.subId}");
    }

    /// <summary>
    /// Shows a hit by the local player, and sends it to the room, where the victim's game subtracts the damage.
    /// </summary>
    public static void HitPlayer(HitPlayerInformation victim, float damage)
    {
        victim.player.OnHitted(Player, victim.hitPosition, victim.hitNormal);
        Announce(VavoRIdudeAction.HitEnemy, victim.hitPosition, $"{victim.player.identify},{damage},{Format(victim.hitNormal)}");
    }

    /// <returns>Whether the gun had a round. If not, it only clicks.</returns>
    private bool TakeRoundOrClick()
    {
        if (Magazine.Rounds > 0)
        {
            Magazine.TakeRound();
            return true;
        }
        // ShootIfPressed has already stored the time of this attempt, so a held trigger clicks no
        // faster than the gun fires.
        Announce(VavoRIdudeAction.OutOfAmmo);
        VEAudioPlayer.instance?.Play3DSound("out_of_ammo", Player.position);
        return false;
    }

    private void ShowShot(bool withCasings)
    {
        _animator.Play(Player.isAiming ? GunMotion.AimFire : GunMotion.Fire);
        PlaySound(Description.AudioClips.shootSound);
        if (withCasings && !Description.ReloadSettings.casingOnReload)
            EjectCasings();
        Effects.smokeParticles?.Play();
        ShowMuzzleFlash(true);
        After(FlashSeconds, () => ShowMuzzleFlash(false));
    }

    private void ShowMuzzleFlash(bool isShown)
    {
        Effects.lightFlash?.IsEnabled = isShown;
        // GunSight leaves the flames out of the renderers that it hides, so a flash behind a scope
        // has to be suppressed here.
        for (var i = 0; i < Effects.Flames.Count; i++)
            Effects.Flames[i].IsVisible = isShown && _sight is not { IsHidden: true };
    }

    /// <summary>
    /// The positions are read when the delay ends, so the casings leave from where the gun is then.
    /// PrepareGun drops casings that are still waiting.
    /// </summary>
    private void EjectCasings() => After(Description.ReloadSettings.casingDelay, () =>
    {
        foreach (var ejector in Description.Spawnpoints.casingSpawnPoints)
        {
            var position = Player.rig.fpvController.ToWorld(ejector.Position);
            _assets.SpawnInstance(Description.Prefabs.casingPrefab, position, ejector.Forward, Player);
        }
    });

    /// <summary>Turns the view by the recoil, and increases the spread of the next shots.</summary>
    private void KickView()
    {
        Player.rig.Kick(_meta.KickbackSettings);
        var accuracy = _meta.AccuracySettings;
        // The limit is tested before the increase, so the spread can pass it for a moment: with a
        // limit of 40 and steps of 15, 38 becomes 53. AfterUpdate then clamps it.
        if (_spreadCalced < (Player.isAiming ? accuracy.aimMaxSpread : accuracy.hipMaxSpread))
            _spreadCalced += accuracy.spreadIncrease;
        if (!Player.isAiming)
            Transform.EaseTo(Rotation.FromEuler(GameRandom.Shared.InsideSphere() * JoltDegrees), rate: 1);
    }

    private static Vector3 DirectionToTarget(Vector3 from)
    {
        // The target is a fixed point 100 units ahead, whatever stands nearer. A muzzle 0.3 beside
        // the eye is still 0.15 beside the line of sight halfway there.
        const float far = 100;
        var ray = Camera.GetMainCameraRay(0.5f, 0.5f);
        return Vector3.Normalize(ray.At(far) - from);
    }

    private static void Announce(VavoRIdudeAction action, Vector3 position = default, string? parameters = null) =>
        Player.RegisterLogicRelatedAction(new NetworkMsgPlayerLogicRelated
        {
            game = NetworkRoom.room?.game,
            action = (byte)action,
            position = position,
            parameters = parameters,
        });

    private static string Format(Vector3 vector) => $"{vector.X},{vector.Y},{vector.Z}";

    private static string Format(Vector3i cell) => $"{cell.x},{cell.y},{cell.z}";
}
