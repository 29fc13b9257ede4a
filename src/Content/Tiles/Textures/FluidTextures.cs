/*
 * Maps names to actions that paint water, lava, fire and ten stages of breaking. The static
 * constructor adds the stages to the table that the field initialiser has already made. Water is
 * built column by column from sine waves, fire from leaf shapes in layers, and the cracks from a
 * second tile that serves only as a mask.
 */
using static Quorvanel.Content.Colors;

namespace Quorvanel.Content;

/// <summary>The frames of water, lava and fire, and the cracks in a block that is being broken.</summary>
internal static class FluidTextures
{
    public static readonly Dictionary<string, Action<Tile>> All = new()
    {
        ["water_flow"] = tile => Waves(tile),
        ["lava_flow"] = tile => tile.Fill("#FFC53D").Patches(3, 4, 4, 0.2f, 1)
            .Cells(8, 4, 4, 0.9f, i => i % 10 == 1 ? "#E2591A" : Lava, 4, 0.9f, 0.9f),
        ["fire_layer_0"] = tile => Flames(tile),
    };

    static FluidTextures()
    {
        for (var stage = 0; stage < 10; stage++)
        {
            // The lambda needs a copy of its own; with the loop variable, each stage would be
            // drawn as 10.
            var reached = stage;
            All[$"destroy_stage_{stage}"] = tile => Cracks(tile, reached);
        }
    }

    /// <summary>Draws rows of waves. They are seamless on all sides, so that the image can flow in any direction.</summary>
    private static Tile Waves(Tile tile)
    {
        tile.Fill(Water, 0, 0.7f);
        for (var row = 0; row < 4; row++)
        {
            for (var x = 0; x < 64; x++)
            {
                // The phase grows by a full turn over 64 texels, so the right edge meets the left
                // one. Each row is shifted by 24 texels, to keep the crests from standing in
                // columns.
                var phase = (x + row * 24) / 32f * MathF.PI;
                var crest = row * 16 + 6 + MathF.Round(2.5f * MathF.Sin(phase));
                var swell = MathF.Sin(phase * 1 + 1.2f + row);
                tile.Shade(Shape.Box(x, crest + 2, 1, 3), -1);
                // Where the swell is low, the crest gets no light, which breaks the line into
                // separate waves.
                if (swell > -0.35f)
                    tile.Shade(Shape.Box(x, crest, 1, 2), swell > 0.5f ? 2 : 1);
            }
        }
        return tile;
    }

    private static Tile Flames(Tile tile)
    {
        // Layers go from large to small, so the brighter colours lie inside the darker ones. A
        // tongue of height 60 has its tip at 6 in the first layer and at about 40 in the last.
        foreach (var (ink, scale) in new (Pigment, float)[] { ("#E4481A", 1), ("#F98C1E", 0.74f), ("#FFDD55", 0.44f) })
        {
            // The tongues at x = 0 and x = 64 are equal, so that the left and right edges match.
            foreach (var (x, height, width, lean) in new[] { (0, 40, 20, 3), (14, 60, 18, -4), (30, 46, 18, 4), (46, 62, 19, 3),
                (64, 40, 20, 3) })
            {
                var (foot, tip) = (64 + height * scale * 0.45f, 66 - height * scale);
                tile.Draw(Shape.Leaf(x, foot, x + lean, tip, width * (0.35f + 0.65f * scale)), ink);
            }
        }
        return tile;
    }

    /// <summary>Draws the gaps between shards, at first only in the middle.</summary>
    private static Tile Cracks(Tile tile, int stage)
    {
        Pigment shard = "#FFFFFF";
        // The seed is the same for all stages, so the cracks stay in place while the gap widens
        // from 1.1 to 2.45.
        var shards = new Tile().Fill(Night).Cells(11, 4, 4, 1.1f + stage * 0.15f, _ => shard, 0, 2, 0.95f);
        var reach = 13 + stage * 4;
        return tile.Each((x, y, texel) =>
        {
            // Cracks spread from (37, 31). At stage 9 the reach is 49, just over the 48.9 to the
            // farthest corner, so the whole tile is cracked.
            var distance = MathF.Sqrt((x - 37) * (x - 37) + (y - 31) * (y - 31));
            return shards[x, y].Pigment != shard && distance < reach ? new Texel(Night, -2, 204) : texel;
        });
    }
}
