/*
 * Checks widgets that fill rows, cells and images, placed straight on a bare WidgetPanel without
 * the panel manager. The message and list tests render through delegates that they pass in, then
 * look at the widgets or at the recorded calls to see what was shown.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class RowTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly WidgetPanel _ground =
        WidgetRoot.Create("Ground", VEConfiguration.LayerUIPanel1, 1).GameObject.AddComponent<WidgetPanel>();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void AMessageShowsItsPiecesSideBySideAndLeavesNothingToTheNext()
    {
        var area = _ground.Transform.CreateWidget<PanelMsgArea>(0, new Rect(-300, -100, 600, 200));
        area.InitPanelMsgArea(3);
        // Row 1 of three gets text, sprite, text, text. Ordered by their left edge, the pieces
        // must keep this order without overlapping.
        area.SetMessage(1, new Message(row => row.SetMediaMessage(
            [new MsgMediaText("one"), new MsgMediaSprite("IconStar"), new MsgMediaText("two"), new MsgMediaText("three")])));
        var shown = Shown();
        Assert.Equal(["one", "IconStar", "two", "three"], shown.Select(Text));
        for (var i = 1; i < shown.Count; i++)
            Assert.True(shown[i].Rect.X >= End(shown[i - 1]));

        area.SetMessage(1, new Message(row => row.SetMessage("a line")));
        Assert.Equal(["a line"], Shown().Select(Text));
        // The rows are 0 to 2, so row 3 must be ignored and the delegate never run.
        area.SetMessage(3, new Message(_ => Assert.Fail("There is no such row.")));
        area.ClearMessages();
        Assert.Empty(Shown());

        List<Widget> Shown() => [.. area.GameObject.GetComponentsBelow<Widget>()
            .Where(widget => widget.IsRunning && Text(widget) is not ("" or "PanelMessage")).OrderBy(widget => widget.Rect.X)];

        // A label's rectangle can be wider than its text, so the printed size gives the real end.
        static float End(Widget widget) => widget is Label label ? label.Rect.X + label.PrintedSize.X : widget.Rect.Right;

        static string Text(Widget widget) => widget is Label label ? label.Text : (widget as Sprite)?.SpriteName ?? "";
    }

    [Theory]
    [InlineData(0)]
    [InlineData(8)]
    [InlineData(9)]
    public void AListHasAFewCellsForAnyNumberOfItems(int items)
    {
        var list = _ground.Transform.CreateWidget<PanelScrollWrap>(0, new Rect(-300, -300, 600, 600));
        var shown = new Dictionary<int, int>();
        // The list passes indices that go down from 0, so the sign is turned to get item numbers.
        list.InitPanelScrollWrap<Cell>(104, (_, cell, index) => shown[cell] = -index);
        // Cells of 104 in a height of 600 need six to cover the view (600 / 104 is about 5.8). The
        // list makes eight and reuses them.
        Assert.Equal(8, list.cells.Count);
        // Starting from 200 items makes the next refresh shrink the list, so cells left over from
        // before must be switched off.
        list.RefreshItems(200);
        shown.Clear();

        list.RefreshItems(items);
        Assert.Equal(Enumerable.Range(0, Math.Min(items, 8)), shown.Values.Order());
        Assert.Equal(Math.Min(items, 8), list.cells.Count(cell => cell.active));

        list.GameObject.GetComponentsBelow<ScrollView>().Single().ShowEnd();
        _scene.Run(0.05);
        // With 9 items and 8 cells, the last item appears only if scrolling hands a cell on to it.
        if (items > 0)
            Assert.Contains(items - 1, shown.Values);
    }

    [Fact]
    public void AnImageIsScaledToExactlyTheGivenSide()
    {
        var image = _ground.Transform.CreateTexture(0, default);
        for (var side = 1; side < 200; side++)
        {
            // Scaling by 62 / side can land just beside 62 for some sides, so many are tried.
            image.ResizeSimpleTexture(62, side, side);
            Assert.Equal((62, 62), (image.Width, image.Height));
        }
    }

    private sealed class Cell : VEComponent;

    private sealed class Message(Action<PanelMsg> render) : MsgData(MsgCategory.All)
    {
        public override void Renderer(PanelMsg row) => render(row);
    }
}
