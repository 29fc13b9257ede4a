using static Quorvanel.PanelBase;

namespace Quorvanel;

/// <summary>A strip of small tabs, one of which is selected.</summary>
internal sealed class WorkshopTabStrip : VEComponent
{
    private const int IconSize = 38, IconWidth = 46;

    private readonly List<(Sprite Tab, Label Caption, string TextId)> _tabs = [];
    private Action<int> _selected = null!;

    public int Selected { get; private set; }

    /// <param name="selected">The callback that receives the index of a clicked tab.</param>
    /// <param name="tabs">The localization key of each caption, with the name of an icon before it or null.</param>
    public void Init(Action<int> selected, params (string TextId, string? Icon)[] tabs)
    {
        _selected = selected;
        foreach (var (index, (textId, icon)) in tabs.Index())
        {
            var tab = widget.CreateSlicedSprite(widget.Depth + 1, "Btn1Off", widget.FullRect());
            if (icon != null)
                tab.CreateSimpleSprite(widget.Depth + 2, icon, IconSize, IconSize, Vector3.Zero).GameObject.Name = "Icon";
            _tabs.Add((tab, tab.CreateLabel(Font_Style.Bold, widget.Depth + 3, 30, tab.FullRect()), textId));
            tab.AttackCollider().Clicked += () => Click(index);
        }
        ShowTabs([.. Enumerable.Range(0, tabs.Length)]);
    }

    /// <summary>Shows only the given tabs, which share the strip's width.</summary>
    public void ShowTabs(params int[] shown)
    {
        var width = widget.widthF() / shown.Length;
        foreach (var (index, (tab, caption, _)) in _tabs.Index())
        {
            var place = Array.IndexOf(shown, index);
            tab.SetActive(place >= 0);
            if (place < 0)
                continue;
            tab.SetWidgetRect(widget.ShrinkLeft(place * width, (place + 1) * width, 0, 0));
            tab.RefreshCollider();
            var icon = tab.Transform.Find("Icon");
            icon?.LocalPosition = new Vector3(IconWidth / 2 + 4 - tab.widthF() / 2, 0, 0);
            var side = icon == null ? 2 * PANEL_BORDER : IconWidth + 4;
            caption.SetWidgetRect(tab.ShrinkRect(side, side, 0, 0));
        }
    }

    /// <summary>Selects a tab without calling the callback.</summary>
    public void Select(int index)
    {
        Selected = index;
        foreach (var (each, (tab, caption, textId)) in _tabs.Index())
        {
            tab.SpriteName = each == index ? "Btn1On" : "Btn1Off";
            caption.Color = each == index ? VEColors.yellow : VEColors.gray;
            caption.Text = VELocalization.Get(textId);
        }
    }

    private void Click(int index)
    {
        if (index == Selected)
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        Select(index);
        _selected(index);
    }
}
