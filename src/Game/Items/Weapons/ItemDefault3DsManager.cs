namespace Quorvanel;

/// <summary>Creates the materials for weapons with a 3D model.</summary>
public static class ItemDefault3DsManager
{
    private static readonly Dictionary<VERenderer, Dictionary<Model3DMaterial, Material>> _materialsCache = [];

    /// <summary>The textures that were used so far, by their <see cref="Model3DTexture.GlobalUnifiedId"/>.</summary>
    internal static Dictionary<string, Model3DMaterial> materails { get; } = [];

    public static List<ItemDefault3D> InitItemDefault3DsManager()
    {
        materails.Clear();
        _materialsCache.Clear();
        VEPersistent.instance.CreateChild<ItemDefault3DsManagerUpdater>("Model3DsUpdater");
        return [.. SolidWeapons.All.Select(entry => new ItemDefault3D(entry))];
    }

    /// <summary>Replaces the materials of a renderer: one for each texture, where equal textures share a material.</summary>
    public static Material[] GetMaterials(VERenderer model, Model3DTexture[] textures)
    {
        var sources = Array.ConvertAll(textures, SourceOf);
        DestroyMaterials(model);
        var made = sources.Distinct().ToDictionary(source => source, source => source.CreateMaterial());
        _materialsCache[model] = made;
        return Array.ConvertAll(sources, source => made[source]);
    }

    /// <summary>Ends the animation of a renderer's materials.</summary>
    public static void DestroyMaterials(VERenderer model)
    {
        if (!_materialsCache.Remove(model, out var made))
            return;
        foreach (var (source, material) in made)
            source.DestroyMaterial(material);
    }

    private static Model3DMaterial SourceOf(Model3DTexture texture)
    {
        if (!materails.TryGetValue(texture.GlobalUnifiedId, out var source))
            materails[texture.GlobalUnifiedId] = source = new Model3DMaterial(texture);
        return source;
    }
}

/// <summary>Animates the textures of weapons with a 3D model.</summary>
internal sealed class ItemDefault3DsManagerUpdater : Component, IUpdate
{
    public void Update()
    {
        foreach (var source in ItemDefault3DsManager.materails.Values)
            source.UpdateMaterial();
    }
}
