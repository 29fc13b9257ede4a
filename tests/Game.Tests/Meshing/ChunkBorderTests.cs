/*
 * Builds one random world twice, the second time shifted against the chunk grid, and compares the
 * sorted corners of both meshes. A difference means that light or faces depend on where a chunk
 * ends.
 */
namespace Quorvanel.Game.Tests;

public class ChunkBorderTests
{
    /// <summary>The same world must look the same wherever the borders of its chunks are.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void NobodySeesWhereChunksMeet(int seed)
    {
        // Neither 7 nor 9 is a multiple of 16, so the borders in x and z cut through other cells;
        // those in y stay.
        var shift = new Vector3i(7, 0, 9);
        var map = RandomWorld.Make(seed);
        var moved = new Map();
        Map.ExecuteForBlocks(Vector3i.zero, new Vector3i(47, 79, 47), (x, y, z) =>
            moved.SetBlock(x + shift.x, y + shift.y, z + shift.z, map.GetBlock(x, y, z)));

        Assert.Equal(ListCorners(map, Vector3i.zero), ListCorners(moved, shift));
    }

    /// <summary>Lists the corners of all full faces, and the brightness there.</summary>
    private static List<string> ListCorners(Map map, Vector3i shift)
    {
        var corners = new List<string>();
        foreach (var (chunk, mesh, _) in ColumnBuilder.Build(map, map.chunks.OfType<Chunk>()))
        {
            // Taking the shift off again gives both worlds the same coordinates.
            var origin = WorldPosition.ToWorldPosition(chunk.position) - shift;
            foreach (var corner in (mesh ?? new Mesh()).Vertices)
            {
                // Corners of partial blocks, such as one at 20.5, are left out.
                if (Vector3i.Round(corner.Position) is var place && place == corner.Position)
                    corners.Add($"{place + origin} facing {Vector3i.Round(corner.Normal * 10)}: {corner.Color}");
            }
        }
        corners.Sort(StringComparer.Ordinal);
        return corners;
    }
}
