using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>
/// The light of a chunk's cells and of the adjacent ones. Each cell is packed into 16 bits in such a way that the light of
/// four cells can be added in one operation.
/// </summary>
internal sealed class LitCells
{
    public const int StepY = 1, StepX = Chunk.SizeY + 2, StepZ = StepX * (Chunk.SizeX + 2);

    private const int Run = Chunk.SizeY;
    private const int BlockLightShift = 6;
    private const int SolidShift = 12;

    private readonly ushort[] _cells = new ushort[StepZ * (Chunk.SizeZ + 2)];

    public ReadOnlySpan<ushort> Cells => _cells;

    public static int ToIndex(BlockPosition pos) => (pos.x + 1) * StepX + (pos.y + 1) * StepY + (pos.z + 1) * StepZ;

    /// <param name="layer">The vertical index of the chunk in the column that the light was calculated for.</param>
    public void Load(LightWindow window, LightField sunLight, LightField blockLight, int layer)
    {
        var here = new Layer(window, sunLight, blockLight, layer);
        var below = new Layer(window, sunLight, blockLight, layer - 1);
        var above = new Layer(window, sunLight, blockLight, layer + 1);
        var at = 0;
        for (var z = LightWindow.Center - 1; z <= LightWindow.Center + Chunk.SizeZ; z++)
        {
            for (var x = LightWindow.Center - 1; x <= LightWindow.Center + Chunk.SizeX; x++, at += StepX)
            {
                var column = LightWindow.ToColumn(x, z);
                _cells[at] = below.Get(column, Run - 1);
                here.CopyRun(column, _cells.AsSpan(at + 1, Run));
                _cells[at + 1 + Run] = above.Get(column, 0);
            }
        }
    }

    public static ushort Pack(Lightmap.Values light) => Pack(light.sunLight, light.artificialLight, light.isTransparent ? 0 : 1);

    /// <summary>
    /// Returns the light colours at the four corners of a face. Each is the average of the cell in front of the face, the two
    /// beside it and the diagonal one. The diagonal cell is left out when both cells beside are solid.
    /// </summary>
    public static Vector128<uint> Average(uint center, Vector128<uint> side1, Vector128<uint> side2, Vector128<uint> across)
    {
        var areOfThree = Vector128.Equals((side1 & side2) >> SolidShift, Vector128<uint>.One);
        var sum = Vector128.Create(center) + side1 + side2 + Vector128.AndNot(across, areOfThree);
        // The factors for one third and one quarter, in units of 1 / 512.
        var share = Vector128.ConditionalSelect(areOfThree, Vector128.Create(171u), Vector128.Create(128u));
        var sun = (sum & Vector128.Create(63u)) * share >> 9;
        var block = (sum >> BlockLightShift & Vector128.Create(63u)) * share >> 9;
        return (sun | block << 8) * 17 | Vector128.Create(0xFF000000);
    }

    public static Color32 ToColor(ushort cell) => ToColor(cell & 15, cell >> BlockLightShift & 15);

    /// <summary>
    /// Stores sunlight in the red channel and lamplight in the green one. The shader mixes them according to the time of day.
    /// </summary>
    public static Color32 ToColor(int sunLight, int blockLight) =>
        Unsafe.BitCast<uint, Color32>((uint)(sunLight | blockLight << 8) * 17 | 0xFF000000);

    private static ushort Pack(int sun, int block, int solid) => (ushort)(sun | block << BlockLightShift | solid << SolidShift);

    private static Vector128<ushort> Pack(Vector128<ushort> sun, Vector128<ushort> block, Vector128<ushort> solid) =>
        sun | block << BlockLightShift | solid << SolidShift;

    private readonly ref struct Layer(LightWindow window, LightField sunLight, LightField blockLight, int layer)
    {
        private readonly ReadOnlySpan<byte> _sun = sunLight.GetLayer(layer);
        private readonly ReadOnlySpan<byte> _block = blockLight.GetLayer(layer);
        private readonly ReadOnlySpan<ushort> _solid = window.GetSolid(layer);

        public ushort Get(int column, int place) =>
            Pack(_sun[column * Run + place], _block[column * Run + place], _solid[column] >> place & 1);

        public void CopyRun(int column, Span<ushort> cells)
        {
            var sun = Vector128.Create(_sun.Slice(column * Run, Run));
            var block = Vector128.Create(_block.Slice(column * Run, Run));
            var solid = CellRun.Spread(_solid[column]) & Vector128<byte>.One;
            Pack(Vector128.WidenLower(sun), Vector128.WidenLower(block), Vector128.WidenLower(solid)).CopyTo(cells);
            Pack(Vector128.WidenUpper(sun), Vector128.WidenUpper(block), Vector128.WidenUpper(solid)).CopyTo(cells[(Run / 2)..]);
        }
    }
}
