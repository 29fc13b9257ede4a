namespace Quorvanel;

/// <summary>A shared creation with its icon and the data for its preview.</summary>
public abstract class WorkshopDocument : InfiniteListCellData
{
    private protected WorkshopDocument(WorkshopItem item)
    {
        document = item;
        share_type = Enum.Parse<WorkshopShareType>(item.Type);
    }

    /// <summary>The document's data. It is immutable, because lists share it: a change replaces it.</summary>
    public WorkshopItem document { get; internal set; }

    /// <summary>The document's icon; null until it is loaded.</summary>
    public Texture? icon { get; private protected set; }

    /// <summary>The texture of a skin; null for all other types.</summary>
    public abstract Texture? skin_texture { get; }

    public WorkshopShareType share_type { get; }
    public string share_type_string => document.Type;
    public string id => document.Id;

    public string Author => document.Public.Owner;
    public string AuthorId => document.Public.AuthorId;

    public string Name
    {
        get => document.Public.Name;
        set => document = document with { Public = document.Public with { Name = value } };
    }

    /// <summary>The price in coins, without a sign.</summary>
    public int Price
    {
        get => int.CreateSaturating(Math.Abs(Math.Max(document.Public.Price, -long.MaxValue)));
        set => document = document with { Public = document.Public with { Price = Math.Abs((long)value) } };
    }

    public int Version => document.Public.Version;

    public string Description
    {
        get => Notes.Description ?? "";
        set => Notes = Notes with { Description = value };
    }

    public int Download => document.Downloads;

    public DateTime UpdatedAt => WorkshopTime.Parse(document.UpdatedAt);

    public bool IsIconAndMetaReady => icon != null && document.Private != null;

    private protected WorkshopNotes Notes
    {
        get => document.Private ?? new WorkshopNotes();
        set => document = document with { Private = value };
    }

    /// <summary>Downloads or creates the data that the preview needs.</summary>
    public abstract IEnumerator<Wait> PreparePreviewData();

    public abstract bool IsPreviewReady();

    /// <summary>
    /// Returns the voxel model for the preview of a weapon, helmet, piece of furniture or cape; null for any other type.
    /// </summary>
    public abstract ItemCraftedData? PreviewModelData();

    /// <summary>Returns the model for the preview of a custom body; null for any other type.</summary>
    public abstract ItemDeformation? PreviewDeformationData();
}
