/*
 * Runs the products through an AssetBuilder, then derives the map sheet and the room checksum from
 * the finished assets, and reports problems through the exit code.
 */
using System.Diagnostics;

namespace Quorvanel.Content;

/// <summary>Makes the game's files. The build runs it as <c>Quorvanel.Content SOURCES ASSETS</c>.</summary>
internal static class Program
{
    private static int Main(string[] arguments)
    {
        if (arguments.Length != 2)
        {
            Console.Error.WriteLine("usage: Quorvanel.Content SOURCES ASSETS");
            return 2;
        }

        var watch = Stopwatch.StartNew();
        var builder = new AssetBuilder(arguments[0], arguments[1], Path.Combine(arguments[0], "..", "Catalog"));
        var made = builder.Make(Products.All);
        // The checksum reads the finished maps, so it must wait for a build without problems. It
        // also covers game code, so it runs even if no product was made.
        if (builder.Problems.Count == 0)
        {
            MapSheet.Update(arguments[1]);
            RoomChecksum.Write(Path.Combine(arguments[0], ".."), arguments[1]);
        }
        foreach (var problem in builder.Problems)
            Console.Error.WriteLine($"content: error : {problem}");
        if (made > 0)
            Console.WriteLine($"content: made {made} of {Products.All.Count} products in {watch.Elapsed.TotalSeconds:0.0} s");
        return builder.Problems.Count == 0 ? 0 : 1;
    }
}
