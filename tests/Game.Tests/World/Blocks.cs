/*
 * Keeps ready-made cells for other tests; the static constructor fills the registry before it
 * makes the first cell.
 */
namespace Quorvanel.Game.Tests.World;

/// <summary>Some blocks to build test worlds from. Using one fills the registry.</summary>
internal static class Blocks
{
    public static readonly DataBlock Stone, Glass, RedGlass, BlackGlass, Spawner, Furnace, Water, Lava, Lamp;

    static Blocks()
    {
        BlocksManager.InitBlocksManager();
        Stone = new(1);
        Glass = new(20);
        RedGlass = new(95, 14);
        BlackGlass = new(95, 15);
        Spawner = new(52);
        Furnace = new(61);
        Water = new(9);
        Lava = new(11);
        Lamp = new(89);
    }

    /// <summary>
    /// Attributes take only constants, so theories pass a field name; an unknown one ends in a null
    /// reference.
    /// </summary>
    public static DataBlock Named(string name) => (DataBlock)typeof(Blocks).GetField(name)!.GetValue(null)!;
}
