/*
 * Checks the rules of the battle royale without a server: the danger zone, leaving the plane and
 * the loot. Zone and plane are driven by direct calls with chosen times and places. Loot passes
 * through Records as it would between machines, so what can't be encoded or is refused on decoding
 * shows up here.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class BattleRoyaleTests : IDisposable
{
    private readonly GameScene _scene = new();

    public BattleRoyaleTests() => Startup.Run();

    /// <summary>
    /// Single throws as soon as a second layout of this type is listed.
    /// </summary>
    private static SkyrendMapMeta City => (SkyrendMapMeta)BuiltInMaps.Describe(MapLayouts.All.OfType<BattleRoyaleLayout>().Single());

    public void Dispose() => _scene.Dispose();

    /// <summary>
    /// The first circle is dangerous inside and grows by 0.3 a second from 60 on: its radius is 3
    /// at 70, so x = 4 is still safe, and 116.7 at 449, which covers x = 100. From 450 the second
    /// circle is safe inside and shrinks: 60 from its centre is safe at first, 11 is dangerous at
    /// 700, yet 9 stays safe at 9000.
    /// </summary>
    [Theory]
    [InlineData(59, 0, 0, false)]
    [InlineData(70, 0, 0, true)]
    [InlineData(70, 4, 0, false)]
    [InlineData(449, 100, 0, true)]
    [InlineData(450, 0, 0, true)]
    [InlineData(450, 100, 60, false)]
    [InlineData(700, 100, 11, true)]
    [InlineData(9000, 100, 9, false)]
    public void TheDangerGrowsUntilOnlyOneCircleIsSafe(float elapsed, float x, float z, bool isDangerous)
    {
        var zone = new SkyrendZone(
        [
            new() { StartTime = 60, Nuclear = true, GrowSpeed = 0.3f },
            new() { StartTime = 450, GrowSpeed = 0.3f, Center = new Vector2(100, 0) },
        ]);
        zone.Update(elapsed, PlayersManager.localPlayer);
        Assert.Equal(isDangerous, zone.IsDangerous(new Vector3(x, 5, z)));
    }

    [Fact]
    public void PassengersWhoLeaveThePlaneAtTheEdgeLandOnTheMap()
    {
        var player = PlayersManager.localPlayer;
        var plane = new GameObject("Plane").AddComponent<SkyrendPlane>();
        plane.InitPlane(City.minBlock, City.maxBlock);
        for (var jump = 0; jump < 50; jump++)
        {
            plane.ResetPlane();
            // The planes alternate between both edges in x while z runs from 0 to 243. The 7 in
            // the direction keeps it from being zero at jump 25, where it could not be normalised.
            plane.Position = new Vector3(jump % 2 * 243, 250, jump / 49f * 243);
            plane.Direction = Vector3.Normalize(new Vector3(jump - 25, 0, 7));
            // The offset puts some passengers outside of the map, for instance at (-2, -12) in the
            // first jump, and they must end at least 3 inside.
            player.position = plane.position + new Vector3(-2, 0, -12);
            plane.PushLocalPlayer();
            plane.AfterUpdate();
            Assert.InRange(player.position.X, 3, 240);
            Assert.InRange(player.position.Z, 3, 240);
        }
    }

    [Fact]
    public void AllLootOfManyRoundsIsSomethingAndEqualOnAllMachines()
    {
        var regions = City.ValidStaffRegions;
        var kinds = new HashSet<string>();
        // Loot is drawn at random, so many rounds are needed to meet all three kinds of item. All
        // 86 pieces must appear in every round, as an unknown one would be left out.
        for (var round = 0; round < 100; round++)
        {
            var sent = Records.Encode(new SkyrendServerData
            {
                Staffs = SkyrendLoot.GenerateStaffs(regions, 86),
                PlaneDirection = Vector3.UnitZ,
                Circles = SkyrendZone.CreateCircles(City),
            });
            var ground = new GroundItems(new GameObject("Ground").Transform, _ => { });
            SkyrendLoot.SpawnGroundStaffs(ground, regions, Records.Decode<SkyrendServerData>(sent).Staffs!);
            Assert.Equal(86, ground.Items.Count);
            kinds.UnionWith(ground.Items.Select(item => item.item_inventory.item.GetType().Name));
            ground.Clear();
        }
        Assert.Equal(["ItemDefault2D", "ItemDefaultArmor", "ItemGun"], kinds.Order());
    }

    [Fact]
    public void LootOutsideOfTheMapOrOfNoKindIsLeftOut()
    {
        var ground = new GroundItems(new GameObject("Ground").Transform, _ => { });
        var good = new SkyrendStaffSpawnData { Id = "sys_0", StaffId = "bullet_1" };
        SkyrendLoot.SpawnGroundStaffs(ground, City.ValidStaffRegions,
        [
            good, good, null, good with { Id = "a", RegionIndex = 9999 }, good with { Id = "b", RegionSubIndex = ushort.MaxValue },
            good with { Id = "c", StaffId = "bullet_9" }, good with { Id = "d", StaffId = "armor_x" }, good with { Id = "e", StaffId = "?" },
        ]);
        Assert.Equal("sys_0", Assert.Single(ground.Items).id);
        // The plane needs a direction along the ground, so a start with none, a vertical one or
        // NaN is refused as a whole.
        foreach (var nowhere in new[] { Vector3.Zero, Vector3.UnitY, new Vector3(float.NaN) })
        {
            var start = Records.Encode(new SkyrendServerData { PlaneDirection = nowhere });
            Assert.False(Records.TryDecode<SkyrendServerData>(start, "A test", out _));
        }
    }
}
