namespace VoxelEngine;

/// <summary>Draws fire: on each side of the cell, one vertical flame and one that leans inward.</summary>
public sealed class FireBlockBuilder(FireBlock block) : BlockBuilder(block)
{
    /// <summary>The distance between the flames and the walls beside them.</summary>
    private const float Gap = 0.01f;

    private static readonly SheetBuilder _flames = Make(
        new(1, 0, 1 - Gap), new(1, 1, 1 - Gap), new(0, 1, 1 - Gap), new(0, 0, 1 - Gap),
        new(1, 0, 0.8f), new(1, 1, 0.2f), new(0, 1, 0.2f), new(0, 0, 0.8f));

    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next) =>
        _flames.Build(builder, pos, _block.faces[0]);

    /// <param name="front">The vertices of the flames at the front of the cell. The other sides are rotated copies.</param>
    private static SheetBuilder Make(params Vector3[] front)
    {
        var sides = Enum.GetValues<BlockDirection>();
        var vertices = sides.SelectMany(side => BlockDirectionUtils.TransformBlockVertices(side, front)).ToArray();
        return new SheetBuilder(vertices, Array.ConvertAll(vertices, _ => Vector3.UnitY));
    }
}
