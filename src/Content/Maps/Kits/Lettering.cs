namespace Quorvanel.Content;

/// <summary>Words of blocks, for fronts and roofs.</summary>
internal static class Lettering
{
    /// <summary>The letters from A to Z, three cells wide and five high, each followed by a space.</summary>
    private static readonly string[] _rows =
    [
        ".#. ##. .## ##. ### ### .## #.# ### ..# #.# #.. #.# ### ### ##. ### ##. .## ### #.# #.# #.# #.# #.# ###",
        "#.# #.# #.. #.# #.. #.. #.. #.# .#. ..# #.# #.. ### #.# #.# #.# #.# #.# #.. .#. #.# #.# #.# #.# #.# ..#",
        "### ##. #.. #.# ##. ##. #.# ### .#. ..# ##. #.. ### #.# #.# ##. #.# ##. .#. .#. #.# #.# ### .#. .#. .#.",
        "#.# #.# #.. #.# #.. #.. #.# #.# .#. #.# #.# #.. #.# #.# #.# #.. ### #.# ..# .#. #.# #.# ### #.# .#. #..",
        "#.# ##. .## ##. ### #.. .## #.# ### .#. #.# ### #.# #.# ### #.. ..# #.# ##. .#. ### .#. #.# #.# .#. ###",
    ];

    /// <summary>Writes capitals along x in the plane z = 0, four cells a letter, for somebody who looks forward.</summary>
    public static Site Letters(this Site site, string word, Cell ink)
    {
        var rows = _rows.Select(row =>
            string.Join(' ', word.Select(letter => letter == ' ' ? "..." : row.Substring((letter - 'A') * 4, 3))));
        return site.Mural(string.Join('\n', rows), ('#', ink));
    }
}
