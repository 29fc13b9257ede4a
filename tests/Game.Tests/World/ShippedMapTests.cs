extern alias Maker;

using Maker::Quorvanel.Content;

namespace Quorvanel.Game.Tests.World;

public class ShippedMapTests
{
    public static TheoryData<string> Maps => [.. MapMaker.Plans.Select(plan => plan.Folder)];

    [Fact]
    public void MapsNameBlocksAsTheGameDoes()
    {
        var named = typeof(Maker::Quorvanel.Content.Blocks).GetFields().Select(field => field.GetValue(null)).SelectMany(value => value switch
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
        foreach (var (pos, cell) in CellsOf(map).ToArray())
        {
            // A leaf floats on water, where no player could lay it.
            if (IsSecondHalf(cell) || cell.block!.name == "Lily Pad")
                continue;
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
        Assert.True(map.GetBlock(feet + Vector3i.down).isSolid);
        Assert.False(map.GetBlock(feet).isSolid || map.GetBlock(feet + Vector3i.up).isSolid);
    }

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
        return MapMaker.Plans.Single(plan => plan.Folder == folder).IsEditable ? Records.Decode<Map>(bytes) : Records.DecodeLZMA<Map>(bytes);
    }

    private static IEnumerable<(Vector3i, DataBlock)> CellsOf(Map map) =>
        from chunk in map.chunks
        where chunk != null
        from index in Enumerable.Range(0, Chunk.ArraySize)
        let cell = chunk.GetBlock(index)
        where cell.hasValue
        select (WorldPosition.ToWorldPosition(chunk.position, BlockIndex.ToPosition(index)), cell);
}
