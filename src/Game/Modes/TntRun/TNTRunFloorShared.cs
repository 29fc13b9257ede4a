namespace Quorvanel;

/// <summary>The original content of a cell of the top floor.</summary>
/// <param name="isTntBlock">Whether the cell contains TNT, and so belongs to the floor.</param>
/// <param name="floorBlock">The block on top of the TNT.</param>
/// <param name="upperLight">The light above that block.</param>
/// <param name="bottomLight">The light below the TNT.</param>
public readonly record struct TNTRunTemplate(
    bool isTntBlock, DataBlock floorBlock, Lightmap.Values upperLight, Lightmap.Values bottomLight);

/// <summary>The data that all floors of a map share: they are copies of the top floor and its light.</summary>
public sealed class TNTRunFloorShared
{
    public static readonly DataBlock tntBlockData = new(46);

    private const int MinLightBelow = 13;

    /// <summary>The original cells by index, which counts row by row along the x axis.</summary>
    public readonly TNTRunTemplate[] templates;

    private readonly int _anchorPosX, _anchorPosZ, _sizeX, _sizeZ;

    public TNTRunFloorShared(Map map, TNTRunMapMeta meta)
    {
        _anchorPosX = meta.minBlock.x;
        _anchorPosZ = meta.minBlock.z;
        _sizeX = meta.maxBlock.x - _anchorPosX + 1;
        _sizeZ = meta.maxBlock.z - _anchorPosZ + 1;
        var top = meta.tntFloors[0] - MapCell.RawRows;
        templates = [.. Enumerable.Range(0, _sizeX * _sizeZ).Select(index => ReadTemplate(map, TntBlockIndexToPos(index, top)))];
    }

    /// <summary>The number of bytes for a floor, with one bit for each cell.</summary>
    public int BytesPerFloor => (templates.Length + 7) / 8;

    /// <summary>Returns the index of the cell in a position's column; -1 outside the map.</summary>
    public int TntBlockPosToIndex(Vector3i pos)
    {
        var (x, z) = (pos.x - _anchorPosX, pos.z - _anchorPosZ);
        return (uint)x < _sizeX && (uint)z < _sizeZ ? x + _sizeX * z : -1;
    }

    public Vector3i TntBlockIndexToPos(int index, int y) => new(_anchorPosX + index % _sizeX, y, _anchorPosZ + index / _sizeX);

    private static TNTRunTemplate ReadTemplate(Map map, Vector3i pos) => new(
        map.GetBlock(pos).blockID == tntBlockData.blockID,
        map.GetBlock(pos + Vector3i.up),
        CaptureLight(map, pos + Vector3i.up * 2),
        Brighten(CaptureLight(map, pos + Vector3i.down)));

    /// <summary>
    /// Returns the light that a cell had when its chunk was last built. Without a built chunk, it is full daylight.
    /// </summary>
    private static Lightmap.Values CaptureLight(Map map, Vector3i pos)
    {
        if (map.GetChunk(WorldPosition.ToChunkPosition(pos))?.lightsValues is not { } lights)
            return new Lightmap.Values(0, Lightmap.MaxLight, 0);
        var light = lights[WorldPosition.ToBlockIndex(pos)];
        return new Lightmap.Values(0, light >> 4, light & Lightmap.MaxLight);
    }

    /// <summary>Returns a minimum of light below a floor, because ceilings would be black in the floor's own shadow.</summary>
    private static Lightmap.Values Brighten(Lightmap.Values light) =>
        new(0, Math.Max((int)light.sunLight, MinLightBelow), light.artificialLight);
}
