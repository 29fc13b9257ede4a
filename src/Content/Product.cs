namespace Quorvanel.Content;

/// <summary>
/// Something the build makes: one or more files of the game. It is made again only when one of its sources changed, or code
/// that these use, or when one of its files is missing.
/// </summary>
/// <param name="Name">A plain name, unique among the products.</param>
/// <param name="Sources">Files or folders below <c>src/Content</c>: where its code begins, and the data that it reads.</param>
/// <param name="Make">Makes the files. Products are made side by side, so they share nothing that changes.</param>
internal sealed record Product(string Name, string[] Sources, Action<AssetFolder> Make);
