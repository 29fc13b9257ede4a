namespace VoxelEngine;

/// <summary>A cauldron on four legs, full of water. Players stand on it as on a cube.</summary>
public class CauldronBlock : VesselBlock
{
    private const int Side = 0, Rim = 1, Inner = 2;

    /// <summary>
    /// The shape is made of four copies of a wall and of a leg, each turned by 90 degrees. A wall leaves
    /// out the corner on its right.
    /// </summary>
    private static readonly CellShape _shape = new(
    [
        .. Enum.GetValues<BlockDirection>().Select(dir => Make(Box.Pixels(0, 3, 14, 14, 16, 16), Side, Rim, Inner, (BoxSide)dir)),
        .. Enum.GetValues<BlockDirection>().Select(dir => Make(Box.Pixels(0, 0, 13, 3, 3, 16), Side, Side, Side, (BoxSide)dir)),
        Make(Box.Pixels(2, 3, 2, 14, 4, 14), Inner, Inner, Inner, BoxSide.Front),
    ], [Box.MinMax(Vector3.Zero, Vector3.One)]);

    /// <summary>The water surface. The shader moves it less than a lake, because its normals are shorter.</summary>
    private static readonly SheetBuilder _water = new(
        BuildUtils.CreateBoxVertices(Box.Pixels(2, 4, 2, 14, 15.5f, 14))[(int)BoxSide.Top],
        [.. Enumerable.Repeat(new Vector3(0, 0.25f, 0), 4)]);

    public CauldronBlock() : base(_shape)
    {
        faces = [new Face("cauldron_side"), new Face("cauldron_top"), new Face("cauldron_inner")];
        content = (_water, new Face(BlockMaterial.Water, "water_flow"));
    }

    public override bool CanBlockParticle => true;

    public override bool HasFlatTop(DataBlock cell) => true;

    private static ShapePart Make(Box box, int front, int top, int back, BoxSide turn) =>
        new(box) { Images = [front, back, front, front, top, Inner], Turn = turn };
}
