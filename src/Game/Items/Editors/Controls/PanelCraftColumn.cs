namespace Quorvanel;

/// <summary>A column of switches and buttons at the left of an editor, with the kinds of rows that it is made of.</summary>
public abstract class PanelCraftColumn : PanelCraftPart
{
    public const int Width = 214, RowHeight = 64;

    private const int IconWidth = 48, Padding = 8, StepButtonWidth = 60;

    /// <summary>The place of a row in a widget, counted from 0 at its top.</summary>
    protected static Rect RowRect(Widget parent, int row) => parent.ShrinkTop(0, 0, (row + 1) * RowHeight, row * RowHeight);

    protected Widget CreateRow(Widget parent, int row) => parent.CreateWidget(_depth++, RowRect(parent, row));

    /// <summary>A switch behind an icon. It does not flip by itself: its owner shows what has come of the click.</summary>
    /// <param name="row">What it stands on.</param>
    /// <param name="icon">Says what it is for.</param>
    /// <param name="onClick">Gets the state that is asked for.</param>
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

    /// <summary>A button over a row, or behind an icon. Answers its caption.</summary>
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

    /// <summary>A minus and a plus behind an icon, named after it with "Del" and "Add". The wheel works them too.</summary>
    /// <param name="row">What they stand on.</param>
    /// <param name="icon">Says what they change.</param>
    /// <param name="onStep">Gets -1 or 1.</param>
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
