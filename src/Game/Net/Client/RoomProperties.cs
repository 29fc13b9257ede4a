namespace Quorvanel;

/// <summary>Creates the properties of a room from the player's choices.</summary>
public static class RoomProperties
{
    /// <param name="lobby">The kind of the room, as in <see cref="NetworkRoomData.lobby"/>.</param>
    /// <param name="game">The class of the room's game.</param>
    /// <param name="map">The chosen map; null for games without maps of their own.</param>
    /// <param name="options">The form's fields, each of which becomes a property under its id.</param>
    /// <param name="password">The password; empty for a room that is open to all.</param>
    public static Dictionary<string, string?> Describe(
        int lobby, ClassMeta game, MapMetaLocal? map, IEnumerable<FieldMeta> options, string password)
    {
        Dictionary<string, string?> properties = new()
        {
            [RoomKeys.Lobby] = $"{lobby}",
            [RoomKeys.Game] = game.id,
            [RoomKeys.RolePlay] = game is ClassMetaGame { isRolePlay: true } ? "TRUE" : "FALSE",
            [RoomKeys.Creator] = NetworkRoomData.CleanName(VEPlayerData.Name),
            [RoomKeys.CreatorId] = VEPlayerData.Identify,
            [RoomKeys.Map] = map?.mapName,
            [RoomKeys.Password] = password == "" ? "" : RoomPassword.CreateVerifier(password),
        };
        foreach (var option in options)
            properties[option.field_id!] = option.GetValueAsString();
        properties[RoomKeys.Name] = NetworkRoomData.CleanName(properties[RoomKeys.Name]!);

        if (game is ClassMetaGame { fixedMinutes: { } minutes })
            properties[RoomKeys.Time] = $"{minutes}";
        if (map is BedWarsMapMeta bases)
            FitTeams(properties, bases.TeamsCount);
        return properties;
    }

    /// <summary>Returns the properties that a room must have for a random join.</summary>
    public static Dictionary<string, string> Wanted(int lobby, bool isRolePlay)
    {
        Dictionary<string, string> wanted = new() { [RoomKeys.Password] = "", [RoomKeys.Lobby] = $"{lobby}" };
        if (isRolePlay)
            wanted[RoomKeys.Game] = ClassesManager.ROLE_PLAY;
        else
            wanted[RoomKeys.RolePlay] = "FALSE";
        return wanted;
    }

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
