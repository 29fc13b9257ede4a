/*
 * Writes texts on one wall sign and checks the labels that appear for it. The constructor builds a
 * map manager, sets a stone with the sign in front of it and lets AfterUpdate finish the change.
 * The tests then go through UpdateSignText and look for labels below the manager's object, which
 * Dispose clears with the rest of the scene.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class SignTests : IDisposable
{
    private static readonly Vector3i _place = new(10, 64, 20);

    private readonly MapManager _manager = new GameObject("map").AddComponent<MapManager>();

    public SignTests()
    {
        // The stone goes behind the sign, on the side away from its facing, and is there before
        // the sign is set.
        _manager.map.SetBlock(_place + Vector3i.left, TestBlocks.Stone);
        Assert.True(_manager.SetBlockAndRebuild(_place, new DataBlock(68).block!, 0, BlockDirection.Right));
        _manager.AfterUpdate();
    }

    private Label[] Labels => [.. _manager.GameObject.GetComponentsBelow<Label>()];

    public void Dispose() => Scene.Clear();

    [Fact]
    public void ATextStandsInFrontOfItsBoard()
    {
        _manager.UpdateSignText(_place, "Go\n\nthere");
        var label = Assert.Single(Labels);
        Assert.Equal(("Go\n\nthere", new Vector3(10.13f, 64.47f, 20.5f)), (label.Text, label.Transform.Position));
        // A player in front of the sign must see the text running from left to right.
        Assert.Equal(Vector3.UnitZ, Vector3.Round(label.Transform.Right));
        Assert.InRange(label.Color.R, 0.8f, 1);

        // A wide roof above the sign makes it darker there.
        Map.ExecuteForBlocks(new(0, 80, 8), new(40, 80, 40), (x, y, z) => _manager.map.SetBlock(x, y, z, TestBlocks.Stone));
        // The roof lies 16 cells higher, at y 80 against 64, so the sign's own block is marked for
        // the AfterUpdate that follows.
        MapUtils.MarkBlockAsDirty(_manager.map, _place);
        _manager.AfterUpdate();
        Assert.InRange(label.Color.R, 0, 0.5f);
    }

    [Fact]
    public void LinesStayLinesAndNothingIsWrittenBesideTheBoard()
    {
        _manager.UpdateSignText(_place, "Welcome to the castle\nof\nthe\nold\nking");
        var label = Assert.Single(Labels);
        // The 21 characters of the first line must neither wrap into a sixth line nor be cut off.
        Assert.Equal((5, false), (label.LineCount, label.IsCut));

        _manager.UpdateSignText(_place, string.Join('\n', Enumerable.Repeat(new string('W', 128), 5)));
        // Five lines of 128 wide letters must be shrunk to fit: the printed height times the
        // label's scale may not pass 0.75.
        Assert.InRange(label.PrintedSize.Y * label.Transform.LocalScale.Y, 0.5f, 0.75f);
    }

    [Fact]
    public void AWipedSignShowsNothing()
    {
        _manager.UpdateSignText(_place, "one");
        _manager.UpdateSignText(_place, "");
        // An empty text is not kept as such: it reads back as null, and the label is gone.
        Assert.Equal((null, 0), (_manager.GetSignText(_place), Labels.Length));
    }

    [Fact]
    public void AHiddenSignShowsNoTextWhenASignIsWritten()
    {
        // The region covers just the sign's cell and belongs to the position above, which is then
        // given current.
        _manager.map.actived_regions.Add(new RegionVisibleBlocksData { Pos = _place + Vector3i.up, Min = _place, Max = _place });
        MapElectrics.SetBlockElectricStatus(_manager.map, _place + Vector3i.up, true);
        // Each text gets its own edit, so both the first text and its replacement are finished
        // before the labels are counted.
        using (_manager.map.BeginEdit())
            _manager.UpdateSignText(_place, "one");
        using (_manager.map.BeginEdit())
            _manager.UpdateSignText(_place, "two");
        Assert.Empty(Labels);
    }

    [Fact]
    public void ALongTextIsRefused()
    {
        _manager.UpdateSignText(_place, new string('a', 10_000));
        // The text is refused as a whole, not shortened to what would fit.
        Assert.Null(_manager.GetSignText(_place));
    }
}
