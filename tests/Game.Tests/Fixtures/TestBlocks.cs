using System.Runtime.CompilerServices;

namespace Quorvanel.Game.Tests;

/// <summary>Some blocks for building test worlds.</summary>
internal static class TestBlocks
{
    public static readonly DataBlock
        Stone = new(1),
        Water = new(9),
        Lava = new(11),
        Glass = new(20),
        Spawner = new(52),
        Slab = new(44, DataBlock._bitUpdownSide),
        Stair = new(53),
        Furnace = new(61),
        Fence = new(85),
        Lamp = new(89),
        RedGlass = new(95, 14),
        BlackGlass = new(95, 15);

    public static DataBlock Named(string name) => (DataBlock)typeof(TestBlocks).GetField(name)!.GetValue(null)!;

    // Tests run in parallel, and must not see a table that is only partly filled.
    [ModuleInitializer]
    internal static void FillTheRegistry() => Startup.LoadTables();
}
