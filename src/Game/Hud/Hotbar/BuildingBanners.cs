namespace Quorvanel;

/// <summary>
/// The two teams' banners on a map that is being built. Their cells are kept with the map's meta as a text: x, y and z of
/// the red one, then of the blue one, with commas between.
/// </summary>
internal sealed class BuildingBanners
{
    public const string Red = "bannerRed", Blue = "bannerBlue";

    private const float ShadowSearchHeight = 0.7f;

    private static readonly Vector3 _offsetInCell = new(0.5f, -0.65f, 0.5f);

    private readonly MapMeta _meta;
    private readonly MobBanner _red, _blue;

    private BuildingBanners(MapMeta meta)
    {
        _meta = meta;
        var (red, blue) = Cells ?? default;
        _red = CreateModel("BannerRed", Red, red);
        _blue = CreateModel("BannerBlue", Blue, blue);
    }

    /// <summary>Null while the map has no text that tells them.</summary>
    public (Vector3i Red, Vector3i Blue)? Cells =>
        Text.Split(',').Select(word => int.TryParse(word, out var number) ? number : 0).ToArray() is { Length: >= 6 } at
            ? (new Vector3i(at[0], at[1], at[2]), new Vector3i(at[3], at[4], at[5]))
            : null;

    private string Text
    {
        get => (_meta as ThirdPartyMapMeta)?.data.logic ?? (_meta as MapMetaRemoteCraftable)?.logicProperties ?? "";
        set
        {
            (_meta as ThirdPartyMapMeta)?.data.logic = value;
            (_meta as MapMetaRemoteCraftable)?.logicProperties = value;
        }
    }

    /// <summary>Puts both into the world; null for a map whose game has none.</summary>
    public static BuildingBanners? Create(MapMeta? meta)
    {
        var game = (meta as MapMetaRemoteCraftable)?.game ?? meta?.gameId;
        return game is ClassesManager.COPS_AND_ROBBERS or ClassesManager.SNOWBALL ? new BuildingBanners(meta!) : null;
    }

    public static ItemSkin GetItem(string name) => ItemSkinsManager.GetSkinFromLocal(PlayerShapes.Banner.Name, name)!;

    public void Place(string name, Vector3i cell)
    {
        var (red, blue) = Cells ?? default;
        if (name == Red)
        {
            red = cell;
            Move(_red, cell);
        }
        else if (name == Blue)
        {
            blue = cell;
            Move(_blue, cell);
        }
        Text = $"{red.x},{red.y},{red.z},{blue.x},{blue.y},{blue.z}";
        if (_meta is ThirdPartyMapMeta)
            VEPlayerData.SavePlayerData(force_update: true);
    }

    public void Face(Vector3 viewer)
    {
        foreach (var model in (ReadOnlySpan<MobBanner>)[_red, _blue])
        {
            var way = (viewer - model.position) with { Y = 0 };
            if (!VEMath.IsZero(way.LengthSquared()))
                model.forward = way;
        }
    }

    public void Remove()
    {
        _red.GameObject.Destroy();
        _blue.GameObject.Destroy();
    }

    private static MobBanner CreateModel(string name, string skin, Vector3i cell)
    {
        var model = new GameObject(name).AddComponent<MobBanner>();
        model.meta = ItemMobsManager.GetMeta<MobBanner>();
        model.InitVEComponent();
        model.CleanVEComponent();
        model.skinTextureName = skin;
        Move(model, cell);
        return model;
    }

    private static void Move(MobBanner model, Vector3i cell)
    {
        model.position = cell + _offsetInCell;
        VELightMap.LightMapModels(model, cell + new Vector3(0.5f));
        VEShadowsManager.UpdateShadow(model, MapsManager.activedMap, ShadowSearchHeight);
    }
}
