/*
 * Fills a panel below the header with captioned rows of widgets, plus a scrolling list at the
 * right. Each Show method calls BeginRow and then asks NextRect for one place after another, so
 * the order of calls decides the layout. The two share a cursor in _x and _y, while Take hands out
 * widget depths from the panel's running counter. The popup buttons either show a panel directly
 * or start one of the iterators, which spread their work over several frames. Captions within the
 * rows are literal texts, not localization keys.
 */
namespace Quorvanel;

/// <summary>Shows every kind of widget in its states, and opens the popups that all screens use.</summary>
public sealed class PanelGallery : PanelWithCoins
{
    private const int RowHeight = 72;
    private const int Gap = 16;

    private Widget _place = null!;
    /// <summary>
    /// The cursor: _x is the left edge of the next widget, and _y is the top of the next row once
    /// BeginRow has placed its caption.
    /// </summary>
    private float _x, _y;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("settings", () => Ask("Do you want to leave?", Loop.Quit));
        _widgetHeader.SetActive(true);

        var ground = _root.CreateSlicedSprite(_depth++, "PanelDarkPlane", _root.ShrinkRect(-4, -4, -4, HEADER_HEIGHT));
        _place = ground.CreateWidget(_depth++, ground.ShrinkRect(40, 40, 40, 24));
        ShowButtons();
        ShowControls();
        ShowTexts();
        ShowPopups();
        ShowList();
    }

    private void ShowButtons()
    {
        BeginRow("Buttons");
        AddButton("Play", "Panel4", "Panel10");
        AddButton("Other", "Panel4A", "Panel3A");
        AddButton("Off", "Panel4A", "Panel3A").SetIsEnabled(false);
        _place.CreateButtonWithPrice(Take(3), 250, NextRect(160));
    }

    private void ShowControls()
    {
        BeginRow("Inputs");
        _place.CreateInput(Take(4), NextRect(336, 56), "Panel10A").Hint = "A name";
        var secret = _place.CreateInput(Take(4), NextRect(336, 56), "Panel10A");
        secret.Value = "secret";
        secret.IsSecret = true;

        BeginRow("Controls");
        var slider = _place.CreateSlider(Take(5), NextRect(336, 56));
        slider.Value = 0.7f;
        var label = slider.CreateSliderLabel(Font_Alignment.Center);
        // The slider got its value before the handler below was attached, so the first text is
        // written by hand.
        label.Text = "70";
        slider.Changed += value => label.Text = $"{value * 100:0}";
        _place.CreateToggle(Toggle_Style.Simple, Take(2), NextRect(136, 57)).IsOn = true;
        _place.CreateToggle(Toggle_Style.Simple, Take(2), NextRect(136, 57));

        BeginRow("Progress");
        _place.CreateProgressBar(Take(2), NextRect(336, 40)).Value = 0.6f;
        _place.CreateProgressBar2(Take(8), NextRect(336, 40)).Value = 0.6f;
    }

    private void ShowTexts()
    {
        BeginRow("Texts");
        AddText(Font_Style.Bold, "[FF5555]Bold[-] 26");
        AddText(Font_Style.Regular, "Regular 26");
        AddText(Font_Style.Dynamic, "[i]With shadow[/i] 日本語 한국어");
    }

    private void ShowPopups()
    {
        BeginRow("Popups");
        AddButton("Ok", "Panel4A", "Panel3A", () => PanelsManager.ShowUIPanel<PanelPopupOk>(["The map was saved."]));
        AddButton("Yes or no", "Panel4A", "Panel3A", () => Ask("Do you want to delete this map? It can't be brought back."));
        AddButton("Options", "Panel4A", "Panel3A", () =>
            PanelsManager.ShowUIPanel<PanelPopupOptions>(["Which team do you want to play in?", "Red", "Blue"]));
        AddButton("Rank", "Panel4A", "Panel3A", () => PanelsManager.ShowUIPanel<PanelPopupRank>(["12"]));
        // The empty caption still takes its width, so the buttons of this second row line up with
        // those above.
        BeginRow("");
        AddButton("Language", "Panel4A", "Panel3A", () => PanelsManager.ShowUIPanel<PanelPopupLanguage>());
        AddButton("Loading", "Panel4A", "Panel3A", () => StartTask(Load()));
        AddButton("Blocking", "Panel4A", "Panel3A", () => StartTask(Block()));
        AddButton("Fade", "Panel4A", "Panel3A", () => StartTask(Fade()));
    }

    private void ShowList()
    {
        const int cellHeight = 64;
        var box = _place.CreateSlicedSprite(Take(1), "Panel10A", _place.ShrinkRight(400, 0, 0, 0));
        var clip = box.CreateWidget(Take(1), box.ShrinkRect(PANEL_BORDER));
        var view = clip.CreateScrollView();
        // Cells are centred on their origin, so the list starts half a cell below the top edge: in
        // a clip 640 high, at 288, where a cell of 64 reaches up to 320.
        var list = view.CreateChild("List", new Vector3(0, (clip.Height - cellHeight) / 2, 0));
        // Only enough cells to cover the clip are made, plus two for rows that are partly visible;
        // a clip 640 high gets 12 cells for the 200 rows.
        for (var i = 0; i < clip.Height / cellHeight + 2; i++)
        {
            var cell = list.CreateScrollViewItem(new Rect(-clip.Width / 2, -cellHeight / 2, clip.Width, cellHeight));
            cell.CreateSlicedSprite(1, "PanelCell", cell.ShrinkRect(PANEL_BORDER));
            cell.CreateLabel(Font_Style.Regular, 2, 24, cell.ShrinkRect(24, 24, 0, 0), Font_Alignment.Left);
        }
        var items = list.GameObject.AddComponent<WrapList>();
        items.ItemSize = cellHeight;
        items.LeastIndex = -199;
        // Indices fall from 0 to -199 down the list, so index 0 reads "Row 1" and index -199 reads
        // "Row 200". Each cell must contain a label, or First throws.
        items.Fill = (cell, _, index) => cell.GetComponentsBelow<Label>().First().Text = $"Row {1 - index} of 200";
        items.Restart();
    }

    /// <summary>
    /// The callback is assigned for every question, even when it is null, so that no action of an
    /// earlier question stays attached.
    /// </summary>
    private static void Ask(string question, Action? yes = null) =>
        PanelsManager.ShowUIPanel<PanelPopupYesNo>([question]).OnButtonYes = yes;

    private static IEnumerator<Wait> Load()
    {
        var loading = PanelsManager.ShowUIPanel<PanelProgress>();
        // Progress grows by a hundredth per frame, so the panel stays for about a hundred frames
        // and is hidden without being given a full 1.
        for (var progress = 0f; progress < 1; progress += 0.01f)
        {
            loading.SetProgress(progress);
            yield return Wait.Frame;
        }
        PanelsManager.HideUIPanel<PanelProgress>();
    }

    private static IEnumerator<Wait> Block()
    {
        PanelsManager.ShowUIPanel<PanelBlocking>();
        yield return Wait.Seconds(2);
        PanelsManager.HideUIPanel<PanelBlocking>();
    }

    private static IEnumerator<Wait> Fade()
    {
        // The yielded waits run in order, so fading in starts only after fading out has ended.
        var fade = PanelsManager.GetUIPanel<PanelFadeInOut>();
        yield return fade.DoFadeOut();
        yield return fade.DoFadeIn();
    }

    private void BeginRow(string caption)
    {
        _x = 0;
        // The caption must be placed while _x is 0 and before _y moves on, because NextRect takes
        // that as the start of a row.
        var label = _place.CreateLabel(Font_Style.Bold, Take(1), 22, NextRect(110), Font_Alignment.Left);
        label.Color = VEColors.gray;
        label.Text = caption;
        _y += RowHeight;
    }

    private Rect NextRect(float width, float height = 64)
    {
        // After the caption, _y already points to the next row, so one row is subtracted. In the
        // first row, a button 160 wide and 64 high spans 126 to 286 across and 4 to 68 down.
        var top = _x == 0 ? _y : _y - RowHeight;
        var gap = (RowHeight - height) / 2;
        var rect = _place.ShrinkTopLeft(_x, _x + width, top + RowHeight - gap, top + gap);
        _x += width + Gap;
        return rect;
    }

    /// <summary>
    /// Returns the first of the reserved depths: with _depth at 10, Take(3) returns 10 and leaves
    /// 13.
    /// </summary>
    private int Take(int depths) => (_depth += depths) - depths;

    private Button AddButton(string caption, string bg, string fg, Action? click = null)
    {
        var button = _place.CreateButton(Take(2), NextRect(160), bg, fg, click);
        button.CreateButtonLabel().Text = caption;
        return button;
    }

    private void AddText(Font_Style style, string text) => _place.CreateLabel(style, Take(1), 26, NextRect(220)).Text = text;
}
