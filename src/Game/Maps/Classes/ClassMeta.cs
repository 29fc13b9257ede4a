namespace Quorvanel;

/// <summary>A kind of world or game, with an id of two letters.</summary>
public class ClassMeta(string id)
{
    public readonly string id = id;

    /// <summary>The built-in maps, in the order in which they are offered; null if there are never any.</summary>
    public IReadOnlyList<MapMetaLocal>? mapMetas;

    /// <summary>
    /// The maximum number of places with which a room's members send their states directly to all others. In larger rooms the
    /// master forwards them.
    /// </summary>
    public int maxDirectMembers = 10;

    public MapMetaLocal? GetMapMeta(string mapName) => mapMetas?.FirstOrDefault(meta => meta.mapName == mapName);

    /// <summary>Returns all built-in maps, with null for those of another type.</summary>
    public T?[]? GetMapMetas<T>() where T : MapMetaLocal => mapMetas?.Select(meta => meta as T).ToArray();
}

/// <summary>A kind of world or game that players see and choose.</summary>
public class ClassMetaVisible(string id) : ClassMeta(id)
{
    /// <summary>The icon, which is loaded when it is first shown.</summary>
    public Texture? icon => Resources.Texture($"Games/{id}");

    public string GameName => nameHues is var (first, last) ? VEColors.RainbowText(Text("_name"), first, last)! : Text("_name");

    /// <summary>The first and the last hue of the gradient on the letters of its name; null for a name in one colour.</summary>
    public (float First, float Last)? nameHues;

    /// <summary>The name without colour codes.</summary>
    public string GameNamePlain => Text("");

    public string GameDescription => Text("_desc");

    private string Text(string ending) => VELocalization.Get($"game_{id.ToLowerInvariant()}{ending}");
}

/// <summary>A game that is played in rooms.</summary>
public sealed class ClassMetaGame : ClassMetaVisible
{
    /// <param name="id">One of <see cref="GameIds"/>.</param>
    /// <param name="chooseOptions">Adds the options that the creator of a room can choose.</param>
    internal ClassMetaGame(string id, Func<RoomOptions, RoomOptions> chooseOptions) : base(id)
    {
        optionFields = chooseOptions(new RoomOptions(id)).Fields;
        mapMetas = BuiltInMaps.Of(id);
    }

    /// <summary>Whether the game can be played on maps that players made.</summary>
    public bool allowThirdPartyMaps;

    /// <summary>Whether the game's maps have a banner for each of two teams.</summary>
    public bool hasTeamBanners;

    /// <summary>Whether the game is listed as role play, apart from the games with a winner.</summary>
    public bool isRolePlay;

    /// <summary>The length of a round in minutes, if the creator of a room can't choose it.</summary>
    public int? fixedMinutes;

    /// <summary>
    /// The names of the game's variants in the list of rooms, by the room's mode. The last one is used for all higher modes.
    /// </summary>
    public IReadOnlyList<string> listedModes = [];

    /// <summary>
    /// The options that the creator of a room chooses. Each becomes a property of the room, under the id of its field.
    /// </summary>
    public readonly IReadOnlyList<FieldMeta> optionFields;

    /// <summary>Returns the name of a variant in the list of rooms; null if the game has no variants.</summary>
    public string? GetModeName(int mode) =>
        listedModes.Count == 0 ? null : VELocalization.Get(listedModes[Math.Clamp(mode, 0, listedModes.Count - 1)], mode);
}
