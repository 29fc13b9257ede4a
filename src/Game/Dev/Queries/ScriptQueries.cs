/*
 * Fills the tables through which scripts question the game. Register first lets the other query
 * classes add their entries, then stores its own delegates under their names; nothing is read from
 * the game until a script asks. Queries about a player or a cell go through Player, ShownMap and
 * ReadCell, which settle what happens when there is no player, no map or a malformed position.
 * Most answers with several values are passed as pairs to Script.Describe, along with the words of
 * the query.
 */
namespace Quorvanel;

/// <summary>Script queries that work in every scene.</summary>
internal static class ScriptQueries
{
    /// <summary>
    /// Looked up anew at each use, because the active player can change between queries. Failing
    /// here gives the script a clear message instead of a null reference.
    /// </summary>
    private static LocalPlayer Player =>
        PlayersManager.activeLocalPlayer ?? throw new InvalidOperationException("there is no player");

    /// <summary>
    /// Without an active map a new one stands in, so queries about cells still get an answer
    /// instead of an exception.
    /// </summary>
    private static Map ShownMap => MapsManager.activedMap ?? new Map();

    public static void Register()
    {
        CraftedQueries.Register();
        GameQueries.Register();
        ProfileQueries.Register();
        RemoteQueries.Register();
        RoundQueries.Register();
        // The player is looked up when a script moves, not during registration, so Register can
        // run before there is one. ScriptAnswers.Register assigns the same member, so whichever
        // runs last decides how GoTo moves the player.
        Script.GoTo = place => Player.Teleport(place);
        Script.Queries["account"] = DescribeAccount;
        Script.Queries["aim"] = DescribeAim;
        Script.Queries["player"] = DescribePlayer;
        Script.Queries["players"] = DescribePlayers;
        Script.Queries["room"] = DescribeRoom;
        Script.Queries["cells"] = _ => DescribeCells(ShownMap);
        // The position is parsed before the cell is read, so wrong coordinates end in a
        // FormatException rather than in an answer about some other cell.
        Script.Queries["block"] = words => DescribeBlock(ShownMap.GetBlock(ReadCell(words)));
        Script.Queries["power"] = words => $"{MapElectrics.GetBlockElectricStatus(ShownMap, ReadCell(words))}";
        Script.Queries["coins"] = _ => $"{VEPlayerData.Coins}";
        Script.Queries["cart"] = _ => ItemCartsManager.ChosenCart.id;
        Script.Queries["guns"] = _ => DescribeBar(VEPlayerData.Settings.SHORTCUT_GUNS_COUNT, VEPlayerData.Settings.GetShortcutGun);
        Script.Queries["materials"] = _ =>
            DescribeBar(VEPlayerData.Settings.SHORTCUT_MATERIALS_COUNT, VEPlayerData.Settings.GetShortcutMaterial);
        Script.Queries["name"] = _ => VEPlayerData.Name;
        Script.Queries["pack"] = _ => $"{AtlasesManager.Current?.name}";
        Script.Queries["wheel"] = DescribePrizeWheel;
        Script.Queries["sky"] = words => Script.Describe(words,
            ("mode", SkysManager.Instance.Mode), ("ambient", Rendering.Ambient.G),
            ("clouds", SkysManager.Instance.Clouds.active));
        Script.Queries["particles"] = words => Script.Describe(words,
            ("living", ParticlesManager.instance.Living.Count), ("pool", ParticlesManager.instance.PoolSize));
    }

    /// <summary>
    /// A cell with id 5 and data 2 gives "5:2" followed by the block's name; one without a block
    /// gives "Air".
    /// </summary>
    public static string DescribeBlock(DataBlock cell) =>
        cell.block is { } block ? $"{cell.blockID}:{cell.data} {block.name}" : "Air";

    private static string DescribeAccount(string[] words) => Script.Describe(
        words,
        ("status", Authentication.Status),
        ("user", Authentication.UserName ?? ""),
        ("number", SocialManager.GetQrvId() ?? ""),
        ("points", VEPlayerData.Points),
        ("update", VEVersion.version_new_string ?? ""));

    /// <summary>
    /// The lit prize is known only to the panel, not to the player's data, so it is read from the
    /// component below the popup. First throws if that component is missing.
    /// </summary>
    private static string DescribePrizeWheel(string[] words) => Script.Describe(
        words,
        ("spins", VEPlayerData.Items.GetPrizeWheelsCount()),
        ("fireworks", VEPlayerData.Items.GetFireworksCount()),
        ("lit", PanelsManager.GetUIPanel<PanelPopupXmas2020>().GameObject
            .GetComponentsBelow<PanelPopupXmas2020Panel1>().First().LitPrize?.ToString() ?? "none"));

