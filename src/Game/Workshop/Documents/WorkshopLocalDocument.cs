namespace Quorvanel;

/// <summary>The document of one of the player's creations, which is shared, about to be shared, or bought.</summary>
public sealed class WorkshopLocalDocument : WorkshopDocument
{
    public WorkshopLocalDocument(WorkshopItem item) : base(item)
    {
        Source = WorkshopManager.ExistWorkshopDocument(WorkshopDocumentSource.LocalSharing, share_type, id)
            ? WorkshopDocumentSource.LocalSharing
            : WorkshopDocumentSource.Downloaded;
        if (Creation is not { } creation)
            return;
        NewVersionTime = creation.Updated.Kind == DateTimeKind.Utc ? creation.Updated.ToLocalTime() : creation.Updated;
        icon = creation.Icon;
        if (icon == null)
            VEPersistent.instance.StartTask(PreparePreviewData());
    }

    public override Texture? skin_texture => Creation?.Skin;

    public WorkshopDocumentSource Source { get; }

    /// <summary>The time when the creation was last changed, in the player's time zone.</summary>
    public DateTime NewVersionTime { get; }

    /// <summary>The creation itself; null if the player has deleted it.</summary>
    internal IWorkshopCreation? Creation => WorkshopKinds.Of(share_type).Find(document.Private?.LocalId ?? id);

    /// <summary>Whether the creation has changed since it was last published.</summary>
    public bool HasNewVersion()
    {
        var shared = WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.LocalSharing, share_type, id);
        return shared?.Private?.VersionTime is not { } published || published != WorkshopTime.FormatVersion(NewVersionTime);
    }

    public override IEnumerator<Wait> PreparePreviewData()
    {
        if (icon != null || Creation is not { } creation)
            yield break;
        yield return VEPersistent.instance.StartTask(creation.LoadIcon());
        icon = creation.Icon;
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
        document = document with { Id = Guid.NewGuid().ToString(), Private = Notes with { LocalId = document.Private?.LocalId ?? id } };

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
