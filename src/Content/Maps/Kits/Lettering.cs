namespace Quorvanel.Content;

/// <summary>Builds words and images of blocks, for fronts and roofs.</summary>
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

    /// <summary>
    /// Writes capital letters along x in the plane z = 0, four cells a letter. They are read by looking forward.
    /// </summary>
    public static Site Letters(this Site site, string word, Cell ink)
    {
        var rows = _rows.Select(row =>
            string.Join(' ', word.Select(letter => letter == ' ' ? "..." : row.Substring((letter - 'A') * 4, 3))));
        return site.Mural(string.Join('\n', rows), ('#', ink));
    }

    /// <summary>Writes a word on a board seven rows high, with its middle at x = 0.</summary>
    public static Site Sign(this Site site, string word, Cell ink, Mix board)
    {
        var reach = 2 * word.Length;
        site.Fill(-reach, 0, 0, reach, 6, 1, board).At(1 - reach, 1, 0).Letters(word, ink);
        return site;
    }

    /// <summary>
    /// Builds a thick image in the sixteen colours, with its middle at x = 0, from rows of letters separated by spaces, the
    /// top first: White, Orange, Magenta, Azure, Yellow, Lime, Pink, Dark grey, Silver, Cyan, Violet, Blue, Tan, Green, Red,
    /// blacK. A capital stands out from the front by a cell.
    /// </summary>
    public static Site Figure(this Site site, string rows, int thickness, Dyed material)
    {
        const string Colours = "womaylpdscvbtgrk";
        var lines = rows.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        foreach (var (y, line) in lines.Reverse().Index())
        {
            foreach (var (index, letter) in line.Index().Where(cell => cell.Item != '.'))
            {
                var x = index - line.Length / 2;
                var block = material.All[Colours.IndexOf(char.ToLowerInvariant(letter))];
                site.Fill(x, y, char.IsUpper(letter) ? -1 : 0, x, y, thickness - 1, block);
            }
        }
        return site;
    }
}
