namespace Quorvanel;

/// <summary>Script queries about the other players in a room, as they are visible in this game.</summary>
internal static class RemoteQueries
{
    public static void Register()
    {
        Script.Queries["other"] = DescribeOther;
        Script.Queries["paintings"] = DescribePaintings;
    }

    /// <summary>
    /// Describes another player. The first word is that member's number in the room, counted from 1 in the order of joining.
    /// </summary>
    private static string DescribeOther(string[] words)
    {
        if (words.Length == 0 || !int.TryParse(words[0], out var number))
            throw new FormatException("'other' needs the player's number in the room");
        if (PlayersManager.GetRemotePlayer(NetworkRoom.GetPlayer(number)?.Identify) is not { } other)
            return "none";
        return Script.Describe(
            [.. words.Skip(1)],
            ("x", other.position.X), ("y", other.position.Y), ("z", other.position.Z), ("yaw", other.headDirection.Y),
            ("speed", other.velocity), ("map", other.standOnMap), ("seen", !other.IsOutOfSight), ("does", DescribePosture(other)),
            ("look", other.appearanceType), ("skin", (other.tpvController.Avatar.Model as MobBase)?.skinTexture?.Name ?? ""),
            ("held", ItemsManager.ItemToStringId(other.equipedItem) ?? ""), ("kills", other.killed), ("ping", other.ping));
    }

    private static string DescribePosture(RemotePlayer other) => other switch
    {
        { IsKilled: true } => "dead",
        { isOnRail: true } => "rides",
        { IsSitDown: true } => "sits",
        { tpvController.PlayingEmotion: not null } => "emote",
        { isSneaking: true } => "sneaks",
        { velocity: > 0 } => "walks",
        _ => "stands",
    };

    /// <summary>
    /// Returns the number of paintings that last as long as the room, and the indexes of those that belong to the shown map.
    /// </summary>
    private static string DescribePaintings(string[] words) => Script.Describe(
        words,
        ("room", NetworkRoom.logic?.putPaintings.Count ?? 0),
        ("map", string.Join(' ', MapsManager.activedMap?.decorations.Keys.Order() ?? Enumerable.Empty<int>())));
}
