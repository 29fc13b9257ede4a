using MessagePack;

namespace Quorvanel;

/// <summary>The icon object of a document.</summary>
[MessagePackObject]
public sealed class WorkshopBytes
{
    /// <summary>A JPEG of a map, a PNG of anything else; for a skin that is the skin itself.</summary>
    [Key(0)] public byte[]? bytes;

    /// <summary>The document's <see cref="WorkshopNotes"/>.</summary>
    [Key(1)] public string? json;
}

/// <summary>Two files in one object.</summary>
[MessagePackObject]
public sealed class WorkshopBytesArray
{
    /// <summary>The entry of a map, or the portrait of an author as PNG.</summary>
    [Key(0)] public byte[]? meta;

    /// <summary>The file of that map, or the list of what that author shares.</summary>
    [Key(1)] public byte[]? bytes;
}

/// <summary>A list of documents in a file.</summary>
[MessagePackObject]
public sealed class WorkshopPersistent
{
    /// <summary>Each text is a <see cref="WorkshopItem"/>.</summary>
    [Key(0)] public Dictionary<WorkshopShareType, string?[]?>? jsons;
}
