namespace Quorvanel;

/// <summary>The prices for the levels of a generator's slots at a team's base.</summary>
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

    /// <summary>Returns the price of a level; null if there is no such slot or level.</summary>
    /// <param name="level">The level to buy, starting at 1.</param>
    public static Price? PriceOf(int slot, int level) =>
        slot >= 0 && slot < Slots && level is >= 1 and <= SummonerSlot.MaxLevel ? _prices[slot][level - 1] : null;

    /// <param name="Amount">The amount of the currency; 0 for a level that is free.</param>
    public readonly record struct Price(int Amount, int Currency);
}
