/*
 * Checks which edits to the code and the assets change the checksum that keeps unlike games apart.
 * The Sources fixture copies the Catalog and Game code into a temporary folder, adds a few small
 * assets and computes the checksum on demand. All tests of the class share that folder, so each
 * takes its own checksum before it changes anything and compares with that.
 */
namespace Quorvanel.Content.Tests;

/// <summary>Edits a copy of the real code, as a programmer could.</summary>
public sealed class RoomChecksumTests(RoomChecksumTests.Sources sources) : IClassFixture<RoomChecksumTests.Sources>
{
    /// <summary>
    /// The last value tells whether the checksum has to change. Maps, block numbers, record formats
    /// and the limits of calls count, while comments, icons, advertisements and the look of the
    /// display do not.
    /// </summary>
    [Theory]
    [InlineData("assets/Maps/QV/Hotel/data.bin", "cells", "other cells", true)]
    [InlineData("assets/Maps/QV/Hotel/icon.jpg", "icon", "other icon", false)]
    [InlineData("Catalog/Maps/MapLayouts.cs", "Hotel", "Motel", true)]
    [InlineData("Game/World/Blocks/BlockId.cs", "const", "const int Marble = 999; const", true)]
    [InlineData("Game/Players/Edits/MapEdit.cs", "return false;", "return true;", true)]
    [InlineData("Game/World/Records/ChunkFormatter.cs", "writer", "output", true)]
    [InlineData("Game/World/Positions/BlockDirection.cs", "Left = 3", "Left = 4", true)]
    [InlineData("Game/Modes/GameStatus.cs", "{", "{ Paused,", true)]
    [InlineData("Game/Modes/BattleRoyale/SkyrendPlayerData.cs", "[Key(0)]", "[Key(9)]", true)]
    [InlineData("Game/Net/Records/RelayedState.cs", "WriteRaw", "Write", true)]
    [InlineData("Game/Net/Calls/RoomCalls.cs", "4 * MB", "5 * MB", true)]
    [InlineData("Game/Net/Calls/RoomCalls.cs", "/// <summary>", "// The calls.\n\n/// <summary>", false)]
    [InlineData("Game/Ui/Ads/PanelPopupAds.cs", "MinCoins = 4", "MinCoins = 5", false)]
    [InlineData("Game/Items/Guns/ItemGun.cs", "HandScale = 26", "HandScale = 27", false)]
    [InlineData("Game/Hud/Parts/HUDCrosshair.cs", "ArmGap = 10", "ArmGap = 12", false)]
    [InlineData("Game/Data/Record/VEDataSettings.cs", "[Key(0)]", "[Key(99)] public int zoom; [Key(0)]", false)]
    public void OnlyWhatGamesExchangeSeparatesThem(string file, string before, string after, bool isOther)
    {
        var path = Path.Combine(sources.Folder, file);
        var text = File.ReadAllText(path);
        // Replacing a text that is not there would change nothing, and the cases that expect an
        // equal checksum would then pass without testing anything.
        Assert.Contains(before, text);
        var checksum = sources.Read();

        File.WriteAllText(path, text.Replace(before, after));
        var changed = sources.Read();
        // The file is restored before the assertion, because a failed assertion would otherwise
        // leave the edit behind for the tests that follow.
        File.WriteAllText(path, text);

        Assert.Equal(isOther, changed != checksum);
    }

    [Fact]
    public void AnotherMapSeparatesGames()
    {
        var checksum = sources.Read();
        // The new map stays in the shared folder. That does no harm, since the other test compares
        // two checksums taken after its own start.
        sources.Write("assets/Maps/QV/Motel/data.bin", "cells");
        Assert.NotEqual(checksum, sources.Read());
    }

    /// <summary>
    /// xUnit creates it once for the class and disposes of it after the last test, so the code is
    /// copied a single time.
    /// </summary>
    public sealed class Sources : IDisposable
    {
        public Sources()
        {
            foreach (var part in (string[])["Catalog", "Game"])
            {
                // Paths are kept relative to the folder of all projects, so the copy has the same
                // layout as the real code.
                foreach (var file in Directory.GetFiles(Path.Combine(GameCode.AllProjects, part), "*.cs", SearchOption.AllDirectories))
                    Write(Path.GetRelativePath(GameCode.AllProjects, file), File.ReadAllText(file));
            }
            Write("assets/Maps/QV/Hotel/data.bin", "cells");
            Write("assets/Maps/QV/Hotel/icon.jpg", "icon");
            Write("assets/BlockParty/Floors.bytes", "floors");
        }

        /// <summary>
        /// The initialiser runs before the body of the constructor, which already writes into this
        /// folder.
        /// </summary>
        public string Folder { get; } = Directory.CreateTempSubdirectory("checksum").FullName;

        /// <summary>
        /// Computes the checksum anew from the present state of the folder. RoomChecksum writes it
        /// to a file among the assets, from which it is read back.
        /// </summary>
        public string Read()
        {
            var assets = Path.Combine(Folder, "assets");
            RoomChecksum.Write(Folder, assets);
            return File.ReadAllText(Path.Combine(assets, "checksum"));
        }

        /// <summary>
        /// Creates missing folders on the way and overwrites a file that exists.
        /// </summary>
        public void Write(string file, string content)
        {
            var path = Path.Combine(Folder, file);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, content);
        }

        public void Dispose() => Directory.Delete(Folder, recursive: true);
    }
}
