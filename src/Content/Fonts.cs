using System.Buffers.Binary;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Text;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// Extracts the interface's fonts from the package that ships them: an assembly with a single resource, which starts with the
/// length of an index (a version, a count, and path, offset and size of each file) before the files themselves.
/// </summary>
internal static class Fonts
{
    private static readonly string[] _shipped = ["Inter-Regular.ttf", "Inter-SemiBold.ttf", "Inter-Bold.ttf"];
    private static readonly Lazy<Dictionary<string, byte[]>> _files = new(ReadPackage);
    private static readonly Lazy<SKTypeface> _boldFace =
        new(() => SKTypeface.FromData(SKData.CreateCopy(_files.Value["Inter-Bold.ttf"])));

    /// <summary>The font for letters that are drawn into images.</summary>
    public static SKTypeface Bold => _boldFace.Value;

    public static void Make(AssetFolder assets)
    {
        foreach (var name in _shipped)
            assets.Write($"Fonts/{name}", _files.Value[name]);
    }

    private static Dictionary<string, byte[]> ReadPackage()
    {
        using var file = File.OpenRead(Path.Combine(AppContext.BaseDirectory, "Avalonia.Fonts.Inter.dll"));
        using var assembly = new PEReader(file);
        return ReadFiles(ResourcesOf(assembly));
    }

    private static byte[] ResourcesOf(PEReader assembly)
    {
        var metadata = assembly.GetMetadataReader();
        var resource = metadata.GetManifestResource(metadata.ManifestResources.Single());
        var start = assembly.PEHeaders.CorHeader!.ResourcesDirectory.RelativeVirtualAddress + (int)resource.Offset;
        var section = assembly.GetSectionData(start);
        var length = section.GetReader().ReadInt32();
        return section.GetReader(sizeof(int), length).ReadBytes(length);
    }

    private static Dictionary<string, byte[]> ReadFiles(byte[] resources)
    {
        var files = new Dictionary<string, byte[]>();
        var start = sizeof(int) + BinaryPrimitives.ReadInt32LittleEndian(resources);
        using var index = new BinaryReader(new MemoryStream(resources, sizeof(int), start), Encoding.UTF8);
        index.ReadInt32();
        for (var count = index.ReadInt32(); count > 0; count--)
        {
            var path = index.ReadString();
            var offset = index.ReadInt32();
            var size = index.ReadInt32();
            files[Path.GetFileName(path)] = resources.AsSpan(start + offset, size).ToArray();
        }
        return files;
    }
}
