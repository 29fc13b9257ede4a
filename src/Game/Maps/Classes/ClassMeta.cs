namespace Quorvanel;

/// <summary>A kind of world, known by an id of two letters.</summary>
public class ClassMeta(string id)
{
    public readonly string id = id;

    /// <summary>The maps that come with it, in the order in which they are offered; null if it never has any.</summary>
    public IReadOnlyList<MapMetaLocal>? mapMetas;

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

    public string GameName => id switch
    {
        ClassesManager.BED_WARS => VEColors.RainbowText(Text("_name"))!,
        ClassesManager.IMPOSTORS => VEColors.RainbowText(Text("_name"), 0, 0.3f)!,
        _ => Text("_name"),
    };

    /// <summary>Without colours.</summary>
    public string GameNamePlain => Text("");

    public string GameDescription => Text("_desc");

    private string Text(string ending) => VELocalization.Get($"game_{id.ToLowerInvariant()}{ending}");
}

/// <summary>A class that is played in rooms.</summary>
public sealed class ClassMetaGame(string id) : ClassMetaVisible(id)
{
    /// <summary>Whether it may be played on maps that players made.</summary>
    public bool allowThirdPartyMaps;

    /// <summary>What the maker of a room chooses. Each becomes a property of the room, under the id of its field.</summary>
    public IReadOnlyList<FieldMeta> optionFields = [];
}
