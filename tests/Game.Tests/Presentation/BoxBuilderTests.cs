/*
 * Checks the geometry that the box builder produces: the winding of its triangles, the texture
 * coordinates of a skin box and the shading of corners. The tests add faces to the builder and
 * read either its raw arrays or the finished mesh. Faces add up within one builder, four corners
 * each, so corner n of a face is at face * 4 + n.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

public sealed class BoxBuilderTests
{
    private readonly VEBoxBuilder _builder = new();

    [Fact]
    public void EveryFaceIsClockwiseSeenFromWhereItsNormalPoints()
    {
        var max = new Vector3(1, 2, 3);
        foreach (var side in Enum.GetValues<VEBoxSide>())
            _builder.BuildBoxFace(-max, max, Rect.One, side, doubleFace: true, mirror: false);

        var (corners, normals) = (_builder.Vertices, _builder.Normals);
        // Six sides, each built double, give 12 faces and 48 corners.
        Assert.Equal(12 * 4, corners.Length);
        foreach (var triangle in _builder.Indices.Chunk(3))
        {
            var first = corners[triangle[0]];
            // The cross product of two edges turns round when two corners are swapped, so it
            // equals the stored normal only if the winding is right.
            var facing = Vector3.Cross(corners[triangle[1]] - first, corners[triangle[2]] - first);
            Assert.Equal(normals[triangle[0]], Vector3.Normalize(facing));
        }
    }

    /// <summary>
    /// The skin is 64 pixels wide, so a side of 8 pixels covers 0.125. The first row reads pixels
    /// 24 to 32. In the mirrored rows left is greater than right, which turns the picture round.
    /// </summary>
    [Theory]
    [InlineData(0, false, 0.375f, 0.5f, 0.75f)]
    [InlineData(2, false, 0, 0.125f, 0.75f)]
    [InlineData(2, true, 0.375f, 0.25f, 0.75f)]
    [InlineData(3, true, 0.125f, 0, 0.75f)]
    [InlineData(5, false, 0.25f, 0.375f, 0.875f)]
    public void AHeadTakesItsSidesFromTheSkin(int face, bool mirror, float left, float right, float bottom)
    {
        var head = _builder.BuildSkinBox(Vector3.Zero, Vector3.One, new Rect(0, 48, 32, 16), 8, 8, 8, 64, 64, false, mirror);

        Assert.Equal(new Vector2(left, bottom), head.Vertices[face * 4].Uv);
        Assert.Equal(new Vector2(right, bottom + 0.125f), head.Vertices[face * 4 + 2].Uv);
    }

    [Fact]
    public void OcclusionCountsOnlyWhileEachCornerHasIt()
    {
        _builder.BuildBoxFace(Vector3.Zero, Vector3.One, Rect.One, VEBoxSide.Top, doubleFace: false, mirror: false);
        _builder.AddVertexOA(false, false, true);
        _builder.AddVertexOA(true, false, false);
        _builder.AddVertexOA(false, true, true);
        _builder.AddVertexOA(true, true, true);
        // The brightness rises in steps of 48 from 110. The third flag alone does not lift a
        // corner above the lowest step.
        Assert.Equal([110, 158, 206, 255], _builder.CreateMesh().Vertices.ToArray().Select(corner => (int)corner.Color.R));

        _builder.CreateSecondFace();

        // The four shading values no longer cover all corners once the second face is there, so
        // they are dropped as a whole and the mesh is white.
        Assert.Null(_builder.OAColors);
        Assert.All(_builder.CreateMesh().Vertices.ToArray(), corner => Assert.Equal(Color32.White, corner.Color));
    }
}
