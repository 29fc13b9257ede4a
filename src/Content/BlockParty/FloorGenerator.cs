using MessagePack;
using SkiaSharp;
using static Quorvanel.Content.FloorDesign;

namespace Quorvanel.Content;

/// <summary>Generates the patterns of the block party's floor.</summary>
internal static class FloorGenerator
{
    private const int PixelsPerCell = 3;

    public static void Make(AssetFolder assets)
    {
        var floors = FloorDesigns.ByColors.ToDictionary(
            row => row.Key, row => row.Value.SelectParallel(design => ToPattern(design, row.Key)).ToArray());
        assets.Write(BlockPartyFloorDatas.Path, MessagePackSerializer.Serialize(new BlockPartyFloorDatas { floors = floors }));

        // The sheet shifts the colours from floor to floor, as the game does.
        var names = FloorDesigns.ByColors.SelectMany(row => row.Value.Select(design => $"{row.Key} {design.Name}"));
        var images = floors.Values.SelectMany(row => row).Zip(names)
            .Select((floor, shift) => ToSprite(floor.Second, floor.First, shift));
        assets.Write("../sheets/floors.png", SpriteSheet.Draw(images));
    }

    /// <summary>
    /// Converts a design to the game's format. The first row of the floor is the lowest of the image, so that players who are
    /// out see it upright from their lounge.
    /// </summary>
    private static BlockPartyFloorData ToPattern(FloorDesign design, int colors) =>
        BlockPartyFloorData.Of([.. FloorDyer.Dye(design.Cut(colors), colors).Chunk(Size).Reverse().SelectMany(row => row)]);

    private static SpriteArt ToSprite(string name, BlockPartyFloorData pattern, int shift) =>
        new(name, Size * PixelsPerCell, Size * PixelsPerCell, canvas =>
        {
            using var paint = new SKPaint();
            canvas.Scale(PixelsPerCell);
            for (var cell = 0; cell < CellCount; cell++)
            {
                var pigment = Colors.Dyes[pattern.GetBlockColor(cell, shift)].Pigment;
                paint.Color = new SKColor(pigment.R, pigment.G, pigment.B);
                canvas.DrawRect(cell % Size, Size - 1 - cell / Size, 1, 1, paint);
            }
        });
}
