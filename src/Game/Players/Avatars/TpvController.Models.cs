namespace Quorvanel;

public sealed partial class TpvController
{
    /// <summary>From the top of a head to the name tag.</summary>
    private const float TagGap = 0.4f;

    /// <summary>The tag of a rider is raised by the height of the saddle, less this.</summary>
    private const float SaddleSink = 0.4f;

    private const float DisguiseHeight = 1;

    /// <summary>Of the player's figure.</summary>
    private const float HeadLength = 8 * MobBase.PixelSize;

    /// <summary>For a disguise; a model emits its tail itself.</summary>
    private readonly TailEmitter _tail = new();

    private bool _isSeatedOrMounted;

    /// <summary>The model, if it is a creature of boxes.</summary>
    public MobBaseMoveable? playerMob { get; private set; }

    /// <summary>The model, if it is an animated human.</summary>
    public HumanAnimatorController? modernMob { get; private set; }

    /// <summary>The model, if it is a custom body.</summary>
    public MobDeformation? deformationMob { get; private set; }

    /// <summary>What swings the limbs of a creature or a custom body.</summary>
    public MobMotor? Motor => playerMob?.motor ?? deformationMob?.motor;

    /// <summary>Builds the model anew. Item, tail and the texts of the tag must be given again afterwards.</summary>
    public void RefreshPlayerModel(NetworkMsgPlayerAppearanceData appearance)
    {
        CleanVEComponent();
        var height = appearance switch
        {
            NetworkMsgPlayerAppearanceModern { appearance: Appearance.Modern } look => BuildHuman(look),
            NetworkMsgPlayerAppearancePlayer { appearance: Appearance.Player } look => BuildFigure(look),
            NetworkMsgPlayerAppearanceHuman { appearance: Appearance.Human } look => BuildBiped(look),
            NetworkMsgPlayerAppearanceOthers { appearance: Appearance.Others, mob: NetworkMsgPlayerAppearanceOthers.Deformation }
                look => BuildCustomBody(look),
            NetworkMsgPlayerAppearanceOthers { appearance: Appearance.Others } look => BuildCreature(look),
            { appearance: >= Appearance.Modern and <= Appearance.Others } => null,
            _ => DisguiseHeight,
        };
        if (playerMob is MobHuman sitter && FindSeat()?.block is ChairBlock chair)
            sitter.localPosition = new Vector3(0, chair.DeltaHeight, 0) - sitter.GetSitDownAssPosition();
        _isSeatedOrMounted = playerMob?.motor.isRiding == true;

        var isHidden = appearance.appearance == Appearance.StaticBlock;
        Hud.SetLocalPosition(new Vector3(0, height + TagGap ?? 0, 0));
        Hud.active = !isHidden;
        _hasShadow = !isHidden && !_owner.IsSitDown;
        RefreshMaterials();
    }

    /// <summary>Creatures without hands hold nothing.</summary>
    public void RefreshPlayerModelItem(VEItem? item)
    {
        (playerMob as MobHuman)?.SetEquipedWeapon(item);
        modernMob?.SetEquipedItem(item);
        RefreshMaterials();
    }

    public void RefreshPlayerModelTail(ItemTail? tail)
    {
        playerMob?.equipedTail = tail;
        modernMob?.equipedTail = tail;
        _tail.Tail = tail;
    }

    /// <summary>Brings what the model was given later, such as armour or a mount, into the light of its place.</summary>
    public void RefreshMaterials() => _lightMap.RefreshMaterials(_body, _owner.position);

    /// <summary>Gives the figure its proportions and its armour, of which the helmet may be its owner's own.</summary>
    public void Wear(MobPlayer figure, NetworkMsgPlayerAppearancePlayer look)
    {
        figure.Wear(look);
        figure.SetEquipedArmor(ArmorPart.Helmet, _owner.FindHelmet(look.helmet));
    }

