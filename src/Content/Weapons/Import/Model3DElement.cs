/*
 * Turns one JSON box into quads. The constructor reads corners, optional rotation and faces;
 * BuildMesh later passes the faces to a Model3DBuilder, which several elements share. Malformed
 * numbers throw here and are caught in Model3DImport.Parse.
 */
using System.Numerics;
using System.Text.Json.Nodes;
using static Quorvanel.Content.Model3DImport;

namespace Quorvanel.Content;

/// <summary>One box of an imported model, in blocks.</summary>
internal sealed class Model3DElement
{
    /// <summary>
    /// The corners of each side and their positions in its texture: 0 is the minimum of an axis, 1 the maximum.
    /// </summary>
    private static readonly (Vector3 Normal, Vector3[] Corners, Vector2[] Uvs)[] _sides =
    [
        (Vector3.UnitZ, [new(0, 0, 1), new(1, 0, 1), new(1, 1, 1), new(0, 1, 1)], [new(0, 0), new(1, 0), new(1, 1), new(0, 1)]),
        (-Vector3.UnitZ, [new(0, 0, 0), new(0, 1, 0), new(1, 1, 0), new(1, 0, 0)], [new(0, 0), new(0, 1), new(1, 1), new(1, 0)]),
        (Vector3.UnitX, [new(1, 0, 0), new(1, 1, 0), new(1, 1, 1), new(1, 0, 1)], [new(1, 0), new(1, 1), new(0, 1), new(0, 0)]),
        (-Vector3.UnitX, [new(0, 0, 1), new(0, 1, 1), new(0, 1, 0), new(0, 0, 0)], [new(1, 0), new(1, 1), new(0, 1), new(0, 0)]),
        (Vector3.UnitY, [new(0, 1, 0), new(0, 1, 1), new(1, 1, 1), new(1, 1, 0)], [new(1, 1), new(1, 0), new(0, 0), new(0, 1)]),
        (-Vector3.UnitY, [new(0, 0, 0), new(1, 0, 0), new(1, 0, 1), new(0, 0, 1)], [new(0, 0), new(1, 0), new(1, 1), new(0, 1)]),
    ];

    public readonly Vector3 min;
    public readonly Vector3 max;
    public readonly Model3DRotation? rotation;
    public readonly List<Model3DFace> faces = [];

    public Model3DElement(JsonNode json)
    {
        // From JSON units to blocks: 8 becomes 0.5. A missing corner throws a FormatException.
        min = Vector(json["from"]) / Units;
        max = Vector(json["to"]) / Units;
        if (json["rotation"] is JsonObject turn)
            rotation = new Model3DRotation(turn);
        // A box without faces is valid and adds nothing to the mesh.
        foreach (var (direction, face) in json["faces"] as JsonObject ?? [])
            faces.Add(new Model3DFace(direction, face, min, max));
    }

    public void BuildMesh(Model3DBuilder builder)
    {
        foreach (var face in faces)
        {
            // Must come before AddVertex, because it takes the current vertex count as the first
            // index. Skipping an unknown texture here leaves no unused vertices behind.
            if (!builder.AddFace(face.texture))
                continue;
            // The side is used as an index, so _sides must keep the order of Model3DFaceSide.
            var (normal, corners, places) = _sides[(int)face.side];
            foreach (var corner in corners)
            {
                // Each 0 or 1 in the corner picks min or max on its own axis: (1, 0, 1) gives
                // max.X, min.Y, max.Z.
                var point = Vector3.Lerp(min, max, corner);
                builder.AddVertex(rotation?.TurnPoint(point) ?? point);
            }
            var uvs = Array.ConvertAll(places, place => Vector2.Lerp(face.uv.Start, face.uv.End, place));
            builder.AddFaceUvs(uvs[0], uvs[1], uvs[2], uvs[3], face.rotation);
            builder.AddFaceColors();
            // A normal is only turned, never moved by the origin as points are.
            builder.AddFaceNormal(rotation?.TurnDirection(normal) ?? normal);
        }
    }
}

/// <summary>
/// The values serve as vector component indices in TurnDirection, so X, Y, Z must stay 0, 1, 2.
/// </summary>
internal enum Model3DRotationAxis { X, Y, Z }

/// <summary>The rotation of an element about a point, in degrees.</summary>
internal sealed class Model3DRotation(JsonObject json)
{
    public readonly Vector3 origin = json["origin"] is { } point ? Vector(point) / Units : Vector3.Zero;
    public readonly float angle = Number(json["angle"] ?? 0);

    /// <summary>
    /// A missing or unknown axis counts as X.
    /// </summary>
    public readonly Model3DRotationAxis axis = json["axis"]?.ToString().ToLowerInvariant() switch
    {
        "y" => Model3DRotationAxis.Y,
        "z" => Model3DRotationAxis.Z,
        _ => Model3DRotationAxis.X,
    };

    public Vector3 TurnPoint(Vector3 point) => origin + TurnDirection(point - origin);

    public Vector3 TurnDirection(Vector3 direction)
    {
        var about = Vector3.Zero.WithElement((int)axis, 1);
        // By the right-hand rule, 90 degrees about Y turns +Z into +X.
        return Vector3.Transform(direction, Quaternion.CreateFromAxisAngle(about, float.DegreesToRadians(angle)));
    }
}
