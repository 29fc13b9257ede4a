namespace Quorvanel.Content;

/// <summary>
/// A step of the build that makes one or more files of the game. It runs again when one of its sources changed, or code that
/// these use, or when one of its files is missing.
/// </summary>
/// <param name="Name">The name of the product, which must be unique.</param>
/// <param name="Sources">
/// The files or folders below <c>src/Content</c> that hold the product's code and data. Code that these use is found by
/// itself.
/// </param>
/// <param name="Make">Makes the files. Products are made in parallel, so they must not share anything that changes.</param>
internal sealed record Product(string Name, string[] Sources, Action<AssetFolder> Make);
