namespace Quorvanel;

/// <summary>
/// Shows the banners of two teams on a map that is being built. They
/// are moved when the map's data changes, and destroyed with the map.
/// </summary>
public sealed class BannerModels : Component, IUpdate
{
    private MapManager _manager = null!;
    private TeamBanner _red = null!, _blue = null!;
    private TeamBanners? _shown;

    /// <summary>Shows the banners of a map. Does nothing if the map's game has no banners.</summary>
    public static void Show(MapManager manager)
    {
        if (manager.meta?.HasTeamBanners != true)
            return;
        var models = new GameObject(nameof(BannerModels), manager.Transform).AddComponent<BannerModels>();
        models._manager = manager;
        models._red = TeamBanner.Create(manager, TeamBanners.RedName);
        models._blue = TeamBanner.Create(manager, TeamBanners.BlueName);
        models.Update();
    }

    public void Update()
    {
        if (_manager.meta?.Banners is not { } banners || banners == _shown)
            return;
        _shown = banners;
        _red.PlaceAt(banners.Red);
        _blue.PlaceAt(banners.Blue);
    }
}
