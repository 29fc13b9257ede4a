/*
 * Checks how MeshBuilder collects quads and turns them into a mesh, and how the face and light
 * builders fill it. Faces, models and colours are added separately, and ToMesh then makes one part
 * for each material in use. xUnit creates a new instance for every test case, so each starts with
 * an empty builder.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

public class MeshBuilderTests
{
    private static readonly Face _tile = new(BlockMaterial.Standard, new Rect(0.5f, 0.25f, 0.1f, 0.2f));
    private static readonly Face _water = new(BlockMaterial.Water, new Rect(0, 0, 1, 1));
    private static readonly DataBlock _slab = new(44);

    private readonly MeshBuilder _builder = new();

    [Fact]
    public void EveryMaterialInUseGetsAPartOfItsOwn()
    {
        foreach (var face in (Face[])[_water, _tile, _water])
            BoxFaceBuilder.standard.BuildFace(_builder, BoxSide.Front, new BlockPosition(face.materialID, 0, 0), face);
        // Colours are added separately, four for each of the three faces.
        _builder.AddColors(Color32.White, 12);
        var mesh = _builder.ToMesh()!;

        Assert.Equal(2, mesh.SubMeshCount);
        // Parts follow the order of the materials and not of their first use: the one standard
        // quad (6 indices) comes before the two of water (12), though water was built first.
        Assert.Equal((6, 12), (mesh.TrianglesOf(0).Length, mesh.TrianglesOf(1).Length));
        Assert.All(mesh.TrianglesOf(1).ToArray(), corner => Assert.True(mesh.Vertices[corner].Position.X >= _water.materialID));
        var all = Array.ConvertAll(Enum.GetNames<BlockMaterial>(), name => new Material(new Shader { Name = name }));
        Assert.Equal([all[0], all[3]], _builder.GetMaterials(all));

        _builder.Clear();
        Assert.Null(_builder.ToMesh());
    }

    [Fact]
    public void ModelsStandInTheMeshTurnedAndMoved()
    {
        var model = new VEThirdPartyModel
        {
            Textures = [null],
            Indices = [[0, 1, 2, 3]],
            Vertices = [new(0, 0, 1), new(0, 1, 1), new(0.25f, 1, 1), new(0.25f, 0, 1)],
            Normals = [Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ],
            Uvs = new Vector2[4],
        };
        BoxFaceBuilder.standard.BuildFace(_builder, BoxSide.Front, default, _tile);
        _builder.third_party_models.Add(new() { Data = model, LocalPos = new(2, 0, 0), Direction = BlockDirection.Right });
        // This model has no data and must add nothing: the 8 vertices below are 4 of the face and
        // 4 of the first model.
        _builder.third_party_models.Add(new() { Id = 1 });
        _builder.AddColors(Color32.White, 8);
        var mesh = _builder.ToMesh()!;

        Assert.Equal((8, 1, 12), (mesh.VertexCount, mesh.SubMeshCount, mesh.TrianglesOf(0).Length));
        // Vertex 7 is the model's last, (0.25, 0, 1). Turned right about the middle of the cell it
        // becomes (1, 0, 0.75), and moving it by 2 in x gives (3, 0, 0.75).
        Assert.Equal(new Vector3(3, 0, 0.75f), mesh.Vertices[7].Position);
        Assert.Equal(Vector3.UnitX, mesh.Vertices[7].Normal);
    }

    [Theory]
    [InlineData(BoxSide.Front, 0.5f)]
    [InlineData(BoxSide.Left, 0.5f)]
    [InlineData(BoxSide.Top, 1)]
    public void APartOfACellShowsItsPartOfTheTile(BoxSide side, float height)
    {
        var quad = BuildSlab(new BlockPosition(1, 2, 3), side);
        Assert.Equal(new BlockTopology(new BlockPosition(1, 2, 3), side, partial: true), _builder.topology.buffer[quad]);
        var tile = _slab.block!.faces[(int)side].uvRect;
        // The sides show half the height of the tile because the slab fills half the cell, while
        // the top shows all of it.
        Assert.Equal(tile.Y + tile.Height * height, _builder.texCoords.buffer.Skip(quad * 4).Take(4).Max(uv => uv.Y), 1e-6f);
        var corners = _builder.vertices.buffer.AsSpan(quad * 4, 4).ToArray();
        // Clamping leaves a point unchanged only if it is inside the box, here the lower half of
        // cell (1, 2, 3).
        Assert.All(corners, v => Assert.Equal(v, Vector3.Clamp(v, new(1, 2, 3), new(2, 2.5f, 4))));
        // The order of the corners decides which side of a quad is visible, so their cross product
        // must point outward.
        var outward = Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]);
        Assert.Equal(BoxFaceBuilder.normals[(int)side], Vector3.Normalize(outward));
    }

    [Theory]
    [InlineData(BlockDirection.Forward, 0)]
    [InlineData(BlockDirection.Right, 3)]
    [InlineData(BlockDirection.Backward, 2)]
    [InlineData(BlockDirection.Left, 1)]
    public void ATopTurnsItsImageWithTheBlock(BlockDirection dir, int firstCorner)
    {
        BoxFaceBuilder.standard.BuildFaceY(_builder, BoxSide.Top, default, dir, _tile);
        // Only the image turns: the first vertex takes another corner of the tile, while the
        // vertices keep their places, as the next line checks.
        Assert.Equal(_tile.uvs[firstCorner], _builder.texCoords.buffer[0]);
        Assert.Equal(BoxFaceBuilder.standard.vertices[(int)BoxSide.Top], _builder.vertices.Items.ToArray());
    }

    [Fact]
    public void TheLightOfAPartialFaceChangesAlongItsEdges()
    {
        var map = new Map { chunks = { [0] = new Chunk(ChunkPosition.zero) { lightsValues = new byte[Chunk.ArraySize] } } };
        var lights = map.chunks[0]!.lightsValues!;
        for (var x = 4; x <= 6; x++)
        {
            // The upper four bits of a light byte are read as red here. The layer in front of the
            // face gets 15 from y 5 upwards and 7 at y 4.
            for (var y = 4; y <= 6; y++)
                lights[BlockPosition.ToIndex(x, y, 6)] = (byte)(y >= 5 ? 0xF0 : 0x70);
        }

        var cell = new Vector3i(5, 5, 5);
        var quad = BuildSlab(new BlockPosition(5, 5, 5), BoxSide.Front);
        // This colours quads that are already in the builder, so the slab must be built first.
        BlockLightBuilder.Build(_builder, map, cell);
        // At y 5 the values 7 and 15 average to 11, which is 187 of 255. At y 6 it would be 15, so
        // the slab's edge at 5.5 gets 13, which is 221.
        Assert.Equal([187, 221, 221, 187], _builder.colors.Items.ToArray().Skip(quad * 4).Take(4).Select(color => (int)color.R));
    }

    /// <summary>Builds a slab and returns the index of the quad that faces a side.</summary>
    private int BuildSlab(BlockPosition pos, BoxSide side)
    {
        var builder = _slab.block!.builder;
        // The neighbours are default cells, so the slab is built as if nothing stood beside it.
        builder.BuildY(_builder, _slab, pos, default, default);
        builder.BuildX(_builder, _slab, pos, default, default);
        builder.BuildZ(_builder, _slab, pos, default, default);
        // The four vertices of a quad share a normal, so the first match divided by 4 is the
        // quad's index.
        return Array.IndexOf(_builder.normals.Items.ToArray(), BoxFaceBuilder.normals[(int)side]) / 4;
    }
}
