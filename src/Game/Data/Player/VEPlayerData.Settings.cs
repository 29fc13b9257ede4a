namespace Quorvanel;

public static partial class VEPlayerData
{
    /// <summary>How the player likes the game to be.</summary>
    public static partial class Settings
    {
        private const string ClassicBuildKey = "set_classic_build", MuteVoiceKey = "set_mute_voice";

        private static VEDataSettings Stored => _data.settings;

        /// <summary>How far he sees, in blocks.</summary>
        public static float Distance { get => Stored.distance; set => Set(ref Stored.distance, value); }

        /// <summary>The angle of his view in degrees.</summary>
        public static float Fov { get => Stored.fov; set => Set(ref Stored.fov, value); }

        public static float Seneitivity { get => Stored.seneitivity; set => Set(ref Stored.seneitivity, value); }

        /// <summary>The opacity of the controls on the screen.</summary>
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

        /// <summary>How his messages are coloured: 0 in one colour, 1 as a rainbow, 2 from one colour to another.</summary>
        public static byte ColorType { get => Stored.color_type; set => Set(ref Stored.color_type, value); }

        /// <summary>Colours are six hexadecimal digits.</summary>
        public static string ColorSingle { get => Stored.color_single ?? ""; set => Set(ref Stored.color_single, value); }

        public static string ColorStart { get => Stored.color_start ?? ""; set => Set(ref Stored.color_start, value); }
        public static string ColorEnd { get => Stored.color_end ?? ""; set => Set(ref Stored.color_end, value); }

        /// <summary>What he chose when he last made a room; null if he never did.</summary>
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

        /// <summary>Where he has put a control on the screen; null if he never moved it.</summary>
        public static Rect? GetControlRect(string? key) =>
            ToKey(key) is { } control && Stored.controls?.TryGetValue(control, out var rect) == true ? rect : null;

        public static void SetControlRect(string? key, Rect rect)
        {
            if (ToKey(key) is not { } control)
                return;
            Put(ref Stored.controls, control, rect);
            _data_updated = true;
        }

        private static string? ToKey(string? id) => string.IsNullOrEmpty(id) ? null : id.ToLowerInvariant();
    }
}
