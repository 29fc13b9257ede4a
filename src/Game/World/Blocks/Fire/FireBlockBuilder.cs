namespace VoxelEngine;

/// <summary>On each side of the cell one flame stands upright and one leans over.</summary>
public sealed class FireBlockBuilder(FireBlock block) : BlockBuilder(block)
{
    /// <summary>Keeps the flames off the walls beside them.</summary>
    private const float Gap = 0.01f;

    private static readonly SheetBuilder _flames = Make(
        new(1, 0, 1 - Gap), new(1, 1, 1 - Gap), new(0, 1, 1 - Gap), new(0, 0, 1 - Gap),
        new(1, 0, 0.8f), new(1, 1, 0.2f), new(0, 1, 0.2f), new(0, 0, 0.8f));

    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next) =>
        _flames.Build(builder, pos, _block.faces[0]);

    /// <param name="front">The flames at the front of the cell.</param>
    private static SheetBuilder Make(params Vector3[] front)
    {
        var sides = Enum.GetValues<BlockDirection>();
        var vertices = sides.SelectMany(side => BlockDirectionUtils.TransformBlockVertices(side, front)).ToArray();
        return new SheetBuilder(vertices, Array.ConvertAll(vertices, _ => Vector3.UnitY));
    }
}
