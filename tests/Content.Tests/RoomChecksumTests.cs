namespace Quorvanel.Content.Tests;

public sealed class RoomChecksumTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("checksum").FullName;

    public RoomChecksumTests()
    {
        Write("assets/Maps/QV/Hotel/data.bin", "cells");
        Write("assets/BlockParty/Floors.bytes", "floors");
        Write("Catalog/Maps/MapLayouts.cs", "Hotel");
        Write("Game/World/Blocks/CubeTable.cs", "Stone");
        Write("Game/Net/Step.cs", "[MessagePackObject] class Step { [Key(0)] int x; }");
        Write("Game/Ui/Panel.cs", "class Panel;");
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("assets/Maps/QV/Hotel/data.bin", "other cells", true)]
    [InlineData("assets/Maps/QV/Motel/data.bin", "cells", true)]
    [InlineData("Catalog/Maps/MapLayouts.cs", "Hotel, Motel", true)]
    [InlineData("Game/World/Blocks/CubeTable.cs", "Stone, Sand", true)]
    [InlineData("Game/Net/Step.cs", "[MessagePackObject] class Step { [Key(0)] long x; }", true)]
    [InlineData("Game/Net/Step.cs", "// A step.\n[MessagePackObject]\nclass Step\n{\n    [Key(0)] int x;\n}", false)]
    [InlineData("Game/Ui/Panel.cs", "class Panel { int width; }", false)]
    [InlineData("assets/Maps/QV/Hotel/Icon.jpg", "icon", false)]
    public void GamesMustHaveTheSameMapsBlocksAndMessages(string file, string content, bool isOther)
    {
        var before = Read();

        Write(file, content);

        Assert.Equal(isOther, Read() != before);
    }

    private string Read()
    {
        var assets = Path.Combine(_folder, "assets");
        RoomChecksum.Write(_folder, assets);
        return File.ReadAllText(Path.Combine(assets, "checksum"));
    }

    private void Write(string file, string content)
    {
        var path = Path.Combine(_folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, content);
    }
}
