using System.Numerics;
using System.Text.Json.Nodes;
using static Quorvanel.Content.Model3DImport;

namespace Quorvanel.Content;

internal enum Model3DFaceSide { Front, Back, Right, Left, Top, Bottom }

/// <summary>One face of an imported box.</summary>
internal sealed class Model3DFace
{
    public readonly Model3DFaceSide side;

    /// <summary>
    /// The part of the texture on the face, with v upward. If the end lies before the start, the texture is mirrored.
    /// </summary>
    public readonly (Vector2 Start, Vector2 End) uv;

    /// <summary>The name of a texture variable.</summary>
    public readonly string texture;

    /// <summary>The degrees by which the texture is turned.</summary>
    public readonly int rotation;

    /// <summary>
    /// Reads a face of the box between two corners. These also determine its part of the texture if the JSON does not.
    /// </summary>
    public Model3DFace(string direction, JsonNode? json, Vector3 from, Vector3 to)
    {
        side = SideOf(direction);
        texture = json?["texture"]?.ToString().Replace("#", "") ?? "";
        rotation = (int)Number(json?["rotation"] ?? 0);
        uv = json?["uv"] is { } edges ? ReadUv(edges) : Wrap(Project(from, to));
    }

    private static Model3DFaceSide SideOf(string direction) => direction.ToLowerInvariant() switch
    {
        "down" => Model3DFaceSide.Bottom,
        "up" => Model3DFaceSide.Top,
        "north" => Model3DFaceSide.Back,
        "west" => Model3DFaceSide.Left,
        "east" => Model3DFaceSide.Right,
        _ => Model3DFaceSide.Front,
    };

    /// <summary>Reads the left, top, right and bottom edge, counted from the upper left corner.</summary>
    private static (Vector2, Vector2) ReadUv(JsonNode edges) => (
        new Vector2(Number(edges[0]), Units - Number(edges[3])) / Units,
        new Vector2(Number(edges[2]), Units - Number(edges[1])) / Units);

    private (Vector2, Vector2) Project(Vector3 from, Vector3 to) => side switch
    {
        Model3DFaceSide.Front => (new(to.X, from.Y), new(from.X, to.Y)),
        Model3DFaceSide.Back => (new(from.X, from.Y), new(to.X, to.Y)),
        Model3DFaceSide.Right => (new(from.Z, from.Y), new(to.Z, to.Y)),
        Model3DFaceSide.Left => (new(to.Z, from.Y), new(from.Z, to.Y)),
        Model3DFaceSide.Top => (new(from.X, from.Z), new(to.X, to.Z)),
        _ => (new(from.X, to.Z), new(to.X, from.Z)),
    };

    /// <summary>Moves the part of the texture back into it if the box lies outside its block.</summary>
    private static (Vector2, Vector2) Wrap((Vector2 Start, Vector2 End) part)
    {
        var start = new Vector2(WrapStart(part.Start.X), WrapStart(part.Start.Y));
        var end = start + part.End - part.Start;
        return (start, new Vector2(WrapEnd(end.X), WrapEnd(end.Y)));

        static float WrapStart(float value) => WrapEnd(value < 0 ? value + 1 : value);
        static float WrapEnd(float value) => value > 1 ? value - 1 : value;
    }
}
