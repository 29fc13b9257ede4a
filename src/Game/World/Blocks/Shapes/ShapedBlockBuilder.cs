/*
 * Collects the six neighbours of a cell over three passes, one axis at a time, in the storage
 * behind GetNeighbours, and then turns the faces of its shape into mesh data. BuildZ must come
 * after BuildY and BuildX for the same cell, because it reads all six entries. Build needs no
 * passes: it draws a lone block with neighbours that the block itself supplies.
 */
namespace VoxelEngine;

/// <summary>Draws the shape of a cell. This happens in the last pass over a chunk, when all neighbours are known.</summary>
public class ShapedBlockBuilder(ShapedBlock block) : BlockBuilder(block)
{
    public override void Build(MeshBuilder builder)
    {
        var cell = new DataBlock(_block) { subId = _block.subId };
        Span<DataBlock> around = stackalloc DataBlock[6];
        for (var side = 0; side < around.Length; side++)
            around[side] = block.GetLoneNeighbour((BoxSide)side);
        var shape = block.GetShape(cell, around);
        // The lone neighbours only choose the shape. They are cleared so that they don't also hide
        // its ends: a fence drawn as the middle of a row still shows its left and right ends.
        around.Clear();
        BuildShape(builder, cell, BlockPosition.zero, shape, around);
    }

    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        var around = builder.GetNeighbours(pos);
        around[(int)BoxSide.Bottom] = prev;
        around[(int)BoxSide.Top] = next;
    }

    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        var around = builder.GetNeighbours(pos);
        around[(int)BoxSide.Left] = prev;
        around[(int)BoxSide.Right] = next;
    }

    /// <summary>
    /// Fills in the last two sides; only now can the shape be chosen and drawn.
    /// </summary>
    public override void BuildZ(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        var around = builder.GetNeighbours(pos);
        around[(int)BoxSide.Back] = prev;
        around[(int)BoxSide.Front] = next;
        BuildShape(builder, cell, pos, block.GetShape(cell, around), around);
    }

    private void BuildShape(
        MeshBuilder builder, DataBlock cell, BlockPosition pos, CellShape shape, ReadOnlySpan<DataBlock> around)
    {
        foreach (var face in shape.Faces)
        {
            // Only a face at the cell's border can be hidden by the neighbour; one further inside
            // is drawn regardless.
            var neighbour = around[(int)face.Side];
            if (!face.IsAtBorder || !block.IsHidden(cell, face, neighbour))
                BuildFace(builder, pos, face, neighbour);
        }
    }

    private void BuildFace(MeshBuilder builder, BlockPosition pos, ShapeFace face, DataBlock neighbour)
    {
        // The shape stores just an index, so blocks that share it can have different textures.
        var image = block.GetFace(builder, pos, face.Image);
        builder.AddFace(image.materialID);
        builder.AddVertices(face.Vertices, pos);
        builder.AddFaceNormals(BoxFaceBuilder.normals[(int)face.Side]);
        builder.AddTexCoords(face.Uvs, image.uvRect);
        // A face beside a solid cell gets the light of its own cell instead.
        builder.topology.Add(neighbour.isTransparent
            ? new BlockTopology(pos, face.Side, partial: true)
            : new BlockTopology(pos, BlockTopologyType.Vertex, face.Vertices.Length));
    }
}
