/*
 * Holds plain values that MessagePack stores by key number, so renumbering would misread saved
 * records; they must stay fields, because VEPlayerData.Profile passes them by ref.
 */
using MessagePack;

namespace Quorvanel;

/// <summary>The stored appearance of the player. <see cref="VEPlayerData.Profile"/> documents the members.</summary>
[MessagePackObject]
public sealed class VEDataProfile
{
    [Key(0)] public int type;
    [Key(1)] public string? modern;
    [Key(2)] public string? other;
    [Key(3)] public bool cape;
    [Key(4)] public bool banner;
    [Key(5)] public int helmet;
    [Key(6)] public int chestplate;
    [Key(7)] public int legs;
    [Key(8)] public int boots;
    [Key(9)] public string? scales;
    [Key(10)] public string? mount;
    [Key(11)] public bool mount_enabled;
    [Key(12)] public string? pet_rare;
    [Key(13)] public string? pet_dog;
    [Key(14)] public string? pet_other;
    [Key(15)] public string? pet;
    [Key(16)] public bool pet_enabled;
    [Key(17)] public int tail;
    [Key(18)] public bool tail_enabled;
    /// <summary>
    /// Null reads as no tails; the first tail created adds the table and gets id 101, the larger of
    /// 101 and 0 + 1.
    /// </summary>
    [Key(19)] public Dictionary<int, string?>? tails_3rd;
    [Key(20)] public string? deformation;
}
