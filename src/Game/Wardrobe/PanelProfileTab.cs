namespace Quorvanel;

/// <summary>A page on which the player chooses something to wear or to take along: a strip, and a body below it.</summary>
public abstract class PanelProfileTab : VEComponent
{
    protected const int _HEADER_HEIGHT = PanelBase.BUTTON_HEIGHT;

    // Turns of the preview, in degrees. From this corner a weapon does not hide the face.
    protected const float FromFront = 180, FromCorner = 210, FromBehind = 30;

    protected Widget _root = null!;
    protected Widget _body = null!;
    protected int _depth;

    /// <summary>Covers the body once it is shown.</summary>
    protected OfferList _list = null!;

    /// <summary>The buttons of its sub-pages, if it has any.</summary>
    protected PanelTabBtn[] _btns = [];

    /// <summary>The sub-page on which it opens the next time, if it has any; 0 leaves the choice to the tab.</summary>
    public int SubPageIndex { private get; set; }

    protected static PanelPreview Preview => PanelsManager.preview;

    /// <summary>The side from which its things are seen best.</summary>
    protected virtual float PreviewTurn => FromCorner;

    protected Rect HeaderStrip => _root.ShrinkTop(0, 0, _HEADER_HEIGHT, 0);

    /// <summary>The right end of the header strip, and the rest of it.</summary>
    protected Rect HeaderEnd => _root.ShrinkTopRight(PanelBase.BUTTON_WIDTH, 0, _HEADER_HEIGHT, 0);

    protected Rect HeaderRest => _root.ShrinkTop(0, PanelBase.BUTTON_WIDTH, _HEADER_HEIGHT, 0);

    /// <summary>Null in the pets window.</summary>
    private PanelProfile? Window => GameObject.GetComponentInParents<PanelProfile>();

    /// <summary>Shows a figure of the player's in the preview. One that stands there already keeps its pose.</summary>
    protected static void TryOn(Outfit outfit)
    {
        if (outfit.ToAppearance() is { } look)
            Preview.model.ShowFigure(look);
    }

    /// <summary>Shows one of several tabs, anew if it is shown already, and hides the others.</summary>
    public static void Activate(PanelProfileTab[] tabs, int index)
    {
        foreach (var (each, tab) in tabs.Index())
            tab.active = each == index;
        tabs[index].OnActive();
    }

    /// <summary>Builds a tab all over a widget.</summary>
    public static T Create<T>(Widget area) where T : PanelProfileTab, new()
    {
        var tab = area.CreateWidget<T>(typeof(T).Name, area.Depth + 1, area.FullRect());
        tab.InitVEComponent();
        return tab;
    }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _root = GameObject.GetComponent<Widget>()!;
        _body = _root.CreateWidget(_root.Depth + 1, _root.ShrinkRect(0, 0, 0, _HEADER_HEIGHT));
        _depth = _root.Depth + 2;
        _list = new OfferList(_body);
    }

    /// <summary>It has become the page that is shown.</summary>
    public virtual void OnActive()
    {
        Preview.ResetPanelPreview(cleanEvents: true);
        Preview.model.modelsRotation = PreviewTurn;
        Window?.unAvailable.active = false;
    }

    /// <summary>Shares a strip among so many buttons, which the caller initialises.</summary>
    protected void CreatePageButtons(Rect strip, int count)
    {
        var width = strip.Width / count;
        _btns = new PanelTabBtn[count];
        for (var i = 0; i < count; i++)
            _btns[i] = _root.CreateWidget<PanelTabBtn>("Page", _depth++, strip with { X = strip.X + i * width, Width = width });
    }

    /// <param name="open">Gets the index of the button that is clicked.</param>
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

    /// <summary>The sub-page that was asked for, once, or else the usual one.</summary>
    protected int TakeSubPage(int usual)
    {
        var page = SubPageIndex > 0 && SubPageIndex < _btns.Length ? SubPageIndex : usual;
        SubPageIndex = 0;
        return page;
    }

    /// <summary>Fills the header strip with a switch.</summary>
    /// <param name="thing">Names its captions, which are "equip_" and "un_equip_" before it.</param>
    /// <param name="store">Gets the state whenever that is set.</param>
    protected PanelProfileTabToggle CreateToggle(string thing, Action<bool> store)
    {
        var toggle = _root.CreateWidget<PanelProfileTabToggle>("Equip", _depth++, HeaderStrip);
        toggle.InitVEComponent();
        toggle.OnAvailableChanged = (isOn, caption) =>
        {
            store(isOn);
            caption?.Text = VELocalization.Get(isOn ? $"un_equip_{thing}" : $"equip_{thing}");
        };
        return toggle;
    }

    /// <summary>Leaves the wardrobe for an editor, which leads back to it.</summary>
    /// <param name="item">Is selected afterwards, also if it is not yet paid for.</param>
    /// <param name="give">Hands the editor what it is to edit.</param>
    protected void OpenEditor<T>(VEItem item, Action<T> give) where T : PanelBase
    {
        _list.OpensNextOn = item;
        var window = Window!;
        window.active = false;
        give(PanelsManager.GetUIPanel<T>());
        PanelsManager.ShowUIPanel<T>([window]);
    }

    /// <summary>Gives way to a message that says why it is of no use to the player's figure.</summary>
    protected void ShowUnAvailable(string key)
    {
        Window?.unAvailable.ShowUnAvailable(_root.Height, VELocalization.Get(key));
        active = false;
    }
}
