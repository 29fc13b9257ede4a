namespace Quorvanel.Content;

/// <summary>All tiles of blocks, drawn once and shared by the texture packs.</summary>
internal static class BlockTextures
{
    private static readonly IReadOnlyDictionary<string, Action<Tile>>[] _tables =
    [
        GroundTextures.All, StoneTextures.All, WoodTextures.All, DyedTextures.All, PlantTextures.All,
        HouseTextures.All, MachineTextures.All, FluidTextures.All,
    ];

    private static readonly Lazy<Dictionary<string, Tile>> _all = new(Draw);

    /// <summary>Every tile of the atlas by its name. The build fails if one was not drawn.</summary>
    public static IReadOnlyDictionary<string, Tile> All => _all.Value;

    private static Dictionary<string, Tile> Draw()
    {
        var images = _tables.SelectMany(table => table).ToDictionary();
        var names = AtlasLayout.Places.Values.Distinct().ToList();
        var undrawn = names.Where(name => !images.ContainsKey(name)).ToList();
        if (undrawn.Count > 0)
            throw new InvalidOperationException($"no image for the tiles {string.Join(", ", undrawn)}");
        var unused = images.Keys.Except(names).ToList();
        if (unused.Count > 0)
            throw new InvalidOperationException($"no place in the atlas for the tiles {string.Join(", ", unused)}");
        return names.SelectParallel(name =>
        {
            var tile = new Tile();
            images[name](tile);
            return (name, tile);
        }).ToDictionary();
    }
}
