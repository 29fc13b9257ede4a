/*
 * Edits one tail in place: the tools, the slider and the dragging of particles all change
 * _editedTail and end in Refresh, which redraws the head and calls Changed. InitVEComponent builds
 * the tools and a fixed set of particle cells once, and EditTail then fills them for the tail at
 * hand. Each visible cell holds one detail of the tail, whose position is an index into a square
 * grid. The kind of a new particle comes from the highlighted cell of the shared
 * PanelsManager.cells.
 */
namespace Quorvanel;

/// <summary>The editor for a tail: the player drags particles about on a grid, over an image of the head.</summary>
public sealed class PanelProfileTab5Sub2EditParticle : VEComponent
{
    private const int GridSize = ItemTail3rd.GridSize;
    private const int MaxParticles = 12;
    /// <summary>
    /// For an even GridSize such as 8 this is 64 / 2 + 4 = 36, which is row 4, column 4.
    /// </summary>
    private const int CenterCell = GridSize * GridSize / 2 + GridSize / 2;
    private const int ColumnWidth = 180, ToolWidth = 90, StripHeight = PanelBase.BUTTON_HEIGHT;

    // The side length of the head's image when the tail has its maximum size, and when it has its minimum.
    private const float MinHead = 90, MaxHead = 190;

    /// <summary>The callback that receives the tail when the editor is opened, and after each change.</summary>
    public Action<ItemTail3rd>? Changed;

    /// <summary>
    /// Holds MaxParticles cells, made once and reused for each tail; an inactive cell is free.
    /// </summary>
    private readonly List<PanelProfileTab5Sub2EditParticleCell> _singleTails = [];
    private int _depth;
    private Widget _rootSingleTails = null!;
    private Widget _canvas = null!;
    private Image _headPreview = null!;
    private Button _btnDel = null!;
    private Slider _sliderScale = null!;
    private Texture _frontView = null!;
    private Texture _topView = null!;
    private ItemTail3rd _editedTail = null!;

    private float Step => _canvas.widthF() / GridSize;

    protected override void InitVEComponent()
    {
        _depth = widget.Depth + 1;
        var column = widget.CreateSlicedSprite(_depth++, "PanelDarkAlpha", widget.ShrinkRight(ColumnWidth, 0, StripHeight, 0));
        _rootSingleTails = column.CreateWidget(_depth++, column.ShrinkRect(PanelBase.PANEL_BORDER));
        CreateTools();
        CreateCanvas();
    }

    public void EditTail(ItemTail3rd tail)
    {
        // Set first, because Refresh and the slider's handler work on this tail.
        _editedTail = tail;
        CreateFrontAndTopView();
        ShowSingleTails();
        // Cells past the end of the details get null and are hidden; details past the twelfth get
        // no cell.
        foreach (var (index, cell) in _singleTails.Index())
            Place(cell, tail.details.ElementAtOrDefault(index));
        SetSingleTailCellHighlighted(null);
        tail.scale = Math.Clamp(tail.scale, 0, 1);
        _sliderScale.Value = tail.scale;
        Refresh();
    }

    private void CreateTools()
    {
        _btnDel = CreateTool(0, "Del", "IconDelete", RemoveParticle);
        CreateTool(1, "Add", "IconAdd", AddParticle);
        CreateTool(2, "Plane", "IconSwitch", SwitchPlane);

        var frame = widget.CreateSlicedSprite(_depth++, "PanelDarkAlpha", widget.ShrinkBottom(0, 3 * ToolWidth, 0, StripHeight));
        _sliderScale = frame.CreateSlider(_depth++, frame.ShrinkRect(18, 18, 10, 10));
        _sliderScale.Changed += scale =>
        {
            _editedTail.scale = scale;
            Refresh();
        };
        var caption = _sliderScale.CreateSliderLabel(Font_Alignment.Center);
        GameObject.GetComponentInParents<PanelBase>()!.localizations.Add(caption, "tail_edit_tips");
    }

    /// <param name="place">The button's position, counted from the right.</param>
    private Button CreateTool(int place, string name, string icon, Action use)
    {
        // Place 2 reaches from 180 to 270 from the right, and the slider's frame begins where it
        // ends.
        var area = widget.ShrinkBottomRight((place + 1) * ToolWidth, place * ToolWidth, 0, StripHeight);
        var button = widget.CreateButton(_depth++, area);
        button.GameObject.Name = name;
        button.CreateButtonIcon(icon).ResizeSimpleSprite(42);
        button.AddClick(UI_Effect.Click, use);
        return button;
    }

