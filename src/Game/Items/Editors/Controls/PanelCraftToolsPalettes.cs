/*
 * Turns touches on a palette texture into the editor's current colour. A touch goes through
 * ChooseAt to the owner's SetPaletteColor, which calls back into Mark here to move the marker.
 * Stepping to another palette takes the same path with that palette's first colour. Folding just
 * flips isVisible, and Update then slides the whole panel towards its new place.
 */
namespace Quorvanel;

/// <summary>
/// The palette at the right edge of an editor, which can be folded away, and the handle that turns the light.
/// </summary>
public sealed class PanelCraftToolsPalettes : PanelCraftPart, IUpdate
{
    public const int Width = 240;

    private const int ButtonsHeight = 52, SwatchSide = 100, HandleSide = 64;
    private const float SlideRate = 20;

    private Image _palette = null!;
    private Sprite _marker = null!;
    private Sprite _markerRim = null!;

    /// <summary>Shows the colour next to the finger, which covers it.</summary>
    private Sprite _swatch = null!;

    /// <summary>
    /// The unfolded position, read once at creation before anything slides, from which the folded
    /// one is derived.
    /// </summary>
    private Vector3 _posShown;

    public bool isVisible { get; set; }

    /// <summary>
    /// Looked up at each use, so that it follows PalettesManager.Step.
    /// </summary>
    private static Texture Colors => PalettesManager.palette.texture;

    private Vector2 Size => new(_palette.Width, _palette.Height);

    private Vector2 CellSize => Size / new Vector2(Colors.Width, Colors.Height);

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _posShown = localPosition;
        CreateStepButton(widget.ShrinkBottom(0, Width / 2, 0, ButtonsHeight), "PrevPalette", way: -1);
        CreateStepButton(widget.ShrinkBottom(Width / 2, 0, 0, ButtonsHeight), "NextPalette", way: 1);
        CreateColors();

        var place = new Vector3(-Width / 2f - 60, widget.heightF() / 2 - 40, 0);
        // The handle is a child of the sliding widget, but its centre lies 60 outside the left
        // edge. When folded, the panel starts 4 beyond the screen's edge, so the handle's centre
        // is still 56 inside it.
        var handle = widget.CreateSimpleSprite(_depth++, "IconLight2", HandleSide, HandleSide, place);
        handle.AttackCollider().Dragged += touch => _owner.Events.RotateLight(touch.Movement);
    }

    public void OnPanelEnabled()
    {
        ShowChosenPalette();
        isVisible = true;
        localPosition = _posShown;
    }

    /// <summary>Marks a colour, if the palette contains it.</summary>
    public void Mark(Color color)
    {
        // The index is -1 for a colour that is not in the palette, and the marker is then hidden.
        // Otherwise it counts row by row: in a texture 8 wide, index 10 is column 2 of row 1.
        var at = Colors.Pixels.LastIndexOf(color);
        _marker.SetActive(at >= 0);
        var corner = new Vector2(at % Colors.Width, at / Colors.Width) * CellSize - Size / 2;
        _marker.SetWidgetRect(new Rect(corner.X - 3, corner.Y - 3, CellSize.X + 6, CellSize.Y + 6));
        _markerRim.SetWidgetRect(_marker.ShrinkRect(-3));
    }

    public void Update()
    {
        var target = isVisible ? _posShown : _posShown + new Vector3(Width + 24, 0, 0);
        if (localPosition == target)
            return;
        // Covers a share of the remaining way, a third at 60 frames per second. The jump below 0.5
        // makes the position equal the target, which ends the movement.
        var next = Vector3.Lerp(localPosition, target, SlideRate * Time.Delta);
        localPosition = Vector3.Distance(next, target) < 0.5f ? target : next;
    }

    private void CreateStepButton(Rect rect, string name, int way)
    {
        var button = widget.CreateButton(_depth++, rect, "Panel27A", "Panel26A");
        button.GameObject.Name = name;
        button.Widget.CreateSimpleSprite(_depth++, "IconFold0Off", 32, 32).Transform.LocalEuler = new Vector3(0, 0, 90 * way);
        button.AddClick(UI_Effect.Click, () =>
        {
            PalettesManager.Step(way);
            ShowChosenPalette();
        });
    }

    private void CreateColors()
    {
        var frame = widget.CreateSlicedSprite(_depth++, "PanelFrameThinLight", widget.ShrinkRect(0, 0, ButtonsHeight + 4, 0));
        _palette = frame.CreateTexture(_depth++, frame.ShrinkRect(3));
        _palette.GameObject.Name = "Colors";
        _marker = _palette.CreateSlicedSprite(_depth++, "Panel60", default);
        // As a child of the marker, the rim is hidden along with it.
        _markerRim = _marker.CreateSlicedSprite(_depth++, "Panel60", default);
        _markerRim.Color = Color.Black;
        _swatch = _palette.CreateSlicedSprite(_depth++, "Panel0", _palette.ShrinkMiddle(SwatchSide, SwatchSide));
        _swatch.SetActive(false);

        var touches = _palette.AttackCollider();
        touches.Pressed += touch => ChooseAt(touches.ToWidget(touch.Position));
        touches.Dragged += touch => ChooseAt(touches.ToWidget(touch.Position));
        touches.Released += _ => _swatch.SetActive(false);
    }

    private void ShowChosenPalette()
    {
        _palette.Texture = Colors;
        // This replaces the colour chosen before, also when the editor opens.
        _owner.SetPaletteColor(PalettesManager.palette.FirstColor);
    }

    private void ChooseAt(Vector2 point)
    {
        // The point is relative to the centre of the image, so half the size is added to count
        // from the corner.
        var cell = (point + Size / 2) / CellSize;
        // Floor keeps points just outside apart from the first cells: -0.3 becomes -1, where a
        // plain cast would give 0.
        var isColor = PalettesManager.palette.TryGetColor((int)MathF.Floor(cell.X), (int)MathF.Floor(cell.Y), out var color);
        _swatch.SetActive(isColor);
        // Dragging off the colours hides the swatch but keeps the last colour chosen.
        if (!isColor)
            return;
        _swatch.Color = color;
        _swatch.Transform.LocalPosition = new Vector3(point.X - 120, point.Y, 0);
        _owner.SetPaletteColor(color);
    }
}
