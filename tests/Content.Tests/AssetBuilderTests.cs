/*
 * Checks when AssetBuilder makes a product again and when it leaves it alone. Sources lie directly
 * in a temporary folder and the built files in its "assets" subfolder; xUnit creates an instance,
 * and so a fresh folder, for each test case. The tests change files between builds and look at the
 * number of products made, the files and the reported problems. The helper Make creates a new
 * builder for each call, so a builder can't rely on its own fields to know what an earlier build
 * did.
 */
namespace Quorvanel.Content.Tests;

public sealed class AssetBuilderTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("assets").FullName;
    private int _songsMade;

    public AssetBuilderTests()
    {
        File.WriteAllText(SourceOf("tiles"), "stone");
        File.WriteAllText(SourceOf("songs"), "la la");
    }

    private Product Tiles => new("tiles", ["tiles"], assets => assets.Write("stone.png", File.ReadAllText(SourceOf("tiles"))));

    private Product Songs => new("songs", ["songs"], assets =>
    {
        // Builds that run in parallel may get here at the same time, where a plain increment could
        // lose a count.
        Interlocked.Increment(ref _songsMade);
        assets.Write("song.wav", File.ReadAllText(SourceOf("songs")));
    });

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void OnlyWhatChangedOrIsMissingIsMadeAgain()
    {
        Assert.Equal(2, Make(Tiles, Songs));
        Assert.Equal(0, Make(Tiles, Songs));

        File.WriteAllText(SourceOf("tiles"), "sand");
        Assert.Equal(1, Make(Tiles, Songs));
        Assert.Equal("sand", File.ReadAllText(Asset("stone.png")));

        File.Delete(Asset("song.wav"));
        Assert.Equal(1, Make(Tiles, Songs));
        Assert.True(File.Exists(Asset("song.wav")));
    }

    /// <summary>
    /// Castle.cs reaches Towers.cs through the extension method Tower, Bricks.cs through the "using
    /// static" in Towers.cs, and Trees.cs by name. Farm.cs also names Trees, hence 2 for that file.
    /// Ships.cs counts for neither: Farm.cs mentions it only in a comment, and its method Plant is
    /// private. The text "Castle" in Farm.cs is no use either, or a change of Castle.cs would give
    /// 2.
    /// </summary>
    [Theory]
    [InlineData("Castle.cs", 1)]
    [InlineData("Towers.cs", 1)]
    [InlineData("Bricks.cs", 1)]
    [InlineData("Trees.cs", 2)]
    [InlineData("Ships.cs", 0)]
    public void AProductIsMadeAgainWhenCodeThatItUsesHasChanged(string file, int made)
    {
        File.WriteAllText(SourceOf("Castle.cs"),
            "class Castle { void Make() => site.Tower().Plant([.. Trees.All], Maps.Farm); }");
        File.WriteAllText(SourceOf("Farm.cs"), "// No Ships.\nclass Farm { void Make() => site.Sign(\"Castle\", Trees.All); }");
        File.WriteAllText(SourceOf("Towers.cs"),
            "using static Quorvanel.Content.Bricks;\nclass Towers { Tower(this Site site); }");
        File.WriteAllText(SourceOf("Bricks.cs"), "internal static class Bricks;");
        File.WriteAllText(SourceOf("Trees.cs"), "internal readonly record struct Trees;");
        File.WriteAllText(SourceOf("Ships.cs"), "internal static class Ships { private static Site Plant(this Site site); }");
        Product[] maps = [new("castle", ["Castle.cs"], _ => { }), new("farm", ["Farm.cs"], _ => { })];
        Make(maps);

        File.AppendAllText(SourceOf(file), " ");

        Assert.Equal(made, Make(maps));
    }

    [Fact]
    public void TwoProductsMustNotWriteTheSameFile()
    {
        // Tiles is up to date after this, so the clash has to be noticed although only the second
        // product still needs to be made.
        Make(Tiles);
        var builder = new AssetBuilder(_folder, Asset(""));

        builder.Make([Tiles, Tiles with { Name = "more tiles" }]);

        Assert.Contains("stone.png", Assert.Single(builder.Problems));
    }

    [Fact]
    public void FilesThatNothingMakesAnyMoreAreGone()
    {
        Make(Tiles, Songs);
        Make(Tiles);

        Assert.False(File.Exists(Asset("song.wav")));
    }

    [Fact]
    public void AProductThatStoppedInTheMiddleIsMadeAgainEvenFromItsOldSources()
    {
        Make(Songs);
        File.WriteAllText(SourceOf("songs"), "changed");
        var builder = new AssetBuilder(_folder, Asset(""));
        builder.Make([Songs with
        {
            Make = assets =>
            {
                assets.Write("song.wav", "half");
                throw new InvalidOperationException("no voice for 'la'");
            },
        }]);
        // The source is again that of the last complete build, while the broken one has written
        // "half". A builder that only compared sources with that build would return 0 below and
        // keep the damaged file.
        File.WriteAllText(SourceOf("songs"), "la la");

        Assert.Equal("songs: no voice for 'la'", Assert.Single(builder.Problems));
        Assert.Equal(1, Make(Songs));
        Assert.Equal("la la", File.ReadAllText(Asset("song.wav")));
    }

    [Fact]
    public void OfTwoBuildsAtOnceOneMakesEverything()
    {
        // Four separate builders share one folder, so a lock inside a single builder would not be
        // enough to keep the count at 1.
        Parallel.For(0, 4, _ => Make(Tiles, Songs));

        Assert.Equal(1, _songsMade);
    }

    private int Make(params Product[] products) => new AssetBuilder(_folder, Asset("")).Make(products);

    private string SourceOf(string product) => Path.Combine(_folder, product);

    private string Asset(string file) => Path.Combine(_folder, "assets", file);
}
