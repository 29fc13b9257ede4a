namespace Quorvanel;

/// <summary>What the workshop needs to know of one kind of thing that players share.</summary>
public interface IWorkshopKind
{
    /// <summary>The player's own thing, made or bought; null if there is none of that id.</summary>
    IWorkshopThing? Find(string id);

    /// <summary>The id under which a thing is shared. <see cref="Find"/> takes both.</summary>
    string GetDocumentId(string id) => id;

    /// <summary>Deletes the files of a thing that was being installed when the game was stopped.</summary>
    void DeleteRemains(string id) { }

    /// <summary>Reads what another player has uploaded. Any thread may ask.</summary>
    /// <returns>Null if it is damaged, not of this kind, or has nothing to show.</returns>
    IWorkshopContent? Read(byte[] bytes);
}

/// <summary>What a preview shows. Each kind has one of these, but for maps, whose icon is enough.</summary>
public interface IWorkshopPreview
{
    Texture? Skin => null;
    ItemCraftedData? Model => null;
    ItemDeformation? Body => null;
}

/// <summary>A thing in the player's folder.</summary>
public interface IWorkshopThing : IWorkshopPreview
{
    /// <summary>Null while it is not loaded.</summary>
    Texture? Icon { get; }

    /// <summary>When it was last changed.</summary>
    DateTime Updated { get; }

    /// <summary>The task that loads the icon where that takes a while.</summary>
    IEnumerator<Wait> LoadIcon();

    /// <summary>The same as that of the content it was installed from, until the player changes something about it.</summary>
    Task<string> GetFingerprint();

    /// <summary>Encodes it for other players, on another thread. Nothing may change it meanwhile.</summary>
    /// <returns>Null if it can't be read or has nothing to show.</returns>
    Task<byte[]?> Export();

    /// <summary>Makes it the player's, if the record does not name it as owned.</summary>
    void Own() { }

    void Delete();
}

/// <summary>What a document holds, once it has been read and found sound.</summary>
public interface IWorkshopContent : IWorkshopPreview
{
    /// <inheritdoc cref="IWorkshopThing.GetFingerprint"/>
    string Fingerprint { get; }

    /// <summary>An id for another copy, which nothing of the player's has.</summary>
    /// <param name="documentId">Names what has no id of its own.</param>
    string ChooseId(string documentId);

    /// <summary>Gives it to the player. Nothing else of the player's is touched.</summary>
    /// <param name="icon">That of the document.</param>
    /// <param name="id">By which the kind will find it: a new one, or that of an earlier copy, whose place it takes.</param>
    /// <returns>Whether it could be written.</returns>
    bool Install(Texture icon, string id);
}
