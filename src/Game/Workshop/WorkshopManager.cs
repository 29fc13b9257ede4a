namespace Quorvanel;

/// <summary>What the player shares with others, and what he has got from them.</summary>
public enum WorkshopDocumentSource { LocalSharing, Downloaded }

public enum WorkshopShareType { None, Map, Skin, Weapon, Helmet, Artifact, Cape, Deformation }

/// <summary>Knows which of the player's things are shared or downloaded. None is, as long as the game has no workshop.</summary>
public static class WorkshopManager
{
    private static readonly HashSet<(WorkshopDocumentSource, WorkshopShareType, string Id)> _documents = [];

    public static bool ExistWorkshopDocument(WorkshopDocumentSource source, WorkshopShareType type, string id) =>
        _documents.Contains((source, type, id));

    public static void AddDocument(WorkshopDocumentSource source, WorkshopShareType type, string id) =>
        _documents.Add((source, type, id));

    public static void RemoveDocument(WorkshopDocumentSource source, WorkshopShareType type, string id) =>
        _documents.Remove((source, type, id));
}
