namespace Quorvanel;

/// <summary>The banner of a team, as it stands on a map. It goes with the map.</summary>
public sealed class TeamBanner
{
    private const float ShadowSearchHeight = 0.7f;

    /// <summary>Its pole goes into the ground.</summary>
    private static readonly Vector3 _offsetInCell = new(0.5f, -0.65f, 0.5f);

    private readonly MapManager _manager;
    private readonly MobBanner _model;

    public TeamBanner(MapManager manager, string skin)
    {
        _manager = manager;
        _model = new GameObject(skin, manager.Transform).AddComponent<MobBanner>();
        _model.meta = ItemMobsManager.GetMeta<MobBanner>();
        _model.InitVEComponent();
        _model.CleanVEComponent();
        _model.skinTextureName = skin;
    }

    public bool IsShown
    {
        get => _model.active;
        set
        {
            _model.active = value;
            VEShadowsManager.UpdateShadow(_model, value ? _manager.map : null, ShadowSearchHeight);
        }
    }

    /// <param name="cell">The one above the ground.</param>
    public void StandIn(Vector3i cell)
    {
        _model.position = cell + _offsetInCell;
        VELightMap.LightMapModels(_model, cell + new Vector3(0.5f));
        IsShown = true;
    }

    /// <summary>Turns it to the local player.</summary>
    public void FacePlayer()
    {
        var way = (PlayersManager.localPlayer.position - _model.position) with { Y = 0 };
        if (!VEMath.IsZero(way.LengthSquared()))
            _model.forward = way;
    }
}
