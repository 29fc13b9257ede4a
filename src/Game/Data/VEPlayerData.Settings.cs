using System.Runtime.CompilerServices;

namespace Quorvanel;

public static partial class VEPlayerData
{
    /// <summary>How the player likes the game to be.</summary>
    public static class Settings
    {
        /// <summary>How far he sees, in blocks.</summary>
        public static float Distance { get => Number(72); set => Set(value); }

        /// <summary>The angle of his view in degrees.</summary>
        public static float Fov { get => Number(70); set => Set(value); }

        public static float Seneitivity { get => Number(0.5f); set => Set(value); }

        /// <summary>How transparent the controls on the screen are.</summary>
        public static float Transparent { get => Number(0.3f); set => Set(value); }

        public static bool Joystick { get => IsOn(); set => Set(value); }
        public static bool MuteSound { get => IsOn(); set => Set(value); }
        public static bool MuteVibrate { get => IsOn(); set => Set(value); }
        public static bool MuteChat { get => IsOn(); set => Set(value); }
        public static bool MuteVoice { get => IsOn(); set => Set(value); }
        public static bool ShareSkin { get => IsOn(); set => Set(value); }
        public static bool ClassicBuild { get => IsOn(); set => Set(value); }

        /// <summary>How his messages are coloured: 0 in one colour, 1 as a rainbow, 2 from one colour to another.</summary>
        public static byte ColorType { get => (byte)Number(0); set => Set(value); }

        public static string ColorSingle { get => Text("FFFF55"); set => Set(value); }
        public static string ColorStart { get => Text("FFFF55"); set => Set(value); }
        public static string ColorEnd { get => Text("FFAA55"); set => Set(value); }

        /// <summary>What the player chose when he last made a room; null if he never did.</summary>
        public static string? GetRoomField(string? gameId, string? fieldId) =>
            RoomKey(gameId, fieldId) is { } key && Preferences.Has(key) ? Preferences.Get(key, "") : null;

        public static void SetRoomField(string? gameId, string? fieldId, string? text)
        {
            if (RoomKey(gameId, fieldId) is { } key)
                Preferences.Set(key, text ?? "");
        }

        private static string? RoomKey(string? gameId, string? fieldId) =>
            string.IsNullOrEmpty(gameId) || string.IsNullOrEmpty(fieldId)
                ? null
                : $"room_{gameId.ToLowerInvariant()}_{fieldId.ToLowerInvariant()}";

        private static float Number(float initial, [CallerMemberName] string name = "") => Preferences.Get(name, initial);

        private static bool IsOn([CallerMemberName] string name = "") => Preferences.Get(name, 0) != 0;

        private static string Text(string initial, [CallerMemberName] string name = "") => Preferences.Get(name, initial);

        private static void Set(float value, [CallerMemberName] string name = "") => Preferences.Set(name, value);

        private static void Set(bool value, [CallerMemberName] string name = "") => Preferences.Set(name, value ? 1 : 0);

        private static void Set(string value, [CallerMemberName] string name = "") => Preferences.Set(name, value);
    }
}
