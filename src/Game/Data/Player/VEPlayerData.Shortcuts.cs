namespace Quorvanel;

public static partial class VEPlayerData
{
    /// <summary>The two bars of shortcuts: guns, and building materials. What is added comes first in its bar.</summary>
    public static partial class Settings
    {
        public const int SHORTCUT_GUNS_COUNT = 5;
        public const int SHORTCUT_MATERIALS_COUNT = 5;

        /// <summary>The gun in a slot; null if it is empty, or holds one that no longer exists.</summary>
        public static ItemGun? GetShortcutGun(int index) =>
            ItemGunsManager.GetItemGun(Stored.shortcut_guns?.ElementAtOrDefault(index));

        /// <summary>A gun that the player does not own is not added.</summary>
        public static void AddShortcutGun(ItemGun gun)
        {
            if (!gun.IsAvailable)
                return;
            if (Stored.shortcut_guns == null)
                Set(ref Stored.shortcut_guns, VEPlayerDataGenerator.BlankSettings().shortcut_guns);
            Push(ref Stored.shortcut_guns, SHORTCUT_GUNS_COUNT, gun.id, isFilled: slot => slot != "");
        }

        /// <summary>The last gun stays, and the player is told so.</summary>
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

        /// <summary>What lies in a slot; null if it is empty, or holds what no longer exists.</summary>
        public static VEItem? GetShortcutMaterial(int index) => ItemOf(Stored.shortcut_materials?.ElementAtOrDefault(index));

        /// <summary>An artifact, or a painting of an album, that the player does not own is not added.</summary>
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

        /// <summary>The player has placed a material. Only paintings use something up.</summary>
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
        /// Puts something into the first slot, unless the bar has it. The others move up into the last gap that lies before a
        /// filled slot; without such a gap the last slot drops out.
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
