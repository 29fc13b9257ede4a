namespace Quorvanel;

/// <summary>The player's figure in the lobby, with its light and shadow. Its models come from a pool while it is shown.</summary>
public sealed class LobbyAvatar : VEComponent, IUpdate
{
    private const float ShadowWidth = 1.16f;

    private static LobbyAvatar? _instance;

    private Transform _turntable = null!;
    private Avatar _avatar = null!;

    /// <summary>Returns the lobby's figure at its place in a world, hidden. It is created if there is none.</summary>
    public static LobbyAvatar PlaceIn(LobbyMapMeta world)
    {
        if (_instance is not { IsDestroyed: false })
            _instance = VEPersistent.instance.CreateChild<LobbyAvatar>("Models");
        _instance.position = world.mobPosition;
        _instance.euler = world.mobAngles;
        _instance.scale = world.mobScale;
        return _instance;
    }

    protected override void InitVEComponent()
    {
        layer = VEConfiguration.LayerLobby;
        LobbySpecials.AddLight(this, new Vector3(23.75862f, -143.6537f, -82.9791f));
        LobbySpecials.AddShadow(this, ShadowWidth, 0.01f);
        _turntable = CreateChild("Turntable");
        _avatar = new Avatar(_turntable, OwnCraftedWear.Instance);
        active = false;
    }

    /// <summary>Builds the figure from the player's profile. Parts that the catalogues don't have are left out.</summary>
    public void Show()
    {
        CleanVEComponent();
        active = true;
        _turntable.Normalize();
        _avatar.Show(ProfileAppearance.Create(ignorePet: true));
        _avatar.Hold(VEPlayerData.WeaponEnabled ? ItemWeaponsManager.GetWeapon(VEPlayerData.Weapon) : null);
        _avatar.SetTail(ItemTailsManager.GetItemTail(ProfileAppearance.Tail));
        _turntable.SetLayerForAllChildren(layer);
    }

    public override void CleanVEComponent()
    {
        if (IsDestroyed)
            return;
        _avatar.Release();
        active = false;
    }

    public void Turn(float degrees) => _turntable.Rotate(new Vector3(0, degrees, 0));

    public void Attack() => _avatar.Attack();

    public void Update() => _avatar.Idle(walks: false);
}
