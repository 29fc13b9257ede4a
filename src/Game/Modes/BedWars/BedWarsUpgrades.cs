namespace Quorvanel;

/// <summary>What the slots of a base's generator cost, level by level.</summary>
public static class BedWarsUpgrades
{
    private const int Iron = 0, Gold = 1, Diamond = 2, Crystal = 3;

    private static readonly Price[][] _prices =
    [
        [new(0, Iron), new(5, Iron), new(10, Iron)],
        [new(1, Diamond), new(5, Gold), new(10, Gold)],
        [new(5, Crystal), new(15, Diamond), new(20, Crystal)],
        [new(5, Crystal), new(20, Crystal), new(30, Crystal)],
    ];

    public static int Slots => _prices.Length;

    /// <param name="level">From 1 on.</param>
    /// <returns>Null if there is no such slot or level.</returns>
    public static Price? PriceOf(int slot, int level) =>
        slot >= 0 && slot < Slots && level is >= 1 and <= SummonerSlot.MaxLevel ? _prices[slot][level - 1] : null;

    /// <param name="Amount">0 for what is free.</param>
    public readonly record struct Price(int Amount, int Currency);
}
