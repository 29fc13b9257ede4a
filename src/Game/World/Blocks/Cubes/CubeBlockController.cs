/*
 * Keeps the placing direction in the new cell only if the cube is directed; otherwise the
 * direction is dropped.
 */
namespace VoxelEngine;

public class CubeBlockController(CubeBlock block) : BlockController(block)
{
    private readonly CubeBlock _cube = block;

    public override DataBlock Create(Map map, Vector3i pos, BlockDirection dir) =>
        _cube.isDirected ? new DataBlock(_cube, dir) : new DataBlock(_cube);

    public override bool CanBlockParticle() => true;
}
