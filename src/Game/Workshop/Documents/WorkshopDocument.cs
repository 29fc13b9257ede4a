namespace Quorvanel;

/// <summary>A thing that a player shares, with its icon and what a preview shows of it.</summary>
public abstract class WorkshopDocument : InfiniteListCellData
{
    private protected WorkshopDocument(WorkshopItem item)
    {
        document = item;
        share_type = Enum.Parse<WorkshopShareType>(item.Type);
    }

    /// <summary>What is written about it. A change makes another one; the lists of the workshop keep theirs.</summary>
    public WorkshopItem document { get; internal set; }

    /// <summary>Null until it is known.</summary>
    public Texture? icon { get; private protected set; }

    /// <summary>The skin itself, for a skin.</summary>
    public abstract Texture? skin_texture { get; }

    public WorkshopShareType share_type { get; }
    public string share_type_string => document.Type;
    public string id => document.Id;

    public string Author => document.Public.Owner;
    public string AuthorId => document.Public.OwnerId;

    public string Name
    {
        get => document.Public.Name;
        set => document = document with { Public = document.Public with { Name = value } };
    }

    /// <summary>In coins, without a sign.</summary>
    public int Price
    {
        get => int.CreateSaturating(Math.Abs(Math.Max(document.Public.Price, -long.MaxValue)));
        set => document = document with { Public = document.Public with { Price = Math.Abs((long)value) } };
    }

    public int Version
    {
        get => document.Public.Version;
        set => document = document with { Public = document.Public with { Version = value } };
    }

    public string Description
    {
        get => Notes.Description ?? "";
        set => Notes = Notes with { Description = value };
    }

    /// <summary>When the shared content was last changed, in the author's time: yyyy-MM-ddTHH:mm:ss.</summary>
    public string VersionTime
    {
        get => Notes.VersionTime ?? "";
        set => Notes = Notes with { VersionTime = value };
    }

    public int Download => document.Downloads;

    public DateTime UpdatedAt => WorkshopTime.Parse(document.UpdatedAt);

    public bool IsIconAndMetaReady => icon != null && document.Private != null;

    private protected WorkshopNotes Notes
    {
        get => document.Private ?? new WorkshopNotes();
        set => document = document with { Private = value };
    }

    /// <summary>The task that fetches or builds what the preview needs.</summary>
    public abstract IEnumerator<Wait> PreparePreviewData();

    public abstract bool IsPreviewReady();

    /// <summary>What a preview shows of a weapon, helmet, piece of furniture or cape; null for anything else.</summary>
    public abstract ItemCraftedData? PreviewModelData();

    /// <summary>What a preview shows of a custom body; null for anything else.</summary>
    public abstract ItemDeformation? PreviewDeformationData();
}
