using Joint = Quorvanel.DeformationShape.Joint;

namespace Quorvanel;

/// <summary>
/// The editor for custom bodies. It edits one part at a time, within a box that can grow and that shows the part's joints.
/// </summary>
public sealed class PanelCraftDeformation : PanelCraftWithPreview
{
    /// <summary>Half the width of a joint's marker, in voxels of the normal resolution.</summary>
    private const float HalfMarkerSize = 0.4f;

    /// <summary>The distance between a marker and the surface of the part, in voxels.</summary>
    private const float MarkerLift = 0.04f;

    private static readonly Color32 _markerColor = new(26, 230, 26), _chosenMarkerColor = new(230, 26, 26);

    private LineRenderer _markers = null!;
    private Action? _removePreview;

    /// <summary>The body to edit. It has to be set before the editor is shown.</summary>
    public ItemDeformationLocal DeformationCrafted { get; set; } = null!;

    public BodyPartEnum CraftingBodyPart { get; private set; }

    public bool Is4Legs => DeformationCrafted.DeformationData.is_4_legs;

    public DeformationShape Shape => new(DeformationCrafted.DeformationData);

    public override ItemCraftedData Data => DeformationCrafted.BodyParts[CraftingBodyPart];

    public override bool IsHD => DeformationCrafted.IsHD();

    protected override bool IsCollisionBoxHollow => true;

    protected override Vector2 FirstView => IsPreviewing ? new(10, 30) : new(25, 35);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        InitPanelCraftWithPreview<PanelCraftDeformationTools>();
        _markers = Guides.CreateLines("Joints", width: 4, Color.White);
        // The front is at -z for joints, but at +z for voxels.
        _markers.Transform.LocalEuler = new Vector3(0, 180, 0);
    }

    public void SelectPart(BodyPartEnum part)
    {
        CraftingBodyPart = part;
        ReCreateChunks();
    }

    public override void SwitchHD()
    {
        foreach (var part in DeformationCrafted.BodyParts.Values)
            part.SwitchDimension(extend: !IsHD);
        DeformationCrafted.DeformationData.is_hd = !IsHD;
        MarkChanged();
        ReCreateChunks();
    }

    /// <param name="delta">One step along one axis.</param>
    public void ScaleDeformationPart(Vector3i delta)
    {
        Shape.Scale(CraftingBodyPart, delta);
        MarkChanged();
        ReCreateChunks();
    }

    public void AdjustJoint(Joint joint, Vector3i delta)
    {
        Shape.Move(joint, delta);
        MarkChanged();
    }

    /// <summary>Replaces the current limb by the mirror image of the opposite one.</summary>
    public void CopyOppositeLimb()
    {
        Data.CopyFromAnother(DeformationCrafted.BodyParts[CraftingBodyPart.Opposite()], flip: true);
        SaveData();
        ReCreateChunks();
    }

    /// <summary>Marks each joint of the part with a square. The selected one is red.</summary>
    public void UpdateJoints(Joint? chosen)
    {
        List<Vector3> ends = [];
        List<Color32> colors = [];
        foreach (var joint in Shape.JointsOf(CraftingBodyPart))
        {
            var middle = Shape.PlaceOf(joint) + joint.Normal * MarkerLift;
            var u = joint.Axes[0] * (HalfMarkerSize * Shape.Resolution);
            var v = joint.Axes[1] * (HalfMarkerSize * Shape.Resolution);
            Vector3[] corners = [middle - u - v, middle - u + v, middle + u + v, middle + u - v];
            foreach (var (index, corner) in corners.Index())
            {
                ends.AddRange(corner, corners[(index + 1) % corners.Length]);
                colors.Add(joint == chosen ? _chosenMarkerColor : _markerColor);
            }
        }
        _markers.SetLines([.. ends], [.. colors]);
    }

    protected override void DoBeforeShown()
    {
        CraftingBodyPart = BodyPartEnum.Head;
        base.DoBeforeShown();
    }

    protected override void RefreshCraftedItemBoundary() =>
        RefreshCollisionBoundary(Data.min_block, Data.max_block, boldEvery: 0, VEBoxSide.Bottom, VEBoxSide.Back, VEBoxSide.Left);

    /// <summary>New voxels are placed on the floor and on the two walls with the grid.</summary>
    protected override Vector3i HandleIntesectedPoint(Vector3 entry, Vector3 exit)
    {
        var aboveGrid = exit - Data.min_block;
        var isOnGrid = MathF.Min(aboveGrid.Y, MathF.Min(aboveGrid.X, aboveGrid.Z)) < 0.5f;
        return isOnGrid ? Vector3i.Max(Vector3i.Floor(exit), Data.min_block) : Data.max_block;
    }

    protected override void OnShowPreview()
    {
        SaveData();
        _root_item.GameObject.IsActive = false;
        _removePreview = DeformationCrafted.ShowInPreview(Events.Camera.Transform, _root_preview);
    }

    protected override void CleanPreviewModels()
    {
        base.CleanPreviewModels();
        _removePreview?.Invoke();
        _removePreview = null;
    }

    protected override void SaveData() => DeformationCrafted.SaveToDisk();

    protected override void SaveWithIcon()
    {
        SetIsPreviewing(true);
        DeformationCrafted.SaveIcon(Events.Camera);
        if (DeformationCrafted.BodyParts.Values.Any(part => part.IsTooDetailed))
            PanelPopupOk.Refuse(VELocalization.Get("crafted_too_detailed"));
    }

    protected override void ShowNextPanel() => PanelsManager.ShowUIPanel<PanelProfile>(["0", $"{ModelType.CustomBody}"]);
}
