namespace Quorvanel;

/// <summary>A document of the player's own thing: one that is shared or about to be, or one that was bought.</summary>
public sealed class WorkshopLocalDocument : WorkshopDocument
{
    public WorkshopLocalDocument(WorkshopItem item) : base(item)
    {
        Source = WorkshopManager.ExistWorkshopDocument(WorkshopDocumentSource.LocalSharing, share_type, id)
            ? WorkshopDocumentSource.LocalSharing
            : WorkshopDocumentSource.Downloaded;
        if (Thing is not { } thing)
            return;
        NewVersionTime = thing.Updated.Kind == DateTimeKind.Utc ? thing.Updated.ToLocalTime() : thing.Updated;
        icon = thing.Icon;
        if (icon == null)
            VEPersistent.instance.StartTask(PreparePreviewData());
    }

    public override Texture? skin_texture => Thing?.Skin;

    public WorkshopDocumentSource Source { get; }

    /// <summary>When the thing was last changed, in the player's time.</summary>
    public DateTime NewVersionTime { get; }

    /// <summary>Null if the player no longer has it.</summary>
    internal IWorkshopThing? Thing => WorkshopKinds.Of(share_type).Find(document.Private?.LocalId ?? id);

    /// <summary>Whether the thing has changed since it was last published.</summary>
    public bool HasNewVersion()
    {
        var shared = WorkshopManager.GetWorkshopDocument(WorkshopDocumentSource.LocalSharing, share_type, id);
        return shared?.Private?.VersionTime is not { } published || published != WorkshopTime.FormatVersion(NewVersionTime);
    }

    public override IEnumerator<Wait> PreparePreviewData()
    {
        if (icon != null || Thing is not { } thing)
            yield break;
        yield return VEPersistent.instance.StartTask(thing.LoadIcon());
        icon = thing.Icon;
    }

    public override bool IsPreviewReady() => share_type switch
    {
        WorkshopShareType.Map => icon != null,
        WorkshopShareType.Skin => skin_texture != null,
        _ => true,
    };

    public override ItemCraftedData? PreviewModelData() => Thing?.Model;

    public override ItemDeformation? PreviewDeformationData() => Thing?.Body;

    /// <summary>Deletes what was bought, and its document. What the player made stays.</summary>
    /// <returns>Whether it was deleted.</returns>
    public bool Delete()
    {
        if (Source == WorkshopDocumentSource.LocalSharing)
            return false;
        Thing?.Delete();
        WorkshopManager.RemoveDocument(WorkshopDocumentSource.Downloaded, share_type, id);
        return true;
    }
}
