namespace Quorvanel.Services;

/// <summary>The limits of the workshop. The game uses them to help the player, the server for safety.</summary>
public static class WorkshopRules
{
    public const int MinPrice = 10, MaxPrice = 1000;
    public const int MaxNameLength = 64, MaxAuthorLength = 128, MaxCommentLength = 256, MaxDescriptionLength = 1024;
    public const int MaxPageRows = 100;

    /// <summary>
    /// The maximum size of objects other than the content. It is small because lists of documents load many of them.
    /// </summary>
    public const int MaxListedBytes = 2 << 20;

    /// <summary>The format of all times. Sorted as texts, they are in chronological order.</summary>
    public const string TimeFormat = "yyyy-MM-dd'T'HH:mm:ss.fff'Z'";

    public const string IconFile = "icon.bin", DataFile = "data.bin", AuthorFile = "share.json";
    public const string CommentsPrefix = "cm_";

    /// <summary>
    /// The share type of skins, the only one without a content object: the icon object contains the whole skin.
    /// </summary>
    public const string SkinType = "Skin";

    private static readonly string[] _types = ["Map", SkinType, "Weapon", "Helmet", "Artifact", "Cape", "Deformation"];

    public static bool IsType(string? type) => _types.Contains(type);

    /// <summary>Whether a text can be the id of a document, which is also the name of a folder with its objects.</summary>
    public static bool IsDocumentId(string? id) => FileNames.IsKeyPart(id);

    /// <summary>Returns the folder of a document's objects.</summary>
    public static string FolderOf(string authorId, string type, string id) => $"players/{authorId}/workshop/{type}/{id}";
}
