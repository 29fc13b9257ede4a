/*
 * Checks the floors of explosive blocks on real maps: which blocks are removed, which faces are
 * drawn, and how the state is packed into bytes for a new member. The tests compare the floors
 * with the map itself, which FindExplosives scans cell by cell. Blocks are removed either directly
 * through a floor's index or through the record of a peer.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class TntRunTests
{
    [Theory]
    [InlineData("Tower", 1368)]
    [InlineData("Boomerang", 2048)]
    public void HolesAreDrawnAcrossChunksAndSentToANewMember(string name, int sentBytes)
    {
        using var shaft = new PartyMap<TNTRunMapMeta>(MapLayouts.Named<TntRunLayout>(name));
        var floors = new TNTRunFloors(shaft.Manager, shaft.Meta);
        shaft.Settle();
        floors.Reset(null);
        floors.RedrawAll();
        var whole = floors.ToBytes();
        var explosives = FindExplosives(shaft.Map, shaft.Meta);
        // The floors also draw the blocks that lie on the explosives, so the open faces of both
        // layers are counted.
        Vector3i[] cells = [.. explosives, .. explosives.Select(cell => cell + Vector3i.up)];
        Assert.Equal(sentBytes, whole.Length);
        Assert.Equal(shaft.Meta.tntFloors.Length, explosives.CountBy(cell => cell.y).Count());

        // The holes are along the edge of chunks, where only the neighbouring chunk shows what is behind them.
        var holes = explosives.Where(cell => cell.x == 15).ToArray();
        foreach (var hole in holes)
            Assert.True(floors.At(hole.y)!.RemoveTntBlock(floors.At(hole.y)!.IndexOf(hole)));
        // Redrawing is spread over calls, so it is repeated often enough for every changed piece
        // to get its turn.
        for (var frame = 0; frame < 100; frame++)
            floors.RedrawNearest(Vector3.Zero);
        Assert.Equal(shaft.OpenFacesOf(cells), shaft.DrawnFaces);
        // A hole must not cause a rebuild of map chunks, since the floors have renderers of their
        // own.
        Assert.Empty(shaft.Map.dirtyChunks);

        var sent = floors.ToBytes();
        // Data of the wrong length, here one byte short, is not applied in part but gives whole
        // floors.
        floors.Reset(sent[1..]);
        Assert.Equal(whole, floors.ToBytes());
        floors.Reset(sent);
        Assert.Equal(explosives.Except(holes), FindExplosives(shaft.Map, shaft.Meta));
        // Bytes with all bits set also end in whole floors, without blocks where the map has none.
        floors.Reset([.. sent.Select(_ => byte.MaxValue)]);
        Assert.Equal(explosives, FindExplosives(shaft.Map, shaft.Meta));
    }

    [Fact]
    public void OnlyExistingBlocksAreRemovedForAMember()
    {
        using var shaft = new PartyMap<TNTRunMapMeta>(MapLayouts.Named<TntRunLayout>("Tower"));
        var logic = new TNTRunLogic { status = GameStatus.Playing };
        logic.SetGameMap(shaft.Manager);
        logic.Floors.Reset(null);
        var hole = new Vector3i(20, 79, 18);
        var before = FindExplosives(shaft.Map, shaft.Meta);
        // A peer may send anything: an index without a block, a null list or a height without a
        // floor must neither throw nor remove a block.
        var record = new TNTRunPlayerData { tntBlocks = { [78] = [700], [68] = null, [int.MinValue] = [1] } };
        // Of these four only the last names an existing block; -1 and int.MaxValue lie outside the
        // floor.
        record.tntBlocks[hole.y] = [-1, int.MaxValue, 0, logic.Floors.At(hole.y)!.IndexOf(hole)];

        logic.SetGameRelatedData("peer", Records.Encode(record));

        Assert.Equal([hole], before.Except(FindExplosives(shaft.Map, shaft.Meta)));
    }

    private static List<Vector3i> FindExplosives(Map map, MapMeta meta)
    {
        List<Vector3i> found = [];
        // The fixed order of the scan lets the callers compare two results as sequences.
        Map.ExecuteForBlocks(meta.minBlock, meta.maxBlock, (x, y, z) =>
        {
            if (map.GetBlock(x, y, z) == TNTRunFloorShared.tntBlockData)
                found.Add(new Vector3i(x, y, z));
        });
        return found;
    }
}
