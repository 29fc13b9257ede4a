namespace Quorvanel;

/// <summary>Sits on the model of a gun that is in the hand of a figure.</summary>
public sealed class GunTpvController : VEComponent
{
    private Transform? _projectile;

    public void InitGunTpvController(ItemGun meta)
    {
        InitVEComponent();
        if (meta.projectilePath != null)
            _projectile = Transform.Find(meta.projectilePath);
    }

    /// <summary>Loads the projectile again that its last holder may have fired.</summary>
    public void PrepareGunForShown() => _projectile?.GameObject.IsActive = true;
}
