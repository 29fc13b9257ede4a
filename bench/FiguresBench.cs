/*
 * Times loading the catalogue of mobs and skins, then walking players and pets without a game loop
 * around them. Run loads first, because both kinds of figure are made from the catalogue. Walk is
 * the measured unit, once for time and once for allocation, and moves the same figures on from
 * where the last walk left them.
 */
namespace Quorvanel.Bench;

/// <summary>What it costs to pose a full room of walking players, each with a cape and a pet.</summary>
internal static class FiguresBench
{
    private const int Players = 24, Updates = 240, Runs = 40;

    public static void Run()
    {
        Startup.Reset();
        Figure.Print("figures.load", Figure.BestSeconds(1, LoadCatalogue) * 1e3, "ms");
        var stage = new GameObject("Stage").Transform;
        var pets = ItemMobsManager.GetMetas(kind => kind.isPetable);
        MobBaseMoveable[] figures =
        [
            .. Enumerable.Range(0, Players).Select(_ => AddPlayer(stage)),
            .. Enumerable.Range(0, Players).Select(i => AddPet(pets[i % pets.Count], stage)),
        ];
        // A run is 240 updates of all 48 figures, so the quotient is the cost of one update of the
        // whole room.
        Figure.Print("figures.update", Figure.BestSeconds(Runs, () => Walk(figures)) / Updates * 1e3, "ms");

        // Counted in a walk of its own after the timed ones, so that what only the first walks
        // allocate is left out.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Walk(figures);
        Figure.Print("figures.allocated", (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Updates, "bytes");
        // Comes last, because it begins by resetting the game.
        HumansBench.Run();
    }

    private static void LoadCatalogue()
    {
        ItemMobsManager.InitItemMobsManager();
        ItemSkinsManager.LoadSkinsSystem();
    }

    private static MobPlayer AddPlayer(Transform stage)
    {
        var player = (MobPlayer)ItemMobsManager.GetMeta<MobPlayer>().Get(stage);
        player.SetEquipedCape(ItemSkinsManager.GetDefaultSkinName(ItemSkin.CapeKind));
        return player;
    }

    private static MobBaseMoveable AddPet(ItemMob kind, Transform stage)
    {
        var pet = kind.GetMoveable(stage)!;
        (pet as MobDogBase)?.dogAnimation = DogPosition.STANDING;
        return pet;
    }

    /// <summary>The members walk in circles, so that body and head turn too.</summary>
    private static void Walk(MobBaseMoveable[] figures)
    {
        for (var update = 0; update < Updates; update++)
        {
            // Depends on the number of the update alone, so every walk takes the same turns.
            var direction = Vector3.Transform(Vector3.UnitZ, Rotation.About(Vector3.UnitY, update));
            foreach (var figure in figures)
            {
                figure.localPosition += direction * (VEConfiguration.moveSpeed * Time.Delta);
                figure.UpdateMobConstrained(VEConfiguration.moveSpeed, direction, new Vector2(10, update + 20));
            }
        }
    }
}
