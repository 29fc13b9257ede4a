namespace Quorvanel;

/// <summary>Shows the banners of two teams on a map that is being built. They follow the map's meta, and go with the map.</summary>
public sealed class BannerModels : Component, IUpdate
{
    private const float ShadowSearchHeight = 0.7f;

    private static readonly Vector3 _offsetInCell = new(0.5f, -0.65f, 0.5f);

    private MapManager _manager = null!;
    private MobBanner _red = null!, _blue = null!;
    private TeamBanners? _shown;

    /// <summary>Does nothing on a map whose game has no such banners.</summary>
    public static void Show(MapManager manager)
    {
        if (manager.meta?.HasTeamBanners != true)
            return;
        var models = new GameObject(nameof(BannerModels), manager.Transform).AddComponent<BannerModels>();
        models._manager = manager;
        models._red = models.CreateModel(TeamBanners.RedName);
        models._blue = models.CreateModel(TeamBanners.BlueName);
        models.Update();
    }

    public void Update()
    {
        if (_manager.meta?.Banners is { } banners && banners != _shown)
        {
            _shown = banners;
            Move(_red, banners.Red);
            Move(_blue, banners.Blue);
        }
        Face(_red);
        Face(_blue);
    }

    private static void Face(MobBanner model)
    {
        var way = (PlayersManager.localPlayer.position - model.position) with { Y = 0 };
        if (!VEMath.IsZero(way.LengthSquared()))
            model.forward = way;
    }

    private MobBanner CreateModel(string skin)
    {
        var model = new GameObject(skin, Transform).AddComponent<MobBanner>();
        model.meta = ItemMobsManager.GetMeta<MobBanner>();
        model.InitVEComponent();
        model.CleanVEComponent();
        model.skinTextureName = skin;
        return model;
    }

    private void Move(MobBanner model, Vector3i cell)
    {
        model.position = cell + _offsetInCell;
        VELightMap.LightMapModels(model, cell + new Vector3(0.5f));
        VEShadowsManager.UpdateShadow(model, _manager.map, ShadowSearchHeight);
    }
}
