namespace Quorvanel;

/// <summary>
/// Makes the meshes of the emote figure out of those of the player's figure and its armour, by cutting them at the waist,
/// the elbows and the knees.
/// </summary>
internal static class EmotionMeshes
{
    /// <summary>How far to each side of a joint the mesh bends, in texels.</summary>
    private const float BendReach = 1.5f;

    private const float NeckHeight = 24;

    /// <summary>For each part of the player's figure, the bones above and below its joint.</summary>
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

    private static readonly Dictionary<object, SkinnedMesh> _made = new(ReferenceEqualityComparer.Instance);

    /// <summary>The bare body, in one of the layouts of skin.</summary>
    public static SkinnedMesh Of(CreatureShape shape) =>
        Once(shape, shape.Parts.SelectMany(part => Bend(MobMeshes.Of(shape, part)!, Matrix4x4.Identity, part)));

    /// <summary>A piece of armour, from its renderers on a player's figure. Each hangs on a node on a part.</summary>
    public static SkinnedMesh Of(IReadOnlyList<VERenderer> worn) => Once(worn[0].sharedMesh!, worn.SelectMany(renderer =>
    {
        var node = renderer.parent!;
        var placement = Matrix4x4.CreateScale(node.LocalScale) * Matrix4x4.CreateFromQuaternion(node.LocalRotation)
            * Matrix4x4.CreateTranslation(node.LocalPosition);
        return Bend(renderer.sharedMesh!, placement, PlayerShapes.Wide[node.Parent!.Name]);
    }));

    private static SkinnedMesh Once(object source, IEnumerable<(Vertex Vertex, int Bone)> corners)
    {
        if (_made.TryGetValue(source, out var known))
            return known;
        var all = corners.ToList();
        return _made[source] = new SkinnedMesh([.. all.Select(corner => corner.Vertex)], [.. all.Select(corner => corner.Bone)]);
    }

    /// <param name="placement">From the mesh to the part that it is on.</param>
    private static IEnumerable<(Vertex, int)> Bend(Mesh mesh, Matrix4x4 placement, CreaturePart part)
    {
        var upper = EmotionArmature.GetBoneIndex(_bonesOfParts[part.Name].Upper);
        var lower = EmotionArmature.GetBoneIndex(_bonesOfParts[part.Name].Lower);
        var (upperOrigin, lowerOrigin) = (EmotionArmature.PositionOf(upper), EmotionArmature.PositionOf(lower));
        var jointHeight = EmotionArmature.PositionOf(Math.Max(upper, lower)).Y;
        var reach = BendReach * EmotionArmature.TexelSize;

        var pivot = part.Placement.Point with { Y = NeckHeight - part.Placement.Point.Y };
        var toFigure = placement * Matrix4x4.CreateTranslation(pivot) * Matrix4x4.CreateScale(EmotionArmature.TexelSize);
        return TrianglesOf(mesh, toFigure)
            .SelectMany(polygon => Cut(polygon, jointHeight + reach)).SelectMany(polygon => Cut(polygon, jointHeight - reach))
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

    /// <summary>What is above a height and what is below it.</summary>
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
