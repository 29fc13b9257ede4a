/*
 * Checks the block registry and what is made of it: packed cell data, light, tiles, subtypes,
 * visible quads, placing and shadows. Theories name their cells as strings, which TestBlocks.Named
 * turns into cells; using TestBlocks also fills the registry. The mesh and shadow tests check
 * counts and coordinates without a scene.
 */
namespace Quorvanel.Game.Tests;

public class BlocksTests
{
    [Fact]
    public void WritingOnePartOfACellKeepsTheOthers()
    {
        // Direction takes bits 4 and 5: Left sets both, so 0x4B becomes 0x7B.
        var cell = new DataBlock(1, 0x4B) { direction = BlockDirection.Left };
        Assert.Equal(0x7B, cell.data);
        // Only the low four bits of a subtype are stored: 0x14 ends as 4.
        cell.subId = 0x14;
        Assert.Equal(0x74, cell.data);
        cell.upsideDown = false;
        Assert.Equal(0x34, cell.data);
        // The upper value fills the high four bits and stops at 15, so 20 gives 0xF; the low four
        // bits end as 0.
        cell.upperValue = 20;
        Assert.Equal(0xF0, cell.data);
    }

    [Fact]
    public void AnUnknownIdIsLikeAir()
    {
        var unknown = new DataBlock(63, 0xFF);
        Assert.Null(unknown.block);
        Assert.True(unknown is { isTransparent: true, isSolid: false, alpha: 0, glow: 0 });
    }

    [Theory]
    [InlineData(nameof(TestBlocks.Stone), false, Block.SolidAlpha)]
    [InlineData(nameof(TestBlocks.Furnace), false, Block.SolidAlpha)]
    [InlineData(nameof(TestBlocks.Spawner), true, Block.HalfSolidAlpha)]
    [InlineData(nameof(TestBlocks.Water), true, Block.HalfSolidAlpha)]
    [InlineData(nameof(TestBlocks.RedGlass), true, Block.AirAlpha)]
    public void LightKnowsWhatStopsIt(string name, bool isTransparent, byte alpha)
    {
        var cell = TestBlocks.Named(name);
        Assert.Equal((isTransparent, alpha), (cell.isTransparent, cell.alpha));
    }

    [Fact]
    public void NoBlockOfOldMapsIsForgotten() =>
        Assert.InRange(BlocksManager.blockTable.Count(subTypes => subTypes != null), 217, 256);

    [Fact]
    public void EveryFaceHasItsTile()
    {
        var faces = BlocksManager.blockTable.SelectMany(subTypes => subTypes ?? [])
            .SelectMany(block => block.faces, (block, face) => (block.name, face));
        // This rectangle marks a missing tile, so that no coordinates need to be written here.
        var missing = new Face("").uvRect;
        Assert.Empty(faces.Where(entry => entry.face.uvRect == missing).Select(entry => entry.name).Distinct());
    }

    [Fact]
    public void EveryTexturePackIsShipped() =>
        Assert.All(AtlasesManager.AtlasMetas, atlas =>
            Assert.Equal(32 * atlas.resolution, Resources.Texture($"Atlas/{atlas.name}/TexturesAtlas")!.Width));

    [Fact]
    public void SubTypesBeyondTheLastBeginAgain()
    {
        var stones = BlocksManager.blockTable[BlockId.Stone]!;
        // Length + 1 wraps round to index 1. The sum must still fit in the four bits of a subtype.
        Assert.Equal("Granite", new DataBlock(BlockId.Stone) { subId = stones.Length + 1 }.block!.name);
        Assert.Equal("Light Gray Wool", new DataBlock(35, 8).block!.name);
    }

    /// <summary>
    /// Two full cubes have 12 quads. Both touching faces go for 10, one for 11 and none for 12. Red
    /// and black glass share id 95 and lose both.
    /// </summary>
    [Theory]
    [InlineData(nameof(TestBlocks.Stone), nameof(TestBlocks.Stone), 10)]
    [InlineData(nameof(TestBlocks.Stone), nameof(TestBlocks.Glass), 11)]
    [InlineData(nameof(TestBlocks.Glass), nameof(TestBlocks.RedGlass), 12)]
    [InlineData(nameof(TestBlocks.RedGlass), nameof(TestBlocks.BlackGlass), 10)]
    [InlineData(nameof(TestBlocks.Water), nameof(TestBlocks.Lava), 10)]
    [InlineData(nameof(TestBlocks.Water), nameof(TestBlocks.Stone), 11)]
    public void TwoNeighboursShowOnlyWhatCanBeSeen(string left, string right, int quads)
    {
        var (a, b) = (TestBlocks.Named(left), TestBlocks.Named(right));
        var mesh = new MeshBuilder();
        Build(mesh, a, DataBlock.empty, b);
        Build(mesh, b, a, DataBlock.empty);
        Assert.Equal(quads, mesh.quads.count);

        // Only the X neighbours vary; with empty cells along Y and Z the other four faces are
        // always drawn.
        static void Build(MeshBuilder mesh, DataBlock cell, DataBlock before, DataBlock after)
        {
            var builder = cell.block!.builder;
            builder.BuildX(mesh, cell, default, before, after);
            builder.BuildY(mesh, cell, default, DataBlock.empty, DataBlock.empty);
            builder.BuildZ(mesh, cell, default, DataBlock.empty, DataBlock.empty);
        }
    }

    [Fact]
    public void AFurnaceLooksAtWhoPlacesIt()
    {
        var map = new Map();
        Assert.Equal(
            BlockDirection.Backward, TestBlocks.Furnace.block!.controller.Create(map, Vector3i.zero,
                BlockDirection.Backward).direction);
        Assert.Equal(0, TestBlocks.Stone.block!.controller.Create(map, Vector3i.zero, BlockDirection.Backward).data);
    }

    [Fact]
    public void AShadowIsCutAtTheEdgeOfTheBlock()
    {
        // The block covers x and z from 3 to 4, the shadow x 3.5 to 5.5 and z 2 to 4. The overlap
        // takes 0.5 of the shadow's 2 in x, hence width 0.25, and starts halfway along z, hence
        // 0.5.
        var shadow = BlockCollider.CalcShadowMap(5, new Rect(3, 3, 1, 1), new Rect(3.5f, 2, 2, 2))!.Value;
        Assert.Equal((3.5f, 4f, 3f, 4f), (shadow.xMin, shadow.xMax, shadow.zMin, shadow.zMax));
        Assert.Equal(new Rect(0, 0.5f, 0.25f, 0.5f), shadow.uvRect);
        // This shadow starts at x 4, where the block ends; touching edges give no overlap.
        Assert.Null(BlockCollider.CalcShadowMap(5, new Rect(3, 3, 1, 1), new Rect(4, 2, 2, 2)));
    }
}
