namespace Quorvanel;

/// <summary>The pool of everything that is shot or thrown. Inactive objects are free.</summary>
public static class AmmosManager
{
    private static readonly List<AmmoBase> _ammos = [];
    private static Transform _container = null!;

    public static void InitAmmosManager()
    {
        _ammos.Clear();
        _container = VEPersistent.instance.CreateChild("Ammos");
        _container.GameObject.Layer = VEConfiguration.LayerTpvModels;
    }

    /// <param name="forward">The direction, with a length of 1.</param>
    public static T LaunchAmmo<T>(Vector3 position, Vector3 forward, PlayerBase owner) where T : AmmoBase, new()
    {
        if (_ammos.Find(ammo => ammo is T { active: false }) is not T free)
        {
            free = _container.CreateChild<T>("Ammo");
            _ammos.Add(free);
        }
        free.active = true;
        free.Launch(position, forward, owner);
        return free;
    }

    /// <summary>Launches the arrow or the snowball of a player's action. Other items are ignored.</summary>
    public static void LaunchAmmo(NetworkMsgPlayerActionFire shot, PlayerBase owner)
    {
        var forward = VEMath.Normalize(shot.direction);
        if (shot.itemId == WeaponId.Arrow)
        {
            VEAudioPlayer.instance?.Play3DSound("bow", shot.position);
            LaunchAmmo<AmmoArrow>(shot.position, forward, owner);
        }
        else if (shot.itemId is WeaponId.Snowball or WeaponId.RedSnowball or WeaponId.BlueSnowball)
        {
            VEAudioPlayer.instance?.Play3DSound("throw", shot.position);
            LaunchAmmo<AmmoSnowball>(shot.position, forward, owner).SnowballID = shot.itemId;
        }
    }

    /// <summary>Returns all objects to the pool.</summary>
    public static void CleanAmmos()
    {
        foreach (var ammo in _ammos)
        {
            ammo.CleanVEComponent();
            ammo.active = false;
        }
    }
}
