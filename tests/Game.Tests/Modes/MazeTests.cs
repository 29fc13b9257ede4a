/*
 * Generates mazes, decodes them as the game would and walks through them to check that the goal
 * can be reached and the border is closed. Further tests cover the reach of the goal and the
 * refusal of bad maze records.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class MazeTests
{
    public MazeTests() => Startup.LoadTables();

    [Theory]
    [InlineData(20, false)]
    [InlineData(25, true)]
    public void TheGoalCanBeReachedAndTheBorderCannotBePassed(int cells, bool hasRooms)
    {
        // The mazes are random, so each kind is tried twenty times.
        for (var round = 0; round < 20; round++)
        {
            var bytes = hasRooms ? MazeGenerator.GenerateMazeRooms(cells, cells, 0.15f) : MazeGenerator.Generate(cells, cells);
            var maze = Records.Decode<Maze>(bytes);
            var start = Vector3i.Floor(maze.map.spawnPosition) with { y = 2 };

            var reached = Explore(maze.map, start, limit: 3 * cells);

            Assert.Equal(new Vector3i(3 * cells + 1, 5, 3 * cells + 1), maze.maxBlock);
            Assert.NotEqual(start, maze.terminalPosition);
            Assert.Contains(maze.terminalPosition, reached);
            // Each cell spans three blocks and has one block with remainder 2 on both axes. For 20
            // cells these are 2, 5 to 59, so 400 hits mean that no cell is cut off.
            Assert.Equal(cells * cells, reached.Count(cell => cell.x % 3 == 2 && cell.z % 3 == 2));
            Assert.All(reached, cell => Assert.Equal(hasRooms, maze.map.GetBlock(cell + Vector3i.down).blockID == BlockId.Wool));
        }
    }

    /// <summary>
    /// The distance is horizontal and includes exactly 1. An offset of 0.8 on both axes gives about
    /// 1.13, which is too far.
    /// </summary>
    [Theory]
    [InlineData(6, 2, 5, true)]
    [InlineData(5, 40, 4, true)]
    [InlineData(5.8f, 2, 5.8f, false)]
    public void TheGoalReachesOneBlockAtAnyHeight(float x, float y, float z, bool isThere) =>
        Assert.Equal(isThere, new Maze { terminalPosition = new(5, 2, 5) }.IsAtTerminal(new Vector3(x, y, z)));

    /// <summary>
    /// Each row has one fault only: a path as name with a usable width, or a GUID with an excessive
    /// width.
    /// </summary>
    [Theory]
    [InlineData("../Home", 10)]
    [InlineData("0f8fad5b-d9cb-469f-a165-70867728950e", int.MaxValue)]
    public void AMazeWithAStrangeNameOrSizeIsRefused(string name, int width)
    {
        var bytes = Records.EncodeLZ4(new Maze { name = name, maxBlock = new(width, 5, 10), map = new Map() });

        Assert.Throws<InvalidDataException>(() => Records.Decode<Maze>(bytes));
    }

    /// <summary>
    /// Flood fill at the height of the start, through air and doors. The limit is checked for each
    /// cell taken, so a gap in the border fails the test instead of letting the search run on
    /// outside.
    /// </summary>
    private static HashSet<Vector3i> Explore(Map map, Vector3i start, int limit)
    {
        HashSet<Vector3i> reached = [start];
        var open = new Stack<Vector3i>(reached);
        while (open.TryPop(out var cell))
        {
            Assert.True(cell.x > 0 && cell.z > 0 && cell.x < limit && cell.z < limit, $"There is a way out at {cell}.");
            foreach (var next in Vector3i.directions.Where(step => step.y == 0).Select(step => cell + step))
            {
                if (map.GetBlock(next).blockID is BlockId.Air or BlockId.OakDoor && reached.Add(next))
                    open.Push(next);
            }
        }
        return reached;
    }
}
