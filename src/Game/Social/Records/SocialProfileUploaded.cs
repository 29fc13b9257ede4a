using MessagePack;

namespace Quorvanel;

/// <summary>What the player's public profile held when it was last uploaded.</summary>
[MessagePackObject]
public sealed class SocialProfileUploaded
{
    [Key(0)] public string? skin_name;
    [Key(1)] public string? name;
    [Key(2)] public bool vip;
}
