/*
 * Turns a catalogue entry into a model by combining a pooled renderer with the meshes that its
 * suit shares.
 */
namespace Quorvanel;

/// <summary>A piece of armour that comes with the game.</summary>
public sealed class ItemDefaultArmor(int id, ArmorPart part, string material) : ItemArmor(id, part)
{
    public string material { get; } = material;

    public override VERenderer? CreateRenderer(Transform container)
    {
        // An unregistered material ends here, before a renderer is taken from the pool, so there
        // is none to give back.
        if (ItemDefaultArmorsManager.GetArmorMeshes(material) is not { } meshes)
            return null;
        var renderer = VEPool<VERenderer>.instance.Get(container);
        renderer.sharedMaterial = meshes.Material;
        renderer.sharedMesh = part switch
        {
            ArmorPart.Helmet => meshes.Helmet,
            ArmorPart.Chestplate => meshes.Chestplate,
            ArmorPart.Legs => meshes.Leg,
            _ => meshes.Boot,
        };
        return renderer;
    }
}