    private void CreateCanvas()
    {
        var frame = widget.CreateSlicedSprite(_depth++, "PanelDarkAlpha", widget.ShrinkRect(0, ColumnWidth, StripHeight, 0));
        var side = Math.Min(frame.Width, frame.Height) - 16;
        _canvas = frame.CreateSlicedSprite("Canvas", _depth++, "Panel55", frame.ShrinkMiddle(side, side));
        _headPreview = _canvas.CreateTexture(_depth++, _canvas.FullRect());
        _canvas.CreateTexture(_depth++, _canvas.FullRect(), Resources.Texture("TailsCombined/tails_fg"));
        for (var i = 0; i < MaxParticles; i++)
        {
            // Twice as wide as a grid cell, so particles in neighbouring cells overlap.
            var place = _canvas.ShrinkMiddle(2 * Step, 2 * Step);
            var cell = _canvas.CreateWidget<PanelProfileTab5Sub2EditParticleCell>("Particle", _depth++, place);
            cell.Touches.Pressed += _ => SetSingleTailCellHighlighted(cell.IsHighlight ? null : cell);
            cell.Touches.Dragged += touch => Move(cell, _canvas.FromScreen(touch.Position));
            _singleTails.Add(cell);
        }
    }

    private void CreateFrontAndTopView()
    {
        var skin = ItemSkinsManager.GetDefaultSkin(ItemSkin.PlayerKind)!.skin;
        _frontView = SkinPortraits.Head(skin, VEBoxSide.Back);
        _topView = SkinPortraits.Head(skin, VEBoxSide.Top);
    }

    /// <summary>Lists the kinds of particles that the player can place.</summary>
    private void ShowSingleTails()
    {
        var cells = PanelsManager.cells;
        cells.PrepareForUse(_rootSingleTails, allowEmpty: false, PanelCellsBackgroundType.No);
        cells.AddGroup(ItemTailsManager.Tails, columns: 2, (cell, tail) => cell.SetItemTail(tail));
        cells.onCellClicked = (_, cell) => cells.Highlight(cell);
        cells.RefreshPanelCells();
        // Highlights a kind at once, since AddParticle places nothing while no kind is
        // highlighted.
        cells.Highlight(cells.GetCell(_ => true));
    }

    private void Place(PanelProfileTab5Sub2EditParticleCell cell, ItemTail3rdDetail? detail)
    {
        cell.SetEditedDetail(detail);
        if (detail != null)
            cell.localPosition = GetClampedPosition(detail.pos);
    }

    /// <summary>Returns the centre of a grid cell on the canvas.</summary>
    private Vector3 GetClampedPosition(int index)
    {
        var (row, column) = Math.DivRem(index, GridSize);
        // With GridSize 8 and a Step of 10, index 20 is row 2, column 4, and its centre is (5,
        // -15).
        return new Vector3(column + 0.5f - GridSize / 2, row + 0.5f - GridSize / 2, 0) * Step;
    }

    /// <summary>Returns the index of the grid cell that is nearest to a point of the canvas.</summary>
    private int ClampSingleTailPosition(Vector2 point)
    {
        return Nearest(point.X) + GridSize * Nearest(point.Y);

        // Floor rounds down below zero too, where a cast alone would merge the two cells beside
        // the middle. With GridSize 8 and a Step of 10, the point (5, -12) gives column 0 + 4 and
        // row -2 + 4, thus index 20. Points off the canvas go to the cell at its border.
        int Nearest(float at) => Math.Clamp((int)MathF.Floor(at / Step) + GridSize / 2, 0, GridSize - 1);
    }

    private void SetSingleTailCellHighlighted(PanelProfileTab5Sub2EditParticleCell? chosen)
    {
        // Null matches no cell, and so clears the highlight.
        _singleTails.ForEach(cell => cell.IsHighlight = cell == chosen);
        _btnDel.SetIsEnabled(chosen != null);
    }

    private void AddParticle()
    {
        if (_singleTails.Find(cell => !cell.active) is not { } free)
        {
            PanelPopupOk.Refuse(VELocalization.Get("tail_error"));
            return;
        }
        if (PanelsManager.cells.GetHighlightedCell()?.itemTail is { } kind)
            Place(free, _editedTail.AddDetail(kind.id, CenterCell));
        Refresh();
    }

    private void Move(PanelProfileTab5Sub2EditParticleCell cell, Vector2 point)
    {
        // The cell takes over the detail that MoveDetail returns and snaps to the centre of a grid
        // cell, rather than following the touch exactly.
        Place(cell, _editedTail.MoveDetail(cell.Detail!, ClampSingleTailPosition(point)));
        Refresh();
    }

    private void RemoveParticle()
    {
        // First throws if no cell is highlighted; the delete button is enabled only when one is
        // chosen.
        var cell = _singleTails.First(cell => cell.IsHighlight);
        // Must come before Place, which sets the cell's Detail to null.
        _editedTail.RemoveDetail(cell.Detail!);
        Place(cell, null);
        SetSingleTailCellHighlighted(null);
        Refresh();
    }

    private void SwitchPlane()
    {
        _editedTail.plane = _editedTail.plane == TailsPlane.Front ? TailsPlane.Top : TailsPlane.Front;
        Refresh();
    }

    private void Refresh()
    {
        // Scale 0 gives 190, 0.5 gives 140 and 1 gives 90: the grid keeps its size, so a larger
        // tail is shown by a smaller head.
        var side = float.Lerp(MaxHead, MinHead, _editedTail.scale);
        _headPreview.SetDimensions(side, side);
        _headPreview.Texture = _editedTail.plane == TailsPlane.Top ? _topView : _frontView;
        Changed?.Invoke(_editedTail);
    }
}
