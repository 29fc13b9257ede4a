namespace VoxelEngine;

public sealed class LeverBlockBuilder(LeverBlock block) : ButtonBlockBuilder(block)
{
    /// <summary>The angle of the lever in degrees: below the horizontal when it is off, above it when it is on.</summary>
    private const float Angle = 40;

    /// <summary>The two sticks and the beam: first the parts of a lever that is off, then of one that is on.</summary>
    private static readonly CustomRotationBoxBuilder[][] _parts = [CreateParts(Angle), CreateParts(-Angle)];

    private readonly Face _stick = Face.OfPart("btn_lever_stick"), _beamEnd = Face.OfPart("lever_beam_end");

    protected override Face BaseFace { get; } = Face.OfPart("btn_base_face_lever");

    protected override void BuildHandle(MeshBuilder builder, BlockPosition pos, BlockDirection dir, bool isOn)
    {
        var parts = _parts[isOn ? 1 : 0];
        for (var i = 0; i < 2; i++)
        {
            parts[i].BuildBoxFace(builder, pos, dir, BoxSide.Right, _stick, 0);
            parts[i].BuildBoxFace(builder, pos, dir, BoxSide.Left, _stick, 0);
            parts[i].BuildBoxFace(builder, pos, dir, BoxSide.Top, _stick, 1);
            parts[i].BuildBoxFace(builder, pos, dir, BoxSide.Bottom, _stick, 1);
        }
        var beam = parts[2];
        beam.BuildBoxFace(builder, pos, dir, BoxSide.Front, _block.faces[isOn ? 1 : 0], 0);
        beam.BuildBoxFace(builder, pos, dir, BoxSide.Back, _block.faces[0], 0);
        beam.BuildBoxFace(builder, pos, dir, BoxSide.Top, _block.faces[0], 0);
        beam.BuildBoxFace(builder, pos, dir, BoxSide.Bottom, _block.faces[0], 0);
        beam.BuildBoxFace(builder, pos, dir, BoxSide.Right, _beamEnd, 0);
        beam.BuildBoxFace(builder, pos, dir, BoxSide.Left, _beamEnd, 0);
    }

    private static CustomRotationBoxBuilder[] CreateParts(float angle) =>
    [
        CreatePart(new(0.4f, 0.5f, 0.2f), new(_1P, _1P, _6P), angle),
        CreatePart(new(0.6f, 0.5f, 0.2f), new(_1P, _1P, _6P), angle),
        CreatePart(new(0.5f, 0.5f, 0.4f), new(_8P, _1_5P, _1_5P), angle),
    ];

    private static CustomRotationBoxBuilder CreatePart(Vector3 center, Vector3 size, float angle) =>
        new(Box.CenterSize(center, size), center with { Z = 0 }, new Vector3(angle, 0, 0));
}
