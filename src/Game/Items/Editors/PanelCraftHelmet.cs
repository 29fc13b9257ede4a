namespace Quorvanel;

/// <summary>The editor for helmets, which are built around a head.</summary>
public sealed class PanelCraftHelmet : PanelCraftWearable
{
    private static readonly Vector3i _headSize = new(8, 8, 8);

    /// <summary>The sides of the head. A click on an edge counts for the side that comes first here.</summary>
    private static readonly Vector3i[] _sides =
        [Vector3i.left, Vector3i.right, Vector3i.back, Vector3i.forward, Vector3i.down, Vector3i.up];

    protected override string[] WardrobePage => ["2"];

    protected override Vector2 FirstView => new(22, 35);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        InitPanelCraftWithPreview<PanelCraftToolsWithDummy>();
    }

    protected override void RefreshCraftedItemBoundary()
    {
        var size = _headSize * (IsHD ? 2 : 1);
        var min = new Vector3i(-size.x / 2, -size.y, -size.z / 2);
        RefreshCollisionBoundary(min, min + size, boldEvery: 0, Enum.GetValues<VEBoxSide>());
        Dummy.Show(_boundary_collision, _headSize, net: new(0, 0), outerNet: new(32, 0));
    }

    protected override Vector3i HandleIntesectedPoint(Vector3 entry, Vector3 exit)
    {
        var fromMiddle = entry - _boundary_collision.Center;
        return Vector3i.Floor(entry + _sides.MaxBy(side => Vector3.Dot(side, fromMiddle)) * 0.5f);
    }

    /// <summary>The box has room around the head for the helmet.</summary>
    protected override Bounds GetBounds() =>
        IsPreviewing ? base.GetBounds() : base.GetBounds().Union(CollisionBounds.Grow(CollisionBounds.Size.X / 4));

    protected override void OnShowPreview()
    {
        base.OnShowPreview();
        ShowFigure().AttachItemToHead(_root_item);
        ItemCraftedHelmet.PoseOnHead(VoxelSize).ApplyTo(_root_item);
    }
}
