namespace Quorvanel;

/// <summary>Something that the player crafted himself and keeps in his folder.</summary>
public interface IOwnCraftedItem
{
    /// <summary>The number of its files.</summary>
    int id { get; }

    /// <summary>The id of its record, by which maps and other machines know it.</summary>
    string? RecordId { get; }

    bool IsAvailable { get; }

    /// <summary>Gives it to the player. The caller takes the price.</summary>
    void Purchase();
}

/// <summary>The record of something crafted, as far as its store has to know it.</summary>
public interface ICraftedRecord
{
    string? RecordId { get; set; }

    /// <summary>When it was last changed.</summary>
    DateTime Updated { get; }

    /// <summary>Whether nothing could be seen of it when it was last baked.</summary>
    bool IsBlank { get; }
}

/// <inheritdoc cref="ICraftedRecord"/>
public interface ICraftedRecord<out TSelf> : ICraftedRecord
{
    /// <summary>A copy without the meshes.</summary>
    TSelf Duplicate();
}

/// <summary>All that the player has crafted of one kind, with the files in its folder.</summary>
/// <param name="folder">Within the player's folder.</param>
/// <param name="numberBase">The first item gets the number after it.</param>
/// <param name="fits">Whether a sound record is one of this kind.</param>
/// <param name="bake">Gives a record the meshes that it lacks, or all anew if they are not to be trusted.</param>
/// <param name="create">Makes the item of a number, an icon and a record.</param>
internal sealed class CraftedStore<TItem, TRecord>(
    string folder, int numberBase, Func<TRecord, bool> fits, Action<TRecord, bool> bake,
    Func<int, Texture, TRecord, TItem> create)
    where TItem : class, IOwnCraftedItem
    where TRecord : class, ICraftedRecord
{
    /// <summary>Files with higher numbers are not the game's: counting on from them could overflow.</summary>
    private const int MaxNumber = 999_999_999;

    private readonly List<TItem> _items = [];

    /// <summary>By rising number.</summary>
    public IReadOnlyList<TItem> Items => _items;

    public string Folder => Path.Combine(VEPlayerData.SessionPath, folder);

    public void Forget() => _items.Clear();

    /// <summary>Reads the folder. An item with a damaged file is left out, and the player is told.</summary>
    public void Load()
    {
        Forget();
        foreach (var number in NumbersInFolder().Order())
        {
            if (Read(new CraftedFiles(Folder, number)) is { } item)
                _items.Add(item);
        }
    }

    /// <summary>Above the numbers of all files, also of those that could not be read: they must not be written over.</summary>
    public int NextNumber() => _items.Select(item => item.id).Concat(NumbersInFolder()).Append(numberBase).Max() + 1;

    public TItem? Find(int number) => _items.Find(item => item.id == number);

    public TItem? Find(string? recordId) => recordId == null ? null : _items.Find(item => item.RecordId == recordId);

    /// <summary>Keeps a new item, which is not yet paid for.</summary>
    public TItem Create(TRecord record)
    {
        var (files, icon) = (new CraftedFiles(Folder, NextNumber()), CraftedFiles.CreateNewIcon());
        bake(record, true);
        var item = create(files.Number, icon, record);
        if (files.WriteData(record))
            files.WriteIcon(icon);
        _items.Add(item);
        return item;
    }

    /// <summary>Keeps an item from somebody else, and gives it to the player. Null if it is not of this kind.</summary>
    public TItem? Add(Texture icon, TRecord record)
    {
        if (!fits(record))
            return null;
        record.RecordId = ChooseId(record.RecordId);
        bake(record, true);
        return Install(icon, record);
    }

    /// <summary>An id for another item: the wanted one, unless it is taken.</summary>
    public string ChooseId(string? wanted) =>
        string.IsNullOrEmpty(wanted) || Find(wanted) != null ? ItemCraftedData.NewId() : wanted;

    /// <summary>Reads and bakes what another player has sent. Any thread may ask.</summary>
    /// <returns>Null if it is damaged or not of this kind.</returns>
    public TRecord? Read(byte[] bytes)
    {
        var record = CraftedItems.Read(bytes, fits);
        if (record != null)
            bake(record, true);
        return record;
    }

    /// <summary>Gives the player what <see cref="Read(byte[])"/> has returned, in place of an item that has its id.</summary>
    /// <returns>Null if its files could not be written.</returns>
    public TItem? Install(Texture icon, TRecord record)
    {
        var replaced = Find(record.RecordId);
        var files = new CraftedFiles(Folder, replaced?.id ?? NextNumber());
        var item = create(files.Number, icon, record);
        if (!files.WriteData(record) || !files.WriteIcon(icon))
            return null;
        if (replaced == null)
            _items.Add(item);
        else
            _items[_items.IndexOf(replaced)] = item;
        item.Purchase();
        return item;
    }

    public void Delete(TItem item)
    {
        new CraftedFiles(Folder, item.id).Delete();
        _items.Remove(item);
    }

    private TItem? Read(CraftedFiles files)
    {
        if (!File.Exists(files.IconPath) || PlayerFile.Read<TRecord>(files.DataPath) is not { } record)
            return null;
        if (!fits(record) || files.ReadIcon() is not { } icon)
        {
            Log.Warning($"The crafted item {files.DataPath} was left out: its icon or its size is wrong.");
            PlayerFile.TellUnread(fits(record) ? files.IconPath : files.DataPath);
            return null;
        }
        bake(record, false);
        return create(files.Number, icon, record);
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
