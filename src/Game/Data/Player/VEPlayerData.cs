namespace Quorvanel;

/// <summary>
/// The local player's record. Reading a missing value returns false, 0 or null, and creates nothing. Changes are tracked, and
/// saved by the next <see cref="SavePlayerData"/>. While no record is loaded, an empty one is used, which is never saved.
/// </summary>
public static partial class VEPlayerData
{
    private static VEData _data = VEPlayerDataGenerator.Blank();
    private static bool _data_updated;

    /// <summary>Whether the record has changed since it was last saved.</summary>
    public static bool HasUnsavedChanges => _data_updated;

    /// <summary>The id by which other players know this player. It is the same on all servers that don't refuse it.</summary>
    public static string Identify { get; private set; } = _data.identify;

    /// <summary>Replaces the player's id on the present server, which refuses the other one.</summary>
    public static void ReplaceIdentify(string identify)
    {
        Identify = identify;
        PlayerFile.TryWriteText(IdentifyPath, identify);
    }

    public static string Name { get => _data.name; set => Set(ref _data.name, value); }

    /// <summary>The name as others see it. Rooms and servers accept its length.</summary>
    public static string PublicName => VEWordFilter.FilterWord(Name, WorkshopRules.MaxAuthorLength);
    public static int Points { get => _data.points; set => Set(ref _data.points, value); }

    /// <summary>The number of blank paintings. Hanging up a painting uses one.</summary>
    public static int Paintings { get => _data.paintings; set => Set(ref _data.paintings, value); }

    /// <summary>The id of the texture pack that the player has chosen.</summary>
    public static string Atlas { get => _data.atlas; set => Set(ref _data.atlas, value); }

    public static int Weapon { get => _data.weapon; set => Set(ref _data.weapon, value); }
    public static bool WeaponEnabled { get => _data.weapon_enabled; set => Set(ref _data.weapon_enabled, value); }

    /// <summary>The cart that the player has chosen; null for the default.</summary>
    public static string? Cart { get => _data.cart; set => Set(ref _data.cart, value); }

    private static void Set<T>(ref T member, T value)
    {
        if (EqualityComparer<T>.Default.Equals(member, value))
            return;
        member = value;
        _data_updated = true;
    }

    private static void Set(ref float member, float value)
    {
        if (!VEMath.IsTheSameValue(member, value))
            Set<float>(ref member, value);
    }

    private static TValue? Get<TKey, TValue>(Dictionary<TKey, TValue>? table, TKey key) where TKey : notnull =>
        table == null ? default : table.GetValueOrDefault(key);

    private static void Put<TKey, TValue>(ref Dictionary<TKey, TValue>? table, TKey key, TValue value) where TKey : notnull
    {
        table ??= [];
        if (table.TryGetValue(key, out var stored) && EqualityComparer<TValue>.Default.Equals(stored, value))
            return;
        table[key] = value;
        _data_updated = true;
    }

    private static void Remove<TKey, TValue>(Dictionary<TKey, TValue>? table, TKey key) where TKey : notnull =>
        _data_updated |= table?.Remove(key) == true;

    private static void Append<T>(ref List<T>? list, T entry)
    {
        list ??= [];
        list.Add(entry);
        _data_updated = true;
    }
}
