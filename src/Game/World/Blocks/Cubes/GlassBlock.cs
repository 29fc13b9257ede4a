namespace VoxelEngine;

/// <summary>A cube that takes no light away.</summary>
public class GlassBlock : CubeBlock
{
    public override byte lightAlpha => AirAlpha;
}
