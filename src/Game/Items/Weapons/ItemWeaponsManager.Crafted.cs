namespace Quorvanel;

/// <content>The weapons that the local player has built.</content>
public static partial class ItemWeaponsManager
{
    internal static readonly CraftedStore<ItemCraftedWeaponLocal, ItemCraftedData> Store = new("weapons", numberBase: 80000,
        data => data.HasSize(ItemCraftedWeapon.Size), Bake, (id, icon, data) => new(id, icon, data));

    /// <summary>The weapons that the local player has built, sorted by number.</summary>
    public static IReadOnlyList<ItemCraftedWeaponLocal> Weapons3rd => Store.Items;

    public static string PathWeapons => Store.Folder;

    /// <summary>Creates a weapon that consists of one blue voxel.</summary>
    public static ItemCraftedWeaponLocal CreateWeaponCrafted()
    {
        var data = ItemCraftedData.CreateNew(ItemCraftedWeapon.Size);
        data.AddBlock(Vector3i.zero, new Color(0, 0, 1));
        ItemCraftedWeapon.ResetGrip(data);
        return Store.Create(data);
    }

    public static void DeleteWeaponCrafted(ItemCraftedWeaponLocal weapon) => Store.Delete(weapon);

    /// <summary>
    /// Builds the mesh, and sets the height of the arm in records that don't contain it.
    /// </summary>
    private static void Bake(ItemCraftedData data, bool anew)
    {
        var lacksArm = VEMath.IsZero(data.arm_held);
        if (lacksArm)
            data.arm_held = ItemPose.RaisedArm;
        ItemCrafted.Bake(data, anew || lacksArm);
    }
}
