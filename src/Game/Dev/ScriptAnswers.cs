/*
 * Fills Script.Answers with delegates that read the game's state only when a script asks, and sets
 * how a script moves the player. Single values are returned as plain text, groups of values
 * through Script.Tell. Positions are parsed by the private TellBlock, which hands the cell it
 * finds to the public overload for formatting.
 */
namespace Quorvanel;

/// <summary>What scripts may ask of the game, in every scene.</summary>
internal static class ScriptAnswers
{
    public static void Register()
    {
        // ScriptQueries.Register assigns this member as well; the later call wins.
        Script.GoTo = GoTo;
        Script.Answers["account"] = TellAccount;
        // The delegate's type selects the overload that takes words, not the one that takes a
        // cell.
        Script.Answers["block"] = TellBlock;
        Script.Answers["coins"] = _ => $"{VEPlayerData.Coins}";
        Script.Answers["cart"] = _ => ItemCartsManager.ChosenCart.id;
        Script.Answers["guns"] = _ => TellBar(VEPlayerData.Settings.SHORTCUT_GUNS_COUNT, VEPlayerData.Settings.GetShortcutGun);
        Script.Answers["materials"] = _ =>
            TellBar(VEPlayerData.Settings.SHORTCUT_MATERIALS_COUNT, VEPlayerData.Settings.GetShortcutMaterial);
        Script.Answers["name"] = _ => VEPlayerData.Name;
        Script.Answers["pack"] = _ => $"{AtlasesManager.Current?.name}";
        Script.Answers["sky"] = words => Script.Tell(words,
            ("mode", SkysManager.Instance.Mode), ("ambient", Rendering.Ambient.G), ("clouds", SkysManager.Instance.Clouds.active));
        Script.Answers["particles"] = words => Script.Tell(words,
            ("living", ParticlesManager.instance.Living.Count), ("pool", ParticlesManager.instance.PoolSize));
    }

    /// <summary>
    /// Id 5 with data 2 gives "5:2" and the block's name.
    /// </summary>
    public static string TellBlock(DataBlock cell) =>
        cell.block is { } block ? $"{cell.blockID}:{cell.data} {block.name}" : "Air";

    private static string TellAccount(string[] words) => Script.Tell(
        words,
        ("status", Authentication.Status),
        ("user", Authentication.UserName ?? ""),
        ("number", SocialManager.GetQrvId() ?? ""),
        ("points", VEPlayerData.Points),
        ("update", VEVersion.version_new_string ?? ""));

    /// <summary>The ids of the items in a bar of shortcuts, and a dash for each empty slot.</summary>
    private static string TellBar(int slots, Func<int, VEItem?> itemIn) =>
        string.Join(' ', Enumerable.Range(0, slots).Select(slot => ItemsManager.ItemToStringId(itemIn(slot)) ?? "-"));

    /// <summary>
    /// Sets the position directly, whereas the handler in ScriptQueries calls Teleport.
    /// </summary>
    private static void GoTo(Vector3 position)
    {
        var player = PlayersManager.localPlayer ?? throw new InvalidOperationException("there is no player");
        player.position = position;
    }

    /// <summary>The cell at x, y and z.</summary>
    private static string TellBlock(string[] words)
    {
        // Runs only when ToArray is called below, so a word that is no number is reported before a
        // wrong count of words.
        var pos = words.Select(word =>
            int.TryParse(word, out var at) ? at : throw new FormatException($"'{word}' is no whole number"));
        // Without an active map the answer describes DataBlock.empty instead of failing.
        return pos.ToArray() is [var x, var y, var z]
            ? TellBlock(MapsManager.activedMap?.GetBlock(x, y, z) ?? DataBlock.empty)
            : throw new FormatException("a block is asked for by x, y and z");
    }
}
