namespace Quorvanel.Content;

/// <summary>The maps that come with the game. No map and no kit uses this table, or each would be remade with all others.</summary>
internal static class MapPlans
{
    public static readonly IReadOnlyList<MapPlan> All =
    [
        Home6.Plan,
        XmasLobby.Plan,
    ];
}
