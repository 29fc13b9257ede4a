/*
 * Turns other players' gun actions into arm swings, gun effects, sounds, particles or attacks.
 * Replay picks a case by the action's code, and most cases with parameters hand a comma-separated
 * field reader to a helper that parses it first. Effects of the gun itself go through the
 * GunTpvController found for the sender's equipped gun. The state kept between calls is _blasts,
 * which Replay writes on a launch or throw and IsLateBlast reads when a hit arrives.
 */
namespace Quorvanel;

/// <summary>Shows the actions of other players' guns, and applies their hits on the local player.</summary>
public sealed class GunReplay(VavoRIdudeAssetsManager assets)
{
    private const float HeadHeight = 1.64f;

    /// <summary>The maximum time in seconds between the launch of an explosive and the arrival of its hits.</summary>
    private const double BlastSeconds = 5;

    /// <summary>The time until which the hits of each player's explosives can arrive.</summary>
    private readonly Dictionary<RemotePlayer, double> _blasts = [];

    /// <summary>Whether an action is the hit of a grenade or a rocket, whose owner may have died since the launch.</summary>
    public bool IsLateBlast(RemotePlayer player, NetworkMsgPlayerLogicRelated action) =>
        action.action == (byte)VavoRIdudeAction.HitEnemy && Time.Real < _blasts.GetValueOrDefault(player);

    /// <summary>Shows an action that another player has sent. Invalid parameters are ignored.</summary>
    public void Replay(RemotePlayer player, NetworkMsgPlayerLogicRelated action)
    {
        var fields = new FieldReader(action.parameters, ',');
        var kind = (VavoRIdudeAction)action.action;
        // A further launch restarts the window: one at 100 s lets late hits count until 105 s, and
        // another at 103 s moves that to 108 s.
        if (kind is VavoRIdudeAction.LaunchProjectile or VavoRIdudeAction.ThrowGrenade)
            _blasts[player] = Time.Real + BlastSeconds;
        switch (kind)
        {
            case VavoRIdudeAction.Fire:
                SwingArm(player)?.FireBullets(assets, player, action.parameters);
                break;
            case VavoRIdudeAction.MeleeAttack:
                SwingArm(player)?.MeleeAttack(assets);
                break;
            case VavoRIdudeAction.OutOfAmmo:
                SwingArm(player);
                VEAudioPlayer.instance?.Play3DSound("out_of_ammo", player.position + new Vector3(0, HeadHeight, 0));
                break;
            case VavoRIdudeAction.Reload:
                // Uses FindGun directly, because reloading must not swing the arm.
                FindGun(player)?.Reload(assets);
                break;
            case VavoRIdudeAction.HitBlock:
                ShowHitBlock(action.position, fields);
                break;
            case VavoRIdudeAction.MeleeHitBlock:
                ShowStruckBlock(fields);
                break;
            // A hit that the guard rejects matches no other case and is dropped.
            case VavoRIdudeAction.HitEnemy when !player.IsFromBeforeRevival(action):
                HitPlayer(player, action.position, fields);
                break;
            // The guard parses the fields, so a launch that can't be read skips the arm swing as
            // well as the projectile.
            case VavoRIdudeAction.LaunchProjectile when TryReadLaunch(fields, out var direction):
                SwingArm(player)?.FireProjectile(assets, player, action.position, direction);
                break;
            case VavoRIdudeAction.ThrowGrenade when TryReadThrow(fields, out var velocity):
                SwingArm(player)?.ThrowGrenade(assets, player, action.position, velocity);
                break;
        }
    }

    /// <summary>
    /// Gives null if the player holds something other than a gun, hence the null-conditional calls
    /// in Replay.
    /// </summary>
    private static GunTpvController? FindGun(RemotePlayer player) =>
        (player.equipedItem as ItemGun)?.FindCopyIn(player.tpvController);

    /// <summary>
    /// The arm swings even if no gun is found; a null result only skips the gun's own effect.
    /// </summary>
    private static GunTpvController? SwingArm(RemotePlayer player)
    {
        player.tpvController.Avatar.Attack();
        return FindGun(player);
    }

    private static void ShowHitBlock(Vector3 place, FieldReader fields)
    {
        if (fields.TryRead(out Vector3 normal) && TryReadBlock(ref fields, out var block))
            ParticlesManager.instance.SpawnBlockImpactDustParticle(MapsManager.activedMap, place, normal, block);
    }

    /// <summary>
    /// The fields are the cell, the normal, the block id and the sub-id, in this order. Unlike
    /// ShowHitBlock, it takes the place from them and not from the action's position.
    /// </summary>
    private static void ShowStruckBlock(FieldReader fields)
    {
        if (fields.TryRead(out Vector3i cell) && fields.TryRead(out Vector3 normal) && TryReadBlock(ref fields, out var block))
            ParticlesManager.instance.SpawnBlockDustParticle(MapsManager.activedMap, cell, normal, block.blockID, block.subId);
    }

    private static bool TryReadBlock(ref FieldReader fields, out DataBlock block)
    {
        // The single & runs both reads even if the first fails, because subId must be assigned
        // before the next line uses it.
        var isRead = fields.TryRead(out int id) & fields.TryRead(out int subId);
        block = new DataBlock(id) { subId = subId };
        // The range is checked before the cast, since an id of 257 would otherwise wrap to 1 as a
        // byte.
        return isRead && id is > 0 and <= byte.MaxValue && PeerLimits.IsBlock((byte)id, subId);
    }

    /// <summary>Parses the launch of a projectile. The parameters begin with the gun's id.</summary>
    private static bool TryReadLaunch(FieldReader fields, out Vector3 direction)
    {
        // The & binds tighter than &&, so both reads run first, and the direction is checked only
        // if both succeed.
        var isRead = fields.TryRead(out string _) & fields.TryRead(out direction) && PeerLimits.IsDirection(direction);
        direction = VEMath.Normalize(direction);
        return isRead;
    }

    private static bool TryReadThrow(FieldReader fields, out Vector3 velocity)
    {
        var isRead = fields.TryRead(out string _) & fields.TryRead(out float speed) & fields.TryRead(out Vector3 direction);
        velocity = VEMath.Normalize(direction) * speed;
        // The check covers the scaled velocity, not the direction as sent: direction (0, 0, 2)
        // with speed 10 is checked as (0, 0, 10).
        return isRead && PeerLimits.IsDirection(velocity);
    }

    private static void HitPlayer(RemotePlayer attacker, Vector3 place, FieldReader fields)
    {
        // The fields are the victim's id, the damage and the normal, in this order; the place of
        // the hit comes from the action itself.
        var isRead = fields.TryRead(out string id) & fields.TryRead(out float damage) & fields.TryRead(out Vector3 normal);
        if (isRead && PeerLimits.IsPlace(normal))
            attacker.ReplayAttack(new() { playerId = id, damage = damage, hitPos = place, hitNormal = normal });
    }
}
