namespace Quorvanel.Bench;

/// <summary>What it costs to take a weapon into the hand: the first time, when its model is read, and after that.</summary>
internal static class WeaponsBench
{
    public static void Run()
    {
        Startup.Reset();
        Startup.Run();
        Measure("flat", [.. ItemWeaponsManager.Weapons2D]);
        Measure("solid", [.. ItemWeaponsManager.Weapons3D]);
        Measure("gun", [.. ItemGunsManager.GunsById.Values]);
        Startup.Reset();
    }

    private static void Measure(string kind, List<VEItem> items)
    {
        var hand = new GameObject("Hand").Transform;
        var motor = ItemMobsManager.GetMeta<MobPlayer>().GetMoveable()!.motor;
        void HoldEach() => items.ForEach(item => item.ShowInHand(hand, motor)?.Invoke());

        Figure.Print($"weapons.{kind}.first", Figure.BestSeconds(1, HoldEach) / items.Count * 1e3, "ms");
        Figure.Print($"weapons.{kind}.again", Figure.BestSeconds(20, HoldEach) / items.Count * 1e6, "us");
    }
}
