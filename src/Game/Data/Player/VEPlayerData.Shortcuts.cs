namespace Quorvanel;

public static partial class VEPlayerData
{
    /// <summary>The two shortcut bars: guns, and building materials. New entries are added at the start of a bar.</summary>
    public static partial class Settings
    {
        public const int SHORTCUT_GUNS_COUNT = 5;
        public const int SHORTCUT_MATERIALS_COUNT = 5;

        /// <summary>Returns the gun in a slot; null if the slot is empty, or the gun no longer exists.</summary>
        public static ItemGun? GetShortcutGun(int index) =>
            ItemGunsManager.GetItemGun(Stored.shortcut_guns?.ElementAtOrDefault(index));

        /// <summary>Adds a gun to the shortcut bar, if the player owns it.</summary>
        public static void AddShortcutGun(ItemGun gun)
        {
            if (!gun.IsAvailable)
                return;
            if (Stored.shortcut_guns == null)
                Set(ref Stored.shortcut_guns, VEPlayerDataGenerator.BlankSettings().shortcut_guns);
            Push(ref Stored.shortcut_guns, SHORTCUT_GUNS_COUNT, gun.id, isFilled: slot => slot != "");
        }

        /// <summary>Removes a gun from the shortcut bar. The last gun can't be removed; a message tells the player so.</summary>
        public static void RemoveShortcutGun(ItemGun gun)
        {
            if (Stored.shortcut_guns is not { } slots || !slots.Contains(gun.id))
                return;
            if (slots.All(slot => slot == gun.id || string.IsNullOrEmpty(slot)))
            {
                PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get("keep_one_weapon")]);
                return;
            }
            slots.AsSpan().Replace(gun.id, null);
            _data_updated = true;
        }

        /// <summary>Returns the material in a slot; null if the slot is empty, or the material no longer exists.</summary>
        public static VEItem? GetShortcutMaterial(int index) => ItemOf(Stored.shortcut_materials?.ElementAtOrDefault(index));

        /// <summary>
        /// Adds a material to the shortcut bar. Artifacts and paintings are only added if the player owns them.
        /// </summary>
        public static void AddShortcutMaterial(VEItem item)
        {
            var isOwned = item is not (ItemPainting { itemAlbum.IsAvailable: false } or ItemArtifact { IsAvailable: false });
            if (isOwned && ToShortcutMaterial(item) is { } material)
                Push(ref Stored.shortcut_materials, SHORTCUT_MATERIALS_COUNT, material, isFilled: slot => ItemOf(slot) != null);
        }

        public static void RemoveShortcutMaterial(VEItem item)
        {
            var slots = Stored.shortcut_materials ?? [];
            if (Array.FindIndex(slots, slot => ItemOf(slot) == item) is >= 0 and var index)
                Set(ref slots[index], null);
        }

        /// <summary>Called when the player has placed a material. Only paintings are consumed.</summary>
        public static void ConsumeShortcutMaterial(VEItem? material)
        {
            if (material is ItemPainting)
                Paintings--;
        }

        private static VEDataMaterial? ToShortcutMaterial(VEItem item) => item switch
        {
            ItemBlock block => new(VEDataMaterial.Block, block.id, block.subId),
            ItemArtifact artifact => new(VEDataMaterial.Artifact, artifact.id, 0),
            ItemPainting painting => new(VEDataMaterial.Painting, painting.itemAlbum.id, painting.itemPaintingMeta.id),
            _ => null,
        };

        private static VEItem? ItemOf(VEDataMaterial? slot) => slot?.type switch
        {
            VEDataMaterial.Block => ItemBlocksManager.GetBlock(slot.id, slot.subid),
            VEDataMaterial.Artifact => ItemArtifactsManager.GetArtifact(slot.id),
            VEDataMaterial.Painting => ItemAlbumsManager.GetItemPainting(slot.id, slot.subid),
            _ => null,
        };

        /// <summary>
        /// Adds an entry at the first slot, unless the bar contains it already. The other entries move up to fill the last empty
        /// slot that lies before a filled one. If there is none, the last entry is removed.
        /// </summary>
        private static void Push<T>(ref T?[]? bar, int slotCount, T entry, Predicate<T> isFilled) where T : class
        {
            if (bar?.Contains(entry) == true)
                return;
            Array.Resize(ref bar, slotCount);
            var filled = Array.ConvertAll(bar, slot => slot != null && isFilled(slot));
            var lastFilled = Array.LastIndexOf(filled, true);
            var gap = lastFilled < 0 ? -1 : Array.LastIndexOf(filled, false, lastFilled);
            Array.Copy(bar, 0, bar, 1, gap < 0 ? slotCount - 1 : gap);
            bar[0] = entry;
            _data_updated = true;
        }
    }
}
