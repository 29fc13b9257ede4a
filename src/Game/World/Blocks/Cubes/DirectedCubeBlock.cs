namespace VoxelEngine;

/// <summary>A cube with a front: furnaces, pumpkins, dispensers.</summary>
public class DirectedCubeBlock : CubeBlock
{
    public override bool isDirected => true;
}
