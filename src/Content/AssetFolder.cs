namespace Quorvanel.Content;

/// <summary>The folder into which a product writes its files. Paths are those by which the game loads them.</summary>
internal sealed class AssetFolder(string root)
{
    private readonly List<string> _written = [];

    public IReadOnlyList<string> Written => _written;

    public void Write(string path, ReadOnlySpan<byte> bytes)
    {
        var file = Path.Combine(root, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var beside = file + ".new";
        using (var stream = File.Create(beside))
            stream.Write(bytes);
        File.Move(beside, file, overwrite: true);
        _written.Add(path);
    }

    public void Write(string path, string text) => Write(path, System.Text.Encoding.UTF8.GetBytes(text));
}
