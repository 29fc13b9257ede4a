/*
 * Builds a large map by code, the same one each time because all choices come from one seeded
 * generator. Make lays the ground and water first, then digs caves, plants trees and builds
 * houses, each step overwriting what earlier ones placed. Adding, removing or reordering a random
 * draw changes everything that is drawn after it. HeightAt gives the ground level to the terrain,
 * the trees and the houses alike.
 */
namespace Quorvanel.Bench;

/// <summary>Countryside as large as a world can be: mountains, caves, lakes, trees and lit houses.</summary>
internal static class VillageWorld
{
    private const int Size = Map.SizeX;

    private static readonly DataBlock _stone = new(1), _grass = new(2), _dirt = new(3), _planks = new(5), _water = new(9),
        _ore = new(14), _log = new(17), _leaves = new(18), _glass = new(20), _cobblestone = new(4), _lamp = new(89);

    public static Map Make()
    {
        var random = new Random(7);
        var map = new Map();
        for (var x = 0; x < Size; x++)
        {
            for (var z = 0; z < Size; z++)
            {
                var height = HeightAt(x, z);
                // At height 100 the grass is at 100, dirt at 97 to 99, and below that about one
                // block in 40 is ore.
                for (var y = 0; y <= height; y++)
                    map.SetBlock(x, y, z, y == height ? _grass : y > height - 4 ? _dirt : random.Next(40) == 0 ? _ore : _stone);
                // Fills hollows up to level 70; where the ground reaches that level the loop
                // doesn't run.
                for (var y = height + 1; y <= 70; y++)
                    map.SetBlock(x, y, z, _water);
            }
        }
        for (var i = 0; i < 300; i++)
            DigCave(map, random);
        // The margin of 4 keeps the leaves, which reach 2 blocks sideways, inside the map.
        for (var i = 0; i < 600; i++)
            PlantTree(map, random.Next(4, Size - 4), random.Next(4, Size - 4));
        // A house extends at most 10 blocks from its corner, so a margin of 12 is enough.
        for (var i = 0; i < 100; i++)
            BuildHouse(map, random, random.Next(Size - 12), random.Next(Size - 12));
        return map;
    }

    /// <summary>
    /// The waves add up to at most 81 either way, so heights stay between 29 and 191.
    /// </summary>
    private static int HeightAt(int x, int z) => (int)(110
        + 60 * Math.Sin(x / 37.0) * Math.Cos(z / 41.0)
        + 12 * Math.Sin(x / 11.0)
        + 9 * Math.Cos(z / 13.0 + x / 40.0));

    /// <summary>
    /// Walks 40 steps of length 1 across, turning by up to half a radian and shifting 0.4 up, down
    /// or not at all, and clears a cube of 3 blocks at each.
    /// </summary>
    private static void DigCave(Map map, Random random)
    {
        var place = new Vector3(random.Next(Size), random.Next(8, 100), random.Next(Size));
        var heading = random.NextDouble() * Math.Tau;
        for (var step = 0; step < 40; step++)
        {
            heading += random.NextDouble() - 0.5;
            place += new Vector3((float)Math.Cos(heading), random.Next(-1, 2) * 0.4f, (float)Math.Sin(heading));
            var center = Vector3i.Floor(place);
            Fill(map, center - new Vector3i(1, 1, 1), center + new Vector3i(1, 1, 1), DataBlock.empty);
        }
    }

    private static void PlantTree(Map map, int x, int z)
    {
        var y = HeightAt(x, z) + 1;
        Fill(map, new Vector3i(x - 2, y + 3, z - 2), new Vector3i(x + 2, y + 5, z + 2), _leaves);
        Fill(map, new Vector3i(x - 1, y + 6, z - 1), new Vector3i(x + 1, y + 6, z + 1), _leaves);
        // The trunk comes last, because it replaces the leaves in its column at y + 3 and y + 4.
        Fill(map, new Vector3i(x, y, z), new Vector3i(x, y + 4, z), _log);
    }

    private static void BuildHouse(Map map, Random random, int x, int z)
    {
        var (width, depth, y) = (random.Next(6, 11), random.Next(6, 11), HeightAt(x + 4, z + 4));
        var min = new Vector3i(x, y, z);
        Fill(map, min, min + new Vector3i(width, 0, depth), _cobblestone);
        Fill(map, min + new Vector3i(0, 1, 0), min + new Vector3i(width, 4, depth), _planks);
        // Hollows out the solid block of planks and leaves walls one block thick. Windows, door
        // and lamp have to follow, as the lamp would be cleared again here.
        Fill(map, min + new Vector3i(1, 1, 1), min + new Vector3i(width - 1, 4, depth - 1), DataBlock.empty);
        Fill(map, min + new Vector3i(2, 2, 0), min + new Vector3i(width - 2, 3, 0), _glass);
        Fill(map, min + new Vector3i(0, 1, 3), min + new Vector3i(0, 2, 3), DataBlock.empty);
        Fill(map, min + new Vector3i(0, 5, 0), min + new Vector3i(width, 5, depth), _log);
        map.SetBlock(min + new Vector3i(width / 2, 4, depth / 2), _lamp);
    }

    /// <summary>
    /// Both corners are included, so equal coordinates fill a layer or column one block thick.
    /// </summary>
    private static void Fill(Map map, Vector3i min, Vector3i max, DataBlock block) =>
        Map.ExecuteForBlocks(min, max, (x, y, z) => map.SetBlock(x, y, z, block));
}
