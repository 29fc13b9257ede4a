namespace Quorvanel;

/// <summary>One of the player's creations that can be shared in the workshop.</summary>
/// <param name="type">The kind of creation.</param>
/// <param name="getId">Returns the id of the creation's record, or the name of the skin; null if it has none yet.</param>
/// <param name="prepare">Gives the creation an id if it has none.</param>
public sealed class Shareable(WorkshopShareType type, Func<string?> getId, Action? prepare = null)
{
    /// <summary>The name that the form suggests.</summary>
    public string Name { private get; init; } = "";

    /// <summary>The document by which the player bought the creation; null if the player made it and can share it.</summary>
    public WorkshopItem? BoughtDocument => WorkshopManager.GetDocumentOfCopy(type, getId());

    public bool IsShared => SharedDocument != null;

    private WorkshopItem? SharedDocument => WorkshopManager.GetSharedDocument(type, getId());

    /// <summary>Shows the creation's document in the workshop, or the form to share it.</summary>
    public void Open()
    {
        prepare?.Invoke();
        if (SharedDocument is { } shared)
            PanelWorkshopDocument.Open(new WorkshopLocalDocument(shared));
        else if (getId() is { } id && WorkshopKinds.Of(type).Find(id) is { } creation)
            PanelWorkshopShare.Open(WorkshopManager.CreateDocumentForSharing(type, id, creation.Updated), Name);
    }
}
