using System.Security.Cryptography;

namespace Quorvanel;

/// <summary>Creations made of voxels: weapons, helmets, furniture, capes and bodies.</summary>
/// <param name="store">The player's items of this kind.</param>
/// <param name="recordOf">Returns the record that an item was created from.</param>
internal sealed class CraftedKind<TItem, TRecord>(CraftedStore<TItem, TRecord> store, Func<TItem, TRecord> recordOf)
    : IWorkshopKind
    where TItem : VEItem, IOwnCraftedItem
    where TRecord : class, ICraftedRecord<TRecord>
{
    public IWorkshopCreation? Find(string id) => store.Find(id) is { } item ? new Creation(store, item, recordOf(item)) : null;

    public IWorkshopContent? Read(byte[] bytes, string name) =>
        store.Read(bytes) is { IsBlank: false } record ? new Content(store, record) : null;

    /// <summary>Returns a hash of the content. The time of the last change would not do: editors save whenever they close.</summary>
    private static string FingerprintOf(TRecord content) => Convert.ToHexString(SHA256.HashData(Records.Encode(content)));

    private sealed class Creation(CraftedStore<TItem, TRecord> store, TItem item, TRecord record) : IWorkshopCreation
    {
        public Texture? Icon => item.icon;
        public DateTime Updated => record.Updated;
        public ItemCraftedData? Model => record as ItemCraftedData;
        public ItemDeformation? Body => item as ItemDeformation;

        public IEnumerator<Wait> LoadIcon()
        {
            yield break;
        }

        public Task<string> GetFingerprint()
        {
            var content = record.DuplicateContent();
            return Task.Run(() => FingerprintOf(content));
        }

        public Task<byte[]?> Export()
        {
            if (record.IsBlank)
                return Task.FromResult<byte[]?>(null);
            // The copy omits the mesh, which is larger than the voxels and is rebuilt by the receiver.
            var copy = record.Duplicate();
            return Task.Run<byte[]?>(() => Records.EncodeLZ4(copy));
        }

        public void Own()
        {
            if (!item.IsAvailable)
                item.Purchase();
        }

        public void Delete() => store.Delete(item);
    }

    private sealed class Content(CraftedStore<TItem, TRecord> store, TRecord record) : IWorkshopContent
    {
        public ItemCraftedData? Model => record as ItemCraftedData;

        public ItemDeformation? Body =>
            record is ItemCraftedDataDeformation body ? new ItemDeformationRemote(body.int_id, body) : null;

        public string Fingerprint { get; } = FingerprintOf(record.DuplicateContent());

        /// <summary>
        /// Returns a new id. With that of the original, furniture that the buyer changes would replace the author's in shared maps.
        /// </summary>
        public string ChooseId(string documentId) => ItemCraftedData.NewId();

        public bool Install(Texture icon, string id)
        {
            // Editors change the player's copy, but not the document that others have shared.
            var copy = record.DuplicateWithMeshes();
            copy.RecordId = id;
            store.Install(icon, copy);
            return true;
        }
    }
}
