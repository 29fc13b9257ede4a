namespace Quorvanel;

/// <content>How he looks, from where he is seen, and how large his body is.</content>
public partial class LocalPlayer
{
    /// <summary>The view that he has chosen, to which he comes back after a death.</summary>
    private AngleOfView _prevAov;

    public AngleOfView Aov { get; private set; }

    /// <summary>The field of view of the camera that draws his hand.</summary>
    public float wcFov
    {
        get => rig.fpvController.wcFov;
        set => rig.fpvController.wcFov = value;
    }

    public Vector3 TpvControllerDeadAngle => _tpvController.MobPlayerDeadAngle;

    public override ICraftedWear CraftedWear => OwnCraftedWear.Instance;

    private static bool HasUsualBody =>
        NetworkRoom.logic is { status: GameStatus.Playing or GameStatus.Summary, Rules.HasEqualBodies: true };

    /// <summary>In first person its lines would hang before his eyes.</summary>
    protected override float ParachuteRaise => IsThirdPerson ? 0 : 1.2f;

    private bool IsThirdPerson => Aov != AngleOfView.FirstPerson;

    /// <summary>Takes his id, his name and what his armour is worth from the player's data.</summary>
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

    /// <summary>Like the other appearances, it shows with the next <see cref="RefreshPlayerModel"/>.</summary>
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

    /// <summary>Goes on to the next view: from within, from behind, from the front.</summary>
    public void SwitchAngleOfView()
    {
        if (IsKilled)
            return;
        _prevAov = Aov == AngleOfView.FromFront ? AngleOfView.FirstPerson : Aov + 1;
        SetAngleOfView(_prevAov, refreshModel: Aov != AngleOfView.FromBack);
    }

    /// <summary>Lets him see himself, until he chooses another view or is revived.</summary>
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
        if (!IsThirdPerson && _tpvController.active)
            _tpvController.CleanVEComponent();
        _tpvController.active = Disguise.active = IsThirdPerson;
        rig.fpvController.active = !IsThirdPerson;
        if (IsThirdPerson && appearance != null)
            _tpvController.RefreshPlayerModel(appearance);
        ShowHeldItem();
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
        // Third person circles the head and aims from it. Above a small body there may be a ceiling.
        var headHeight = size.EyeOffset < 0 ? VEConfiguration.humanPlayerEyeHeight + size.EyeOffset : HeadHeight;
        rotationPitch.LocalPosition = new Vector3(0, headHeight, 0);
        if (!IsThirdPerson)
            mcController.mcTransform.LocalPosition = new Vector3(0, size.EyeOffset, 0);
    }

    /// <summary>Whether his body reaches into a box.</summary>
    public bool IsIntersectedWithBox(Vector3 min, Vector3 max) => _motor.GetContactWithBlockPosition(min, max) != null;

    public bool IsIntersectedWithBox(Bounds box) => IsIntersectedWithBox(box.Min, box.Max);

    /// <summary>Whether his body reaches into a cell.</summary>
    public bool IsIntersectedWithBlockPos(Vector3i blockPos) => _motor.GetContactWithBlockPosition(blockPos) != null;

    /// <summary>Makes a gesture or dances, and steps out of himself to see it.</summary>
    public void PlayEmotion(int action_id, bool looped, bool with_weapon)
    {
        if (IsSitDown)
            return;
        LeaveFirstPerson();
        _tpvController.PlayEmotion(action_id, looped, with_weapon);
        AddNetworkMsgAction(new NetworkMsgPlayerPlayEmotion { id = action_id, looped = looped, with_weapon = with_weapon });
    }

    /// <summary>Shows a sign above his head. From within he does not see it himself.</summary>
    public void PlayEmoji(VEEmoji emoji)
    {
        if (IsThirdPerson)
            _tpvController.PlayEmoji(emoji);
        AddNetworkMsgAction(new NetworkMsgPlayerPlayEmoji { id = emoji.id });
    }

    /// <summary>A hider has no arm: from within he sees a sample of his block in its place.</summary>
    private void ShowHeldItem()
    {
        if (IsThirdPerson)
            _tpvController.RefreshPlayerModelItem(equipedItem);
        else
            rig.fpvController.RefreshPlayerModelItem(equipedItem ?? DisguiseItem);
    }
}
