namespace VoxelEngine;

/// <content>Questions about a single position.</content>
public sealed partial class Map
{
    /// <summary>Returns the text of the sign at a position; null if it is empty.</summary>
    public string? GetSignText(Vector3i pos) =>
        GetChunk(WorldPosition.ToChunkPosition(pos))?.signTexts.GetValueOrDefault(WorldPosition.ToBlockIndex(pos));

    /// <summary>Whether fireworks can be placed in a cell. They need firm ground and an open sky.</summary>
    public bool CanPutFireworks(Vector3i pos)
    {
        if (!GetBlock(pos + Vector3i.down).isSolid)
            return false;
        for (var y = pos.y; y < SizeY; y++)
        {
            if (GetBlock(pos.x, y, pos.z).blockID is not (BlockId.Air or BlockId.Barrier))
                return false;
        }
        return true;
    }

    /// <summary>
    /// Returns the cell to build in when the player aims at a block: the one in front of it, or
    /// its own if the block gives way.
    /// </summary>
    public Vector3i GetBuildPosition(Vector3i pos, Vector3i prevPos) => GetBlock(pos) switch
    {
        { block: DoublePlantBlock, additional: true } => pos + Vector3i.down,
        { block.IsReplaceable: true } => pos,
        _ => prevPos,
    };

    /// <summary>
    /// Returns how much of a body is under water, from 0 to 1, for a position of the feet and a height. The surface is a
    /// little below the top of the fluid and moves in waves. At most three cells of fluid count.
    /// </summary>
    public float GetWaterLevel(Vector3 position, float height)
    {
        var phase = 2 * (float)(Time.Game % Math.Tau);
        return GetWaterLevel(position, height, (MathF.Cos(position.X + phase) + MathF.Cos(position.Z + phase)) * 0.09f);
    }

    /// <summary>
    /// Whether a body swims at a position. On firm ground, the water has to be deeper. Waves are ignored, so they never
    /// lift a player off the ground.
    /// </summary>
    public bool IsSwimming(Vector3 position, float height)
    {
        var ground = GetBlock(Vector3i.Floor(position - new Vector3(0, 0.1f, 0)));
        return GetWaterLevel(position, height, waves: 0) > (ground.isSolid ? 0.6f : 0.2f);
    }

    private float GetWaterLevel(Vector3 position, float height, float waves)
    {
        var foot = Vector3i.Floor(position + new Vector3(0, 0.01f, 0));
        var depth = 0;
        while (depth < 3 && GetBlock(foot.x, foot.y + depth, foot.z).block is { isFluid: true })
            depth++;
        return depth == 0 ? 0 : Math.Clamp((foot.y + depth - 0.1f + waves - position.Y) / height, 0, 1);
    }
}
