/*
 * Draws a button as a fixed base plate and a handle that sinks by one pixel while its cell has
 * power. BuildZ draws both, turned to the cell's direction, and BuildHandle can be overridden to
 * replace only the moving part. Back faces are left out, as they lie against the support or inside
 * the base.
 */
namespace VoxelEngine;

public class ButtonBlockBuilder(ButtonBlock block) : BlockBuilder(block)
{
    /// <summary>
    /// Both handles are 3 pixels deep: released spans 1 to 4 and pressed 0 to 3, so either one
    /// still stands out from the 2-pixel base.
    /// </summary>
    private static readonly BoxFaceBuilder
        _base = new(Box.Pixels(4, 5, 0, 12, 11, 2)),
        _released = new(Box.Pixels(6, 6.5f, 1, 10, 9.5f, 4)),
        _pressed = new(Box.Pixels(6, 6.5f, 0, 10, 9.5f, 3));

    private readonly Face
        _baseSide = Face.OfPart("btn_base_side_left_right"),
        _baseEnd = Face.OfPart("btn_base_side_top_bottom"),
        _side = Face.OfPart("btn_side_left_right"),
        _end = Face.OfPart("btn_side_top_bottom");

    protected virtual Face BaseFace { get; } = Face.OfPart("btn_base_face");

    public override void BuildZ(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        var dir = cell.direction;
        _base.BuildFace(builder, BoxSide.Front, pos, dir, BaseFace);
        BuildAround(builder, _base, pos, dir, _baseSide, 1, _baseEnd, 0);
        // Power decides the look, not the upside-down bit, which for a repeat button only selects
        // its seconds.
        BuildHandle(builder, pos, dir, builder.HasPower(pos));
    }

    /// <summary>Draws the part that moves when the button is used.</summary>
    protected virtual void BuildHandle(MeshBuilder builder, BlockPosition pos, BlockDirection dir, bool isOn)
    {
        var box = isOn ? _pressed : _released;
        box.BuildFace(builder, BoxSide.Front, pos, dir, _block.faces[isOn ? 1 : 0]);
        BuildAround(builder, box, pos, dir, _side, 0, _end, 1);
    }

    private static void BuildAround(
        MeshBuilder builder, BoxFaceBuilder box, BlockPosition pos, BlockDirection dir,
        Face sides, int sideQuarters, Face ends, int endQuarters)
    {
        box.BuildFaceRotateUV(builder, BoxSide.Right, pos, dir, sides, sideQuarters);
        box.BuildFaceRotateUV(builder, BoxSide.Left, pos, dir, sides, sideQuarters);
        box.BuildFaceRotateUV(builder, BoxSide.Top, pos, dir, ends, endQuarters);
        box.BuildFaceRotateUV(builder, BoxSide.Bottom, pos, dir, ends, endQuarters);
    }
}
