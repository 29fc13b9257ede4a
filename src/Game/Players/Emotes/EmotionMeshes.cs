namespace Quorvanel;

/// <summary>
/// Creates the meshes for emotes from those of the classic figure and its armour. They are cut at waist, elbows and knees, which
/// can then bend.
/// </summary>
internal static class EmotionMeshes
{
    /// <summary>The distance on each side of a joint within which the mesh bends, in texels.</summary>
    private const float BendDistance = 1.5f;

    private const float NeckHeight = 24;

    /// <summary>The bones above and below the joint of each part of the classic figure.</summary>
    private static readonly Dictionary<string, (string Upper, string Lower)> _bonesOfParts = new()
    {
        ["bipedHead"] = ("head", "head"),
        ["bipedHeadwear"] = ("head", "head"),
        ["bipedBody"] = ("low_body", "body"),
        ["bipedRightArm"] = ("right_arm", "low_right_arm"),
        ["bipedLeftArm"] = ("left_arm", "low_left_arm"),
        ["bipedRightLeg"] = ("right_leg", "low_leg_right"),
        ["bipedLeftLeg"] = ("left_leg", "low_left_leg"),
    };

    private static readonly Dictionary<object, SkinnedMesh> _cache = new(ReferenceEqualityComparer.Instance);

    /// <summary>Returns the mesh of the body without clothes, for one of the layouts of skins.</summary>
    public static SkinnedMesh Of(CreatureShape shape) =>
        GetOrCreate(shape, shape.Parts.SelectMany(part => Bend(MobMeshes.Of(shape, part)!, Matrix4x4.Identity, part)));

    /// <summary>Returns the mesh of a piece of armour, from the renderers with which the classic figure wears it.</summary>
    public static SkinnedMesh Of(IReadOnlyList<VERenderer> worn) => GetOrCreate(worn[0].sharedMesh!, worn.SelectMany(renderer =>
    {
        var node = renderer.parent!;
        var placement = Matrix4x4.CreateScale(node.LocalScale) * Matrix4x4.CreateFromQuaternion(node.LocalRotation)
            * Matrix4x4.CreateTranslation(node.LocalPosition);
        return Bend(renderer.sharedMesh!, placement, PlayerShapes.Wide[node.Parent!.Name]);
    }));

    private static SkinnedMesh GetOrCreate(object source, IEnumerable<(Vertex Vertex, int Bone)> corners)
    {
        if (_cache.TryGetValue(source, out var known))
            return known;
        var all = corners.ToList();
        return _cache[source] = new SkinnedMesh([.. all.Select(corner => corner.Vertex)], [.. all.Select(corner => corner.Bone)]);
    }

    /// <param name="placement">The transformation from the mesh to the part of the figure that wears it.</param>
    private static IEnumerable<(Vertex, int)> Bend(Mesh mesh, Matrix4x4 placement, CreaturePart part)
    {
        var upper = EmotionArmature.GetBoneIndex(_bonesOfParts[part.Name].Upper);
        var lower = EmotionArmature.GetBoneIndex(_bonesOfParts[part.Name].Lower);
        var (upperOrigin, lowerOrigin) = (EmotionArmature.PositionOf(upper), EmotionArmature.PositionOf(lower));
        var jointHeight = EmotionArmature.PositionOf(Math.Max(upper, lower)).Y;
        var distance = BendDistance * EmotionArmature.TexelSize;

        var pivot = part.Placement.Point with { Y = NeckHeight - part.Placement.Point.Y };
        var toFigure = placement * Matrix4x4.CreateTranslation(pivot) * Matrix4x4.CreateScale(EmotionArmature.TexelSize);
        return TrianglesOf(mesh, toFigure)
            .SelectMany(polygon => Cut(polygon, jointHeight + distance))
            .SelectMany(polygon => Cut(polygon, jointHeight - distance))
            .SelectMany(Fan)
            .Select(vertex => vertex.Position.Y > jointHeight
                ? (vertex with { Position = vertex.Position - upperOrigin }, upper)
                : (vertex with { Position = vertex.Position - lowerOrigin }, lower));
    }

    private static IEnumerable<Vertex[]> TrianglesOf(Mesh mesh, Matrix4x4 placement)
    {
        var vertices = Array.ConvertAll(mesh.Vertices.ToArray(), vertex => vertex with
        {
            Position = Vector3.Transform(vertex.Position, placement),
            Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, placement)),
        });
        var indices = mesh.TrianglesOf(0).ToArray();
        if (placement.GetDeterminant() < 0)
            Array.Reverse(indices);
        return indices.Select(index => vertices[index]).Chunk(3);
    }

    /// <summary>Cuts a polygon at a height, and returns the part above and the part below it.</summary>
    private static Vertex[][] Cut(Vertex[] polygon, float height)
    {
        List<Vertex> above = [], below = [];
        for (var i = 0; i < polygon.Length; i++)
        {
            var (start, end) = (polygon[i], polygon[(i + 1) % polygon.Length]);
            (start.Position.Y > height ? above : below).Add(start);
            if (start.Position.Y > height == end.Position.Y > height)
                continue;
            var share = (height - start.Position.Y) / (end.Position.Y - start.Position.Y);
            var crossing = start with
            {
                Position = Vector3.Lerp(start.Position, end.Position, share),
                Uv = Vector2.Lerp(start.Uv, end.Uv, share),
            };
            above.Add(crossing);
            below.Add(crossing);
        }
        return [[.. above], [.. below]];
    }

    private static IEnumerable<Vertex> Fan(Vertex[] polygon) =>
        Enumerable.Range(2, Math.Max(0, polygon.Length - 2))
            .SelectMany(last => new[] { polygon[0], polygon[last - 1], polygon[last] });
}
