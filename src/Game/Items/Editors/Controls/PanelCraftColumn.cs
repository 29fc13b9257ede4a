namespace Quorvanel;

/// <summary>The column of switches and buttons at the left of an editor, with methods for creating its rows.</summary>
public abstract class PanelCraftColumn : PanelCraftPart
{
    public const int Width = 214, RowHeight = 64;

    private const int IconWidth = 48, Padding = 8, StepButtonWidth = 60;

    /// <summary>Returns the rectangle of a row within a widget. The first row is 0, at the top.</summary>
    protected static Rect RowRect(Widget parent, int row) => parent.ShrinkTop(0, 0, (row + 1) * RowHeight, row * RowHeight);

    protected Widget CreateRow(Widget parent, int row) => parent.CreateWidget(_depth++, RowRect(parent, row));

    /// <summary>
    /// Creates a switch with an icon. A click does not change its state: the owner does that, if the change was possible.
    /// </summary>
    /// <param name="row">The row that contains the switch.</param>
    /// <param name="icon">The icon that shows what the switch is for.</param>
    /// <param name="onClick">The callback for a click, with the wanted state.</param>
    protected CraftToggle CreateToggle(Widget row, string icon, Action<bool> onClick)
    {
        const int left = 68, right = 150;
        var area = row.CreateWidget(_depth++, row.ShrinkLeft(0, right, 0, 0));
        CreateIcon(area, icon, IconWidth);
        var toggle = new CraftToggle(area.CreateSlicedSprite(_depth++, "Radio2Off", area.ShrinkRect(left, 0, Padding, Padding)));
        area.AttackCollider().Clicked += () =>
        {
            Play(UI_Effect.Choose);
            onClick(!toggle.IsOn);
        };
        return toggle;
    }

    /// <summary>Creates a button that fills the row, next to an icon if there is one. Returns its label.</summary>
    protected Label CreateButton(Widget row, Action onClick, string? icon = null)
    {
        if (icon != null)
            CreateIcon(row, icon, IconWidth);
        var place = row.ShrinkRect(icon == null ? 0 : IconWidth + PanelBase.BORDER_GAP, 0, Padding / 2, Padding / 2);
        var button = row.CreateButton(_depth, place);
        _depth += 2;
        button.AddClick(UI_Effect.Tab, onClick);
        return button.CreateButtonLabel();
    }

    /// <summary>
    /// Creates a minus and a plus button with an icon. The names of the buttons are that of the icon followed by "Del" and
    /// "Add". The mouse wheel works too.
    /// </summary>
    /// <param name="row">The row that contains the buttons.</param>
    /// <param name="icon">The icon that shows what the buttons change.</param>
    /// <param name="onStep">The callback for a click, with -1 or 1.</param>
    protected (Sprite Icon, Button Del, Button Add) CreateSteps(Widget row, string icon, Action<int> onStep)
    {
        return (CreateIcon(row, icon, 72), Create("Del", 1, -1), Create("Add", 0, 1));

        Button Create(string name, int fromRight, int way)
        {
            var place = row.ShrinkRight((fromRight + 1) * StepButtonWidth, fromRight * StepButtonWidth, 4, 4);
            var button = row.CreateButton(_depth++, place, $"Btn{name}", $"Btn{name}");
            button.GameObject.Name = icon + name;
            button.AddClick(UI_Effect.Click, () => onStep(way));
            button.Box.Wheel = steps =>
            {
                onStep(MathF.Sign(steps));
                return true;
            };
            return button;
        }
    }

    protected static void AskToSwitchHD(bool isHD, Action switchHD)
    {
        Play(UI_Effect.Warning);
        if (isHD)
            PanelPopupYesNo.AskToDestroy(VELocalization.Get("change_hd_warning"), switchHD);
        else
            PanelsManager.ShowUIPanel<PanelPopupYesNo>([VELocalization.Get("change_hd_warning_2")]).OnButtonYes = switchHD;
    }

    private Sprite CreateIcon(Widget row, string icon, int width) =>
        row.CreateSimpleSprite(_depth++, icon, width, RowHeight - 2 * Padding, new Vector3((width - row.Width) / 2f, 0, 0));
}

/// <summary>A switch in an editor's column.</summary>
public sealed class CraftToggle(Sprite sprite)
{
    private const string On = "Radio2On", Off = "Radio2Off";

    public bool IsOn
    {
        get => sprite.SpriteName == On;
        set => sprite.SpriteName = value ? On : Off;
    }
}
