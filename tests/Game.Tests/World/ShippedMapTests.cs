/*
 * Holds the maps that ship with the game, and the block names used to make them, against the
 * game's own rules. The map maker's assembly comes in under an alias to keep its types apart from
 * the game's. Load reads a map the way its plan says it was stored, and CellsOf lists its filled
 * cells. The tests then ask the block controllers whether each block could be placed, look for
 * room at the start, and walk through a home.
 */
extern alias Maker;

using System.Numerics;
using Maker::Quorvanel.Content;

namespace Quorvanel.Game.Tests;

public class ShippedMapTests
{
    public static TheoryData<string> Maps => [.. MapPlans.All.Select(plan => plan.Folder)];

    [Fact]
    public void MapsNameBlocksAsTheGameDoes()
    {
        // The static fields hold a single block, a dyed set or an array of blocks. A field of any
        // other type makes the cast fail, so a new kind needs its own case here.
        var fields = typeof(Maker::Quorvanel.Content.Blocks).GetFields();
        var named = fields.Select(field => field.GetValue(null)).SelectMany(value => value switch
        {
            MapBlock block => [block],
            Dyed dyed => dyed.All,
            var several => (MapBlock[])several!,
        });
        Assert.All(named, block => Assert.Equal(block.Name, BlocksManager.GetBlock(block.Id, block.Sub)?.name));
    }

    [Theory]
    [MemberData(nameof(Maps))]
    public void PlayersCouldHaveBuiltIt(string folder)
    {
        var map = Load(folder);
        var misplaced = new List<string>();
        // ToArray takes the cells before the loop starts to empty some of them.
        foreach (var (pos, cell) in CellsOf(map).ToArray())
        {
            // A leaf floats on water, where no player could lay it.
            if (IsSecondHalf(cell) || cell.block!.name == "Lily Pad")
                continue;
            // The other half would stand in the way when CanCreate asks whether the block can be
            // laid, so it is checked and then emptied. It is not put back.
            if (OtherHalfOf(cell, pos) is { } half)
            {
                Assert.Equal(cell.blockID, map.GetBlock(half).blockID);
                map.SetBlock(half, DataBlock.empty);
            }
            if (!cell.block.controller.CanCreate(map, cell, pos))
                misplaced.Add($"{cell.block.name} at {pos}");
        }
        Assert.Empty(misplaced);
    }

    [Theory]
    [MemberData(nameof(Maps))]
    public void ThereIsRoomToStandAtTheStart(string folder)
    {
        var map = Load(folder);
        var feet = Vector3i.Floor(map.spawnPosition);
        // The cell under the feet must carry the player, and the two cells that the body takes up
        // must let it in.
        Assert.True(map.GetBlock(feet + Vector3i.down).isSolid);
        Assert.False(map.GetBlock(feet).isSolid || map.GetBlock(feet + Vector3i.up).isSolid);
    }

    [Fact]
    public void FromTheGateOfTheFirstHomeOneGetsToBed()
    {
        (float X, float Z)[] way =
        [
            (17.5f, 13), (17.5f, 19.5f), (16, 23.8f), (12.4f, 23.8f), (12.4f, 26), (17.5f, 26), (17.5f, 22.5f), (20.5f, 22.5f),
        ];
        var home = Load("HT/Home6");
        using var world = new TestWorld();
        // Only the corner of the map that contains the whole way is copied into the test world.
        Map.ExecuteForBlocks(Vector3i.zero, new(40, 30, 40), (x, y, z) => world.Map.SetBlock(x, y, z, home.GetBlock(x, y, z)));
        foreach (var (pos, cell) in CellsOf(world.Map).ToArray())
        {
            // One half of each door is enough to open it, and in doors the flag marks the lower
            // one.
            if (cell.block is DoorBlock && cell.additional)
                world.Map.SwitchBlockStatus(pos, true);
        }

        world.Motor.position = home.spawnPosition;
        foreach (var (x, z) in way)
        {
            var left = Distance();
            // Each point must be reached to within 0.3 in at most 60 steps, so an obstacle ends
            // the loop and does not hang the test.
            for (var steps = 0; left.Length() > 0.3f && steps < 60; steps++, left = Distance())
                world.Walk(left, 0.1);
            Assert.True(left.Length() <= 0.3f, $"Something is in the way to ({x}, {z}) at {world.Motor.position}.");

            // Takes the player's own height, so that only the way along the ground counts.
            Vector3 Distance() => new Vector3(x, world.Motor.position.Y, z) - world.Motor.position;
        }
        // Ending at height 8 shows that the player is on the floor of the bedroom level and has
        // not fallen or climbed elsewhere.
        Assert.Equal(8, world.Motor.position.Y, 0.1f);
    }

    /// <summary>
    /// The flag has opposite meanings: a door's second half is the one without it, but for tall
    /// plants and beds it is the one with it.
    /// </summary>
    private static bool IsSecondHalf(DataBlock cell) =>
        cell.block is DoorBlock ? !cell.additional : cell.block is DoublePlantBlock or BedBlock && cell.additional;

    private static Vector3i? OtherHalfOf(DataBlock cell, Vector3i pos) => cell.block switch
    {
        DoorBlock or DoublePlantBlock => pos + Vector3i.up,
        BedBlock => BedBlock.GetOtherHalf(cell, pos),
        _ => null,
    };

    private static Map Load(string folder)
    {
        var bytes = Resources.Bytes($"Maps/{folder}/data.bin")!;
        return MapPlans.All.Single(plan => plan.Folder == folder).IsEditable
            ? Records.Decode<Map>(bytes)
            : Records.DecodeLZMA<Map>(bytes);
    }

    /// <summary>
    /// The query is lazy and reads the map while it is enumerated, so callers that change the map
    /// must copy the result first.
    /// </summary>
    private static IEnumerable<(Vector3i, DataBlock)> CellsOf(Map map) =>
        from chunk in map.chunks
        where chunk != null
        from index in Enumerable.Range(0, Chunk.ArraySize)
        let cell = chunk.GetBlock(index)
        where cell.hasValue
        select (WorldPosition.ToWorldPosition(chunk.position, BlockIndex.ToPosition(index)), cell);
}
