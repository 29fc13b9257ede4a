namespace Quorvanel.Content;

/// <summary>
/// Something the build makes: one or more files of the game. It is made again only when a file in one of its
/// source folders (or a single source file) changed, or when one of its files is missing.
/// </summary>
/// <param name="Name">A plain name, unique among the products.</param>
/// <param name="Sources">Folders or files below <c>src/Content</c> whose text decides what comes out.</param>
/// <param name="Make">Makes the files. Products are made side by side, so they share nothing that changes.</param>
internal sealed record Product(string Name, string[] Sources, Action<AssetFolder> Make);
