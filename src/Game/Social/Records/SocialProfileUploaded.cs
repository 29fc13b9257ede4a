using MessagePack;

namespace Quorvanel;

/// <summary>What the player's public profile held when it was last uploaded.</summary>
[MessagePackObject]
public sealed class SocialProfileUploaded
{
    [Key(0)] public string? skin_name;
    [Key(1)] public string? name;
    [Key(2)] public bool vip;

    /// <summary>The account that holds the profile. Another server does not know it.</summary>
    [Key(3)] public string? account_id;
}
