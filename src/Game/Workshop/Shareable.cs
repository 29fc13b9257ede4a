namespace Quorvanel;

/// <summary>One of the player's own things, as far as it can be shared in the workshop.</summary>
/// <param name="type">What it is.</param>
/// <param name="getId">Returns the id of its record, or the name of the skin; null while it has none.</param>
/// <param name="prepare">Gives it an id if it has none.</param>
public sealed class Shareable(WorkshopShareType type, Func<string?> getId, Action? prepare = null)
{
    /// <summary>What the form suggests to call it.</summary>
    public string Name { private get; init; } = "";

    /// <summary>By which the player got it; null if the player made it. Then it can be shared.</summary>
    public WorkshopItem? BoughtDocument => WorkshopManager.GetDocumentOfCopy(type, getId());

    public bool IsShared => SharedDocument != null;

    private WorkshopItem? SharedDocument => WorkshopManager.GetSharedDocument(type, getId());

    /// <summary>Shows its document, or the form that makes one.</summary>
    public void Open()
    {
        prepare?.Invoke();
        if (SharedDocument is { } shared)
            PanelWorkshopDocument.Open(new WorkshopLocalDocument(shared));
        else if (getId() is { } id && WorkshopKinds.Of(type).Find(id) is { } thing)
            PanelWorkshopShare.Open(WorkshopManager.CreateDocumentForSharing(type, id, thing.Updated), Name);
    }
}
