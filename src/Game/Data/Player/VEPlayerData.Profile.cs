namespace Quorvanel;

public static partial class VEPlayerData
{
    /// <summary>The player's appearance, mount and pets.</summary>
    public static class Profile
    {
        private const int FirstTail3rd = 101;
        private const int ScaledParts = 4;

        private static VEDataProfile Look => _data.profile;

        /// <summary>The type of the player's figure: one of <see cref="ModelType"/>.</summary>
        public static int Type { get => Look.type; set => Set(ref Look.type, value); }

        /// <summary>The name of the human that the player has chosen, for <see cref="ModelType.Modern"/>.</summary>
        public static string? Modern { get => Look.modern; set => Set(ref Look.modern, value); }

        /// <summary>The kind of creature that the player has chosen, for <see cref="ModelType.Creature"/>.</summary>
        public static string? Other { get => Look.other; set => Set(ref Look.other, value); }

        /// <summary>The id of the body that the player has built and chosen, for <see cref="ModelType.CustomBody"/>.</summary>
        public static string? Deformation { get => Look.deformation; set => Set(ref Look.deformation, value); }

        public static bool CapeEnabled { get => Look.cape; set => Set(ref Look.cape, value); }
        public static bool BannerEnabled { get => Look.banner; set => Set(ref Look.banner, value); }

        public static int Helmet { get => Look.helmet; set => Set(ref Look.helmet, value); }
        public static int Chestplate { get => Look.chestplate; set => Set(ref Look.chestplate, value); }
        public static int Legs { get => Look.legs; set => Set(ref Look.legs, value); }
        public static int Boots { get => Look.boots; set => Set(ref Look.boots, value); }

        /// <summary>The scales of head, body, arms and legs as x, y and z, separated by commas; null while all are 1.</summary>
        public static string? Scales { get => Look.scales; set => Set(ref Look.scales, value); }

        public static string? Mount { get => Look.mount; set => Set(ref Look.mount, value); }
        public static bool MountEnabled { get => Look.mount_enabled; set => Set(ref Look.mount_enabled, value); }

        public static string? PetEquiped { get => Look.pet; set => Set(ref Look.pet, value); }
        public static bool PetEnabled { get => Look.pet_enabled; set => Set(ref Look.pet_enabled, value); }
        public static string? PetRare { get => Look.pet_rare; set => Set(ref Look.pet_rare, value); }
        public static string? PetDog { get => Look.pet_dog; set => Set(ref Look.pet_dog, value); }
        public static string? PetOther { get => Look.pet_other; set => Set(ref Look.pet_other, value); }

        /// <summary>The id of the player's tail. Ids above 100 are tails that the player has made.</summary>
        public static int Tail { get => Look.tail; set => Set(ref Look.tail, value); }

        public static bool TailEnabled { get => Look.tail_enabled; set => Set(ref Look.tail_enabled, value); }

        /// <summary>The tails that the player has made, as serialized text, by id.</summary>
        public static IReadOnlyDictionary<int, string?> Tails3rd => Look.tails_3rd ?? [];

        /// <summary>Returns the id of the armour on a part of the body; 0 if there is none.</summary>
        public static int GetArmor(ArmorPart part) => ArmorOn(part);

        public static void SetArmor(ArmorPart part, int id) => Set(ref ArmorOn(part), id);

        /// <summary>Stores the scales of head, body, arms and legs.</summary>
        public static void SetScales(Vector3[] scales)
        {
            var areUsual = scales.All(scale => Vector3.DistanceSquared(scale, Vector3.One) < 1e-10f);
            Scales = areUsual ? null : string.Concat(scales.Select(scale => $"{scale.X:G7},{scale.Y:G7},{scale.Z:G7},"));
        }

        /// <summary>
        /// Parses the scales of head, body, arms and legs; returns null unless the text begins with twelve finite numbers.
        /// </summary>
        public static Vector3[]? GetScalesAsArray(string? text)
        {
            if (VEString.Parse(text, ScaledParts * 3, ',') is not { } numbers)
                return null;
            var scales = new Vector3[ScaledParts];
            for (var i = 0; i < ScaledParts * 3; i++)
            {
                if (!float.TryParse(numbers[i], out var scale) || !float.IsFinite(scale))
                    return null;
                scales[i / 3][i % 3] = scale;
            }
            return scales;
        }

        /// <summary>Adds an empty tail and returns its id.</summary>
        public static int CreateTail3rd()
        {
            var id = Math.Max(FirstTail3rd, Tails3rd.Keys.DefaultIfEmpty().Max() + 1);
            UpdateTail3rd(id, "");
            return id;
        }

        public static void UpdateTail3rd(int id, string? content) => Put(ref Look.tails_3rd, id, content);

        public static void RemoveTail3rd(int id) => Remove(Look.tails_3rd, id);

        private static ref int ArmorOn(ArmorPart part)
        {
            switch (part)
            {
                case ArmorPart.Helmet: return ref Look.helmet;
                case ArmorPart.Chestplate: return ref Look.chestplate;
                case ArmorPart.Legs: return ref Look.legs;
                default: return ref Look.boots;
            }
        }
    }
}
