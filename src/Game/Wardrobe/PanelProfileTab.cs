namespace Quorvanel;

/// <summary>
/// A tab of the wardrobe on which the player chooses something to wear or carry: a header strip, and a body below it.
/// </summary>
public abstract class PanelProfileTab : VEComponent
{
    protected const int _HEADER_HEIGHT = PanelBase.BUTTON_HEIGHT;

    // The angles of the preview, in degrees. From the corner a weapon does not hide the face.
    protected const float FromFront = 180, FromCorner = 210, FromBehind = 30;

    protected Widget _body = null!;
    protected int _depth;

    /// <summary>The list of offers, which covers the tab's body when it is shown.</summary>
    protected OfferList _list = null!;

    /// <summary>The buttons of the tab's sub-pages, if it has any.</summary>
    protected PanelTabBtn[] _btns = [];

    /// <summary>The number of the sub-page to open next time; 0 leaves the choice to the tab.</summary>
    public int SubPageIndex { private get; set; }

    protected static PanelPreview Preview => PanelsManager.preview;

    /// <summary>The angle of the preview from which the tab's items are seen best.</summary>
    protected virtual float PreviewTurn => FromCorner;

    protected Rect HeaderStrip => widget.ShrinkTop(0, 0, _HEADER_HEIGHT, 0);

    /// <summary>The areas of the header strip: its right end, and the rest.</summary>
    protected Rect HeaderEnd => widget.ShrinkTopRight(PanelBase.BUTTON_WIDTH, 0, _HEADER_HEIGHT, 0);

    protected Rect HeaderRest => widget.ShrinkTop(0, PanelBase.BUTTON_WIDTH, _HEADER_HEIGHT, 0);

    /// <summary>The wardrobe that contains this tab; null in the pets window.</summary>
    private PanelProfile? Window => GameObject.GetComponentInParents<PanelProfile>();

    /// <summary>Shows the player's figure with an outfit in the preview. A figure that is there already keeps its pose.</summary>
    protected static void TryOn(Outfit outfit)
    {
        if (outfit.ToAppearance() is { } look)
            Preview.model.ShowFigure(look);
    }

    /// <summary>Shows one of several tabs and hides the others. A tab that is shown already is refreshed.</summary>
    public static void Activate(PanelProfileTab[] tabs, int index)
    {
        foreach (var (each, tab) in tabs.Index())
            tab.active = each == index;
        tabs[index].OnActive();
    }

    /// <summary>Creates a tab that covers a widget.</summary>
    public static T Create<T>(Widget area) where T : PanelProfileTab, new() =>
        area.CreateWidget<T>(typeof(T).Name, area.Depth + 1, area.FullRect());

    protected override void InitVEComponent()
    {
        _body = widget.CreateWidget(widget.Depth + 1, widget.ShrinkRect(0, 0, 0, _HEADER_HEIGHT));
        _depth = widget.Depth + 2;
        _list = new OfferList(_body);
    }

    /// <summary>Called when the tab is shown.</summary>
    public virtual void OnActive()
    {
        Preview.ResetPanelPreview(cleanEvents: true);
        Preview.model.modelsRotation = PreviewTurn;
        Window?.unAvailable.active = false;
    }

    /// <summary>Creates equally wide buttons for sub-pages along a strip. The caller initialises them.</summary>
    protected void CreatePageButtons(Rect strip, int count)
    {
        var width = strip.Width / count;
        _btns = new PanelTabBtn[count];
        for (var i = 0; i < count; i++)
            _btns[i] = widget.CreateWidget<PanelTabBtn>("Page", _depth++, strip with { X = strip.X + i * width, Width = width });
    }

    /// <param name="open">The callback for a clicked button, which receives the button's index.</param>
    protected void CreatePageButtons(Rect strip, Action<int> open, params string[] labels)
    {
        CreatePageButtons(strip, labels.Length);
        foreach (var (index, label) in labels.Index())
            _btns[index].InitBtnTop("", label, _ => open(index));
    }

    protected void HighlightPage(int index)
    {
        foreach (var (each, button) in _btns.Index())
            button.IsHighlighted = each == index;
    }

    /// <summary>Returns the requested sub-page and resets the request, or returns the usual sub-page if there is none.</summary>
    protected int TakeSubPage(int usual)
    {
        var page = SubPageIndex > 0 && SubPageIndex < _btns.Length ? SubPageIndex : usual;
        SubPageIndex = 0;
        return page;
    }

    /// <summary>Fills the header strip with a toggle.</summary>
    /// <param name="thing">The part of the localization keys after "equip_" and "un_equip_".</param>
    /// <param name="store">The callback that receives the state whenever it is set.</param>
    protected PanelProfileTabToggle CreateToggle(string thing, Action<bool> store)
    {
        var toggle = widget.CreateWidget<PanelProfileTabToggle>("Equip", _depth++, HeaderStrip);
        toggle.OnAvailableChanged = (isOn, caption) =>
        {
            store(isOn);
            caption?.Text = VELocalization.Get(isOn ? $"un_equip_{thing}" : $"equip_{thing}");
        };
        return toggle;
    }

    /// <summary>Closes the wardrobe and opens an editor, which returns to the wardrobe when it is closed.</summary>
    /// <param name="item">The item that is selected afterwards, even if it is not yet paid for.</param>
    /// <param name="give">Passes the editor what it is to edit.</param>
    protected void OpenEditor<T>(VEItem item, Action<T> give) where T : PanelBase
    {
        _list.OpensNextOn = item;
        var window = Window!;
        window.active = false;
        give(PanelsManager.GetUIPanel<T>());
        PanelsManager.ShowUIPanel<T>([window]);
    }

    /// <summary>Hides the tab behind a message that says why the player's figure can't use it.</summary>
    protected void ShowUnAvailable(string key)
    {
        Window?.unAvailable.ShowUnAvailable(widget.Height, VELocalization.Get(key));
        active = false;
    }
}
