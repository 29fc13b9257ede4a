/*
 * Renders each gun in three views and writes them as contact sheets, and also acts as a check that
 * stops the run when a gun blocks too much of the view. Row chooses the views and tests the one at
 * rest, Take poses the parts and rasterises them, and Framed adds the backdrop and crosshair.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// Draws a sheet of all guns as the player who holds them sees them: at rest, aimed and while they are reloaded.
/// </summary>
internal static class FpvSheet
{
    private const int Width = 480, Height = 270, GunsASheet = 4;

    /// <summary>The maximum share of the screen that a gun may cover at rest.</summary>
    private const float MaxShare = 0.125f;

    private const float HipFov = 60;

    private static readonly Lighting _light = new(new(-0.3f, 0.8f, -0.5f), new(0.36f, 0.33f, 0.28f), new(0.7f, 0.72f, 0.78f));

    public static void Make(AssetFolder assets, IReadOnlyList<(string Id, GunFpvModel Model, Pixels Texture)> guns)
    {
        var skin = new FaceTexture(PlayerSkins.Sample.ToPixels());
        var rows = guns.SelectParallel(gun => Row(gun.Id, gun.Model, new FaceTexture(gun.Texture), skin));
        // Ten guns give three sheets, numbered from 1, with four, four and two rows.
        foreach (var (index, sheet) in rows.Chunk(GunsASheet).Index())
            assets.Write($"../sheets/guns-held-{index + 1}.png", SpriteSheet.Draw(sheet.SelectMany(row => row), Tones.Steel));
    }

    private static SpriteArt[] Row(string id, GunFpvModel gun, FaceTexture metal, FaceTexture skin)
    {
        var rest = AtHip(GunMotion.Idle, 0);
        const float All = Width * Height;
        // The index walks the image row by row: 481 is the pixel (1, 1). Of 129,600 pixels, up to
        // 16,200 may be covered.
        var share = Enumerable.Range(0, Width * Height).Count(i => rest[i % Width, i / Width].Alpha > 0) / All;
        if (share > MaxShare || rest[Width / 2, Height / 2].Alpha > 0)
            throw new InvalidDataException($"{id} takes {share:P1} of the screen, or hides the crosshair");
        var first = Framed($"{id} {share:P1}", rest);
        if (gun.motions.Any(motion => motion.state == GunMotion.AimFire))
        {
            var aimed = Take(gun, GunMotion.Idle, 0, gun.atEye, gun.zoomFov, metal, skin);
            return [first, Framed("aimed", aimed), Framed(GunMotion.Reload, AtHip(GunMotion.Reload, 0.53f))];
        }
        // A weapon without an aimed shot strikes or is thrown. GunMotions puts the family's own
        // motions after the shared ones, so the last motion is one of those.
        var blow = gun.motions[^1].state;
        return [first, Framed(blow, AtHip(blow, 0.15f)), Framed(blow, AtHip(blow, 0.33f))];

        Pixels AtHip(string state, float phase) => Take(gun, state, phase, gun.atHip, HipFov, metal, skin);
    }

    private static Pixels Take(
        GunFpvModel gun, string state, float phase, Vector3 place, float fov, FaceTexture metal, FaceTexture skin)
    {
        // Throws if the gun lacks the state, so every gun needs at least an idle motion.
        var motion = gun.motions.First(each => each.state == state);
        var placements = new Dictionary<string, Matrix4x4>();
        var faces = new List<TexturedFace>();
        foreach (var part in gun.parts)
        {
            // A part without a track in this motion stays in its resting pose.
            var (offset, rotation) = motion.tracks.FirstOrDefault(track => track.part == part.name)?.At(phase)
                ?? (Vector3.Zero, Quaternion.Identity);
            // The rotation comes first, so a part turns about its own origin before it is moved to
            // its place on the parent.
            var local = Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(part.position + offset);
            // A parent must precede its children in the list, or this lookup throws. Only a part
            // without a parent is moved to the given place.
            var world = local * (part.parent == null ? Matrix4x4.CreateTranslation(place) : placements[part.parent]);
            // A forearm keeps its wrist on the hand but drops the inherited rotation and points at
            // the elbow, which is fixed relative to the eye.
            if (part.elbow is { } elbow)
                world = Towards(elbow, world.Translation);
            // Parts without a model are stored too, since others may hang on them.
            placements[part.name] = world;
            if (part.model != null)
                faces.AddRange(ReliefModel.FacesOf(part.model, part.IsSkin ? skin : metal, world));
        }
        // Views begin a tenth of a block in front of the eye, which would cut off half of the gun. So the whole scene is
        // enlarged.
        const float Enlargement = 10;
        // The eye is at the origin, so scaling changes every distance but no direction, and the
        // picture keeps its proportions. A point 0.05 in front of the eye moves to 0.5.
        var larger = Matrix4x4.CreateScale(Enlargement);
        var view = larger * Views.Perspective(Vector3.Zero, Vector3.UnitZ, fov, Width, Height);
        return Rasteriser.Render(faces, _light, view, Width, Height);
    }

    /// <summary>
    /// Builds a placement whose z axis points from one point to the other, as the forearm model
    /// extends along +z. The points must differ and must not lie exactly above each other, or a
    /// normalised vector has no direction. For a target straight ahead the axes come out unrotated.
    /// </summary>
    private static Matrix4x4 Towards(Vector3 target, Vector3 from)
    {
        var forward = Vector3.Normalize(target - from);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, forward));
        var up = Vector3.Cross(forward, right);
        return new Matrix4x4(
            right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, from.X, from.Y, from.Z, 1);
    }

    /// <summary>
    /// The backdrop goes first, to show through the transparent pixels of the render, and the
    /// crosshair last, over the centre that Row requires to be free at rest.
    /// </summary>
    private static SpriteArt Framed(string caption, Pixels image) => new(caption, Width, Height, canvas =>
    {
        using var paint = new SKPaint { Color = new SKColor(0xFF8FB8D8) };
        canvas.DrawRect(0, 0, Width, Height / 2f, paint);
        paint.Color = new SKColor(0xFF86A865);
        canvas.DrawRect(0, Height / 2f, Width, Height / 2f, paint);
        image.DrawOn(canvas, new SKRect(0, 0, Width, Height));
        paint.Color = SKColors.White;
        canvas.DrawRect(Width / 2f - 6, Height / 2f - 0.5f, 12, 1, paint);
        canvas.DrawRect(Width / 2f - 0.5f, Height / 2f - 6, 1, 12, paint);
    });
}
