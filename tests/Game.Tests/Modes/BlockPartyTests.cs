/*
 * Checks the floor game from its difficulty curve to its ranking. The tests share no state: most
 * of them work on plain records, and just one builds stages in a map of its own. The stored
 * patterns are measured against the running speed and the time of each round, so a change to the
 * countdown, the colours or the patterns can make that test fail.
 */
using static Quorvanel.BlockPartyStageStatus;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class BlockPartyTests
{
    /// <summary>
    /// The floor has 48 × 48 = 2304 cells, numbered row by row as z * Side + x. Cell 100 is at x 4,
    /// z 2.
    /// </summary>
    private const int Side = 48;

    /// <summary>
    /// The times fit 5 seconds less a tenth for each round, so round 20 has 3. Round 99 would fall
    /// below zero and gets 1 second instead, while the colours stay at 16.
    /// </summary>
    [Theory]
    [InlineData(0, 4, 5)]
    [InlineData(2, 4, 4.8f)]
    [InlineData(5, 6, 4.5f)]
    [InlineData(20, 12, 3)]
    [InlineData(30, 16, 2)]
    [InlineData(99, 16, 1)]
    public void StagesGetMoreColorsAndLessTime(int round, int colors, float seconds)
    {
        Assert.Equal(colors, BlockPartyStageData.ColorsIn(round));
        Assert.Equal(seconds, BlockPartyStageData.CountdownIn(round), 0.001);
    }

    /// <summary>
    /// Tests the stages up to the first one with all colours. After that, the game is meant to become too hard.
    /// </summary>
    [Fact]
    public void EveryColorOfEveryPatternIsReachedInTimeFromMostPlaces()
    {
        const float Reaction = 0.4f, Most = 0.75f;
        var floors = Records.Decode<BlockPartyFloorDatas>(Resources.Bytes(BlockPartyFloorDatas.Path)).floors;
        foreach (var rounds in Enumerable.Range(0, 31).GroupBy(BlockPartyStageData.ColorsIn))
        {
            // The last round of a group has the least time for its number of colours, so it stands
            // for the others. In round 30, 2 seconds less the reaction leave 1.6 for running.
            var reach = (BlockPartyStageData.CountdownIn(rounds.Last()) - Reaction) * VEConfiguration.runSpeed;
            Assert.True(floors[rounds.Key].Length >= 8);
            Assert.All(floors[rounds.Key], pattern =>
            {
                // A running number is passed as the first coordinate with 0 as the second, which
                // walks through the whole floor.
                var colors = Enumerable.Range(0, Side * Side).ToLookup(cell => pattern.GetBlockColor(cell, 0));
                Assert.Equal(rounds.Key, colors.Count);
                // The colours that a pattern claims to have must be those found in its cells,
                // because a called colour without a cell would leave no place to stand.
                Assert.Equal(colors.Select(cells => cells.Key).Order(), pattern.colorsCount.Keys.Order());
                Assert.All(colors, cells => Assert.InRange(ShareWithin(reach, cells), Most, 1));
            });
        }
    }

    [Fact]
    public void TheCalledColorStaysAndIsDrawnWithoutAnyChunkBeingBuilt()
    {
        using var hall = new PartyMap<BlockPartyMapMeta>(MapLayouts.BlockParty);
        var floor = new BlockPartyStage(hall.Manager, hall.Meta);
        hall.Settle();
        foreach (var stage in Enumerable.Range(0, 35).Select(floor.CreateStageData))
        {
            floor.BuildStage(stage);
            // One full layer shows 2304 tops, 2304 undersides and 4 × 48 = 192 faces around the
            // edge.
            Assert.Equal(4800, hall.DrawnFaces);
            // The cells of the called colour are noted while the full floor is there, for
            // comparison with what is left.
            var called = floor.Cells.Where(cell => hall.Map.GetBlock(cell) == BlockPartyStage.BlockOf(stage.colorKept)).ToArray();
            Assert.NotEmpty(called);

            // The same stage goes on to its second part, in which only the called colour may
            // remain.
            stage.Begin(SingleColor, 3);
            floor.BuildStage(stage);
            Assert.Equal(called, floor.Cells.Where(cell => hall.Map.GetBlock(cell).hasValue));
            Assert.Equal(hall.OpenFacesOf(called), hall.DrawnFaces);
        }
        // After 35 stages no chunk is waiting to be rebuilt, so the floor was drawn in another
        // way.
        Assert.Empty(hall.Map.dirtyChunks);
        Assert.False(floor.CanBuild(new BlockPartyStageData { colors = 3 }));
        Assert.False(floor.CanBuild(new BlockPartyStageData { colors = 4, colorsSub = -1 }));
    }

    /// <summary>
    /// Each row departs in one value from round 0, status 0, 5 seconds and colour 0. NaN has a row
    /// of its own because comparisons with it are false, so a simple check for too small a value
    /// lets it through.
    /// </summary>
    [Theory]
    [InlineData(-1, 0, 5, 0)]
    [InlineData(0, 3, 5, 0)]
    [InlineData(0, 0, 0, 0)]
    [InlineData(0, 0, float.NaN, 0)]
    [InlineData(0, 0, 5, 16)]
    public void AStageThatCannotBeIsRefused(int round, int status, float seconds, int color)
    {
        var stage = new BlockPartyStageData { round = round, colorKept = color };
        stage.Begin((BlockPartyStageStatus)status, seconds);

        // Encoding accepts the bad stage. It is the receiver who has to refuse it.
        var sent = Records.Encode(new BlockPartyPlayerData { stage = stage });

        Assert.False(Records.TryDecode<BlockPartyPlayerData>(sent, "A test", out _));
    }

    [Fact]
    public void SurvivorsRankFirstThenThoseWhoFellLast()
    {
        Dictionary<string, FallRecord> records = new()
        {
            ["early"] = new() { hasStood = true, hasFellDown = true, fellDownTime = 10 },
            ["loading"] = new(),
            ["liar"] = new() { hasStood = true, hasFellDown = true, fellDownTime = double.MaxValue },
            ["joiner"] = new() { hasFellDown = true, fellDownTime = 20 },
            ["winner"] = new() { hasStood = true },
        };

        var ranking = FallRecord.Rank(records).Select(entry => $"{entry.id} {entry.points}");

        // With five players the places are worth 5, 4, 3, 2 and 1, but whoever never stood on the
        // floor gets 0. The joiner fell after "early" and so ranks higher, yet has no points. An
        // absurd time of falling brings the liar no further than behind the survivor.
        Assert.Equal(["winner 5", "liar 4", "joiner 0", "early 2", "loading 0"], ranking);
    }

    /// <summary>
    /// Gives the share of the floor from which at least one of the cells is within reach, by
    /// marking a disc around each cell and counting the marks.
    /// </summary>
    private static float ShareWithin(float reach, IEnumerable<int> cells)
    {
        var isNear = new bool[Side * Side];
        foreach (var cell in cells)
        {
            for (var z = Math.Max(cell / Side - (int)reach, 0); z < Math.Min(cell / Side + (int)reach + 1, Side); z++)
            {
                // Half the width of the disc in this row. With a reach of 5, a row 3 away gives
                // √(25 − 9) = 4, so 9 cells are marked unless the edge cuts them off. The row is
                // never further away than the reach, so the root exists.
                var aside = (int)MathF.Sqrt(reach * reach - (z - cell / Side) * (z - cell / Side));
                var (first, last) = (Math.Max(cell % Side - aside, 0), Math.Min(cell % Side + aside, Side - 1));
                Array.Fill(isNear, true, z * Side + first, last - first + 1);
            }
        }
        return (float)isNear.AsSpan().Count(true) / isNear.Length;
    }
}
