using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Quorvanel.Content.Tests;

public partial class SpriteTests
{
    [Fact]
    public void Every_sprite_that_the_game_names_is_drawn()
    {
        var code = string.Concat(Directory.GetFiles(GameSources(), "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText));
        var types = TypeNames().Matches(code).Select(match => match.Groups[1].Value);
        var drawn = InterfaceSprites.Themes.SelectMany(theme => theme.Sprites).Select(sprite => sprite.Name);

        Assert.Empty(SpriteNames().Matches(code).Select(match => match.Groups[1].Value).Distinct().Except(types).Except(drawn));
    }

    private static string GameSources([CallerFilePath] string file = "") => Path.Combine(Path.GetDirectoryName(file)!, "../../src/Game");

    [GeneratedRegex("\"((?:Panel|Icon|Flag|Radio\\d|Progress\\d|TabBtn|Scifi|Health\\d)[A-Za-z0-9_]+)\"")]
    private static partial Regex SpriteNames();

    [GeneratedRegex(@"\b(?:class|record|enum|struct) (\w+)")]
    private static partial Regex TypeNames();
}
