namespace Quorvanel;

/// <summary>Creates the properties of a room from the player's choices.</summary>
public static class RoomProperties
{
    public static Dictionary<string, string?> Describe(RoomPlan plan)
    {
        var game = plan.Game;
        Dictionary<string, string?> properties = new()
        {
            [RoomKeys.Lobby] = LobbyOf(plan.IsCrafting),
            [RoomKeys.Game] = game.id,
            [RoomKeys.RolePlay] = game is ClassMetaGame { isRolePlay: true } ? "TRUE" : "FALSE",
            [RoomKeys.Creator] = NetworkRoomData.CleanName(VEPlayerData.Name),
            [RoomKeys.CreatorId] = VEPlayerData.Identify,
            [RoomKeys.Map] = plan.Map?.mapName,
            [RoomKeys.Password] = plan.Password == "" ? "" : RoomPassword.CreateVerifier(plan.Password),
        };
        foreach (var option in plan.Options)
            properties[option.field_id!] = option.GetValueAsString();
        properties[RoomKeys.Name] = NetworkRoomData.CleanName(properties[RoomKeys.Name]!);

        if (game is ClassMetaGame { fixedMinutes: { } minutes })
            properties[RoomKeys.Time] = $"{minutes}";
        if (plan.Map is BedWarsMapMeta bases)
            FitTeams(properties, bases.TeamsCount);
        return properties;
    }

    /// <summary>Returns the properties that a room must have for a random join.</summary>
    public static Dictionary<string, string> Wanted(bool isCrafting, bool isRolePlay)
    {
        Dictionary<string, string> wanted = new() { [RoomKeys.Password] = "", [RoomKeys.Lobby] = LobbyOf(isCrafting) };
        if (isRolePlay)
            wanted[RoomKeys.Game] = GameIds.RolePlay;
        else
            wanted[RoomKeys.RolePlay] = "FALSE";
        return wanted;
    }

    private static string LobbyOf(bool isCrafting) =>
        $"{(isCrafting ? NetworkRoomData.CraftingRoom : NetworkRoomData.GameRoom)}";

    /// <summary>
    /// Adjusts the capacity of a bed wars room, which needs places for two teams, and for no more teams than the map has bases.
    /// </summary>
    private static void FitTeams(Dictionary<string, string?> properties, int bases)
    {
        var teamSize = int.Parse(properties[RoomKeys.TeamCapacity]!);
        var wanted = int.Parse(properties[RoomKeys.Capacity]!);
        var limit = teamSize * bases;
        properties[RoomKeys.Capacity] = $"{(wanted > limit ? limit : Math.Max(wanted, 2 * teamSize))}";
        properties[RoomKeys.Mode] = $"{teamSize}";
    }
}
