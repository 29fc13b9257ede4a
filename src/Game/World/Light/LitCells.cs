using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>
/// The light of a chunk's cells and of those one step around it, close together and packed so that the light of four
/// cells can be summed in one addition.
/// </summary>
internal sealed class LitCells
{
    public const int StepY = 1, StepX = Chunk.SizeY + 2, StepZ = StepX * (Chunk.SizeX + 2);

    private const int BlockLightShift = 6;
    private const int SolidShift = 12;

    private readonly ushort[] _cells = new ushort[StepZ * (Chunk.SizeZ + 2)];

    public ushort this[int index] => _cells[index];

    public static int ToIndex(BlockPosition pos) => (pos.x + 1) * StepX + (pos.y + 1) * StepY + (pos.z + 1) * StepZ;

    /// <param name="layer">The height of the chunk in the column that the light was worked out for.</param>
    public void Load(LightWindow window, LightField sunLight, LightField blockLight, int layer)
    {
        var bottomY = layer * Chunk.SizeY;
        var at = 0;
        for (var z = LightWindow.Center - 1; z <= LightWindow.Center + Chunk.SizeZ; z++)
        {
            for (var x = LightWindow.Center - 1; x <= LightWindow.Center + Chunk.SizeX; x++, at += StepX)
            {
                var column = LightWindow.ToColumn(x, z);
                var sun = sunLight.GetRun(layer, column);
                var block = blockLight.GetRun(layer, column);
                var solid = LightField.Spread(window.GetSolid(layer, column)) & Vector128<byte>.One;
                Pack(Vector128.WidenLower(sun), Vector128.WidenLower(block), Vector128.WidenLower(solid)).StoreUnsafe(ref _cells[at + 1]);
                Pack(Vector128.WidenUpper(sun), Vector128.WidenUpper(block), Vector128.WidenUpper(solid)).StoreUnsafe(ref _cells[at + 9]);
                foreach (var y in (ReadOnlySpan<int>)[-1, Chunk.SizeY])
                {
                    _cells[at + 1 + y] = Pack(new Lightmap.Values(
                        window.GetAlpha(column, bottomY + y), sunLight.Get(column, bottomY + y), blockLight.Get(column, bottomY + y)));
                }
            }
        }
    }

    public static ushort Pack(Lightmap.Values light) =>
        (ushort)(light.sunLight | light.artificialLight << BlockLightShift | (light.isTransparent ? 0 : 1 << SolidShift));

    /// <summary>
    /// The colour of a face's corner: the mean of the cell in front of the face, the two beside it and the one across.
    /// No light comes from across when both cells beside are solid.
    /// </summary>
    public static Color32 Average(ushort center, ushort side1, ushort side2, ushort across)
    {
        var sum = center + side1 + side2;
        if ((side1 & side2) >> SolidShift != 0)
            return ToColor((sum & 63) / 3, (sum >> BlockLightShift & 63) / 3);
        sum += across;
        return ToColor((sum & 63) >> 2, (sum >> BlockLightShift & 63) >> 2);
    }

    public static Color32 ToColor(ushort cell) => ToColor(cell & 63, cell >> BlockLightShift & 63);

    /// <summary>Red carries the sunlight and green the block light: what they look like depends on the time of day.</summary>
    public static Color32 ToColor(int sunLight, int blockLight) => new((byte)(sunLight * 17), (byte)(blockLight * 17), 0);

    private static Vector128<ushort> Pack(Vector128<ushort> sun, Vector128<ushort> block, Vector128<ushort> solid) =>
        sun | block << BlockLightShift | solid << SolidShift;
}
