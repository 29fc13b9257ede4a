namespace VoxelEngine;

/// <summary>Stops players, but no light.</summary>
public sealed class BarrierBlock() : InvisibleBlock(stopsPlayers: true)
{
    public override byte lightAlpha => AirAlpha;
}
