namespace Quorvanel;

/// <summary>Turns what a player has chosen into the properties of his room.</summary>
public static class RoomProperties
{
    /// <param name="lobby">The kind of the room, as in <see cref="NetworkRoomData.lobby"/>.</param>
    /// <param name="game">Its class.</param>
    /// <param name="map">Null in games that have no map of their own.</param>
    /// <param name="options">Each gives a property under the id of its field.</param>
    /// <param name="password">Empty for a room that is open to all.</param>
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

    /// <summary>What a room must have to be joined by chance.</summary>
    public static Dictionary<string, string> Wanted(int lobby, bool isRolePlay)
    {
        Dictionary<string, string> wanted = new() { [RoomKeys.Password] = "", [RoomKeys.Lobby] = $"{lobby}" };
        if (isRolePlay)
            wanted[RoomKeys.Game] = ClassesManager.ROLE_PLAY;
        else
            wanted[RoomKeys.RolePlay] = "FALSE";
        return wanted;
    }

    /// <summary>Bed wars needs places for two teams, and has none for more teams than the map has bases.</summary>
    private static void FitTeams(Dictionary<string, string?> properties, int bases)
    {
        var teamSize = int.Parse(properties[RoomKeys.TeamCapacity]!);
        var wanted = int.Parse(properties[RoomKeys.Capacity]!);
        var limit = teamSize * bases;
        properties[RoomKeys.Capacity] = $"{(wanted > limit ? limit : Math.Max(wanted, 2 * teamSize))}";
        properties[RoomKeys.Mode] = $"{teamSize}";
    }
}
