using MessagePack;

namespace Quorvanel;

/// <summary>The stored settings of the player. <see cref="VEPlayerData.Settings"/> documents the members.</summary>
[MessagePackObject]
public sealed class VEDataSettings
{
    [Key(0)] public string?[]? shortcut_guns;
    [Key(1)] public VEDataMaterial?[]? shortcut_materials;
    [Key(2)] public float distance;
    [Key(3)] public float fov;
    [Key(4)] public float seneitivity;
    [Key(5)] public float transparent;
    [Key(6)] public bool joystick;
    [Key(7)] public bool mute_sound;
    [Key(8)] public bool mute_vibrate;
    [Key(9)] public bool mute_chat;
    [Key(10)] public bool share;
    [Key(11)] public byte color_type;
    [Key(12)] public string? color_single;
    [Key(13)] public string? color_start;
    [Key(14)] public string? color_end;
    [Key(15)] public Dictionary<string, Rect>? controls;
    [Key(16)] public Dictionary<string, Dictionary<string, string?>?>? rooms;
}

/// <summary>The material in a slot of the shortcut bar for building materials.</summary>
/// <param name="type"><see cref="Block"/>, <see cref="Painting"/> or <see cref="Artifact"/>.</param>
/// <param name="id">The id of the block, the painting's album or the artifact.</param>
/// <param name="subid">The block's variant, or the painting's index within its album.</param>
[MessagePackObject]
public sealed record VEDataMaterial([property: Key(0)] string? type, [property: Key(1)] int id, [property: Key(2)] int subid)
{
    public const string Block = "block";
    public const string Painting = "painting";
    public const string Artifact = "art";
}
