namespace Quorvanel;

/// <summary>The banner of a team on a map. It always faces the local player, and is destroyed with the map.</summary>
public sealed class TeamBanner : Component, IUpdate
{
    private const float ShadowSearchHeight = 0.7f;

    /// <summary>
    /// The banner's position within its cell. It is below the cell's floor, so that the pole stands in the ground.
    /// </summary>
    private static readonly Vector3 _offsetInCell = new(0.5f, -0.65f, 0.5f);

    /// <summary>The point within its cell where the banner's light is measured.</summary>
    private static readonly Vector3 _lightOffset = new(0.5f, 0, 0.5f);

    private readonly VELightMap _lightMap = new();
    private readonly MapManager _manager;
    private readonly MobBanner _model;

    private TeamBanner(MapManager manager, MobBanner model) => (_manager, _model) = (manager, model);

    public bool IsShown
    {
        get => _model.active;
        set
        {
            _model.active = value;
            VEShadowsManager.UpdateShadow(_model, value ? _manager.map : null, ShadowSearchHeight);
        }
    }

    public static TeamBanner Create(MapManager manager, string skin)
    {
        var model = new GameObject(skin, manager.Transform)
            .AddComponent(new MobBanner { meta = ItemMobsManager.GetMeta<MobBanner>() });
        model.CleanVEComponent();
        model.skinTextureName = skin;
        return model.GameObject.AddComponent(new TeamBanner(manager, model));
    }

    /// <summary>Places the banner.</summary>
    /// <param name="cell">The cell above the ground in which the banner stands.</param>
    public void PlaceAt(Vector3i cell)
    {
        _model.position = cell + _offsetInCell;
        _lightMap.RefreshMaterials(_model, cell + _lightOffset);
        IsShown = true;
    }

    public void Update()
    {
        _lightMap.Follow(_model.position - _offsetInCell + _lightOffset);
        var way = (PlayersManager.localPlayer.position - _model.position) with { Y = 0 };
        if (!VEMath.IsZero(way.LengthSquared()))
            _model.forward = way;
    }
}
