namespace Quorvanel;

/// <summary>The seven kinds of creations that players can share.</summary>
public static class WorkshopKinds
{
    private static readonly Dictionary<WorkshopShareType, IWorkshopKind> _kinds = new()
    {
        [WorkshopShareType.Map] = new MapKind(),
        [WorkshopShareType.Skin] = new SkinKind(),
        [WorkshopShareType.Weapon] =
            new CraftedKind<ItemCraftedWeaponLocal, ItemCraftedData>(ItemWeaponsManager.Store, item => item.Weapon.data),
        [WorkshopShareType.Helmet] =
            new CraftedKind<ItemCraftedHelmetLocal, ItemCraftedData>(ItemCraftedArmorsManager.Store, item => item.Helmet.data),
        [WorkshopShareType.Artifact] =
            new CraftedKind<ItemArtifact, ItemCraftedData>(ItemArtifactsManager.Store, item => item.Artifact.data),
        [WorkshopShareType.Cape] =
            new CraftedKind<ItemCraftedCapeLocal, ItemCraftedData>(ItemCraftedCapesManager.Store, item => item.Cape.data),
        [WorkshopShareType.Deformation] = new CraftedKind<ItemDeformationLocal, ItemCraftedDataDeformation>(
            ItemDeformationsManager.Store, item => item.DeformationData),
    };

    public static IWorkshopKind Of(WorkshopShareType type) => _kinds[type];
}
