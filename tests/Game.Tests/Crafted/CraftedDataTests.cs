/*
 * Tests the voxel data behind crafted items: addressing, editing, rays, resizing, baking into
 * meshes, collision and the refusal of damaged data. Most tests start from Weapon, which gives 16
 * x 16 x 32 cells from (-8, -8, -16) to (7, 7, 15), split into chunks of 8 x 8 x 8 that stay null
 * while they are empty. Tests of received items encode the data and read it back through
 * CraftedItems, as the bytes of another player would be.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

public sealed class CraftedDataTests
{
    private static readonly Color _red = new(1, 0, 0), _blue = new(0, 0, 1);

    /// <summary>
    /// Each entry spoils one thing in a valid weapon. They rely on a voxel in the lowest corner,
    /// which makes chunk 0 exist, and on a baked mesh of 24 vertices, for which index 24 is just
    /// past the end.
    /// </summary>
    public static TheoryData<string, Action<ItemCraftedData>> Damages => new()
    {
        { "too large", data => data.Create(129, 16, 16) },
        { "another size of its kind", data => data.Create(128, 1, 128) },
        { "no height", data => data.dimension.y = 0 },
        { "shifted box", data => data.min_block.x = int.MinValue },
        { "too few chunks", data => data.chunks = [data.chunks[0]] },
        { "short chunk", data => data.chunks[0]!.pixels = [1] },
        { "chunk in another slot", data => data.chunks[0]!.chunk_index = 9000 },
        { "no palette", data => data.colors = [] },
        { "corner that is missing", data => data.mesh!.indices[5] = 24 },
    };

    [Fact]
    public void VoxelsAreKeptAlongXThenZThenY()
    {
        var data = Weapon();

        Assert.True(data.ToChunkAndLocalPosition(new(7, 7, 15), out var chunk, out var cell));
        Assert.Equal((15, 511), (chunk, cell));
        Assert.True(data.ToChunkAndLocalPosition(new(1, -6, -5), out chunk, out cell));
        // Counted from the lowest corner the cell is (9, 2, 11). That is chunk 1 along x and 1
        // along z, so 1 + 2 * 1 = 3, and within it x = 1, z = 3 and y = 2.
        Assert.Equal((3, 1 + 8 * 3 + 64 * 2), (chunk, cell));
        Assert.Equal(new Vector3i(1, -6, -5), data.ToWorldPosition(chunk, cell));
        Assert.Null(data.AddBlock(new(8, 0, 0), _red));
    }

    /// <summary>
    /// A voxel at the side of its chunk also touches the neighbour there, and one in a corner the
    /// diagonal chunks too, up to 8. In the last case x and z lie at the outer border, where there
    /// is no neighbour, so only y adds one.
    /// </summary>
    [Theory]
    [InlineData(3, 4, 5, 1)]
    [InlineData(0, 4, 5, 2)]
    [InlineData(0, -1, 5, 4)]
    [InlineData(0, 0, 0, 8)]
    [InlineData(-8, 0, 15, 2)]
    public void AnEditReturnsTheChunksThatItTouches(int x, int y, int z, int chunks)
    {
        var data = Weapon();

        Assert.Equal(chunks, data.AddBlock(new(x, y, z), _red)!.Length);
        Assert.Equal(chunks, data.DelBlock(new(x, y, z))!.Length);
        // A chunk goes back to null when its last voxel is removed.
        Assert.All(data.chunks, Assert.Null);
    }

    [Fact]
    public void ARayFindsTheFirstVoxelFromAfarAndEndsWhenItMisses()
    {
        var data = Weapon(new(2, 3, 4), new(2, 3, -16));

        // The negative zeros have a sign but no movement, so the ray must not step along x or y.
        // The cell before the hit may lie outside the box, as z = -17 does here.
        Assert.True(data.Raycast(new Ray(new(2.5f, 3.5f, -900), new(-0f, -0f, 1)), out var hit, out var before));
        Assert.Equal((new Vector3i(2, 3, -16), new Vector3i(2, 3, -17)), (hit, before));
        // The ray enters the row y = 3 at x = 3.4 and crosses to x = 2 before leaving it, so it
        // arrives from the cell beside the voxel and not from above.
        Assert.True(data.Raycast(new Ray(new(22.9f, 23.5f, 4.5f), new(-1, -1, 0)), out hit, out before));
        Assert.Equal((new Vector3i(2, 3, 4), new Vector3i(3, 3, 4)), (hit, before));
        Assert.False(data.Raycast(new Ray(new(0.5f, 0.5f, 40), new(-0f, -0f, -1)), out _, out _));
    }

    [Fact]
    public void DoublingAndHalvingGivesBackTheShapeAndAMirrorImageItsOtherSide()
    {
        var data = Weapon(new(3, -8, 15), new(-1, 0, -3));
        var before = Records.Encode(data.Duplicate());

        data.SwitchDimension(extend: true);
        // Each voxel becomes 2 x 2 x 2 smaller ones, so two become 16, drawn at half the scale.
        Assert.Equal((16, 0.5f), (data.chunks.Sum(chunk => chunk?.pixels_count), data.mesh!.scale));
        Assert.False(data.IsBlank(new(-1, 1, -5)));
        data.SwitchDimension(extend: false);
        Assert.Equal(before, Records.Encode(data.Duplicate()));

        var mirrored = Weapon();
        mirrored.CopyFromAnother(data, flip: true);
        // Mirroring turns x into -x - 1, because cell 0 and cell -1 lie on either side of the
        // middle. Thus 3 becomes -4.
        Assert.Equal((_red, Color.Clear), (mirrored.GetColor(new(-4, -8, 15)), mirrored.GetColor(new(3, -8, 15))));
    }

    [Fact]
    public void ShrinkingCropsAroundTheMiddle()
    {
        var data = Weapon(new(7, 0, 0), new(6, 0, 0));

        // This leaves the columns -7 to 6 and so drops the voxel at 7. The second call adds four
        // columns, 14 + 4 = 18, but does not bring the voxel back.
        data.ResizeMesh(isHD: false, Vector3i.left);
        data.ResizeMesh(isHD: true, Vector3i.right);

        Assert.Equal((18, true, false), (data.dimension.x, data.IsBlank(new(7, 0, 0)), data.IsBlank(new(6, 0, 0))));
    }

    [Fact]
    public void AnImageBecomesAFlatWeapon()
    {
        var image = new Texture(16, 16) { [3, 5] = _blue };
        var data = new ItemCraftedData();

        data.CreateFromTexture(image);

        // Column 3 becomes z and row 5 becomes y = 5 - 8 = -3. The 24 vertices are those of one
        // voxel, so empty pixels add none.
        Assert.Equal((_blue, 24, -45), (data.GetColor(new(0, -3, 3)), data.mesh!.vertices.Length, data.mesh.pitch));
    }

    [Fact]
    public void OnlyFacesTowardsAirAreBakedAndTheirCornersDarkenBesideNeighbours()
    {
        var single = Weapon(Vector3i.zero).CreateItemCraftedMesh()!;
        Assert.Equal((24, 36), (single.vertices.Length, single.indices.Length));
        Assert.Equal((1, 2), (single.Palette!.Width, single.Palette.Height));
        Assert.Equal(new Vector2(0.0625f, 0.53125f), single.uvs[0]);
        Assert.All(single.oa_colors!, shade => Assert.Equal(new Color32(255, 0, 0), shade));

        // Three voxels form a step across the borders of chunks. Only the vertices on its inner edge are shaded.
        var step = Weapon(new(-1, -1, 0), new(0, -1, 0), new(0, 0, 0)).CreateItemCraftedMesh()!;
        var shaded = step.vertices.Where((_, at) => step.oa_colors![at].R < 255).ToArray();
        // Three voxels have 18 faces, and the two contacts hide four of them. Two of the remaining
        // 14 meet at the inner edge, with two vertices each on it.
        Assert.Equal((14 * 4, 4), (step.vertices.Length, shaded.Length));
        Assert.All(shaded, corner => Assert.Equal((0, 0), (corner.X, corner.Y)));
        Assert.Null(Weapon().CreateItemCraftedMesh());
    }

    [Fact]
    public void AnArtifactIsTouchedAtItsVoxelsWhicheverWayItFaces()
    {
        var data = ItemCraftedData.CreateNew(new(32, 16, 16));
        data.Anchor = new(2, 1, 1);
        data.AddBlock(data.min_block, _red);
        data.mesh = data.CreateItemCraftedMesh(isArtifact: true);
        var collision = Records.Decode<ItemCraftedData>(Records.EncodeLZ4(data)).mesh!.for_artifact!;
        const float voxel = 1f / 16;

        Assert.Equal([Box.MinSize(Vector3.Zero, new(voxel))], collision.GetColliders(BlockDirection.Forward, default).ToArray());
        // Turned to the right, the x axis runs down along z, so the voxel ends up at the far end
        // of the second cell. Colliders are relative to their own cell, the boundary to the whole
        // artifact.
        Assert.Equal([Box.MinSize(new(0, 0, 1 - voxel), new(voxel))],
            collision.GetColliders(BlockDirection.Right, Vector3i.forward).ToArray());
        Assert.True(collision.GetColliders(BlockDirection.Right, default).IsEmpty);
        Assert.True(collision.GetColliders(BlockDirection.Right, Vector3i.right).IsEmpty);
        Assert.Equal(new Bounds(new(0, 0, 2 - voxel), new(voxel, voxel, 2)), collision.GetBoundary(BlockDirection.Right));
    }

    /// <summary>
    /// The entries hold delegates, which cannot be serialized when tests are discovered.
    /// </summary>
    [Theory]
    [MemberData(nameof(Damages), DisableDiscoveryEnumeration = true)]
    public void ADamagedItemOfAnotherPlayerIsRefused(string damage, Action<ItemCraftedData> spoil)
    {
        var data = Weapon(new Vector3i(-8, -8, -16));
        data.mesh = data.CreateItemCraftedMesh();
        // The intact weapon has to be accepted first, or a refusal below would prove nothing about
        // the damage.
        Assert.NotNull(CraftedItems.ReadWeapon(1, Records.EncodeLZ4(data)));

        spoil(data);

        Assert.True(CraftedItems.ReadWeapon(1, Records.EncodeLZ4(data)) == null, damage);
    }

    [Fact]
    public void AChessboardOfMillionsOfFacesIsGivenUpEarly()
    {
        var data = ItemCraftedData.CreateNew(Vector3i.one * 128);
        data.Anchor = Vector3i.one * 4;
        data.colors.Add(_red);
        // The lowest bits of x, z and y are combined, so that neighbours always differ. Chunks
        // have an even side, so the pattern continues across their borders.
        var cells = Enumerable.Range(0, 512).Select(cell => (ushort)((cell ^ cell >> 3 ^ cell >> 6) & 1)).ToArray();
        data.chunks = [.. data.chunks.Select((_, slot) => new ItemCraftedDataChunk { chunk_index = slot, pixels = cells })];
        var bytes = Records.EncodeLZ4(data);
        var allocated = GC.GetAllocatedBytesForCurrentThread();

        // Half of the 128^3 cells are filled and each shows six faces, about 6.3 million. The
        // artifact is still read, only without a mesh.
        Assert.Null(CraftedItems.ReadArtifact(bytes)!.mesh);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - allocated, 0, 32 << 20);
    }

    private static ItemCraftedData Weapon(params Vector3i[] voxels)
    {
        var data = ItemCraftedData.CreateNew(ItemCraftedWeapon.Size);
        foreach (var voxel in voxels)
            data.AddBlock(voxel, _red);
        return data;
    }
}
