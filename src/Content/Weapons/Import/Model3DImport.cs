/*
 * Fills models, display transforms and texture animations from JSON text. Parse for a model reads
 * the display slots first, then lets one Model3DElement per box add its faces to a shared
 * Model3DBuilder, whose lists are copied into the model at the end. Number and Vector are the
 * common readers, used by the element and face classes too; they throw on missing values. The
 * model and transform parsers catch such errors and log them, while the animation parser passes
 * them to its caller.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Quorvanel.Content;

/// <summary>Reads models from block-model JSON: display transforms, texture variables, and boxes with faces.</summary>
internal static class Model3DImport
{
    /// <summary>The length of a block and the width of a texture in the units of the JSON.</summary>
    public const float Units = 16;

    /// <summary>
    /// The limit for each axis of a translation, in JSON units, applied in both directions: 100
    /// becomes 80 and -100 becomes -80.
    /// </summary>
    private const float MaxTranslation = 80;

    /// <summary>The names of the display slots, in the order of <see cref="Model3DDisplay"/>.</summary>
    private static readonly string[] _slots =
    [
        "thirdperson_righthand", "thirdperson_lefthand", "firstperson_righthand", "firstperson_lefthand",
        "gui", "head", "ground", "fixed",
    ];

    /// <summary>Reads a model. Returns whether it has any faces.</summary>
    public static bool Parse(this Model3D model, string pack, string json)
    {
        try
        {
            if (JsonNode.Parse(json) is not { } root)
                return false;
            ReadDisplay(model, root["display"] as JsonObject ?? []);
            // Without both textures and elements no mesh is read, but the display transforms read
            // above stay in the model.
            if (root["textures"] is JsonObject textures && root["elements"] is JsonArray elements)
                ReadElements(model, pack, textures, elements);
        }
        catch (Exception failure) when (IsMalformed(failure))
        {
            // Bad input is logged and not rethrown. If an element fails, the lists of the builder
            // have not been copied yet, so the model gets no partial mesh.
            Console.Error.WriteLine($"Parse 3D model failed: {failure.Message}");
        }
        return model.vertices.Length > 0 && model.textures.Length > 0;
    }

    /// <summary>
    /// Missing entries get defaults: no shift, no rotation and scale 1. After a failure, the fields
    /// set before it keep their new values.
    /// </summary>
    public static bool Parse(this Model3DTransform transform, JsonNode? json)
    {
        try
        {
            var limit = new Vector3(MaxTranslation);
            transform.position = json?["translation"] is { } position ? Vector3.Clamp(Vector(position), -limit, limit) : default;
            transform.rotation = json?["rotation"] is { } rotation ? Vector(rotation) : default;
            transform.scale = json?["scale"] is { } scale ? Vector(scale) : Vector3.One;
            return true;
        }
        catch (Exception failure) when (IsMalformed(failure))
        {
            Console.Error.WriteLine($"Failed to parse transform: {failure.Message}");
            return false;
        }
    }

    /// <summary>Returns whether the text describes an animation.</summary>
    public static bool Parse(this Model3DTextureAnimation animation, string json)
    {
        if (JsonNode.Parse(json)?["animation"] is not { } root)
            return false;
        animation.time = (int)Number(root["frametime"] ?? 1);
        // Without a frame list it is still an animation; only its time is set.
        if (root["frames"] is not JsonArray entries)
            return true;

        // With a frametime of 3, the frames [0, {"index": 2, "time": 5}] give the indices 0, 2 and
        // the times 3, 5.
        var frames = entries.Select(entry => ReadFrame(entry, animation.time)).ToList();
        animation.frames = [.. frames.Select(frame => frame.Index)];
        animation.frameTimes = [.. frames.Select(frame => frame.Time)];
        return true;
    }

    /// <summary>Reads a number, which may be written as a string.</summary>
    public static float Number(JsonNode? json) =>
        float.Parse(json?.ToString() ?? throw new FormatException("A number is missing."), CultureInfo.InvariantCulture);

    /// <summary>
    /// An array that is too short throws an ArgumentOutOfRangeException, which IsMalformed covers
    /// as an ArgumentException.
    /// </summary>
    public static Vector3 Vector(JsonNode? json) => new(Number(json?[0]), Number(json?[1]), Number(json?[2]));

    private static (int Index, int Time) ReadFrame(JsonNode? entry, int defaultTime) => entry switch
    {
        null => (Model3DTextureAnimation.EmptyFrame, defaultTime),
        JsonObject => ((int)Number(entry["index"] ?? 0), (int)Number(entry["time"] ?? 0)),
        _ => ((int)Number(entry), defaultTime),
    };

    private static void ReadDisplay(Model3D model, JsonObject display)
    {
        foreach (var (name, json) in display)
        {
            var transform = new Model3DTransform();
            var slot = Array.IndexOf(_slots, name);
            // Slots with unknown names or malformed transforms are skipped, and the others are
            // still read.
            if (!transform.Parse(json) || slot < 0)
                continue;
            model.transforms ??= [];
            // The cast relies on _slots and Model3DDisplay having the same order: "gui" is at
            // index 4.
            model.transforms[(Model3DDisplay)slot] = transform;
        }
    }

    private static void ReadElements(Model3D model, string pack, JsonObject textures, JsonArray elements)
    {
        // The variable names become the keys under which faces are sorted, so a face that names
        // another texture is dropped.
        var builder = new Model3DBuilder(textures.Select(variable => variable.Key));
        foreach (var element in elements)
            new Model3DElement(element ?? throw new FormatException("An element is null.")).BuildMesh(builder);

        model.vertices = [.. builder.vertices];
        model.normals = [.. builder.normals];
        model.uvs = [.. builder.uvs];
        model.colors = [.. builder.colors];
        // Variables that no face uses are left out, so a model without faces ends with no textures
        // and Parse returns false.
        model.textures =
        [
            .. builder.indices.Where(part => part.Value.Count > 0).Select(part =>
                new Model3DTexture { pack = pack, path = textures[part.Key]?.ToString(), indices = [.. part.Value] }),
        ];
    }

    /// <summary>
    /// Covers bad syntax, bad or missing numbers, and nodes of the wrong kind. Other exceptions
    /// pass through to the caller.
    /// </summary>
    private static bool IsMalformed(Exception failure) =>
        failure is JsonException or FormatException or InvalidOperationException or ArgumentException;
}
