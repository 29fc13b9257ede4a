namespace Quorvanel;

/// <summary>What scripts may ask about the others in a room, as this game shows them.</summary>
internal static class RemoteQueries
{
    public static void Register()
    {
        Script.Queries["other"] = DescribeOther;
        Script.Queries["paintings"] = DescribePaintings;
    }

    /// <summary>The first word is the member's number, which counts from 1 in the order of arrival.</summary>
    private static string DescribeOther(string[] words)
    {
        if (words.Length == 0 || !int.TryParse(words[0], out var number))
            throw new FormatException("another player is asked for by his number in the room");
        if (PlayersManager.GetRemotePlayer(NetworkRoom.GetPlayer(number)?.UserId) is not { } other)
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

    /// <summary>How many last as long as the room, and the indexes of the decorations that belong to the shown map.</summary>
    private static string DescribePaintings(string[] words) => Script.Describe(
        words,
        ("room", NetworkRoom.logic?.putPaintings.Count ?? 0),
        ("map", string.Join(' ', MapsManager.activedMap?.decorations.Keys.Order() ?? Enumerable.Empty<int>())));
}