    private void ReleaseModels()
    {
        ItemMobsManager.Release(playerMob);
        ItemHumansManager.ReleaseHuman(modernMob);
        deformationMob?.Remove();
        deformationMob = null;
        playerMob = null;
        modernMob = null;
        _lightMap.ForgetMaterials();
    }

    // Each of the five answers how tall the model is, or null if the catalogues don't have it.
    private float? BuildHuman(NetworkMsgPlayerAppearanceModern look)
    {
        modernMob = ItemHumansManager.GetItemHuman(look.modelName)?.GetUnusedHuman(_body);
        if (modernMob == null)
            return null;
        modernMob.forward = _owner.rotationYaw.Forward;
        if (_owner.isOnRail)
            modernMob.SetIsSitting();
        else
            modernMob.SetEquipedRiding(look.mobRiding, look.mobRidingSkin);
        return VEConfiguration.humanPlayerHeight + (modernMob.IsRiding ? SaddleRise(look.mobRiding) : 0);
    }

    private float? BuildFigure(NetworkMsgPlayerAppearancePlayer look)
    {
        var figure = (MobPlayer)Borrow(ItemMobsManager.GetMeta<MobPlayer>(), look.skin)!;
        Wear(figure, look);
        DressBack(figure, look.cape, look.banner);
        var growth = (figure.ScaleB.Y + figure.ScaleL.Y - 2) * MobHuman.LimbLength + (figure.ScaleH.Y - 1) * HeadLength;
        return figure.meta.totalHeight + growth + Mount(figure, look.mobRiding, look.mobRidingSkin);
    }

    private float? BuildBiped(NetworkMsgPlayerAppearanceHuman look)
    {
        if (ItemMobsManager.GetMeta(look.mob) is not { } kind || !kind.type.IsAssignableTo(typeof(MobHuman)))
            return null;
        var biped = (MobHuman)Borrow(kind, look.skin)!;
        DressBack(biped, look.cape, look.banner);
        return kind.totalHeight + Mount(biped, look.mobRiding, look.mobRidingSkin);
    }

    private float? BuildCreature(NetworkMsgPlayerAppearanceOthers look) =>
        Borrow(ItemMobsManager.GetMeta(look.mob), look.skin)?.meta.totalHeight;

    private float? BuildCustomBody(NetworkMsgPlayerAppearanceOthers look)
    {
        deformationMob = _owner.FindCustomBody(look.skin)?.CreateDeformation(_body);
        deformationMob?.motor.SetHeadDirectionImmediately(_owner.headDirection);
        return deformationMob?.GetTotalHeight();
    }

    private MobBaseMoveable? Borrow(ItemMob? kind, string? skin)
    {
        playerMob = kind?.GetMoveable(_body);
        playerMob?.skinTextureName = skin;
        playerMob?.motor.SetHeadDirectionImmediately(_owner.headDirection);
        return playerMob;
    }

    /// <summary>Answers how much taller it has become. Carts and chairs take no mount.</summary>
    private float Mount(MobHuman rider, string? mount, string? skin)
    {
        if (_owner.isOnRail || _owner.IsSitDown)
        {
            rider.motor.isRiding = !_owner.isOnRail;
            return 0;
        }
        rider.SetEquipedRiding(mount, skin);
        return rider.motor.isRiding ? SaddleRise(mount) : 0;
    }

    private static float SaddleRise(string? mount) => ItemMobsManager.GetMeta(mount)!.asRidingSaddlePos.Y - SaddleSink;

    /// <summary>There is room for one of the two, and the cape comes first.</summary>
    internal void DressBack(MobHuman biped, string? cape, string? banner)
    {
        if (cape?.StartsWith(ItemCraftedCapesManager.NamePrefix) == true)
            biped.SetEquipedRemoteCape(_owner.FindCraftedCape(cape));
        else
            biped.SetEquipedCape(cape);
        biped.SetEquipedBanner(string.IsNullOrEmpty(cape) ? banner : null);
    }
}
