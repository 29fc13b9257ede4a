using Quorvanel.Game.Tests;

namespace Quorvanel.Bench;

/// <summary>
/// The battle royale with 24 members, who run and fire, and all its loot: an update of the whole game, and a frame in the street
/// and under the parachute.
/// </summary>
internal sealed class RoyaleBench : RoomBench<FightMember>
{
    private const int Others = 23, Updates = 600, QuietUpdates = 120, Loot = 86, Frames = 30;

    private static readonly BattleRoyaleLayout _city = MapLayouts.All.OfType<BattleRoyaleLayout>().Single();

    private RoyaleBench(Uri server)
        : base(server, Others, (address, number) => new FightMember(address, number, GameIds.BattleRoyale)) { }

    public static void Run()
    {
        // This comes first, because models that were made without a window can't be drawn later.
        if (BenchWindow.Device != null)
            WorldBench.InStartedGame(MeasureFrames);
        Run(Others + 1, server =>
        {
            using var bench = new RoyaleBench(server);
            bench.BeginRound();
            bench.Measure();
        });
    }

    private void BeginRound()
    {
        StartRound(_city, HeadlessMember.DescribeRoom(NetworkRoomData.GameRoom, _city.GameId, Others + 1, VEPlayerData.Identify));

        var player = PlayersManager.localPlayer;
        player.isOnVehicle = false;
        player.Teleport(StreetOf(MapsManager.activedMap!));
        var items = NetworkRoom.logic!.items_system!;
        items.AddItemIntoInventory(new VEItemInventory(ItemGunsManager.GetItemGun("R5")!));
        items.AddItemIntoInventory(new VEItemInventory(ItemWeaponsManager.GetWeapon(WeaponId.RifleBullets), 99, stackable: true));
        items.ChooseShortcut(0);
    }

    private void Measure()
    {
        // The members have walked for a while before the first shots are fired.
        Fight(QuietUpdates, fires: false);
        InputsManager.SetButtonValue(nameof(ButtonAttack), true);
        var (time, _, worst) = Fight(Updates, fires: true);
        InputsManager.SetButtonValue(nameof(ButtonAttack), false);
        Figure.Print("royale.update", time.TotalMilliseconds / Updates, "ms");
        Figure.Print("royale.stall", worst.TotalMilliseconds, "ms");
    }

    private (TimeSpan Time, long Bytes, TimeSpan Worst) Fight(int updates, bool fires)
    {
        var player = PlayersManager.localPlayer;
        return Play(updates, (member, _) => member.Act(player.position, player, fires));
    }

    private static void MeasureFrames()
    {
        var meta = (SkyrendMapMeta)BuiltInMaps.Describe(_city);
        var map = WorldBench.Open(meta).map;
        SkyrendLoot.SpawnGroundStaffs(
            new GroundItems(new GameObject("Loot").Transform, _ => { }), meta.ValidStaffRegions,
            SkyrendLoot.GenerateStaffs(meta.ValidStaffRegions, Loot));
        new GameObject("Desert").AddComponent<SkyrendDesert>().Surround(meta.minBlock, meta.maxBlock);
        var camera = new GameObject("Eye").AddComponent<Camera>();
        WorldScene.ShowWorldIn(camera);

        Print("royale.frame", StreetOf(map) + new Vector3(0, 1.6f, 0), Vector3.UnitZ, VEPlayerData.Settings.Distance);
        var roofs = new GameObject("Roofs").AddComponent<SkyrendRoofs>();
        roofs.Build(MapsManager.activedMapManager!, meta);
        roofs.IsShown = true;
        Print("royale.sky", new Vector3(121, 240, 121), new Vector3(0.1f, -1, 0.1f), SkyrendLogic.DistanceFromAbove);

        void Print(string name, Vector3 eye, Vector3 direction, float distance)
        {
            camera.Transform.Position = eye;
            camera.Transform.Rotation = Rotation.Look(Vector3.Normalize(direction));
            camera.Far = distance;
            Draw();
            Figure.Print(name, Figure.BestSeconds(Frames, Draw) * 1e3, "ms");
        }

        static void Draw() => BenchWindow.Draw(1);
    }

    /// <summary>A place on the main road, with houses on both sides.</summary>
    private static Vector3 StreetOf(Map map) => new(79, MapUtils.GetMaxY(map, 79, 120) + 1, 120);
}
