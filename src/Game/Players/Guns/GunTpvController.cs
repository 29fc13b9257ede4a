/*
 * Replays the messages about another player's gun as sounds, casings, flashes and traces.
 * InitGunTpvController must run first, since shots and reloads need its audio source and gun data.
 * Sounds and prefabs come from the first-person description that the assets manager returns, and
 * if there is none, a shot, throw or reload shows nothing. Firing a projectile or throwing a
 * grenade hides the loaded one on the model until Reload or PrepareGunForShown shows it again.
 */
namespace Quorvanel;

/// <summary>
/// The gun in the hand of another player's figure. It shows that player's shots, which cause no damage in this game.
/// </summary>
public sealed class GunTpvController : VEComponent
{
    /// <summary>The maximum number of visible rays, which is more than any shotgun has pellets.</summary>
    private const int MaxRays = 64;

    private ItemGun _meta = null!;
    private AudioSource _audioSource = null!;
    private Transform? _bulletSpawn, _casingShellSpawn, _projectile;

    public void InitGunTpvController(ItemGun meta)
    {
        _meta = meta;
        _audioSource = GameObject.AddComponent<AudioSource>();
        _audioSource.IsPlaced = true;
        // These nodes are optional: without them the gun still plays its sounds, but ejects no
        // casing or shows no flash.
        _bulletSpawn = Transform.Find("Spawns/Bullets");
        _casingShellSpawn = Transform.Find("Spawns/Casings");
        if (meta.projectilePath != null)
            _projectile = Transform.Find(meta.projectilePath);
    }

    /// <summary>Shows the loaded projectile again, which a previous owner of the model may have fired.</summary>
    public void PrepareGunForShown() => _projectile?.GameObject.IsActive = true;

    public void MeleeAttack(VavoRIdudeAssetsManager assets) =>
        _audioSource.Play(assets.GetGunFpvArmScript(_meta)?.AudioClips.shootSound);

    /// <param name="rays">The rays in the format of <see cref="VavoRIdudeAction.Fire"/>.</param>
    public void FireBullets(VavoRIdudeAssetsManager assets, RemotePlayer player, string? rays)
    {
        if (assets.GetGunFpvArmScript(_meta) is not { } description)
            return;
        _audioSource.Play(description.AudioClips.shootSound);
        if (_casingShellSpawn is { } ejector)
            assets.SpawnInstance(description.Prefabs.casingPrefab, ejector.Position, ejector.Forward, player);
        ShowMuzzleFlash(assets);
        ShowTraces(assets, rays);
    }

    public void FireProjectile(VavoRIdudeAssetsManager assets, RemotePlayer player, Vector3 pos, Vector3 dir)
    {
        if (assets.GetGunFpvArmScript(_meta) is not { } description)
            return;
        _audioSource.Play(description.AudioClips.shootSound);
        assets.SpawnInstance(description.ShootSettings.projectile, pos, dir, player);
        _projectile?.GameObject.IsActive = false;
        ShowMuzzleFlash(assets);
    }

    public void ThrowGrenade(VavoRIdudeAssetsManager assets, RemotePlayer player, Vector3 pos, Vector3 velocity)
    {
        if (assets.GetGunFpvArmScript(_meta) is not { } description)
            return;
        _audioSource.Play(description.AudioClips.shootSound);
        _projectile?.GameObject.IsActive = false;
        // The prefab is spawned with a mere direction; the speed comes from Throw, which therefore
        // gets the velocity as received.
        var thrown = assets.SpawnInstance(description.ShootSettings.projectile, pos, VEMath.Normalize(velocity), player);
        (thrown as AmmoGrenade)?.Throw(velocity);
    }

    public void Reload(VavoRIdudeAssetsManager assets)
    {
        if (assets.GetGunFpvArmScript(_meta) is not { } description)
            return;
        _audioSource.Play(description.AudioClips.reloadSound);
        PrepareGunForShown();
    }

    private void ShowMuzzleFlash(VavoRIdudeAssetsManager assets)
    {
        if (_bulletSpawn != null)
            assets.SpawnUnusedMuzzleFlash(_bulletSpawn, _meta.muzzleFlashCategory);
    }

    private static void ShowTraces(VavoRIdudeAssetsManager assets, ReadOnlySpan<char> rays)
    {
        var left = MaxRays;
        foreach (var ray in rays.Split('\t'))
        {
            // Unreadable rays count towards the limit too, and the 65th piece ends the loop.
            if (left-- == 0)
                return;
            var numbers = new FieldReader(rays[ray], ',');
            // The single & runs both reads, so direction is assigned even if origin could not be
            // read.
            var isRead = numbers.TryRead(out Vector3 origin) & numbers.TryRead(out Vector3 direction);
            if (!isRead || !PeerLimits.IsPlace(origin) || !PeerLimits.IsDirection(direction))
                continue;
            // A missing or unacceptable end only turns the ray into a miss. The tab after the last
            // ray leaves an empty piece, which has no numbers and is skipped above.
            var hasHit = numbers.TryRead(out Vector3 end) && PeerLimits.IsPlace(end);
            assets.GetBulletTrace().ShowBulletTrace(origin, VEMath.Normalize(direction), hasHit ? end : null);
        }
    }
}