    /// <summary>Returns the ids of the items in a hotbar, with a dash for each empty slot.</summary>
    private static string DescribeBar(int slots, Func<int, VEItem?> itemIn) =>
        string.Join(' ', Enumerable.Range(0, slots).Select(slot => ItemsManager.ItemToStringId(itemIn(slot)) ?? "-"));

    /// <summary>
    /// The remainder brings the angle into the range from -180 to 180 before its sign is turned:
    /// 350 becomes -10 and is reported as 10. A held block is given by its block's name, another
    /// item by its string id, and an empty hand as empty text.
    /// </summary>
    private static string DescribePlayer(string[] words) => Script.Describe(
        words,
        ("x", Player.position.X), ("y", Player.position.Y), ("z", Player.position.Z),
        ("yaw", Player.headDirection.Y), ("pitch", -MathF.IEEERemainder(Player.headDirection.X, 360)),
        ("view", Player.Aov), ("health", Player.hp),
        ("held", (Player.equipedItem as ItemBlock)?.block.name ?? ItemsManager.ItemToStringId(Player.equipedItem) ?? ""));

    private static string DescribePlayers(string[] words) => Script.Describe(
        words,
        ("count", PlayersManager.GetAllPlayersCount()),
        ("alive", PlayersManager.GetAllPlayersCountPredicate(player => player.IsAlive)),
        ("names", string.Join(", ", PlayersManager.GetPlayers(_ => true).Select(player => player.nickName))));

    /// <summary>Describes the room. Its members are listed by number, counted from 1 in the order of joining.</summary>
    private static string DescribeRoom(string[] words) => (Backend.Rooms.Room, NetworkRoom.logic) is ({ } room, { } logic)
        ? Script.Describe(
            words,
            ("status", logic.status), ("master", room.Master.ActorNumber), ("self", room.Self.ActorNumber),
            ("members", string.Join(' ', room.Members.Select(member => member.ActorNumber).Order())),
            ("game", NetworkRoom.room?.game ?? ""), ("map", PlayersManager.localPlayer.standOnMap),
            ("seconds", logic.timer.secondsLeft))
        : "none";

    /// <summary>
    /// Returns a checksum of everything that a file of the map would contain: cells, signs, paintings and artifacts. Two maps can be
    /// compared by it.
    /// </summary>
    private static string DescribeCells(Map map)
    {
        // The checksum depends on the order in which values are added, so every step below must
        // visit the map in a fixed order.
        var sum = 0u;
        Map.ExecuteForBlocks(Vector3i.zero, new Vector3i(Map.MaskX, Map.MaskY, Map.MaskZ), (x, y, z) =>
        {
            // Id and data share one number, with the id in the upper half: id 5 with data 2 adds
            // 0x00050002.
            var cell = map.GetRealBlock(new Vector3i(x, y, z));
            sum = BitOperations.Crc32C(sum, (uint)(cell.blockID << 16 | cell.data));
            // A sign's text is not part of its id and data, so two maps that differ only in
            // writing would otherwise get the same sum.
            if (cell.block is SignBlock)
                Add(map.GetSignText(new Vector3i(x, y, z)));
        });
        // Sorted by index, since the order in which the decorations were added must not change the
        // sum.
        foreach (var (index, placed) in map.decorations.OrderBy(pair => pair.Key))
            Add($"{index} {placed.blockMin} {placed.blockMax} {placed.forward}");
        return $"{sum:x8}";

        // Adds each character as a 16-bit value. Null adds nothing, just like empty text.
        void Add(string? text)
        {
            foreach (var letter in text ?? "")
                sum = BitOperations.Crc32C(sum, letter);
        }
    }

    private static string DescribeAim(string[] words)
    {
        // Read once, so that all four values belong to the same aim.
        var aim = Player.Aim;
        // Both cases use the same four names, so a script can ask for any of them whether or not a
        // block is aimed at.
        return Script.Describe(words, aim.Block.hasValue
            ? [("block", DescribeBlock(aim.Block)), ("cell", aim.Pos), ("face", aim.Normal), ("before", aim.PrevPos)]
            : [("block", "Air"), ("cell", "none"), ("face", "none"), ("before", "none")]);
    }

    /// <summary>Reads the coordinates x, y and z of a cell.</summary>
    private static Vector3i ReadCell(string[] words)
    {
        // Parsing is deferred until ToArray below, which still runs before the count is checked:
        // "4 x" complains about 'x', while "4 20" complains about the missing coordinate.
        var pos = words.Select(word =>
            int.TryParse(word, out var at) ? at : throw new FormatException($"'{word}' is no whole number"));
        return pos.ToArray() is [var x, var y, var z]
            ? new Vector3i(x, y, z)
            : throw new FormatException("a block is asked for by x, y and z");
    }
}
