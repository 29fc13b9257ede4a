/*
 * Tests the shared grid PanelsManager.cells: how it places groups, finds the clicked cell and
 * reuses its cells. The constructor hands the grid a container, Fill adds a group with cells, and
 * RefreshPanelCells has to run before places are read or clicked. Listen collects the reported
 * cells in _clicked, and Click turns a cell's place into a click on the screen.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class CellTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly Widget _container;
    private readonly List<PanelCell> _clicked = [];

    public CellTests()
    {
        var ground = WidgetRoot.Create("Ground", VEConfiguration.LayerUIPanel1, 1).GameObject.AddComponent<WidgetPanel>();
        _container = ground.Transform.CreateWidget(0, new Rect(-244, -300, 488, 600));
        PanelsManager.cells.PrepareForUse(_container, allowEmpty: false, PanelCellsBackgroundType.No);
    }

    public void Dispose() => _scene.Dispose();

    private static PanelCells Grid => PanelsManager.cells;

    [Fact]
    public void GroupsStandBelowEachOtherAndClose()
    {
        var first = Fill(10, 4, "Weapons");
        var second = Fill(3, 4);
        Grid.RefreshPanelCells();
        // The container is 600 high, so its top is at 300. The second group starts 8 below the
        // first: 300 - 448 - 8 = -156, and 300 - 80 - 8 = 212 once the first is closed.
        Assert.Equal((448, 300), (first.height, first.localPosition.Y));
        Assert.Equal((124, -156), (second.height, second.localPosition.Y));

        first.isCollapsed = true;
        Grid.RefreshPanelCells();
        Assert.Equal((80, 212), (first.height, second.localPosition.Y));
        Assert.Null(first.GetCell(_ => true));
    }

    [Theory]
    [InlineData(4, 488)]
    [InlineData(6, 394)]
    [InlineData(7, 501)]
    [InlineData(11, 487)]
    public void AClickChoosesTheCellThatIsSeenThere(int columns, int width)
    {
        _container.SetSize(width, 600);
        Grid.PrepareForUse(_container, allowEmpty: false, PanelCellsBackgroundType.Full);
        // The last row is one cell short, for example 11 cells in 4 columns, which leaves an empty
        // place to click.
        var group = Fill(3 * columns - 1, columns, "Weapons");
        Listen();
        Grid.RefreshPanelCells();
        _scene.Run(0.05);

        var cells = group.GameObject.GetComponentsBelow<PanelCell>().ToList();
        foreach (var cell in cells)
            Click(cell.position);
        // The comparison includes the order, so each click must have reported exactly the cell at
        // its place.
        Assert.Equal(cells, _clicked);

        // Clicks the group's header, and the place after the last cell.
        Click(group.header.position);
        // One more step from the second-last cell over the last one leads to the missing cell.
        Click(2 * cells[^1].position - cells[^2].position);
        Assert.Equal(cells.Count, _clicked.Count);
    }

    [Fact]
    public void TheHighlightedCellIsNotChosenAgainAndAButtonDoesItsOwn()
    {
        var group = Fill(2, 4);
        var pressed = 0;
        var button = group.GetUnunsedCell();
        button.SetButton("IconAdd", () => pressed++);
        Grid.RefreshPanelCells();
        _scene.Run(0.05);

        Click(button.position);
        // The button does nothing as long as the grid has no click handler. With one, its own
        // action runs and the handler is not called.
        Assert.Equal(0, pressed);
        Listen();
        Click(button.position);
        Assert.Equal((1, 0), (pressed, _clicked.Count));
        var cell = group.GetCell(_ => true)!;
        cell.isHighlight = true;
        Click(cell.position);
        Assert.Empty(_clicked);
        Assert.Same(cell, Grid.GetHighlightedCell());
    }

    [Fact]
    public void TheNextPanelGetsTheGridEmptyAndItsCellsAgain()
    {
        Fill(70, 4, "Weapons");
        var cells = Grid.GameObject.GetComponentsBelow<PanelCell>().Count();
        // Only 70 cells were asked for but 80 exist, so the 80 of the next panel must fit without
        // a new one.
        Assert.Equal(80, cells);
        Grid.PrepareForUse(_container, allowEmpty: true, PanelCellsBackgroundType.NoTopBottom);
        Assert.Null(Grid.GetCell(_ => true));
        var group = Fill(80, 4);
        Assert.Equal(cells, Grid.GameObject.GetComponentsBelow<PanelCell>().Count());
        Assert.False(group.header.active);
    }

    private void Listen() => Grid.onCellClicked = (_, cell) => _clicked.Add(cell);

    private static PanelCellsGroup Fill(int cells, int columns, string? title = null)
    {
        var group = Grid.GetUnusedGroup();
        group.SetCellDimension(columns, 2);
        if (title != null)
            group.header.SetGroupHeader(title, GroupHeaderButtons.Collapse);
        for (var i = 0; i < cells; i++)
            group.GetUnunsedCell().SetSprite("IconStar");
        return group;
    }

    /// <summary>
    /// World coordinates are scaled by half the virtual height: a y of 0.5 becomes a quarter of
    /// that height above the centre.
    /// </summary>
    private void Click(Vector3 world) => _scene.Click(new Vector2(world.X, world.Y) * (Screen.VirtualHeight / 2));
}
