namespace Quorvanel;

/// <summary>The player's figure in the lobby, with its light and shadow. Its models are borrowed while it is shown.</summary>
public sealed class LobbyAvatar : VEComponent, IUpdate
{
    private const float ShadowWidth = 1.16f;

    private static LobbyAvatar? _instance;

    private Transform _turntable = null!;
    private MobBaseMoveable? _mobPreview;
    private HumanAnimatorController? _modernPreview;
    private MobDeformation? _bodyPreview;

    /// <summary>The one there is, still hidden, at its place in a world.</summary>
    public static LobbyAvatar StandIn(LobbyMapMeta world)
    {
        if (_instance is not { IsDestroyed: false })
        {
            _instance = VEPersistent.instance.CreateChild<LobbyAvatar>("Models");
            _instance.InitVEComponent();
        }
        _instance.position = world.mobPosition;
        _instance.euler = world.mobAngles;
        _instance.scale = world.mobScale;
        return _instance;
    }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        layer = VEConfiguration.LayerLobby;
        LobbySpecials.AddLight(this, new Vector3(23.75862f, -143.6537f, -82.9791f));
        LobbySpecials.AddShadow(this, ShadowWidth, 0.01f);
        _turntable = CreateChild("Turntable");
        active = false;
    }

    /// <summary>Builds the figure of the player's profile. One that the catalogues don't have is left out.</summary>
    public void Show()
    {
        CleanVEComponent();
        active = true;
        _turntable.Normalize();
        Build(ProfileAppearance.Create(ignorePet: true));

        var weapon = VEPlayerData.WeaponEnabled ? ItemWeaponsManager.GetWeapon(VEPlayerData.Weapon) : null;
        (_mobPreview as MobHuman)?.SetEquipedWeapon(weapon);
        _modernPreview?.SetEquipedItem(weapon);
        var tail = ItemTailsManager.GetItemTail(ProfileAppearance.Tail);
        _mobPreview?.equipedTail = tail;
        _modernPreview?.equipedTail = tail;
        _turntable.SetLayerForAllChildren(layer);
    }

    public override void CleanVEComponent()
    {
        if (IsDestroyed)
            return;
        ItemMobsManager.Release(_mobPreview);
        ItemHumansManager.ReleaseHuman(_modernPreview);
        _bodyPreview?.Remove();
        _bodyPreview = null;
        _mobPreview = null;
        _modernPreview = null;
        active = false;
    }

    public void Turn(float degrees) => _turntable.Rotate(new Vector3(0, degrees, 0));

    public void Attack()
    {
        _mobPreview?.motor.Attack();
        _bodyPreview?.motor.Attack();
        if (_modernPreview != null)
            PanelPreviewModel.Attack(_modernPreview);
    }

    public void Update()
    {
        _mobPreview?.UpdateMobInPreview(needMovement: false);
        _bodyPreview?.UpdateMobInPreview(needMovement: false);
        _modernPreview?.UpdateHumanInPreview(needMovement: false);
    }

    private static void Dress(MobHuman biped, string? cape, string? banner)
    {
        biped.SetEquipedCape(cape);
        biped.SetEquipedBanner(banner);
    }

    private void Build(NetworkMsgPlayerAppearanceData? appearance)
    {
        switch (appearance)
        {
            case NetworkMsgPlayerAppearanceModern look:
                _modernPreview = ItemHumansManager.GetItemHuman(look.modelName)?.GetUnusedHuman(_turntable);
                _modernPreview?.SetEquipedRiding(look.mobRiding, look.mobRidingSkin);
                break;
            case NetworkMsgPlayerAppearancePlayer look when Borrow(ItemSkin.PlayerKind, look.skin) is MobPlayer figure:
                figure.Wear(look);
                Dress(figure, look.cape, look.banner);
                figure.SetEquipedRiding(look.mobRiding, look.mobRidingSkin);
                break;
            case NetworkMsgPlayerAppearanceHuman look when Borrow(look.mob, look.skin) is MobHuman biped:
                Dress(biped, look.cape, look.banner);
                biped.SetEquipedRiding(look.mobRiding, look.mobRidingSkin);
                break;
            case NetworkMsgPlayerAppearanceOthers { mob: NetworkMsgPlayerAppearanceOthers.Deformation } look:
                _bodyPreview = ItemDeformationsManager.GetDeformation(look.skin)?.CreateDeformation(_turntable);
                break;
            case NetworkMsgPlayerAppearanceOthers look:
                Borrow(look.mob, look.skin);
                break;
        }
    }

    private MobBaseMoveable? Borrow(string? kind, string? skin)
    {
        _mobPreview = ItemMobsManager.GetMeta(kind)?.GetMoveable(_turntable);
        _mobPreview?.skinTextureName = skin;
        return _mobPreview;
    }
}
