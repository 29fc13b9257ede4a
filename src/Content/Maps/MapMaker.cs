using MessagePack;

namespace Quorvanel.Content;

/// <summary>Builds the maps that come with the game, and takes a picture of each. Every map is a product of its own.</summary>
internal static class MapMaker
{
    public static readonly IReadOnlyList<MapPlan> Plans =
    [
        Home6.Plan,
        XmasLobby.Plan,
    ];

    public static IEnumerable<Product> Products => Plans.Select(plan => new Product(
        $"map {plan.Folder.Replace('/', ' ')}", ["Maps", "Tiles", "Pixels.cs", "RecordFile.cs"], assets => Make(assets, plan)));

    private static void Make(AssetFolder assets, MapPlan plan)
    {
        var site = Build(plan);
        var record = new MapRecord(site, plan.Start.Place, plan.Start.Look);
        var bytes = plan.IsEditable ? RecordFile.Encode(record) : RecordFile.Pack(MessagePackSerializer.Serialize(record));
        assets.Write($"Maps/{plan.Folder}/data.bin", bytes);
        assets.Write($"Maps/{plan.Folder}/Icon.jpg", new MapCamera(site).Take(plan.Picture.Eye, plan.Picture.Target));
    }

    public static Site Build(MapPlan plan)
    {
        var site = new Site(plan.Width, plan.Height, plan.Depth);
        plan.Build(site);
        return site;
    }
}
