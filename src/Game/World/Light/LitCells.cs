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

    /// <param name="layer">The y of the chunk; its x and z are those the light was computed for.</param>
    public void Load(Lightmap lightmap, int layer)
    {
        var sunLight = lightmap.SunLight;
        var blockLight = lightmap.ArtificialLight;
        var bottomY = layer * Chunk.SizeY;
        var at = 0;
        for (var z = Lightmap.Border - 1; z <= Lightmap.Border + Chunk.SizeZ; z++)
        {
            for (var x = Lightmap.Border - 1; x <= Lightmap.Border + Chunk.SizeX; x++, at += StepX)
            {
                var column = Lightmap.ToColumn(x, z);
                var sun = sunLight.GetRun(layer, column);
                var block = blockLight.GetRun(layer, column);
                var solid = LightPlane.Spread(lightmap.GetSolid(layer, column)) & Vector128<byte>.One;
                Pack(Vector128.WidenLower(sun), Vector128.WidenLower(block), Vector128.WidenLower(solid)).StoreUnsafe(ref _cells[at + 1]);
                Pack(Vector128.WidenUpper(sun), Vector128.WidenUpper(block), Vector128.WidenUpper(solid)).StoreUnsafe(ref _cells[at + 9]);
                _cells[at] = Read(lightmap, column, bottomY - 1);
                _cells[at + Chunk.SizeY + 1] = Read(lightmap, column, bottomY + Chunk.SizeY);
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

    private static ushort Read(Lightmap lightmap, int column, int y)
    {
        var solid = lightmap.GetSolid(y >> Chunk.BitsY, column) >> (y & Chunk.MaskY) & 1;
        return (ushort)(lightmap.SunLight.Get(column, y) | lightmap.ArtificialLight.Get(column, y) << BlockLightShift | solid << SolidShift);
    }
}
