using MessagePack;

namespace Quorvanel;

/// <summary>The file with a document's icon.</summary>
[MessagePackObject]
public sealed class WorkshopBytes
{
    /// <summary>The icon: a JPEG for a map, a PNG for any other type. For a skin it is the skin's texture.</summary>
    [Key(0)] public byte[]? bytes;

    /// <summary>The document's <see cref="WorkshopNotes"/> as JSON.</summary>
    [Key(1)] public string? json;
}

/// <summary>A file that combines two others: a map's entry and data, or an author's portrait and list of documents.</summary>
[MessagePackObject]
public sealed class WorkshopBytesArray
{
    /// <summary>The entry of a map, or the portrait of an author as PNG.</summary>
    [Key(0)] public byte[]? meta;

    /// <summary>The data of the map, or the list of the author's documents.</summary>
    [Key(1)] public byte[]? bytes;
}

/// <summary>The file for a list of documents.</summary>
[MessagePackObject]
public sealed class WorkshopPersistent
{
    /// <summary>The documents of each type, each a <see cref="WorkshopItem"/> as JSON.</summary>
    [Key(0)] public Dictionary<WorkshopShareType, string?[]?>? jsons;
}
