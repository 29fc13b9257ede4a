/*
 * Checks that crafted items survive being written, loaded, deleted and sold. Each test gets its
 * own scene with the player data loaded, creates items through their managers, and then reads them
 * again with CraftedItems.LoadAll or by forgetting and reloading the player data. What is compared
 * afterwards therefore comes from the files and not from the objects that were created. Errors
 * that a test provokes are announced to the scene with ExpectError beforehand.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class CraftedStoreTests : IDisposable
{
    private readonly GameScene _scene = new();

    public CraftedStoreTests()
    {
        Startup.Run();
        _scene.Finish(VEPlayerData.LoadPlayerData());
    }

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void SavedItemsAreFoundByNumberNameAndId()
    {
        var weapon = ItemWeaponsManager.CreateWeaponCrafted();
        weapon.Weapon.data.AddBlock(new(1, 2, 3), Color.White);
        // Loading replaces a held arm of 0 by 2, as the check below shows.
        weapon.Weapon.data.arm_held = 0;
        weapon.Weapon.SaveData();
        ItemCraftedArmorsManager.CreateHelmetCrafted();
        var cape = ItemCraftedCapesManager.CreateCapeCrafted();
        var body = ItemDeformationsManager.CreateDeformation(is_4_legs: true);

        CraftedItems.LoadAll();

        var loaded = Assert.IsType<ItemCraftedWeaponLocal>(ItemsManager.StringIdToItem(ItemsManager.ItemToStringId(weapon)));
        // A new object shows that the item was read again, so the colour below really comes from
        // the file.
        Assert.NotSame(weapon, loaded);
        Assert.Equal((80001, 2), (loaded.id, loaded.Weapon.data.arm_held));
        Assert.Equal(Color.White, loaded.Weapon.data.GetColor(new(1, 2, 3)));
        Assert.IsType<ItemCraftedHelmetLocal>(ItemArmorsManager.GetItemArmor(ArmorPart.Helmet, 5201));
        Assert.Equal(cape.RecordId, ItemCraftedCapesManager.GetCapeCraftedByName("cape_3rd_1")!.RecordId);
        Assert.Equal(1, ItemDeformationsManager.GetDeformation(body.RecordId)!.DeformationData.int_id);
    }

    [Fact]
    public void FilesContainNoMeshesAndLoadingBuildsThem()
    {
        var added = ItemArtifactsManager.CreateArtifact(1, 1, 1);
        added.Artifact.data.AddBlock(Vector3i.zero, Color.White);
        added.Artifact.SaveData();
        // The file is read directly here, because LoadAll would already have added the mesh.
        var stored = RecordFile.Read<ItemCraftedData>(new CraftedFiles(ItemArtifactsManager.PathArtifacts, added.id).DataPath)!;
        CraftedItems.LoadAll();

        Assert.Null(stored.mesh);
        Assert.Equal(6 * 4, ItemArtifactsManager.GetArtifact(added.id)!.Artifact.data.mesh!.vertices.Length);
    }

    [Theory]
    [InlineData("2.png")]
    [InlineData("2_data.dat")]
    public void ADamagedFileHidesOnlyItsItemAndTheNextOneWritesOverNothing(string file)
    {
        // Only the damaged data file is reported as an error. The damaged icon hides its item
        // quietly.
        if (file.EndsWith(".dat"))
            _scene.ExpectError($"{file} was refused");
        ItemCraftedCapesManager.CreateCapeCrafted();
        ItemCraftedCapesManager.CreateCapeCrafted();
        File.WriteAllText(Path.Combine(ItemCraftedCapesManager.PathCapes, file), "damaged");

        CraftedItems.LoadAll();
        ItemCraftedCapesManager.CreateCapeCrafted();

        // Cape 2 is not loaded, but its number stays taken, so the new cape becomes 3 and leaves
        // the files of 2 alone.
        Assert.Equal([1, 3], ItemCraftedCapesManager.Capes3rd.Select(cape => cape.id));
    }

    [Fact]
    public void ANewItemWithTheNumberOfADeletedOneHasToBePaid()
    {
        // The order matters, since the casts below pick the items by their position.
        IOwnCraftedItem[] Create() =>
        [
            ItemWeaponsManager.CreateWeaponCrafted(), ItemCraftedArmorsManager.CreateHelmetCrafted(),
            ItemCraftedCapesManager.CreateCapeCrafted(), ItemArtifactsManager.CreateArtifact(1, 1, 1),
            ItemDeformationsManager.CreateDeformation(is_4_legs: false),
        ];
        var bought = Create();
        foreach (var item in bought)
            item.Purchase();
        // The purchases are saved before the items are deleted, and nothing is saved explicitly
        // afterwards. Deleting alone must make sure that the purchase does not pass to a new item.
        VEPlayerData.SavePlayerData(force_update: false);
        Assert.All(bought, item => Assert.True(item.IsAvailable));

        ItemWeaponsManager.DeleteWeaponCrafted((ItemCraftedWeaponLocal)bought[0]);
        ItemCraftedArmorsManager.DeleteHelmetCrafted((ItemCraftedHelmetLocal)bought[1]);
        ItemCraftedCapesManager.DeleteCapeCrafted((ItemCraftedCapeLocal)bought[2]);
        ItemArtifactsManager.DeleteArtifact((ItemArtifact)bought[3]);
        ItemDeformationsManager.DeleteDeformation((ItemDeformationLocal)bought[4]);
        // The game crashes.
        VEPlayerData.ForgetPlayerData();
        _scene.Finish(VEPlayerData.LoadPlayerData());

        // The new items get the same numbers as the deleted ones, but none of them counts as
        // bought.
        Assert.Equal(bought.Select(item => (item.id, false)), Create().Select(item => (item.id, item.IsAvailable)));
    }

    [Fact]
    public void WhatIsBuiltOnAFullDiskIsSavedLaterAndNotSoldBefore()
    {
        _scene.ExpectError("could not be written");
        VEPlayerData.Coins = 1000;
        // Nothing can be written where a file has the folder's name.
        File.WriteAllText(ItemWeaponsManager.PathWeapons, "");
        var weapon = ItemWeaponsManager.CreateWeaponCrafted();
        weapon.Weapon.data.AddBlock(Vector3i.zero, Color.White);
        weapon.Weapon.SaveData();
        // The scene runs on so that a failed save gets time to show up before the shop is asked.
        _scene.Run(1);
        var shop = PanelsManager.GetUIPanel<PanelProfile>();
        // An item that exists only in memory must not be sold, since the player could pay for
        // something that is lost on exit.
        Assert.False(shop.TryToPurchase(weapon.price));

        // The popup is closed and the obstacle removed. The second attempt then has to write the
        // waiting weapon itself, because the test does not call SaveData again.
        PanelsManager.GetUIPanel<PanelPopupOk>().active = false;
        File.Delete(ItemWeaponsManager.PathWeapons);
        Assert.True(shop.TryToPurchase(weapon.price));
        weapon.Purchase();
        VEPlayerData.SavePlayerData(force_update: false);
        VEPlayerData.ForgetPlayerData();
        _scene.Finish(VEPlayerData.LoadPlayerData());

        // The price of 100 was taken only once, although buying was tried twice.
        Assert.Equal(900, VEPlayerData.Coins);
        Assert.Equal((true, Color.White), (
            Assert.Single(ItemWeaponsManager.Weapons3rd).IsAvailable,
            ItemWeaponsManager.Weapons3rd[0].Weapon.data.GetColor(Vector3i.zero)));
    }

    [Theory]
    [InlineData(false, 2f)]
    [InlineData(true, 1.25f)]
    public void ABodyStandsOnTheGroundAndIsTheSameForAnotherPlayer(bool hasFourLegs, float height)
    {
        var own = ItemDeformationsManager.CreateDeformation(hasFourLegs);
        // A voxel in the lowest corner of each part gives every part something to draw and lets
        // the bounds reach down to the feet.
        foreach (var part in own.BodyParts.Values)
            part.AddBlock(part.min_block, Color.White);
        own.SaveToDisk();
        // The body takes the way to another player: a duplicate is encoded and read back, and has
        // to produce the same bounds as the owner's.
        var received = CraftedItems.ReadBody(Records.EncodeLZ4(own.DeformationData.Duplicate()))!;

        var (first, second) = (own.CreateDeformation(VEPersistent.instance), received.CreateDeformation(VEPersistent.instance));

        Assert.Equal(height, second.GetTotalHeight());
        Assert.Equal(0, Bounds.Of(first.GameObject).Min.Y, 0.001);
        Assert.Equal(Bounds.Of(first.GameObject), Bounds.Of(second.GameObject));
    }

    /// <summary>
    /// In the last case one part is removed and another added, so the number of parts is right and
    /// counting them would not be enough.
    /// </summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void ABodyWithoutALegOrWithAnUnknownPartIsRefused(bool lacksLeg, bool hasUnknownPart)
    {
        // The duplicate keeps the damage away from the player's own body.
        var body = ItemDeformationsManager.CreateDeformation(is_4_legs: false).DeformationData.Duplicate();
        if (lacksLeg)
            body.body_parts.Remove(BodyPartEnum.LeftLeg);
        if (hasUnknownPart)
            body.body_parts.Add((BodyPartEnum)6, ItemCraftedData.CreateNew(Vector3i.one * ItemCraftedData.MaxSide));

        Assert.Null(CraftedItems.ReadBody(Records.EncodeLZ4(body)));
    }
}
