using System.Numerics;
using static Quorvanel.Content.Clothes;
using static Quorvanel.Content.Fabric;

namespace Quorvanel.Content;

/// <summary>Draws sheets that show each animation as a row of frames, for the people who work on them.</summary>
internal static class MotionSheets
{
    private const int Frames = 8, Width = 728, Height = 128, RowsASheet = 22;
    private const float PixelsPerUnit = 27;

    public static void Make(AssetFolder assets)
    {
        var mannequin = new PaintedFigure(Mannequin());
        StanceClip[] clips =
        [
            .. EmoteClips.ById.Values, HumanMoves.Breathe, .. HumanMoves.Idles, HumanMoves.Walk, HumanMoves.Run,
            HumanMoves.TreadWater, HumanMoves.Swim, HumanMoves.Climb, HumanMoves.Sit, .. HumanMoves.Punches,
            .. HumanMoves.Blows, HumanMoves.Shots[0], HumanMoves.Throw, HumanMoves.Build,
        ];
        foreach (var (index, rows) in clips.Chunk(RowsASheet).Index())
        {
            var sheet = SpriteSheet.Draw(rows.Select(clip => Row(mannequin, clip)), Tones.Steel);
            assets.Write($"../sheets/emotes-{index + 1}.png", sheet);
        }
    }

    private static SpriteArt Row(PaintedFigure mannequin, StanceClip clip)
    {
        var turn = Matrix4x4.CreateRotationY(-0.5f);
        var faces = MomentsOf(clip).SelectMany((stance, frame) =>
            mannequin.Posed(stance, turn * Matrix4x4.CreateTranslation(-(frame + 0.5f) * Width / Frames / PixelsPerUnit, 0, 0)));
        var viewer = new Vector3(0, 0.15f, 1);
        var view = Matrix4x4.CreateLookAtLeftHanded(viewer, Vector3.Zero, Vector3.UnitY)
            * Matrix4x4.CreateScale(PixelsPerUnit, -PixelsPerUnit, 1) * Matrix4x4.CreateTranslation(0, Height - 5, 0);
        var image = Rasteriser.Render([.. faces], Lighting.Behind(viewer), view, Width, Height);
        return SpriteArt.Of(clip.Name, image, Width, Height);
    }

    /// <summary>
    /// Returns a stance from each eighth of a clip: the one that differs most from the frames before it. Evenly spaced frames
    /// would show the same beat of a dance again and again.
    /// </summary>
    private static List<Stance> MomentsOf(StanceClip clip)
    {
        const int Tries = 8;
        List<Stance> moments = [clip.At(0)];
        for (var frame = 0; frame < Frames; frame++)
        {
            var candidates = Enumerable.Range(frame * Tries, Tries).Select(step => clip.At((step + 0.5f) / (Frames * Tries)));
            moments.Add(candidates.MaxBy(stance => Math.Min(Difference(stance, moments[0]), Difference(stance, moments[^1]))));
        }
        return moments[1..];
    }

    private static float Difference(Stance one, Stance other) =>
        HumanRig.Solve(one).Rotations.Zip(HumanRig.Solve(other).Rotations)
            .Sum(pair => 1 - Math.Abs(Quaternion.Dot(pair.First, pair.Second)));

    /// <summary>
    /// A figure with the proportions of the emote figure. Its sleeves have different colours, to tell right from left.
    /// </summary>
    private static FigureBuilder Mannequin() => Rig("Mannequin")
        .On(Hips).Box(White, 4, (12, 18), 2).On(Chest).Box(White, 4, (17, 24), 2).Dye(Red, 1, (19, 23), (2, 2))
        .On(UpperArm).Box(Green, (4, 8), (17, 24), 2).On(Forearm).Box(Green, (4, 8), (12, 19), 2).Band(Fair, 12, 14.5)
        .OnOneSide(UpperArm, Forearm).Band(Yellow, 14.5, 24)
        .On(Thigh).Box(Wine, (0, 4), (5, 12), 2).On(Shin).Box(Wine, (0, 4), (0, 7), 2).Band(White, 0, 1.5)
        .On(Head).Box(Fair, 4, (24, 32), 4).Band(Black, 30.5, 32).Dye(Black, 4, (25, 32), (-4, -1))
        .Dye(Black, (1, 2.5), (28, 29.5), (4, 4)).Dye(Wine, 1.5, (25.5, 26.5), (4, 4));
}
