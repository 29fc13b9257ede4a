/*
 * Keeps the armour a player wears and shows it on the body. A table of spots says which body part
 * each piece hangs on, and CreateArmorNodes makes one node per spot, in the same order, once the
 * body parts exist. SetEquipedArmor records the item for a part, then empties and refills the
 * nodes of that part. The nodes are children of the body parts' containers, so armour follows
 * their pose and scale.
 */
namespace Quorvanel;

public sealed partial class MobPlayer
{
    /// <summary>
    /// Where the pieces of armour are attached, in skin pixels with y upward. Pieces on the left are mirrored.
    /// </summary>
    private static readonly ArmorSpot[] _armorSpots =
    [
        new("ArmorHead", ArmorPart.Helmet, nameof(bipedHead), new(0, 4, 0), 1.2f, set => set.Helmet),
        new("ArmorBody", ArmorPart.Chestplate, nameof(bipedBody), new(0, -6, 0), 1.14f, set => set.Chestplate),
        new("ArmorRightArm", ArmorPart.Chestplate, nameof(bipedRightArm), new(-1.5f, -4, 0), 1.15f, set => set.Arm),
        new("ArmorLeftArm", ArmorPart.Chestplate, nameof(bipedLeftArm), new(1.5f, -4, 0), -1.15f, set => set.Arm),
        new("ArmorRightLeg", ArmorPart.Legs, nameof(bipedRightLeg), new(-0.25f, -6, 0), 1.14f, set => set.Leg),
        new("ArmorLeftLeg", ArmorPart.Legs, nameof(bipedLeftLeg), new(0.25f, -6, 0), -1.14f, set => set.Leg),
        new("ArmorRightBoot", ArmorPart.Boots, nameof(bipedRightLeg), new(-0.75f, -5.2f, 0.05f), 1.14f, set => set.Boot),
        new("ArmorLeftBoot", ArmorPart.Boots, nameof(bipedLeftLeg), new(0.75f, -5.2f, 0), -1.14f, set => set.Boot),
    ];

    /// <summary>
    /// Indexed by the value of ArmorPart, so those values must run from 0 without gaps.
    /// </summary>
    private readonly ItemArmor?[] _armor = new ItemArmor?[Enum.GetValues<ArmorPart>().Length];
    /// <summary>
    /// Parallel to _armorSpots. AttachItemToHead relies on the helmet being first in both.
    /// </summary>
    private Transform[] _armorNodes = [];

    public ItemArmor? ArmorH => _armor[(int)ArmorPart.Helmet];
    public ItemArmor? ArmorC => _armor[(int)ArmorPart.Chestplate];
    public ItemArmor? ArmorL => _armor[(int)ArmorPart.Legs];
    public ItemArmor? ArmorB => _armor[(int)ArmorPart.Boots];

    public void SetEquipedArmor(ArmorPart part, int armorId) =>
        SetEquipedArmor(part, ItemArmorsManager.GetItemArmor(part, armorId));

    public void SetEquipedArmor(ArmorPart part, ItemArmor? item)
    {
        // An undefined value would index outside _armor.
        if (!Enum.IsDefined(part))
            return;
        _armor[(int)part] = item;
        // One part can cover several nodes: a chestplate fills the body and both arms. Before the
        // nodes are created Zip yields no pairs, so the item is only recorded.
        foreach (var (spot, node) in _armorSpots.Zip(_armorNodes).Where(worn => worn.First.Armor == part))
        {
            // Old renderers go back to the pool first, so a null item leaves the node bare and a
            // new one does not overlap the last.
            VEPool<VERenderer>.instance.ReleaseFirstLevel(node);
            if (item is ItemDefaultArmor builtIn)
                ShowArmor(spot, node, builtIn);
            else if (part == ArmorPart.Helmet)
                item?.CreateRenderer(node);
        }
    }

    /// <summary>Attaches a model as a helmet. The caller has to remove it again.</summary>
    public void AttachItemToHead(Transform node) => node.NormalizeToParent(_armorNodes[0]);

    private static void ShowArmor(ArmorSpot spot, Transform node, ItemDefaultArmor armor)
    {
        // Without meshes for the material the node stays empty, though the item still counts as
        // worn.
        if (ItemDefaultArmorsManager.GetArmorMeshes(armor.material) is not { } set)
            return;
        var renderer = VEPool<VERenderer>.instance.Get(node);
        renderer.sharedMesh = spot.MeshOf(set);
        renderer.sharedMaterial = set.Material;
    }

    private void CreateArmorNodes() => _armorNodes = [.. _armorSpots.Select(CreateArmorNode)];

    private Transform CreateArmorNode(ArmorSpot spot)
    {
        var node = Part(spot.Part).container.CreateChild(spot.Name, spot.Position);
        // The front of armour is along +z, that of a figure's boxes along -z.
        node.LocalEuler = new Vector3(0, 180, 0);
        // Only x keeps the sign: -1.15 gives (-1.15, 1.15, 1.15), which mirrors the piece without
        // turning it upside down.
        node.LocalScale = new Vector3(MathF.Abs(spot.Scale)) with { X = spot.Scale };
        return node;
    }

    /// <summary>
    /// CleanVEComponent calls this, which returns the armour renderers to their pool and clears the
    /// recorded items.
    /// </summary>
    private void RemoveArmor()
    {
        foreach (var part in Enum.GetValues<ArmorPart>())
            SetEquipedArmor(part, null);
    }

    /// <param name="Scale">The scale of the mesh. A negative x mirrors it from left to right.</param>
    private sealed record ArmorSpot(
        string Name, ArmorPart Armor, string Part, Vector3 Position, float Scale, Func<ItemArmorMeshes, Mesh?> MeshOf);
}
