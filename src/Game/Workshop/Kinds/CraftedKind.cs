namespace Quorvanel;

/// <summary>Things made of voxels.</summary>
/// <param name="store">All that the player has of the kind.</param>
/// <param name="recordOf">What an item was made from.</param>
internal sealed class CraftedKind<TItem, TRecord>(CraftedStore<TItem, TRecord> store, Func<TItem, TRecord> recordOf)
    : IWorkshopKind
    where TItem : VEItem, IOwnCraftedItem
    where TRecord : class, ICraftedRecord<TRecord>
{
    public IWorkshopThing? Find(string id) => store.Find(id) is { } item ? new Thing(store, item, recordOf(item)) : null;

    public IWorkshopContent? Read(byte[] bytes) =>
        store.Read(bytes) is { IsBlank: false } record ? new Content(store, record) : null;

    /// <summary>Installing it keeps the time at which its author last changed it.</summary>
    private static string FingerprintOf(TRecord record) => WorkshopTime.Format(record.Updated);

    private sealed class Thing(CraftedStore<TItem, TRecord> store, TItem item, TRecord record) : IWorkshopThing
    {
        public Texture? Icon => item.icon;
        public DateTime Updated => record.Updated;
        public ItemCraftedData? Model => record as ItemCraftedData;
        public ItemDeformation? Body => item as ItemDeformation;

        public IEnumerator<Wait> LoadIcon()
        {
            yield break;
        }

        public Task<string> GetFingerprint() => Task.FromResult(FingerprintOf(record));

        public Task<byte[]?> Export()
        {
            if (record.IsBlank)
                return Task.FromResult<byte[]?>(null);
            // Without the mesh, which is larger than the voxels and is made anew by whoever reads them.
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

        public string Fingerprint => FingerprintOf(record);

        public string ChooseId(string documentId) =>
            store.ChooseId(WorkshopRules.IsDocumentId(record.RecordId) ? record.RecordId : documentId);

        public bool Install(Texture icon, string id)
        {
            record.RecordId = id;
            return store.Install(icon, record) != null;
        }
    }
}
