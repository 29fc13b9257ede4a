namespace Quorvanel;

/// <summary>The editor for weapons, which are built on a plane through their middle, and for the way they are held.</summary>
public sealed class PanelCraftWeapon : PanelCraftWearable
{
    private const float MinArm = 0.01f, MaxArm = 5;

    /// <summary>Whether the weapon is aimed with both arms.</summary>
    public bool IsGun => Data.yaw == 1;

    protected override string[] WardrobePage => ["1", "2"];

    protected override Vector2 FirstView => IsPreviewing ? new(10, 60) : new(12, 25);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        InitPanelCraftWithPreview<PanelCraftWeaponTools>();
    }

    public void SetIsGun(bool isGun) => Adjust(() => Data.yaw = isGun ? 1 : 0);

    public void AdjustArm(float delta) => Adjust(() => Data.arm_held = Math.Clamp(Data.arm_held + delta, MinArm, MaxArm));

    public void AdjustRotation(int degrees) => Adjust(() => Data.pitch += degrees);

    public void AdjustAnchor(Vector3i delta) => Adjust(() => Data.Anchor += delta);

    /// <summary>Resets the position of the weapon in the hand. The pose of the arm is kept.</summary>
    public void ResetAdjustments() => Adjust(() => ItemCraftedWeapon.ResetGrip(Data));

    protected override void RefreshCraftedItemBoundary() =>
        RefreshCollisionBoundary(Data.min_block with { z = -1 }, Data.max_block with { z = 0 }, boldEvery: 0, VEBoxSide.Back);

    protected override Vector3i HandleIntesectedPoint(Vector3 entry, Vector3 exit) => CellOnPlane(entry);

    protected override void OnShowPreview()
    {
        base.OnShowPreview();
        ShowFigure().AttachItemToHand(_root_item, Data.arm_held);
        ShowGrip();
    }

    private void Adjust(Action change)
    {
        change();
        MarkChanged();
        ShowGrip();
    }

    private void ShowGrip()
    {
        if (Figure is not { } figure)
            return;
        ItemCraftedWeapon.Place(_root_item, Data.Anchor, Data.pitch, VoxelSize);
        figure.motor.isAiming = IsGun;
        figure.motor.heldItemRight = Data.arm_held;
        figure.UpdateMobInPreview(needMovement: false);
    }
}

/// <summary>The tools of the weapon editor. In the preview, they set how the weapon is held.</summary>
public sealed class PanelCraftWeaponTools : PanelCraftToolsWithPreview
{
    private const float ArmStep = 0.25f;
    private const int RotationStep = 5;

    private CraftToggle _toggle_gun = null!;
    private Widget _root_arm = null!;

    /// <summary>The parent of the rows below that for the arm. It moves up when that row is hidden.</summary>
    private Widget _rootGrip = null!;

    private PanelCraftWeapon Editor => (PanelCraftWeapon)_owner;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _toggle_gun = CreateToggle(CreateRow(_root_preview, 0), "IconGun", on =>
        {
            Editor.SetIsGun(on);
            ShowPreviewing();
        });
        _root_arm = CreateRow(_root_preview, 1);
        CreateSteps(_root_arm, "IconArm", way => Editor.AdjustArm(way * ArmStep));

        _rootGrip = CreateRow(_root_preview, 2);
        CreateSteps(CreateRow(_rootGrip, 0), "IconRoll", way => Editor.AdjustRotation(way * RotationStep));
        CreateSteps(CreateRow(_rootGrip, 1), "IconAxisX", way => Editor.AdjustAnchor(Vector3i.right * way));
        CreateSteps(CreateRow(_rootGrip, 2), "IconAxisY", way => Editor.AdjustAnchor(Vector3i.up * way));
        CreateSteps(CreateRow(_rootGrip, 3), "IconAxisZ", way => Editor.AdjustAnchor(Vector3i.forward * way));
        _owner.localizations.Add(CreateButton(CreateRow(_rootGrip, 4), Editor.ResetAdjustments, "IconRefresh"), "reset_text");
    }

    public override void ShowPreviewing()
    {
        base.ShowPreviewing();
        _toggle_gun.IsOn = Editor.IsGun;
        _root_arm.SetActive(!Editor.IsGun);
        _rootGrip.SetWidgetRect(RowRect(_root_preview, Editor.IsGun ? 1 : 2));
    }
}
