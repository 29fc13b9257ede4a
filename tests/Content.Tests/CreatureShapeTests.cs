using System.Numerics;

namespace Quorvanel.Content.Tests;

public sealed class CreatureShapeTests
{
    private static readonly Type[] _tables =
    [
        typeof(PlayerShapes), typeof(HumanoidShapes), typeof(DogShapes), typeof(AnimalShapes), typeof(BirdShapes),
        typeof(ReptileShapes), typeof(FestiveShapes), typeof(DrifterShapes),
    ];

    private static IEnumerable<CreatureShape> Shapes =>
        _tables.SelectMany(table => table.GetFields()).Select(entry => entry.GetValue(null)).OfType<CreatureShape>();

    [Fact]
    public void NoBoxIsAdriftInAnyPose()
    {
        var adrift =
            from shape in Shapes
            where shape != DrifterShapes.Blaze
            from pose in shape is DogBreed breed ? [breed.Standing, breed.Sitting, breed.Prone] : new[] { NoPose }
            from box in Adrift(shape, pose)
            select $"{shape.Name} {box}";
        AssertNone(adrift);
    }

    /// <summary>
    /// Boxes with different names must not share pixels, or painters could not colour them apart. The hook horror is an
    /// exception: it shows one patch of its skin nearly everywhere.
    /// </summary>
    [Fact]
    public void BoxesOfDifferentNamesShareNoPixel()
    {
        var shared =
            from shape in Shapes.Except([BirdShapes.HookHorror])
            from pixel in CreatureFace.AllOf(shape).SelectMany(face => face.Texels(1)).GroupBy(texel => (texel.X, texel.Y))
            let names = pixel.Select(texel => texel.Box.Name).Distinct().ToList()
            where names.Count > 1
            select $"{shape.Name} {string.Join('/', names)}";
        AssertNone(shared);
    }

    private static IReadOnlyDictionary<string, PartPlacement> NoPose { get; } = new Dictionary<string, PartPlacement>();

    private static void AssertNone(IEnumerable<string> problems)
    {
        var all = string.Join(", ", problems.Distinct());
        Assert.True(all == "", all);
    }

    /// <summary>Returns the names of the boxes that are not connected with the first one by boxes that touch.</summary>
    private static IEnumerable<string> Adrift(CreatureShape shape, IReadOnlyDictionary<string, PartPlacement> pose)
    {
        var left = CreatureFace.AllOf(shape, pose).DistinctBy(face => (face.Box, face.ToModel)).ToList();
        var reached = new Queue<CreatureFace>([left[0]]);
        while (reached.TryDequeue(out var box))
        {
            foreach (var other in left.Where(other => Touches(box, other) || Touches(other, box)).ToList())
            {
                left.Remove(other);
                reached.Enqueue(other);
            }
        }
        return left.Select(face => face.Box.Name).Distinct();
    }

    /// <summary>Returns whether any point of a coarse grid through one box is within half a pixel of another box.</summary>
    private static bool Touches(CreatureFace one, CreatureFace other)
    {
        const int Steps = 5;
        Matrix4x4.Invert(other.ToModel, out var toOther);
        var between = one.ToModel * toOther;
        for (var i = 0; i < Steps * Steps * Steps; i++)
        {
            var share = new Vector3(i % Steps, i / Steps % Steps, i / (Steps * Steps)) / (Steps - 1);
            var point = Vector3.Transform(Vector3.Lerp(one.Box.Min, one.Box.Max, share), between);
            if (Vector3.Distance(point, Vector3.Clamp(point, other.Box.Min, other.Box.Max)) <= 0.5f)
                return true;
        }
        return false;
    }
}
