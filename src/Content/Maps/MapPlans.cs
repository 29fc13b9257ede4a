namespace Quorvanel.Content;

/// <summary>The maps that come with the game. No map may use this table, or it is remade with all others.</summary>
internal static class MapPlans
{
    public static readonly IReadOnlyList<MapPlan> All =
    [
        Home6.Plan,
        XmasLobby.Plan,
    ];
}
