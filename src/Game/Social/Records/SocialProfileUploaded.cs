using MessagePack;

namespace Quorvanel;

/// <summary>The player's public profile as it was last uploaded.</summary>
[MessagePackObject]
public sealed class SocialProfileUploaded
{
    /// <summary>The name of a skin that all games have, or the encoded icon of the player's own skin.</summary>
    [Key(0)] public string? avatar;

    [Key(1)] public string? name;
    [Key(2)] public bool vip;

    /// <summary>The account to which the profile was uploaded. Other servers don't have it.</summary>
    [Key(3)] public string? account_id;
}
