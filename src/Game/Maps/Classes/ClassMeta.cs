namespace Quorvanel;

/// <summary>A kind of world, known by an id of two letters.</summary>
public class ClassMeta(string id)
{
    public readonly string id = id;

    /// <summary>The maps that come with it, in the order in which they are offered; null if it never has any.</summary>
    public IReadOnlyList<MapMetaLocal>? mapMetas;

    /// <summary>Members of a room with this many places, or fewer, send their states to all, and not by way of the master.</summary>
    public int maxDirectMembers = 10;

    public MapMetaLocal? GetMapMeta(string mapName) => mapMetas?.FirstOrDefault(meta => meta.mapName == mapName);

    public T? GetMapMeta<T>(string mapName) where T : MapMetaLocal => GetMapMeta(mapName) as T;

    /// <summary>All its maps, with null for those of another type.</summary>
    public T?[]? GetMapMetas<T>() where T : MapMetaLocal => mapMetas?.Select(meta => meta as T).ToArray();
}

/// <summary>A class that players see and choose.</summary>
public class ClassMetaVisible(string id) : ClassMeta(id)
{
    /// <summary>Is read when it is first shown.</summary>
    public Texture? icon => Resources.Texture($"Games/{id}");

    public string GameName => nameHues is var (first, last) ? VEColors.RainbowText(Text("_name"), first, last)! : Text("_name");

    /// <summary>From which hue to which the letters of its name go; null for a name in one colour.</summary>
    public (float First, float Last)? nameHues;

    /// <summary>Without colours.</summary>
    public string GameNamePlain => Text("");

    public string GameDescription => Text("_desc");

    private string Text(string ending) => VELocalization.Get($"game_{id.ToLowerInvariant()}{ending}");
}

/// <summary>A class that is played in rooms.</summary>
public sealed class ClassMetaGame : ClassMetaVisible
{
    /// <param name="id">One of <see cref="GameIds"/>.</param>
    /// <param name="chooseOptions">Adds the options of its rooms.</param>
    internal ClassMetaGame(string id, Func<RoomOptions, RoomOptions> chooseOptions) : base(id)
    {
        optionFields = chooseOptions(new RoomOptions(id)).Fields;
        mapMetas = BuiltInMaps.Of(id);
    }

    /// <summary>Whether it may be played on maps that players made.</summary>
    public bool allowThirdPartyMaps;

    /// <summary>Whether its maps have a banner for each of two teams.</summary>
    public bool hasTeamBanners;

    /// <summary>Whether it is listed apart from the games that one plays to win.</summary>
    public bool isRolePlay;

    /// <summary>The minutes of a round, where the maker of a room can't choose them.</summary>
    public int? fixedMinutes;

    /// <summary>What the list of rooms calls each variant, by the room's mode. The last text stands for all that follow.</summary>
    public IReadOnlyList<string> listedModes = [];

    /// <summary>What the maker of a room chooses. Each becomes a property of the room, under the id of its field.</summary>
    public readonly IReadOnlyList<FieldMeta> optionFields;

    /// <summary>What the list of rooms calls a variant; null in a game that has none.</summary>
    public string? GetModeName(int mode) =>
        listedModes.Count == 0 ? null : VELocalization.Get(listedModes[Math.Clamp(mode, 0, listedModes.Count - 1)], mode);
}
