namespace Quorvanel;

/// <summary>The room where a friend was last seen, and how the version of the friend's game compares with this one.</summary>
public sealed class SocialFriendStatus
{
    public bool is_now_version;
    public bool is_new_version;
    public bool is_old_version;
    public DateTime last_time;

    /// <summary>The friend's present room, with its region and game; all four are null if the friend is in none.</summary>
    public string? region, room_id, room_name, game;

    public bool Online => !string.IsNullOrEmpty(region) && !string.IsNullOrEmpty(room_id);
}
