namespace Quorvanel;

public static partial class VEPlayerData
{
    /// <summary>The player's settings.</summary>
    public static partial class Settings
    {
        private const string ClassicBuildKey = "set_classic_build", MuteVoiceKey = "set_mute_voice";

        private static VEDataSettings Stored => _data.settings;

        /// <summary>The view distance, in blocks.</summary>
        public static float Distance { get => Stored.distance; set => Set(ref Stored.distance, value); }

        /// <summary>The camera's field of view, in degrees.</summary>
        public static float Fov { get => Stored.fov; set => Set(ref Stored.fov, value); }

        public static float Seneitivity { get => Stored.seneitivity; set => Set(ref Stored.seneitivity, value); }

        /// <summary>The opacity of the on-screen controls.</summary>
        public static float Transparent { get => Stored.transparent; set => Set(ref Stored.transparent, value); }

        public static bool Joystick { get => Stored.joystick; set => Set(ref Stored.joystick, value); }
        public static bool MuteSound { get => Stored.mute_sound; set => Set(ref Stored.mute_sound, value); }
        public static bool MuteVibrate { get => Stored.mute_vibrate; set => Set(ref Stored.mute_vibrate, value); }
        public static bool MuteChat { get => Stored.mute_chat; set => Set(ref Stored.mute_chat, value); }
        public static bool ShareSkin { get => Stored.share; set => Set(ref Stored.share, value); }

        public static bool ClassicBuild
        {
            get => Get(_data.items.others_bool, ClassicBuildKey);
            set => Put(ref _data.items.others_bool, ClassicBuildKey, value);
        }

        public static bool MuteVoice
        {
            get => Get(_data.items.others_bool, MuteVoiceKey);
            set => Put(ref _data.items.others_bool, MuteVoiceKey, value);
        }

        /// <summary>The colouring of the player's chat messages: 0 for one colour, 1 for a rainbow, 2 for a gradient.</summary>
        public static byte ColorType { get => Stored.color_type; set => Set(ref Stored.color_type, value); }

        /// <summary>The single colour of chat messages, as six hexadecimal digits.</summary>
        public static string ColorSingle { get => Stored.color_single ?? ""; set => Set(ref Stored.color_single, value); }

        public static string ColorStart { get => Stored.color_start ?? ""; set => Set(ref Stored.color_start, value); }
        public static string ColorEnd { get => Stored.color_end ?? ""; set => Set(ref Stored.color_end, value); }

        /// <summary>Returns the value of an option when the player last created a room; null if there is none.</summary>
        public static string? GetRoomField(string? game_id, string? field_id) =>
            ToKey(game_id) is { } game && ToKey(field_id) is { } field ? Get(Get(Stored.rooms, game), field) : null;

        public static void SetRoomField(string? game_id, string? field_id, string? value)
        {
            if (ToKey(game_id) is not { } game || ToKey(field_id) is not { } field)
                return;
            var fields = Get(Stored.rooms, game);
            Put(ref fields, field, value ?? "");
            Put(ref Stored.rooms, game, fields);
        }

        /// <summary>Returns where the player has moved an on-screen control; null if it is at its default place.</summary>
        public static Rect? GetControlRect(string? key) =>
            ToKey(key) is { } control && Stored.controls?.TryGetValue(control, out var rect) == true ? rect : null;

        public static void SetControlRect(string? key, Rect rect)
        {
            if (ToKey(key) is { } control)
                Put(ref Stored.controls, control, rect);
        }

        private static string? ToKey(string? id) => string.IsNullOrEmpty(id) ? null : id.ToLowerInvariant();
    }
}
