/*
 * Turns a random plan of cells into a block map and encodes it as the start parameters of a maze
 * runner round. Both public methods carve a MazeGrid and pass it to Build, which lays the floor,
 * then the sides between cells, then the border. Mazes with rooms get one more pass that recolours
 * the floor before encoding. The randomness comes from GameRandom.Shared, so equal arguments still
 * give different mazes.
 */
namespace Quorvanel;

/// <summary>Generates random mazes of blocks, serialized and compressed as <see cref="Maze"/> records.</summary>
public static class MazeGenerator
{
    /// <summary>The side length of a maze's cell in blocks: one for the wall, and two for the passage.</summary>
    private const int CellSize = 3;

    /// <summary>
    /// Walls fill rows 2 to 4. A door takes rows 2 and 3, so one wall block stays above it.
    /// </summary>
    private const int FloorRow = 1, FootRow = 2, EyeRow = 3, TopRow = 4;
    private const int WoolColors = 16;

    /// <summary>The height of the spawn point. It is half in the floor, and the player's first step moves out of it.</summary>
    private const float SpawnHeight = 1.5f;

    private static readonly DataBlock[] _floorBlockDecorations =
        [new(BlockId.Dirt), new(BlockId.SoulSand), new(BlockId.Dirt, 1), new(BlockId.Dirt, 2)];

    private static readonly DataBlock[] _wallBlockDecorations =
    [
        new(BlockId.Stone, 3), new(BlockId.Stone, 4), new(BlockId.Stone, 5),
        new(BlockId.CobbleStone), new(BlockId.MossStone), new(BlockId.Gravel),
    ];

    /// <summary>Generates a maze of narrow passages on grass.</summary>
    public static byte[] Generate(int width, int height) => Records.EncodeLZ4(Build(new MazeGrid(width, height, null)));

    /// <summary>Generates a maze of rooms with coloured floors, connected by doors.</summary>
    public static byte[] GenerateMazeRooms(int width, int height, float doorPossibility)
    {
        var grid = new MazeGrid(width, height, doorPossibility);
        var maze = Build(grid);
        // Must follow Build, whose grass it replaces, and precede the encoding, or the bytes would
        // lack the colours.
        FillMapMazeFloor(maze.map, grid);
        return Records.EncodeLZ4(maze);
    }

    private static Maze Build(MazeGrid grid)
    {
        var start = MiddleOf(grid.Start);
        var map = new Map { spawnPosition = new Vector3(start.x, SpawnHeight, start.z) };
        FillMapMaze(map, grid);
        // minBlock keeps its default of zero, and maxBlock lies one past the last wall: 25 cells
        // put walls at x = 0 to 75, so maxBlock.x is 76. Maze.Check accepts the name only in the
        // GUID's default format.
        return new Maze
        {
            name = Guid.NewGuid().ToString(),
            maxBlock = new Vector3i(CellSize * grid.Width + 1, TopRow + 1, CellSize * grid.Height + 1),
            terminalPosition = MiddleOf(grid.Terminal),
            map = map,
        };
    }

    /// <summary>
    /// The passage of cell 4 fills blocks 13 and 14, so it spans 13 to 15, and 3 * 4 + 2 = 14 is
    /// its exact centre.
    /// </summary>
    private static Vector3i MiddleOf((int X, int Z) cell) => new(CellSize * cell.X + 2, FootRow, CellSize * cell.Z + 2);

    private static void FillMapMaze(Map map, MazeGrid grid)
    {
        for (var z = 0; z <= CellSize * grid.Height; z++)
        {
            for (var x = 0; x <= CellSize * grid.Width; x++)
                map.SetBlock(x, FloorRow, z, GenerateFloor());
        }

        for (var x = 0; x < grid.Width; x++)
        {
            for (var z = 0; z < grid.Height; z++)
            {
                var corner = new Vector3i(CellSize * x, 0, CellSize * z);
                // Back and Left suffice, because MazeGrid stores a side for both neighbours: the
                // Front of (2, 3) is the Back of (2, 4).
                BuildSide(map, corner, Vector3i.right, grid.SideOf((x, z), MazeGrid.Back));
                BuildSide(map, corner, Vector3i.forward, grid.SideOf((x, z), MazeGrid.Left));
            }
        }
        // Comes last to replace the windows that the outer Back and Left sides may have got, and
        // adds the two far walls.
        BuildBorder(map, CellSize * grid.Width, CellSize * grid.Height);
    }

    /// <summary>Builds the outer walls, which have no windows.</summary>
    private static void BuildBorder(Map map, int lastX, int lastZ)
    {
        for (var y = FootRow; y <= TopRow; y++)
        {
            for (var x = 0; x <= lastX; x++)
            {
                map.SetBlock(x, y, 0, GenerateWall());
                map.SetBlock(x, y, lastZ, GenerateWall());
            }
            for (var z = 0; z <= lastZ; z++)
            {
                map.SetBlock(0, y, z, GenerateWall());
                map.SetBlock(lastX, y, z, GenerateWall());
            }
        }
    }

    private static void BuildSide(Map map, Vector3i corner, Vector3i along, MazeSide side)
    {
        if (side == MazeSide.Open)
            return;
        for (var y = FootRow; y <= TopRow; y++)
        {
            var mayHaveWindow = side == MazeSide.Wall && y == EyeRow;
            for (var step = 0; step < CellSize; step++)
                map.SetBlock(corner + along * step + Vector3i.up * y, mayHaveWindow ? GenerateWallWithGlass() : GenerateWall());
        }
        // The door replaces wall blocks from the loop above, so it must come after it. It takes
        // the first passage block; the second stays wall.
        if (side == MazeSide.Door)
            BuildDoor(map, corner + along, along == Vector3i.right ? BlockDirection.Backward : BlockDirection.Left);
    }

    private static void BuildDoor(Map map, Vector3i column, BlockDirection facing)
    {
        var upperHalf = new DataBlock(BlockId.OakDoor) { direction = facing };
        map.SetBlock(column.x, FootRow, column.z, upperHalf with { additional = true });
        map.SetBlock(column.x, EyeRow, column.z, upperHalf);
    }

    private static void FillMapMazeFloor(Map map, MazeGrid grid)
    {
        var colors = Enumerable.Range(0, WoolColors).Select(color => new DataBlock(BlockId.Wool, (byte)color)).ToArray();
        GameRandom.Shared.Shuffle(colors);
        // Stops before the last wall, where 75 / 3 would give cell 25 in a grid of 25 cells. Rooms
        // count from 1, so room 17 shares the colour of room 1.
        for (var z = 0; z < CellSize * grid.Height; z++)
        {
            for (var x = 0; x < CellSize * grid.Width; x++)
                map.SetBlock(x, FloorRow, z, colors[grid.RoomOf((x / CellSize, z / CellSize)) % WoolColors]);
        }
    }

    private static DataBlock GenerateFloor() =>
        GameRandom.Shared.Chance(0.1f) ? _floorBlockDecorations.GetRandomItem() : new DataBlock(BlockId.Grass);

    private static DataBlock GenerateWall() =>
        GameRandom.Shared.Chance(0.05f) ? _wallBlockDecorations.GetRandomItem() : new DataBlock(BlockId.Stone);

    /// <summary>
    /// Gives 5% glass, 4.75% decoration (0.95 * 0.05) and otherwise plain stone.
    /// </summary>
    private static DataBlock GenerateWallWithGlass() =>
        GameRandom.Shared.Chance(0.05f) ? new DataBlock(BlockId.Glass) : GenerateWall();
}
