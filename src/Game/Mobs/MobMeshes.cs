using System.Runtime.InteropServices;

namespace Quorvanel;

/// <summary>Builds one mesh for all boxes of a part, and caches it for all creatures of the kind.</summary>
internal static class MobMeshes
{
    /// <summary>
    /// Insets the texture coordinates by this many skin pixels, so that no face shows the edge of its neighbour in the skin.
    /// </summary>
    private const float Inset = 0.02f;

    private static readonly Dictionary<CreaturePart, Mesh> _meshes = new(ReferenceEqualityComparer.Instance);

    /// <summary>Returns the mesh of a part, or null for a part without boxes that only carries others.</summary>
    public static Mesh? Of(CreatureShape shape, CreaturePart part)
    {
        if (part.Boxes.Count == 0)
            return null;
        if (_meshes.TryGetValue(part, out var known))
            return known;
        var vertices = new List<Vertex>();
        foreach (var box in part.Boxes)
            addBox(vertices, shape, box);
        var mesh = new Mesh { Name = part.Name, KeepsData = true };
        mesh.SetVertices(CollectionsMarshal.AsSpan(vertices));
        mesh.AddQuads(0, vertices.Count / 4);
        return _meshes[part] = mesh;
    }

    private static void addBox(List<Vertex> vertices, CreatureShape shape, CreatureBox box)
    {
        var height = box.Height + box.Depth;
        var net = new Rect(box.Net.U, shape.SkinHeight - box.Net.V - height, 2 * (box.Width + box.Depth), height);
        var built = VEBoxBuilder.Instance.BuildSkinBox(
            box.Min, box.Max, net, box.Width, box.Height, box.Depth, shape.SkinWidth, shape.SkinHeight,
            box.IsDoubleSided, box.IsMirrored);
        // With holes in the first layer of their skin, players could be invisible.
        var isSolid = shape.Name == ItemSkin.PlayerKind && box.Growth == 0;
        var inset = new Vector2(Inset / shape.SkinWidth, Inset / shape.SkinHeight);
        for (var first = 0; first < built.VertexCount; first += 4)
            AddFace(vertices, built.Vertices.Slice(first, 4), box.Placement.Matrix, inset, isSolid);
    }

    private static void AddFace(
        List<Vertex> vertices, ReadOnlySpan<Vertex> face, Matrix4x4 placement, Vector2 inset, bool isSolid)
    {
        var isEdgeOfPlane = face[1].Position == face[0].Position || face[1].Position == face[2].Position;
        if (isEdgeOfPlane)
            return;
        var middle = (face[0].Uv + face[2].Uv) / 2;
        foreach (var corner in face)
        {
            vertices.Add(new Vertex(
                Vector3.Transform(corner.Position, placement),
                Vector3.TransformNormal(corner.Normal, placement),
                corner.Uv + Vector2.CopySign(inset, middle - corner.Uv),
                isSolid ? corner.Color with { A = 0 } : corner.Color));
        }
    }
}
