namespace Quorvanel;

/// <summary>What scripts may ask of the game, in every scene.</summary>
internal static class ScriptAnswers
{
    public static void Register()
    {
        Script.Answers["block"] = TellBlock;
        Script.Answers["coins"] = _ => $"{VEPlayerData.Coins}";
        Script.Answers["name"] = _ => VEPlayerData.Name;
        Script.Answers["pack"] = _ => $"{AtlasesManager.Current?.name}";
    }

    public static string TellBlock(DataBlock cell) =>
        cell.block is { } block ? $"{cell.blockID}:{cell.data} {block.name}" : "Air";

    /// <summary>The cell at x, y and z.</summary>
    private static string TellBlock(string[] words)
    {
        var pos = words.Select(word =>
            int.TryParse(word, out var at) ? at : throw new FormatException($"'{word}' is no whole number"));
        return pos.ToArray() is [var x, var y, var z]
            ? TellBlock(MapsManager.activedMap?.GetBlock(x, y, z) ?? DataBlock.empty)
            : throw new FormatException("a block is asked for by x, y and z");
    }
}
