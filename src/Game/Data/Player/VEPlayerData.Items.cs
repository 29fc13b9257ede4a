/*
 * Keeps what the player owns in the loaded record's `items`, as dictionaries from an id to a flag,
 * a number or a time. Callers check or change ownership through small methods that build the key
 * and pass it to the `Get`, `Put` and `Remove` helpers shared with the rest of `VEPlayerData`.
 * Kinds of items without a dictionary of their own share `others_bool` and `others_int`, where the
 * key tells them apart. A purchase here only changes the record in memory; it reaches the disk
 * through `SavePlayerData`.
 */
namespace Quorvanel;

public static partial class VEPlayerData
{
    /// <summary>The items that the player owns. These methods take no coins: the caller handles the payment.</summary>
    public static class Items
    {
        /// <summary>
        /// Keys in the stored record: with another spelling, counters in existing records would no
        /// longer be found. `Orders` keeps its entries in the same dictionary, under keys of three
        /// words that start with "order", so a counter's key must not have that form.
        /// </summary>
        private const string Fireworks = "fireworks", PrizeWheels = "prizewheels2021";

        /// <summary>
        /// Looked up in `_data` at each use, because loading and unloading replace the record. A
        /// kept reference would go on changing the old one.
        /// </summary>
        private static VEDataItems Owned => _data.items;

        /// <summary>
        /// Ids are put in lower case for reading and writing alike, so "Sky" and "sky" are the same
        /// atlas. A new method for this dictionary has to do so too.
        /// </summary>
        public static bool IsAtlasPurchased(string id) => Get(Owned.atlas, id.ToLowerInvariant());
        public static void PurchaseAtlas(string id) => Put(ref Owned.atlas, id.ToLowerInvariant(), true);

        public static bool IsAlbumPurchased(byte id) => Get(Owned.albums, id);
        public static void PurchaseAlbum(byte id) => Put(ref Owned.albums, id, true);

        public static bool IsArmorPurchased(int id) => Get(Owned.armors, id);
        public static void PurchaseAromor(int id) => Put(ref Owned.armors, id, true);
        public static void RemoveArmor(int id) => Remove(Owned.armors, id);

        /// <summary>
        /// The prefix keeps equal numbers of different kinds apart in `others_bool`: cape 7 is
        /// "cape_7", artifact 7 is "art_7".
        /// </summary>
        public static bool IsCapePurchased(int id) => Get(Owned.others_bool, $"cape_{id}");
        public static void PurchaseCape(int id) => Put(ref Owned.others_bool, $"cape_{id}", true);
        public static void RemoveCape(int id) => Remove(Owned.others_bool, $"cape_{id}");

        /// <summary>
        /// The id is used as given, so upper and lower case must match those of the purchase.
        /// </summary>
        public static bool IsGunPurchased(string id) => Get(Owned.guns, id);
        public static void PurchaseGun(string id) => Put(ref Owned.guns, id, true);

        public static bool IsCartPurchased(string id) => Get(Owned.others_bool, $"cart_{id}");
        public static void PurchaseCart(string id) => Put(ref Owned.others_bool, $"cart_{id}", true);

        public static bool IsArtifactPurchased(int id) => Get(Owned.others_bool, $"art_{id}");
        public static void PurchaseArtifact(int id) => Put(ref Owned.others_bool, $"art_{id}", true);
        public static void RemoveArtifact(int id) => Remove(Owned.others_bool, $"art_{id}");

        public static bool IsTransformerPurchased(int id) => Get(Owned.others_bool, $"tfm_{id}");
        public static void PurchaseTransformer(int id) => Put(ref Owned.others_bool, $"tfm_{id}", true);
        public static void RemoveTransformer(int id) => Remove(Owned.others_bool, $"tfm_{id}");

        public static bool IsHumanPurchased(string id) => Get(Owned.humans, id.ToLowerInvariant());
        public static void PurchaseHuman(string id) => Put(ref Owned.humans, id.ToLowerInvariant(), true);

        public static bool IsPetPurchased(string id) => Get(Owned.pets, id.ToLowerInvariant());
        public static void PurchasePet(string id) => Put(ref Owned.pets, id.ToLowerInvariant(), true);

        public static bool IsEmotionPurchased(int id) => Get(Owned.others_bool, $"emotion_{id}");
        public static void PurchaseEmotion(int id) => Put(ref Owned.others_bool, $"emotion_{id}", true);

        public static int GetWeaponCount(int id) => Get(Owned.weapons, id);
        /// <summary>
        /// Takes the new total, whereas the methods for blocks and timers take a change.
        /// </summary>
        public static void SetWeaponCount(int id, int count) => SetCount(ref Owned.weapons, id, count);

        /// <summary>
        /// The underscore keeps pairs distinct: 1 and 23 give "1_23", 12 and 3 give "12_3".
        /// </summary>
        public static int GetBlocksCount(int id, int subid) => Get(Owned.blocks, $"{id}_{subid}");
        public static void ChangeBlocksCount(int id, int subid, int delta) =>
            SetCount(ref Owned.blocks, $"{id}_{subid}", GetBlocksCount(id, subid) + delta);

        public static int GetTimersCount(int id) => Get(Owned.timers, id);
        public static void ChangeTimersCount(int id, int delta) => SetCount(ref Owned.timers, id, GetTimersCount(id) + delta);

        public static int GetPrizeWheelsCount() => Get(Owned.others_int, PrizeWheels);
        public static void PurchasePrizeWheels(int count) => AddToCounter(PrizeWheels, count);
        public static void ConsumePrizeWheels() => TakeOne(PrizeWheels);

        public static int GetFireworksCount() => Get(Owned.others_int, Fireworks);
        public static void AddFireworks(int count) => AddToCounter(Fireworks, count);
        public static void ConsumeFireworks() => TakeOne(Fireworks);

        /// <summary>
        /// Returns when one of the player's own skins was last changed, or the present time if that is unknown.
        /// </summary>
        public static DateTime GetSkinUpdatedTime(string id) =>
            Owned.skins_3rd?.GetValueOrDefault(id.ToLowerInvariant(), DateTime.Now) ?? DateTime.Now;

        public static void SetSkinUpdatedTime(string id) => Put(ref Owned.skins_3rd, id.ToLowerInvariant(), DateTime.Now);

        /// <summary>
        /// A known time is written back unchanged; only a missing one becomes the present, through
        /// the fallback of `GetSkinUpdatedTime`.
        /// </summary>
        public static void SetSkinUpdatedTimeIfNotExist(string id) =>
            Put(ref Owned.skins_3rd, id.ToLowerInvariant(), GetSkinUpdatedTime(id));

        public static void RemoveSkinUpdatedTime(string id) => Remove(Owned.skins_3rd, id.ToLowerInvariant());

        /// <summary>Sets the number of an item. At zero the entry is removed.</summary>
        private static void SetCount<TKey>(ref Dictionary<TKey, int>? counts, TKey key, int count) where TKey : notnull
        {
            Put(ref counts, key, count);
            // Negative results drop the entry as well: 3 blocks changed by -5 give -2, and the
            // shortfall is not remembered.
            if (count < 1)
                Remove(counts, key);
        }

        /// <summary>
        /// Unlike `SetCount`, this leaves the entry in place even when the sum is zero.
        /// </summary>
        private static void AddToCounter(string key, int count) =>
            Put(ref Owned.others_int, key, Get(Owned.others_int, key) + count);

        private static void TakeOne(string key) => AddToCounter(key, Owned.others_int?.ContainsKey(key) == true ? -1 : 0);
    }
}
