namespace Quorvanel;

/// <summary>
/// Validates a record that was read from a file. One invalid value must not cost players everything they own: missing and invalid
/// values are replaced by those of an empty record, and entries whose id can't be a file's name are removed.
/// </summary>
internal static class VEDataRepair
{
    private const float MaxViewDistance = 1024, WidestView = 179, MaxSensitivity = 10;

    public static void Repair(VEData data)
    {
        var blank = VEPlayerDataGenerator.Blank();
        data.identify = VEPath.IsPlainName(data.identify) ? data.identify : blank.identify;
        data.name ??= blank.name;
        data.atlas ??= blank.atlas;
        data.profile ??= blank.profile;
        data.items ??= blank.items;
        data.settings ??= blank.settings;
        RepairSettings(data.settings, blank.settings);

        data.maps?.RemoveAll(map => !VEPath.IsPlainName(map?.id));
        data.followings?.RemoveAll(author => !VEPath.IsPlainName(author?.id));
        RemoveAll(data.friends, (id, friend) => friend == null || !VEPath.IsPlainName(id));
        RemoveAll(data.mobs, (_, mob) => mob == null);
    }

    private static void RepairSettings(VEDataSettings settings, VEDataSettings blank)
    {
        settings.distance = settings.distance is >= 1 and <= MaxViewDistance ? settings.distance : blank.distance;
        settings.fov = settings.fov is >= 1 and <= WidestView ? settings.fov : blank.fov;
        settings.seneitivity = settings.seneitivity is > 0 and <= MaxSensitivity ? settings.seneitivity : blank.seneitivity;
        settings.transparent = settings.transparent is > 0 and <= 1 ? settings.transparent : blank.transparent;
        RemoveAll(settings.controls, (_, rect) => !float.IsFinite(rect.X + rect.Y + rect.Width + rect.Height));
    }

    private static void RemoveAll<T>(Dictionary<string, T>? table, Func<string, T, bool> isUnfit)
    {
        foreach (var (key, value) in table ?? [])
        {
            if (isUnfit(key, value))
                table!.Remove(key);
        }
    }
}
