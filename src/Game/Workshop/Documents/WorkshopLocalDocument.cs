namespace Quorvanel;

/// <summary>The document of one of the player's creations, which is shared, about to be shared, or bought.</summary>
public sealed class WorkshopLocalDocument : WorkshopDocument
{
    private const double IconTimeoutSeconds = 30;

    public WorkshopLocalDocument(WorkshopItem item) : base(item)
    {
        Source = WorkshopManager.ExistWorkshopDocument(WorkshopDocumentSource.LocalSharing, share_type, id)
            ? WorkshopDocumentSource.LocalSharing
            : WorkshopDocumentSource.Downloaded;
        if (Creation is { } creation)
        {
            NewVersionTime = creation.Updated.Kind == DateTimeKind.Utc ? creation.Updated.ToLocalTime() : creation.Updated;
            icon = creation.Icon;
        }
        if (icon == null)
            VEPersistent.instance.StartTask(PreparePreviewData());
    }

    public override Texture? skin_texture => Creation?.Skin;

    public WorkshopDocumentSource Source { get; }

    /// <summary>The time when the creation was last changed, in the player's time zone.</summary>
    public DateTime NewVersionTime { get; }

    /// <summary>
    /// The document as the server lists it, if the creation is not on this machine: the player has made it on another one, or has
    /// deleted it while playing on another server. Null otherwise.
    /// </summary>
    public WorkshopNetworkDocument? Listed { get; private set; }

    /// <summary>The creation's id on this machine, which may differ from the document's.</summary>
    public string CreationId => document.Private?.LocalId ?? id;

    /// <summary>The creation itself; null if it is not on this machine.</summary>
    internal IWorkshopCreation? Creation => WorkshopKinds.Of(share_type).Find(CreationId);

    /// <summary>Whether the creation has changed since it was last published.</summary>
    public bool HasNewVersion()
    {
        var shared = WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.LocalSharing, share_type, id);
        return Creation != null && shared?.Private?.VersionTime != WorkshopTime.FormatVersion(NewVersionTime);
    }

    public override IEnumerator<Wait> PreparePreviewData()
    {
        if (icon != null)
            yield break;
        if (Creation is { } creation)
        {
            yield return VEPersistent.instance.StartTask(creation.LoadIcon());
            icon = creation.Icon;
            yield break;
        }
        Listed = WorkshopManager.CacheAndLoadDocument(WorkshopNetworkDocument.Filter(document));
        yield return Wait.Until(() => Listed.icon != null, IconTimeoutSeconds);
        icon = Listed.icon;
    }

    public override bool IsPreviewReady() => share_type switch
    {
        WorkshopShareType.Map => icon != null,
        WorkshopShareType.Skin => skin_texture != null,
        _ => true,
    };

    public override ItemCraftedData? PreviewModelData() => Creation?.Model;

    public override ItemDeformation? PreviewDeformationData() => Creation?.Body;

    /// <summary>Gives the document a new id. The creation keeps its own.</summary>
    internal void ChangeId() =>
        document = document with { Id = Guid.NewGuid().ToString(), Private = Notes with { LocalId = CreationId } };

    /// <summary>Deletes a bought creation and its document. Does nothing if the player has made it.</summary>
    /// <returns>Whether it was deleted.</returns>
    public bool Delete()
    {
        if (Source == WorkshopDocumentSource.LocalSharing)
            return false;
        Creation?.Delete();
        WorkshopManager.RemoveDocument(WorkshopDocumentSource.Downloaded, share_type, id);
        return true;
    }
}
