/*
 * Checks how JSON block models and texture animations are turned into the game's own structures.
 * Most tests pass fragments of one element to Import, which wraps them in a model with the
 * textures a and b and requires that parsing succeeds. Tests of refused or partial input call
 * Parse directly, because there its result is part of what is checked.
 */
using System.Numerics;

namespace Quorvanel.Content.Tests;

public class ModelImportTests
{
    /// <summary>
    /// One coordinate is a quoted number on purpose, so each test that uses the cube also needs
    /// numbers in strings to be accepted.
    /// </summary>
    private const string Cube = """ "from": [0, 0, 0], "to": [16, "16", 16] """;

    [Fact]
    public void FacesAreSortedByTheirTexturesAndUnknownOnesLeftOut()
    {
        // The upper-case side must be recognised, and the face with #c must vanish because no
        // texture c is defined.
        var model = Import(Cube + """
            , "faces": { "UP": { "texture": "#b" }, "down": { "texture": "#c" }, "east": { "texture": "#a" } }
            """);

        Assert.Equal(["pack_first", "pack_second"], model.textures.Select(texture => texture.GlobalUnifiedId));
        // Vertices keep the order of the faces, and just the index lists are grouped by texture.
        // The top face takes vertices 0 to 3, so the east face, which uses the first texture, gets
        // 4 to 7.
        Assert.Equal([4, 5, 6, 7], model.textures[0].indices!);
        Assert.Equal([Vector3.UnitY, Vector3.UnitX], model.normals.Distinct());
    }

    /// <summary>
    /// Coordinates are divided by 16 and wrap around: 20 and 24 give 1.25 and 1.5, which become
    /// 0.25 and 0.5. Given uv values count v from the top, so 0 to 4 turns into 1 to 0.75. The
    /// south side runs u the other way when no uv is given.
    /// </summary>
    [Theory]
    [InlineData(Cube, "south", "", 1, 0, 0, 1)]
    [InlineData(""" "from": [20, 0, 0], "to": [24, 4, 4] """, "north", "", 0.25f, 0, 0.5f, 0.25f)]
    [InlineData(""" "from": [20, 0, 0], "to": [24, 4, 4] """, "south", "", 0.5f, 0, 0.25f, 0.25f)]
    [InlineData(Cube, "south", """, "uv": [4, 0, 8, 4] """, 0.25f, 0.75f, 0.5f, 1)]
    [InlineData(Cube, "south", """, "uv": [4, 0, 8, 4], "rotation": 90 """, 0.25f, 1, 0.5f, 0.75f)]
    public void AFaceShowsItsPartOfTheTexture(string box, string side, string more, float u1, float v1, float u3, float v3)
    {
        var model = Import($$"""{{box}}, "faces": { "{{side}}": { "texture": "#a" {{more}} } }""");
        // Corners 0 and 2 lie diagonally opposite each other, so together they fix both the area
        // and its direction.
        Assert.Equal((new Vector2(u1, v1), new Vector2(u3, v3)), (model.uvs[0], model.uvs[2]));
    }

    [Fact]
    public void AnElementTurnsAboutItsOrigin()
    {
        var model = Import(Cube + """
            , "rotation": { "origin": [8, 8, 8], "axis": "Y", "angle": 90 }, "faces": { "south": { "texture": "#a" } }
            """);

        // Sixteen units of the source are one unit of the model, so the turned corner lies at 1
        // and not at 16.
        Assert.InRange(Vector3.Distance(Vector3.UnitX, model.vertices[1]), 0, 0.0001);
        Assert.InRange(Vector3.Distance(Vector3.UnitX, model.normals[0]), 0, 0.0001);
    }

    [Fact]
    public void OnlySoundTransformsOfKnownSlotsAreKept()
    {
        var model = new Model3D();

        // Parse returns false for this text without elements, yet it still fills in the
        // transforms.
        Assert.False(model.Parse("pack", """
            { "display": { "fixed": { "translation": [100, 1, 2] }, "shelf": {}, "gui": { "scale": [1, "x", 1] } } }
            """));

        var (slot, transform) = Assert.Single(model.transforms!);
        // The translation of 100 is cut to 80 and the missing scale becomes one. The unknown slot
        // shelf is dropped, and so is gui, because one part of its scale is no number.
        Assert.Equal((Model3DDisplay.fix, new Vector3(80, 1, 2), Vector3.One), (slot, transform.position, transform.scale));
    }

    [Theory]
    [InlineData("null")]
    [InlineData("{ cut")]
    [InlineData("""{ "textures": { "a": "first" }, "elements": [{ "from": [0, 0] }] }""")]
    public void AMalformedModelIsRefused(string json) => Assert.False(new Model3D().Parse("pack", json));

    [Fact]
    public void FramesAreNumbersObjectsOrEmpty()
    {
        var animation = new Model3DTextureAnimation();

        // A text without an animation is refused, and the same object can parse another text
        // afterwards.
        Assert.False(animation.Parse("{}"));
        Assert.True(animation.Parse("""{ "animation": { "frametime": 3, "frames": [2, null, { "index": 1, "time": 9 }] } }"""));

        // A null frame becomes index -1 and still takes up time. Frames without a time of their
        // own last for the common frametime of 3, while the object keeps its 9.
        Assert.Equal([2, -1, 1], animation.frames!);
        Assert.Equal([3, 3, 9], animation.frameTimes!);
    }

    private static Model3D Import(string element)
    {
        var model = new Model3D();
        Assert.True(model.Parse("pack", $$"""{ "textures": { "a": "first", "b": "second" }, "elements": [{ {{element}} }] }"""));
        return model;
    }
}
