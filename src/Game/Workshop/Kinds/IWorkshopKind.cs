namespace Quorvanel;

/// <summary>Gives the workshop access to one kind of creation.</summary>
public interface IWorkshopKind
{
    /// <summary>Finds one of the player's creations, made or bought; returns null if there is none with that id.</summary>
    IWorkshopCreation? Find(string id);

    /// <summary>Returns the id under which a creation is shared. <see cref="Find"/> accepts both ids.</summary>
    string GetDocumentId(string id) => id;

    /// <summary>Deletes the files of a creation whose installation was interrupted.</summary>
    void DeleteRemains(string id) { }

    /// <summary>Parses content that another player has uploaded. Thread-safe.</summary>
    /// <param name="bytes">The uploaded file.</param>
    /// <param name="name">The name under which the content is listed.</param>
    /// <returns>The content; null if it is damaged, empty, or of another kind.</returns>
    IWorkshopContent? Read(byte[] bytes, string name);
}

/// <summary>The data for a preview. Each kind sets one of these, except maps, which are shown by their icon.</summary>
public interface IWorkshopPreview
{
    Texture? Skin => null;
    ItemCraftedData? Model => null;
    ItemDeformation? Body => null;
}

/// <summary>A creation in the player's folder: a map, a skin or a crafted item, made or bought.</summary>
public interface IWorkshopCreation : IWorkshopPreview
{
    /// <summary>The creation's icon; null until it is loaded.</summary>
    Texture? Icon { get; }

    /// <summary>The time of the last change.</summary>
    DateTime Updated { get; }

    /// <summary>Loads the icon, if it is not loaded with the creation.</summary>
    IEnumerator<Wait> LoadIcon();

    /// <summary>
    /// Returns a fingerprint of the content. A bought copy has that of the original until the player changes it.
    /// </summary>
    Task<string> GetFingerprint();

    /// <summary>Serializes the creation for other players on another thread. It must not be changed meanwhile.</summary>
    /// <returns>The serialized creation; null if it can't be read or is empty.</returns>
    Task<byte[]?> Export();

    /// <summary>Marks the creation as owned, if the player's record does not do so yet.</summary>
    void Own() { }

    void Delete();
}

/// <summary>The validated content of a document.</summary>
public interface IWorkshopContent : IWorkshopPreview
{
    /// <inheritdoc cref="IWorkshopCreation.GetFingerprint"/>
    string Fingerprint { get; }

    /// <summary>Returns an id for a new copy that none of the player's creations has.</summary>
    /// <param name="documentId">The id to use for content without an id of its own.</param>
    string ChooseId(string documentId);

    /// <summary>Installs the content as one of the player's creations.</summary>
    /// <param name="icon">The document's icon.</param>
    /// <param name="id">The id for the copy: a new one, or that of an earlier copy, which is replaced.</param>
    /// <returns>
    /// Whether the player has the copy now. Some of its files may still be unwritten; then the next save of the player's record
    /// writes them, or returns that it can't.
    /// </returns>
    bool Install(Texture icon, string id);
}
