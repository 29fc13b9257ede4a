/*
 * Carries the settings of an early version from the preferences into the settings of a new record.
 * Migrate calls MigrateSettings with the settings of a blank record, and many values there serve
 * as the fallback, so a missing preference leaves them as they are. Preferences that pack several
 * values into one text go through small parsers that return null for a damaged part, which costs
 * only that control or slot. MigrateRooms then fills one table of texts for the crafting rooms and
 * one for each game.
 */
using System.Globalization;

namespace Quorvanel;

public static partial class VEPlayerDataGenerator
{
    /// <summary>
    /// Shares the key space of the rooms table with the lower-case game ids, so no game may have
    /// this id: its options would replace the entry.
    /// </summary>
    private const string CraftingRooms = "craft";

    private static void MigrateSettings(VEDataSettings settings)
    {
        settings.distance = Preferences.Get("_vd", settings.distance);
        settings.fov = Preferences.Get("_fov", settings.fov);
        settings.seneitivity = Preferences.Get("_sen", settings.seneitivity);
        settings.transparent = Preferences.Get("_tra", settings.transparent);
        settings.joystick = IsOn("_joy");
        settings.mute_sound = IsOn("_sound");
        settings.mute_vibrate = IsOn("_vibrate");
        settings.mute_chat = IsOn("_chat");
        settings.share = IsOn("_share");
        // Keeps the low eight bits and never throws: 256 becomes 0, and -1 becomes 255.
        settings.color_type = unchecked((byte)Preferences.Get("MessageColor", 0));
        settings.color_single = Preferences.Get("EquipedSingleColor", settings.color_single!);
        settings.color_start = Preferences.Get("EquipedRainbow1", settings.color_start!);
        settings.color_end = Preferences.Get("EquipedRainbow2", settings.color_end!);
        foreach (var control in ControlMetasManager.Controls)
        {
            // A control without a usable rectangle gets no entry here, rather than an empty one.
            if (ParseRect(Preferences.Get($"{control.id}_ctl", "")) is { } rect)
                settings.controls![control.id.ToLowerInvariant()] = rect;
        }
        settings.shortcut_guns =
            ParseSlots(Preferences.Get("EquipedGuns", "GN_P1,GN_R2,GN_R6,GN_O1"), VEPlayerData.Settings.SHORTCUT_GUNS_COUNT, ParseGun);
        // The empty fallback splits into one empty part, which ParseMaterial rejects, so all slots
        // stay null.
        settings.shortcut_materials =
            ParseSlots(Preferences.Get("EquipedMaterials", ""), VEPlayerData.Settings.SHORTCUT_MATERIALS_COUNT, ParseMaterial);
        MigrateRooms(settings.rooms!);
    }

    private static void MigrateRooms(Dictionary<string, Dictionary<string, string?>?> rooms)
    {
        rooms[CraftingRooms] = new()
        {
            ["name"] = Preferences.Get("_NAME", $"Craft Room {GameRandom.Shared.Next(1000, 10000)}"),
            ["capacity"] = $"{Preferences.Get("_CAPACITY", 4)}",
        };
        foreach (var game in ClassesManager.classMetas.OfType<ClassMetaGame>())
        {
            var options = new Dictionary<string, string?>();
            foreach (var field in game.optionFields)
            {
                // The preference is read with the ids in their own case, but the record's keys are
                // lower-case. A null, as from an unsupported kind of field, leaves the option out.
                if (ReadField(field, $"{game.id}_{field.field_id}") is { } value)
                    options[field.field_id!.ToLowerInvariant()] = value;
            }
            // Stored even if no option was found, so each game has a table.
            rooms[game.id.ToLowerInvariant()] = options;
        }
    }

    /// <summary>
    /// Returns an option as text, or the field's default if the preference is missing. Sliders use
    /// the invariant culture, so that one half is "0.5" in every language, not "0,5".
    /// </summary>
    private static string? ReadField(FieldMeta field, string key) => field switch
    {
        FieldMetaInput input => Preferences.Get(key, input.default_value),
        FieldMetaValue<int> choice => $"{Preferences.Get(key, choice.default_value)}",
        FieldMetaSlider slider => Preferences.Get(key, slider.default_value).ToString("G7", CultureInfo.InvariantCulture),
        FieldMetaToggle toggle => IsOn(key, toggle.default_value ? 1 : 0) ? "true" : "false",
        _ => null,
    };

    /// <summary>Parses a rectangle from x, y, width and height, separated by tabs.</summary>
    private static Rect? ParseRect(string text)
    {
        if (VEString.Parse(text, 4, '\t') is not { } parts)
            return null;
        var numbers = new float[4];
        for (var i = 0; i < numbers.Length; i++)
        {
            // TryParse also accepts "NaN" and infinity, hence the second test. One bad number
            // rejects the whole rectangle.
            if (!float.TryParse(parts[i], out numbers[i]) || !float.IsFinite(numbers[i]))
                return null;
        }
        return new Rect(numbers[0], numbers[1], numbers[2], numbers[3]);
    }

    /// <summary>Parses a list of slots. A slot stays empty if its part of the text can't be parsed.</summary>
    private static T?[] ParseSlots<T>(string text, int count, Func<string, T?> parse) where T : class
    {
        var slots = new T?[count];
        // The position in the text is the slot, so "GN_P1,,GN_R6" leaves a gap at index 1 instead
        // of moving R6 forward. Take drops surplus parts, which would overrun the array.
        foreach (var (i, part) in text.Split(',').Take(count).Index())
            slots[i] = parse(part);
        return slots;
    }

    private static string? ParseGun(string part) =>
        part.StartsWith("GN_", StringComparison.Ordinal) && part.Length > 3 ? part[3..] : null;

    /// <summary>
    /// The letter and the number of parts must both match: "B_5_2" is block 5 with sub-id 2, "F_7"
    /// is furniture 7, and "F_7_1" gives null.
    /// </summary>
    private static VEDataMaterial? ParseMaterial(string part) => part.Split('_') switch
    {
        ["B", var id, var subId] when TryParse(id, subId, out var block) => new(VEDataMaterial.Block, block.Id, block.SubId),
        ["P", var id, var subId] when TryParse(id, subId, out var art) => new(VEDataMaterial.Painting, art.Id, art.SubId),
        ["F", var id] when int.TryParse(id, out var furniture) => new("furniture", furniture, 0),
        _ => null,
    };

    private static bool TryParse(string id, string subId, out (int Id, int SubId) ids)
    {
        // Sets both fields first, because the second TryParse is skipped if the first fails, and
        // an out parameter must be fully assigned.
        ids = default;
        return int.TryParse(id, out ids.Id) && int.TryParse(subId, out ids.SubId);
    }
}
