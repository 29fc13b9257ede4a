using System.Runtime.InteropServices;

namespace Quorvanel;

/// <summary>Draws the outline of the block or player in view, and the cracks in a block that is being broken.</summary>
public static class VECursor
{
    private const int CrackStages = 10;

    private static readonly Material _ink = new(Shaders.Line) { Color = new Color32(12, 16, 22, 200) };

    private static readonly List<Box> _boxes = [], _outlined = [];
    private static readonly List<Vector3> _edges = [];
    private static LineRenderer _cursor = null!;
    private static MeshRenderer _cracks = null!;
    private static Mesh[] _crackMeshes = [];

    public static void InitVECursor()
    {
        _cursor = VEPersistent.instance.CreateChild<LineRenderer>("Cursor");
        _cursor.Width = 2;
        _cursor.Material = _ink;
        _cracks = VEPersistent.instance.CreateChild<MeshRenderer>("DestructionDegree");
        _crackMeshes = [.. Enumerable.Range(0, CrackStages).Select(CreateCracks)];
        _outlined.Clear();
        ResetCursor();
    }

    public static void ResetCursor() => _cursor.IsVisible = _cracks.IsVisible = false;

    /// <summary>Draws the outline of a block in its current shape.</summary>
    public static void ShowCursor(Map map, DataBlock block, Vector3i pos)
    {
        if (block.block is not { } type)
            return;
        _boxes.Clear();
        type.collider.GetColliders(map, block, pos, _boxes);
        if (_boxes.Count == 0 || type is ThirdPartyModelBlock)
            ShowCursor(type.collider.GetBounds(map, block, pos));
        else
            OutlineBoxes();
    }

    public static void ShowCursor(ChunkDecoration? decoration)
    {
        if (decoration != null)
            ShowCursor(new Bounds(decoration.min, decoration.max));
    }

    /// <summary>Draws the outline of an artifact's voxels, or of its cells if the voxels are unknown.</summary>
    public static void ShowCursorArtifact(Map map, ChunkDecorationArtifact? artifact)
    {
        if (artifact != null && map.artifacts_mesh.GetValueOrDefault(artifact.id)?.for_artifact is { } collision)
            ShowCursor(collision.GetBoundary(artifact.direction).Transform(Matrix4x4.CreateTranslation(artifact.min)));
        else
            ShowCursor(artifact);
    }

    public static void ShowCursor(Bounds bounds)
    {
        _boxes.Clear();
        _boxes.Add(Box.MinMax(bounds.Min, bounds.Max));
        OutlineBoxes();
    }

    /// <summary>
    /// Draws the outline of a player who is disguised as a walking block, which spans the unit cube from the origin of a node.
    /// </summary>
    public static void ShowCursorMovingBlock(Transform container)
    {
        ShowCursor(new Bounds(Vector3.Zero, Vector3.One));
        _cursor.Transform.LocalPosition = container.Position;
        _cursor.Transform.LocalRotation = container.Rotation;
    }

    /// <param name="percent">The progress of breaking the block, from 0 to 1.</param>
    public static void ShowDestructionDegree(Bounds bounds, float percent)
    {
        _cracks.Mesh = _crackMeshes[Math.Clamp((int)(percent * CrackStages), 0, CrackStages - 1)];
        _cracks.Material = BlocksManager.materials[(int)BlockMaterial.Breaking];
        _cracks.Transform.LocalPosition = bounds.Center;
        _cracks.Transform.LocalScale = bounds.Size;
        _cracks.IsVisible = true;
    }

    private static void OutlineBoxes()
    {
        _cursor.IsVisible = true;
        _cursor.Transform.Normalize();
        if (_boxes.SequenceEqual(_outlined))
            return;
        _outlined.Clear();
        _outlined.AddRange(_boxes);
        _edges.Clear();
        BoxOutline.AddEdges(_boxes, _edges);
        _cursor.SetLines(CollectionsMarshal.AsSpan(_edges));
    }

    private static Mesh CreateCracks(int stage)
    {
        var builder = VEBoxBuilder.Instance;
        builder.Clear();
        var tile = AtlasesManager.GetTile($"destroy_stage_{stage}");
        for (var side = VEBoxSide.Front; side <= VEBoxSide.Bottom; side++)
            builder.BuildBoxFace(new Vector3(-0.5f), new Vector3(0.5f), tile, side, doubleFace: false, mirror: false);
        return builder.CreateMesh();
    }
}
