namespace Quorvanel;

/// <content>The player's appearance, angle of view and body size.</content>
public partial class LocalPlayer
{
    /// <summary>The view that the player has chosen, which is restored after a death.</summary>
    private AngleOfView _prevAov;

    public AngleOfView Aov { get; private set; }

    public Vector3 TpvControllerDeadAngle => _tpvController.MobPlayerDeadAngle;

    public override Texture? avatar => ItemSkinsManager.GetLocalSkin(ItemSkin.PlayerKind)?.icon;

    public override ICraftedWear CraftedWear => OwnCraftedWear.Instance;

    private static bool HasUsualBody =>
        NetworkRoom.logic is { status: GameStatus.Playing or GameStatus.Summary, Rules.HasEqualBodies: true };

    /// <summary>In first person the parachute is drawn higher, because its lines would hang in front of the camera.</summary>
    protected override float ParachuteRaise => IsThirdPerson ? 0 : 1.2f;

    private bool IsThirdPerson => Aov != AngleOfView.FirstPerson;

    /// <summary>Copies the id, the name and the protection of the armour from the player's data.</summary>
    public void RefreshPlayerProfile()
    {
        identify = VEPlayerData.Identify;
        nickName = VEPlayerData.Name;
        defense = ItemArmor.ReductionOf(
        [
            ItemArmorsManager.GetItemArmor(ArmorPart.Helmet, VEPlayerData.Profile.Helmet),
            ItemArmorsManager.GetItemArmor(ArmorPart.Chestplate, VEPlayerData.Profile.Chestplate),
            ItemArmorsManager.GetItemArmor(ArmorPart.Legs, VEPlayerData.Profile.Legs),
            ItemArmorsManager.GetItemArmor(ArmorPart.Boots, VEPlayerData.Profile.Boots),
        ]);
    }

    /// <summary>
    /// Sets the appearance from the player's profile. It becomes visible with the next <see cref="RefreshPlayerModel"/>.
    /// </summary>
    public void SetAppearanceProfile(bool ignorePet) => appearance = ProfileAppearance.Create(ignorePet) ?? appearance;

    public void SetAppearanceMovingBlock(ItemBlock itemBlock) => appearance = new NetworkMsgPlayerAppearanceMovingBlock
    {
        id = itemBlock.id,
        subId = itemBlock.subId,
        tail = ProfileAppearance.Tail,
    };

    public void SetAppearanceStaticBlock(ItemBlock itemBlock) => appearance = new NetworkMsgPlayerAppearanceStaticBlock
    {
        id = itemBlock.id,
        subId = itemBlock.subId,
        blockPos = FeetCell,
    };

    public void SetAngleOfView(AngleOfView aov, bool refreshModel)
    {
        Aov = aov;
        rig.SetAngleOfView(aov);
        UpdatePlayerColliderAndCameraHeight();
        if (refreshModel)
            RefreshPlayerModel();
    }

    /// <summary>Changes to the next angle of view: first person, from behind, from the front.</summary>
    public void SwitchAngleOfView()
    {
        if (IsKilled)
            return;
        _prevAov = Aov == AngleOfView.FromFront ? AngleOfView.FirstPerson : Aov + 1;
        SetAngleOfView(_prevAov, refreshModel: Aov != AngleOfView.FromBack);
    }

    /// <summary>Changes to third person, until the player chooses another view or is revived.</summary>
    public void LeaveFirstPerson()
    {
        if (!IsThirdPerson)
            SetAngleOfView(AngleOfView.FromBack, refreshModel: true);
    }

    public override void RefreshPlayerModel()
    {
        base.RefreshPlayerModel();
        mcController.ApplySettings();
        UpdatePlayerColliderAndCameraHeight();
        if (IsThirdPerson)
            rig.fpvController.CleanVEComponent();
        else if (_tpvController.active)
            _tpvController.CleanVEComponent();
        _tpvController.active = Disguise.active = IsThirdPerson;
        rig.fpvController.active = !IsThirdPerson;
        if (IsThirdPerson && appearance != null)
            _tpvController.RefreshPlayerModel(appearance);
        ShowHeldItem();
    }

    /// <summary>
    /// Shows the player in other clothes. The figure keeps its pose, its emote and the item in its hand, unless the appearance
    /// needs another figure.
    /// </summary>
    public void ChangeClothes(NetworkMsgPlayerAppearanceData? look)
    {
        appearance = look;
        if (IsThirdPerson && (look == null || !_tpvController.TryChangeModel(look)))
        {
            RefreshPlayerModel();
            return;
        }
        base.RefreshPlayerModel();
        UpdatePlayerColliderAndCameraHeight();
    }

    public override void RefreshPlayerModelItem(VEItem? item)
    {
        if (item == equipedItem)
            return;
        equipedItem = item;
        isAiming = isInputReload = false;
        ShowHeldItem();
    }

    public void UpdatePlayerColliderAndCameraHeight()
    {
        var size = appearance switch
        {
            NetworkMsgPlayerAppearancePlayer figure when !HasUsualBody => BodySize.Of(figure),
            _ => isBlock ? BodySize.Disguise : BodySize.Usual,
        };
        _motor.UpdateCollider(size.Height, size.Radius, size.ClimbsLikeTall);
        // The third-person camera circles the head. For small bodies it starts at their own eyes, because there may be a ceiling
        // above.
        var headHeight = size.EyeOffset < 0 ? VEConfiguration.humanPlayerEyeHeight + size.EyeOffset : HeadHeight;
        rotationPitch.LocalPosition = new Vector3(0, headHeight, 0);
        if (!IsThirdPerson)
            mcController.mcTransform.LocalPosition = new Vector3(0, size.EyeOffset, 0);
    }

    /// <summary>Returns whether the player's body overlaps a box.</summary>
    public bool IsIntersectedWithBox(Vector3 min, Vector3 max) => _motor.GetContactWithBlockPosition(min, max) != null;

    /// <summary>Returns whether the player's body overlaps the block in a cell.</summary>
    public bool IsIntersectedWithBlockPos(Vector3i blockPos) => _motor.GetContactWithBlockPosition(blockPos) != null;

    /// <summary>Plays a gesture or a dance, in third person.</summary>
    public void PlayEmotion(int action_id, bool looped)
    {
        if (IsSitDown)
            return;
        LeaveFirstPerson();
        _tpvController.PlayEmotion(action_id, looped);
        AddNetworkMsgAction(new NetworkMsgPlayerPlayEmotion { id = action_id, looped = looped });
    }

    /// <summary>Shows an emoji above the player's head. In first person it appears in the view, so that one knows it was sent.</summary>
    public void PlayEmoji(VEEmoji emoji)
    {
        if (IsThirdPerson)
            _tpvController.PlayEmoji(emoji);
        else
            rig.fpvController.PlayEmoji(emoji);
        AddNetworkMsgAction(new NetworkMsgPlayerPlayEmoji { id = emoji.id });
    }

    /// <summary>Shows the held item. In first person, a player who is disguised as a block sees that block instead.</summary>
    private void ShowHeldItem()
    {
        if (IsThirdPerson)
            _tpvController.RefreshPlayerModelItem(equipedItem);
        else
            rig.fpvController.RefreshPlayerModelItem(equipedItem ?? DisguiseItem);
    }
}
