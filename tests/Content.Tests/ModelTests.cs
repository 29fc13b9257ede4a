/*
 * Checks the faces that BoxModel derives from boxes, and the record that is stored for them. Box
 * coordinates are sixteenths of a cell, and a model may fill just the cells it declares. Faces is
 * where hidden sides are dropped and where mistakes are reported as exceptions, so the tests of
 * mistakes have to call it.
 */
using System.Numerics;
using MessagePack;
using static Quorvanel.Content.Paints;

namespace Quorvanel.Content.Tests;

public class ModelTests
{
    /// <summary>
    /// Both ends are inclusive: cells -1 to 1 cover the coordinates -16 to 32.
    /// </summary>
    private static readonly (Vector3 Min, Vector3 Max) _around = (new(-1, 0, -1), new(1, 1, 1));

    [Fact]
    public void CornersGoClockwiseSeenFromOutsideEvenOnTurnedBoxes()
    {
        var model = new BoxModel().Box(Oak, (4, 9), (2, 8), (5, 7))
            .Turn(Vector3.UnitX, 35, new Vector3(8)).Turn(Vector3.UnitY, 70, new Vector3(8));

        foreach (var face in model.Faces())
        {
            // The cross product of two edges points outward only if the corners have the right
            // order. Comparing it with the stored normal therefore checks the order and the turned
            // normal together.
            var outward = Vector3.Cross(face.Corners[1] - face.Corners[0], face.Corners[2] - face.Corners[0]);
            Assert.True(Vector3.Dot(Vector3.Normalize(outward), face.Normal) > 0.999f);
        }
    }

    [Fact]
    public void NobodyDrawsWhatLiesBetweenTwoBoxes()
    {
        var model = new BoxModel().Box(Oak, (0, 16), (0, 8), (0, 16)).Box(Oak, (4, 12), (8, 16), (4, 12));

        // Two boxes have twelve sides. The underside of the upper box rests wholly on the lower
        // one and is left out, while the larger top below it stays.
        Assert.Equal(11, model.Faces().Count);
    }

    /// <summary>
    /// The first pair shares the plane y = 8 where x runs from 6 to 9, with different paints. The
    /// second box is one sixteenth too high for its cell. The third fits its cells, so it is
    /// refused for another reason.
    /// </summary>
    public static TheoryData<string, Action> Mistakes => new()
    {
        { "flicker", () => new BoxModel().Box(Oak, (0, 9), (0, 8), (0, 16)).Box(Red, (6, 16), (2, 8), (1, 15)).Faces() },
        { "out of its cells", () => new BoxModel().Box(Oak, (0, 16), (0, 17), (0, 16)).Faces() },
        { "middle", () => new BoxModel { Cells = _around }.Box(Oak, (-16, 32), (0, 20), (-16, 32)).Faces() },
    };

    [Theory]
    [MemberData(nameof(Mistakes))]
    public void MistakesInAModelStopTheBuild(string problem, Action make)
        => Assert.Contains(problem, Assert.Throws<InvalidDataException>(make).Message);

    [Fact]
    public void ARecordReadsBackFromItsCompressedForm()
    {
        var faces = new BoxModel { Cells = BoxModel.TwoWide }.Box(Oak, (-16, 8), (0, 8), (0, 16)).Faces();
        var sheet = new PaintSheet(faces);

        var bytes = CompressedRecord.Encode(ModelRecord.Of(faces, _ => "paint", sheet.CoordinatesOf, isTwoWide: true));
        var record = MessagePackSerializer.Deserialize<ModelRecord>(
            bytes, MessagePackSerializerOptions.Standard.WithCompression(MessagePackCompression.Lz4Block));

        // In MessagePack, 0xC9 starts an extension with a four-byte length, so its type follows at
        // byte 5. Type 99 marks a single LZ4 block.
        Assert.Equal((0xC9, 99), (bytes[0], bytes[5]));
        Assert.Equal(Enumerable.Range(0, 24), record.Indices.Single());
        // The first entry is the middle of the box and the second its size: 24, 8 and 16
        // sixteenths make 1.5, 0.5 and 1. The middle in x, at -0.25, is stored as 1.25.
        Assert.Equal([1.25f, 0.25f, 0.5f], record.Boundary[0]);
        Assert.Equal([1.5f, 0.5f, 1], record.Boundary[1]);
    }
}
