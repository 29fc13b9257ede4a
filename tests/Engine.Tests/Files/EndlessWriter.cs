using System.Diagnostics;

namespace Quorvanel.Engine.Tests;

/// <summary>A separate process that writes one file over and over, each time filled with another byte.</summary>
internal static class EndlessWriter
{
    public const int Length = 4_000_000;

    public static Process Start(string path) =>
        Process.Start(new ProcessStartInfo("dotnet", [typeof(EndlessWriter).Assembly.Location, path]))!;

    private static void Main(string[] arguments)
    {
        var content = new byte[Length];
        // The process ends by itself if no test is left to kill it.
        for (var i = 1; i < 10_000; i++)
        {
            content.AsSpan().Fill((byte)i);
            AtomicFile.Write(arguments[0], content);
        }
    }
}
