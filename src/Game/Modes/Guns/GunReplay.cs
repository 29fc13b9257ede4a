namespace Quorvanel;

/// <summary>Shows the actions of other players' guns, and applies their hits on the local player.</summary>
/// <param name="isEnemy">Returns whether a player's hits hurt the local player.</param>
public sealed class GunReplay(VavoRIdudeAssetsManager assets, Func<PlayerBase, bool> isEnemy)
{
    private const float HeadHeight = 1.64f;

    private static LocalPlayer Local => PlayersManager.localPlayer;

    /// <summary>Shows an action that another player has sent. Invalid parameters are ignored.</summary>
    public void Replay(RemotePlayer player, NetworkMsgPlayerLogicRelated action)
    {
        var fields = new FieldReader(action.parameters, ',');
        switch ((VavoRIdudeAction)action.action)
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
                FindGun(player)?.Reload(assets);
                break;
            case VavoRIdudeAction.HitBlock:
                ShowHitBlock(action.position, fields);
                break;
            case VavoRIdudeAction.MeleeHitBlock:
                ShowStruckBlock(fields);
                break;
            case VavoRIdudeAction.HitEnemy:
                HitPlayer(player, action.position, fields);
                break;
            case VavoRIdudeAction.LaunchProjectile when TryReadLaunch(fields, out var direction):
                SwingArm(player)?.FireProjectile(assets, player, action.position, direction);
                break;
            case VavoRIdudeAction.LaunchGrenade when TryReadLaunch(fields, out var direction):
                SwingArm(player)?.FireGrenade(assets, player, action.position, direction);
                break;
            case VavoRIdudeAction.ThrowGrenade when TryReadThrow(fields, out var velocity):
                SwingArm(player)?.ThrowGrenade(assets, player, action.position, velocity);
                break;
        }
    }

    private static GunTpvController? FindGun(RemotePlayer player) =>
        (player.equipedItem as ItemGun)?.FindCopyIn(player.tpvController);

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

    private static void ShowStruckBlock(FieldReader fields)
    {
        if (fields.TryRead(out Vector3i cell) && fields.TryRead(out Vector3 normal) && TryReadBlock(ref fields, out var block))
            ParticlesManager.instance.SpawnBlockDustParticle(MapsManager.activedMap, cell, normal, block.blockID, block.subId);
    }

    private static bool TryReadBlock(ref FieldReader fields, out DataBlock block)
    {
        var isRead = fields.TryRead(out int id) & fields.TryRead(out int subId);
        block = new DataBlock(id) { subId = subId };
        return isRead && id is > 0 and <= byte.MaxValue && PeerLimits.IsBlock((byte)id, subId);
    }

    /// <summary>Parses the launch of a projectile. The parameters begin with the gun's id.</summary>
    private static bool TryReadLaunch(FieldReader fields, out Vector3 direction)
    {
        var isRead = fields.TryRead(out string _) & fields.TryRead(out direction) && PeerLimits.IsDirection(direction);
        direction = VEMath.Normalize(direction);
        return isRead;
    }

    private static bool TryReadThrow(FieldReader fields, out Vector3 velocity)
    {
        var isRead = fields.TryRead(out string _) & fields.TryRead(out float speed) & fields.TryRead(out Vector3 direction);
        velocity = VEMath.Normalize(direction) * speed;
        return isRead && PeerLimits.IsDirection(velocity);
    }

    private void HitPlayer(RemotePlayer attacker, Vector3 place, FieldReader fields)
    {
        var isRead = fields.TryRead(out string id) & fields.TryRead(out float damage) & fields.TryRead(out Vector3 normal);
        if (!isRead || !PeerLimits.IsPlace(normal) || PlayersManager.GetPlayerById(id) is not { } victim)
            return;
        if (victim != Local)
            victim.OnHitted(attacker, place, normal);
        else if (Local.hp > 0 && isEnemy(attacker))
            Local.ReceiveAttack(attacker, new() { damage = damage, hitPos = place, hitNormal = normal }, NetworkRoom.logic!.GetProtection());
    }
}
