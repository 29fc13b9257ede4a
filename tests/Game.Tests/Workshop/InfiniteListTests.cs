/*
 * Runs an infinite list inside a panel of a real scene and feeds it numbers, so that a row's value
 * tells where it belongs. NumberSearch delivers five pages of 60 consecutive numbers, and
 * NumberCell derives its height from the number it is given. The tests prepare the list, let scene
 * time pass so that pages arrive, and read the active cells from top to bottom through Shown.
 * ScrollTo turns the wheel step by step and checks order, gaps and coverage after every turn.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class InfiniteListTests : IDisposable
{
    private const int PageSize = 60, Pages = 5, CellHeight = 90;

    private readonly GameScene _scene = new();
    private readonly InfiniteList _list;

    public InfiniteListTests()
    {
        Startup.Run();
        PanelsManager.instance.RegisterPanel<ListPanel>(VEConfiguration.LayerUIPanel1);
        _list = PanelsManager.ShowUIPanel<ListPanel>().List;
    }

    /// <summary>
    /// Sorted by upper edge, so index 0 is the topmost row and the last index the lowest. Inactive
    /// cells are left out here but still counted by CellCount.
    /// </summary>
    private NumberCell[] Shown =>
    [
        .. _list.GameObject.GetComponentsBelow<NumberCell>().Where(cell => cell.active).OrderByDescending(cell => cell.MaxY),
    ];

    private int CellCount => _list.GameObject.GetComponentsBelow<NumberCell>().Count();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void RowsOfAnyHeightScrollByWithoutAGapInAFewCells()
    {
        _list.PrepareList<NumberCell>(1, CellHeight, new NumberSearch());
        _scene.Run(0.1);
        var cells = CellCount;
        HashSet<int> seen = [];
        for (var page = 1; page <= Pages; page++)
        {
            ScrollTo(end: true, seen);
            // Scrolling alone stops at the end of the loaded page: after page 2 the last row is 2
            // * 60 - 1 = 119. The next page comes only with PressMore.
            Assert.Equal(page * PageSize - 1, Shown[^1].Value);
            PressMore();
        }
        ScrollTo(end: false, seen);

        Assert.Equal(PageSize * Pages, seen.Count);
        // An unchanged cell count after 300 rows proves that cells are reused and not created per
        // row.
        Assert.Equal((0, cells), (Shown[0].Value, CellCount));
    }

    [Fact]
    public void TheFilterHidesRowsAndLoadsOnUntilTheViewIsFull()
    {
        _list.PrepareList<NumberCell>(1, CellHeight, new NumberSearch());
        _scene.Run(0.1);
        // 70 lies on the second page (60 to 119), so the first page leaves nothing to show and the
        // list must load on by itself.
        _list.filter = row => ((Number)row).Value == 70;
        _list.ReloadData();
        Assert.Empty(Shown);

        _scene.Run(0.2);

        Assert.Equal(70, Assert.Single(Shown).Value);
        _list.filter = null;
        _list.EnQueue(new Number(-1));
        Assert.Equal([-1, 0, 1], Shown.Take(3).Select(cell => cell.Value));
    }

    [Fact]
    public void APageThatComesTooLateIsDropped()
    {
        // The slow page would start at 1000 and arrives after the second PrepareList has replaced
        // its search, so a first row of 0 shows that it was ignored.
        var slow = new NumberSearch { Delay = 1, First = 1000 };
        _list.PrepareList<NumberCell>(1, CellHeight, slow);
        _list.PrepareList<NumberCell>(1, CellHeight, new NumberSearch());
        _scene.Run(2);
        Assert.Equal(0, Shown[0].Value);

        _list.PrepareList<NumberCell>(1, CellHeight, new NumberSearch { Delay = 1 });
        _list.CleanVEComponent();
        _scene.Run(2);
        Assert.Empty(Shown);
    }

    private void PressMore()
    {
        _list.GameObject.GetComponentsBelow<InfiniteListMore>().Single().Press();
        _scene.Run(0.1);
    }

    private void ScrollTo(bool end, HashSet<int> seen)
    {
        _scene.RunFrame(() => Input.PointerMoved(Vector2.Zero, Vector2.Zero));
        var view = _list.GameObject.GetComponentsBelow<ScrollView>().Single();
        // The way down takes at least one turn even if the view is already at its end, so the
        // checks below run and the visible values are collected.
        for (var turns = 0; end ? view.Share < 1 || turns == 0 : view.Share > 0; turns++)
        {
            Assert.True(turns < 1000, $"The list ends nowhere: {view.Share}.");
            _scene.TurnWheel(end ? -3 : 3);
            _scene.Run(0.2);
            var shown = Shown;
            seen.UnionWith(shown.Where(cell => cell.IsVisible(view)).Select(cell => cell.Value));
            foreach (var (above, below) in shown.Zip(shown.Skip(1)))
                Assert.Equal((above.Value + 1, above.MinY), (below.Value, below.MaxY));
            // The cells must reach past both edges of the view, except where no row follows: above
            // row 0, and below the last row of a page, such as 59 or 119.
            Assert.True(shown[0].MaxY >= view.Visible.Top - view.Offset || shown[0].Value == 0);
            Assert.True(shown[^1].MinY <= view.Visible.Y - view.Offset || shown[^1].Value % PageSize == PageSize - 1);
        }
    }

    private sealed class Number(int value) : InfiniteListCellData
    {
        public int Value => value;
    }

    private sealed class NumberCell : InfiniteListCell
    {
        public int Value { get; private set; }

        public bool IsVisible(ScrollView view) => view.Shows(widget);

        public override void SetData(InfiniteListCellData row)
        {
            Value = ((Number)row).Value;
            // Heights range from 90 to 289: value 6 gives 90 + 222 % 200 = 112. Without Abs, the
            // row -1 would become lower than CellHeight.
            Resize(widget.Width, CellHeight + Math.Abs(Value) * 37 % 200);
        }
    }

    private sealed class NumberSearch : InfiniteListSearch
    {
        private int _pages;

        public double Delay { get; init; }
        public int First { get; init; }

        public override IEnumerator<Wait> LoadNextPage(Action<IReadOnlyList<InfiniteListCellData>?> loaded)
        {
            yield return Wait.Seconds(Delay);
            var first = First + _pages++ * PageSize;
            // IsDone is set before the callback, so whoever receives the fifth page (240 to 299 if
            // First is 0) already sees that it is the last.
            IsDone = _pages == Pages;
            loaded([.. Enumerable.Range(first, PageSize).Select(value => new Number(value))]);
        }
    }

    private sealed class ListPanel : PanelBase
    {
        public InfiniteList List { get; private set; } = null!;

        protected override void InitVEComponent()
        {
            base.InitVEComponent();
            List = _root.CreateWidget<InfiniteList>(_depth++, _root.ShrinkMiddle(600, 500));
            List.InitInfiniteList("no_doc", true);
        }
    }
}
