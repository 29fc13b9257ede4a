namespace Quorvanel;

/// <summary>Where a friend was last seen, and whether his game is as new as this one.</summary>
public sealed class SocialFriendStatus
{
    public bool is_now_version;
    public bool is_new_version;
    public bool is_old_version;
    public DateTime last_time;

    /// <summary>These four are empty while he is in no room.</summary>
    public string? region, room_id, room_name, game;

    public bool Online => !string.IsNullOrEmpty(region) && !string.IsNullOrEmpty(room_id);
}
