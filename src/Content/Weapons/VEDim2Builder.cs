using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// Extrudes a part of an image to a thin slab that shows it on both sides, with a wall wherever an opaque texel borders on a
/// transparent one. Rows are counted from the bottom.
/// </summary>
internal sealed class VEDim2Builder(Pixels texture)
{
    /// <summary>
    /// The distance from the edge of a texel at which walls read its colour. Rounding in the mesh file can't reach a
    /// transparent texel then.
    /// </summary>
    private const float WallInset = 0.25f;

    private static readonly (VEBoxSide Side, int X, int Y)[] _walls =
        [(VEBoxSide.Bottom, 0, -1), (VEBoxSide.Top, 0, 1), (VEBoxSide.Left, -1, 0), (VEBoxSide.Right, 1, 0)];

    private readonly List<Vector3> _positions = [];
    private readonly List<Vector3> _normals = [];
    private readonly List<Vector2> _uvs = [];
    private readonly List<int> _triangles = [];

    /// <summary>
    /// Returns the mesh of a part of the image. The part and its margins of empty texels fill a square around the origin,
    /// whose side is the scale.
    /// </summary>
    public MeshData BuildItemMesh(
        int xMin, int yMin, int width, int height, int padL = 0, int padR = 0, int padB = 0, int padT = 0, float scale = 1)
    {
        DoBuildItemMesh(xMin, yMin, width, height, padL, padR, padB, padT, scale);
        return new MeshData([.. _positions], [.. _triangles]) { Normals = [.. _normals], Uvs = [.. _uvs] };
    }

    private void DoBuildItemMesh(int xMin, int yMin, int width, int height, int padL, int padR, int padB, int padT, float scale)
    {
        Clear();
        var cell = new Vector3(scale / (width + padL + padR), scale / (height + padB + padT), scale / 16);
        var min = new Vector3(-scale / 2, -scale / 2, -cell.Z / 2) + cell * new Vector3(padL, padB, 0);
        var max = min + cell * new Vector3(width, height, 1);
        AddFace(min, max, VEBoxSide.Front, new(xMin + width, yMin), new(xMin, yMin + height));
        AddFace(min, max, VEBoxSide.Back, new(xMin, yMin), new(xMin + width, yMin + height));

        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var corner = min + cell * new Vector3(x, y, 0);
                var texel = new Vector2(xMin + x, yMin + y);
                foreach (var wall in _walls.Where(wall => IsOpaque(x, y) && !IsOpaque(x + wall.X, y + wall.Y)))
                    AddFace(corner, corner + cell, wall.Side, texel + new Vector2(WallInset), texel + new Vector2(1 - WallInset));
            }
        }

        bool IsOpaque(int x, int y) =>
            x >= 0 && y >= 0 && x < width && y < height && texture[xMin + x, texture.Height - 1 - yMin - y].Alpha > 0;
    }

    private void Clear()
    {
        _positions.Clear();
        _normals.Clear();
        _uvs.Clear();
        _triangles.Clear();
    }

    /// <summary>Adds a side of a box that shows the texels from a lower left corner to an upper right one.</summary>
    private void AddFace(Vector3 min, Vector3 max, VEBoxSide side, Vector2 from, Vector2 to)
    {
        var first = _positions.Count;
        var quad = BoxQuad.Of(min, max, side);
        var size = new Vector2(texture.Width, texture.Height);
        _triangles.AddRange(first, first + 1, first + 2, first, first + 2, first + 3);
        _positions.AddRange(quad.LowerLeft, quad.UpperLeft, quad.UpperRight, quad.LowerRight);
        _normals.AddRange(Enumerable.Repeat(BoxQuad.NormalOf(side), 4));
        _uvs.AddRange(from / size, new Vector2(from.X, to.Y) / size, to / size, new Vector2(to.X, from.Y) / size);
    }
}
