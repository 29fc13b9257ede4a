namespace Quorvanel;

/// <content>The weapons that the player at this machine has built.</content>
public static partial class ItemWeaponsManager
{
    internal static readonly CraftedStore<ItemCraftedWeaponLocal, ItemCraftedData> Store = new("weapons", numberBase: 80000,
        data => data.HasSize(ItemCraftedWeapon.Size), Bake, (id, icon, data) => new(id, icon, data));

    /// <summary>By rising number.</summary>
    public static IReadOnlyList<ItemCraftedWeaponLocal> Weapons3rd => Store.Items;

    public static string PathWeapons => Store.Folder;

    /// <summary>It begins with one blue voxel.</summary>
    public static ItemCraftedWeaponLocal CreateWeaponCrafted()
    {
        var data = ItemCraftedData.CreateNew(ItemCraftedWeapon.Size);
        data.AddBlock(Vector3i.zero, new Color(0, 0, 1));
        ItemCraftedWeapon.ResetGrip(data);
        return Store.Create(data);
    }

    /// <summary>Gives the player somebody else's. Null if the record is no weapon.</summary>
    public static ItemCraftedWeaponLocal? AddWeaponCrafted(Texture icon, ItemCraftedData data) => Store.Add(icon, data);

    public static void DeleteWeaponCrafted(ItemCraftedWeaponLocal weapon) => Store.Delete(weapon);

    /// <summary>By the id of its record.</summary>
    public static ItemCraftedWeaponLocal? GetWeaponCrafted(string? id) => Store.Find(id);

    /// <summary>Earlier versions wrote no height of the arm.</summary>
    private static void Bake(ItemCraftedData data, bool anew)
    {
        var lacksArm = VEMath.IsZero(data.arm_held);
        if (lacksArm)
            data.arm_held = ItemPose.RaisedArm;
        ItemCrafted.Bake(data, anew || lacksArm);
    }
}
