namespace Quorvanel;

/// <summary>An item that the player crafted. It is stored in the player's folder.</summary>
public interface IOwnCraftedItem
{
    /// <summary>The number in the names of the item's files.</summary>
    int id { get; }

    /// <summary>The id of the item's record, which maps and other players use.</summary>
    string? RecordId { get; }

    /// <summary>Whether the item was invisible when it was last saved. Then it is not sold.</summary>
    bool IsEmpty { get; }

    bool IsAvailable { get; }

    /// <summary>Gives the item to the player. The caller has to subtract the price.</summary>
    void Purchase();

    /// <summary>Takes the item from the player, because it is deleted and another one may get its number.</summary>
    void Disown();
}

/// <summary>The record of a crafted item, as far as <see cref="CraftedStore{TItem, TRecord}"/> needs it.</summary>
public interface ICraftedRecord
{
    string? RecordId { get; set; }

    /// <summary>The time of the last change.</summary>
    DateTime Updated { get; }

    /// <summary>Whether the item was invisible when its meshes were last built.</summary>
    bool IsBlank { get; }
}

/// <inheritdoc cref="ICraftedRecord"/>
public interface ICraftedRecord<out TSelf> : ICraftedRecord
{
    /// <summary>Copies the record without its meshes.</summary>
    TSelf Duplicate();

    /// <summary>Copies the record with its meshes, which are shared: saving an item replaces them.</summary>
    TSelf DuplicateWithMeshes();

    /// <summary>Copies only what the player edits, which is the same for all unchanged copies of an item.</summary>
    TSelf DuplicateContent();
}

/// <summary>All items of one kind that the player has crafted, with their files.</summary>
/// <param name="folder">The name of the folder within the player's folder.</param>
/// <param name="numberBase">The first item gets the number after this one.</param>
/// <param name="fits">Whether a record is valid for this kind of item.</param>
/// <param name="bake">
/// Builds the meshes of a record: those that are missing or, if the second argument is true, all of them.
/// </param>
/// <param name="create">Creates an item from its number, icon and record.</param>
internal sealed class CraftedStore<TItem, TRecord>(
    string folder, int numberBase, Func<TRecord, bool> fits, Action<TRecord, bool> bake,
    Func<int, Texture, TRecord, TItem> create)
    where TItem : class, IOwnCraftedItem
    where TRecord : class, ICraftedRecord<TRecord>
{
    /// <summary>
    /// Files with a higher number are ignored. They do not belong to the game, and the next number could overflow.
    /// </summary>
    private const int MaxNumber = 999_999_999;

    private readonly List<TItem> _items = [];

    /// <summary>The items, sorted by number.</summary>
    public IReadOnlyList<TItem> Items => _items;

    public string Folder => Path.Combine(VEPlayerData.SessionPath, folder);

    public void Forget() => _items.Clear();

    /// <summary>Loads all items from the folder. One with a damaged file is left out, and the player gets a message.</summary>
    public void Load()
    {
        Forget();
        var stored = NumbersInFolder().Order().Select(Read).OfType<(int Number, Texture Icon, TRecord Record)>().ToArray();
        // A detailed item takes a third of a second, and a player may have many.
        Parallel.ForEach(stored, item => bake(item.Record, false));
        _items.AddRange(stored.Select(item => create(item.Number, item.Icon, item.Record)));
    }

    /// <summary>
    /// Returns a number above those of all files, including unreadable ones, so that none of them is overwritten.
    /// </summary>
    public int NextNumber() => _items.Select(item => item.id).Concat(NumbersInFolder()).Append(numberBase).Max() + 1;

    public TItem? Find(int number) => _items.Find(item => item.id == number);

    public TItem? Find(string? recordId) => recordId == null ? null : _items.Find(item => item.RecordId == recordId);

    /// <summary>Creates an item that the player has not paid for yet.</summary>
    public TItem Create(TRecord record)
    {
        var (files, icon) = (new CraftedFiles(Folder, NextNumber()), CraftedFiles.CreateNewIcon());
        bake(record, true);
        var item = create(files.Number, icon, record);
        files.WriteData(record);
        files.WriteIcon(icon);
        _items.Add(item);
        return item;
    }

    /// <summary>Decodes another player's record and builds its meshes. Thread-safe.</summary>
    /// <returns>Null if the record is damaged or invalid.</returns>
    public TRecord? Read(byte[] bytes)
    {
        var record = CraftedItems.Read(bytes, fits);
        if (record != null)
            bake(record, true);
        return record;
    }

    /// <summary>
    /// Gives an item that <see cref="Read(byte[])"/> has decoded to the player. It replaces an item with the same id.
    /// </summary>
    public void Install(Texture icon, TRecord record)
    {
        var replaced = Find(record.RecordId);
        var files = new CraftedFiles(Folder, replaced?.id ?? NextNumber());
        var item = create(files.Number, icon, record);
        files.WriteData(record);
        files.WriteIcon(icon);
        if (replaced == null)
            _items.Add(item);
        else
            _items[_items.IndexOf(replaced)] = item;
        item.Purchase();
    }

    public void Delete(TItem item)
    {
        _items.Remove(item);
        item.Disown();
        // Otherwise, after a crash, another item could get the number of this one and be owned without being paid.
        VEPlayerData.SavePlayerData(force_update: false);
        new CraftedFiles(Folder, item.id).Delete();
    }

    private (int Number, Texture Icon, TRecord Record)? Read(int number)
    {
        var files = new CraftedFiles(Folder, number);
        if (!File.Exists(files.IconPath) || PlayerFile.Read<TRecord>(files.DataPath) is not { } record)
            return null;
        if (!fits(record) || files.ReadIcon() is not { } icon)
        {
            Log.Warning($"The crafted item {files.DataPath} was left out: its icon or its size is wrong.");
            PlayerFile.ReportUnreadable(fits(record) ? files.IconPath : files.DataPath);
            return null;
        }
        return (number, icon, record);
    }

    private HashSet<int> NumbersInFolder()
    {
        HashSet<int> numbers = [];
        foreach (var path in Directory.Exists(Folder) ? Directory.GetFiles(Folder) : [])
        {
            if (int.TryParse(Path.GetFileName(path).Split('.', '_')[0], out var number) && number is > 0 and <= MaxNumber)
                numbers.Add(number);
        }
        return numbers;
    }
}
