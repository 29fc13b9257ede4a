/*
 * Lays out emotes in a scrolling list and turns the chosen one into an offer in the popup.
 * Subclasses supply the content in FillList by calling AddHeader and AddCells, which append rows
 * from the top down. A click on a cell leads through OnCellClicked to an offer to play or to buy,
 * and a successful purchase runs the same path again. For other appearances a notice takes the
 * list's place.
 */
namespace Quorvanel;

/// <summary>A list of emotes in two columns, with a switch to repeat them. Only classic figures can play them.</summary>
internal abstract class PanelPopupEmotionsList : PanelPopupTab
{
    private const int RowHeight = 52, StripHeight = 64;

    private readonly List<PanelPopupEmotionsCell> _cells = [];
    private Widget _rootUnavailable = null!, _rootNormal = null!, _list = null!;
    private ScrollView _view = null!;
    /// <summary>
    /// The tick's active state is the only record of whether emotes repeat.
    /// </summary>
    private Sprite _loop = null!;
    /// <summary>
    /// The number of rows used so far by headers and cells, and so the index of the next free row.
    /// </summary>
    private int _rows;

    private static bool CanMakeEmotes => PlayersManager.localPlayer.appearanceType == Appearance.Player;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateNotice();
        _rootNormal = widget.CreateWidget(depth++, widget.FullRect());
        CreateLoopSwitch();
        var frame = _rootNormal.CreateSlicedSprite(depth++, "PanelFrameThinDark", widget.ShrinkRect(0, 0, StripHeight + 8, 0));
        _list = frame.CreateWidget(depth++, frame.ShrinkRect(PanelBase.PANEL_BORDER));
        _view = _list.CreateScrollView().GameObject.GetComponent<ScrollView>()!;
        // Comes last, because placing rows needs both the list widget and the scroll view.
        FillList();
    }

    public override void RefreshTab()
    {
        _rootUnavailable.SetActive(!CanMakeEmotes);
        _rootNormal.SetActive(CanMakeEmotes);
        if (!CanMakeEmotes)
        {
            Popup.OfferPlay(null);
            return;
        }
        _cells.ForEach(cell => cell.RefreshEmotion());
        _loop.SetActive(true);
        // Selects the first emote so that the right button has an action at once. This requires
        // FillList to have added at least one cell.
        OnCellClicked(_cells[0]);
        _view.ShowTop();
    }

    protected abstract void FillList();

    protected void AddHeader(string textId)
    {
        var header = _view.Transform.CreateScrollViewItem(RowRect(_rows++), _view);
        header.CreateSlicedSprite(1, "Panel27A", header.ShrinkRect(4, 4, 2, 2));
        var name = header.CreateLabel(Font_Style.Bold, 2, 32, header.ShrinkRect(12, 12, 0, 0));
        name.Color = VEColors.aqua;
        Popup.localizations.Add(name, textId);
    }

    protected void AddCells(List<Emotion> emotions)
    {
        foreach (var (i, emotion) in emotions.Index())
        {
            var row = RowRect(_rows + i / 2);
            // Even indexes go to the left half and odd ones to the right: the emote with index 3
            // lands in the second row, on the right.
            var place = row with { X = row.X + i % 2 * row.Width / 2, Width = row.Width / 2 };
            var cell = _view.Transform.CreateScrollViewItem(place, _view).GameObject
                .AddComponent(new PanelPopupEmotionsCell(emotion));
            cell.GameObject.GetComponent<TouchBox>()!.Clicked += () =>
            {
                PlayChooseSound();
                OnCellClicked(cell);
            };
            _cells.Add(cell);
        }
        // Rounds up, so that a half-filled row is not reused: 5 emotes take 3 rows.
        _rows += (emotions.Count + 1) / 2;
    }

    private Rect RowRect(int row) => _list.ShrinkTop(0, 0, (row + 1) * RowHeight, row * RowHeight);

    private void CreateNotice()
    {
        _rootUnavailable = widget.CreateSlicedSprite(depth++, "PanelDarkPlane", widget.FullRect());
        _rootUnavailable.CreateSimpleSprite(depth++, "IconForbidden2", 112, 112, new Vector3(0, 110, 0));
        var notice = _rootUnavailable.CreateLabel(Font_Style.Regular, depth++, 32, widget.ShrinkBottom(20, 20, 104, 234));
        notice.MaxLines = 3;
        Popup.localizations.Add(notice, "cannot_em");
    }

    private void CreateLoopSwitch()
    {
        var strip = _rootNormal.CreateSlicedSprite(depth++, "PanelDarkPlane", widget.ShrinkBottom(0, 0, 0, StripHeight));
        var area = strip.CreateWidget(depth++, strip.ShrinkLeft(8, strip.widthF() / 2, 0, 0));
        var box = area.CreateSlicedSprite(depth++, "Panel61", area.ShrinkLeft(0, 50, 8, 8));
        _loop = box.CreateSimpleSprite(depth++, "IconYes", 38, 38);
        var caption = area.CreateLabel(Font_Style.Bold, depth++, 30, area.ShrinkRect(64, 0, 0, 0), Font_Alignment.Left);
        Popup.localizations.Add(caption, "anim_loop");
        // The click area includes the caption, so the text toggles the tick as well as the box.
        area.AddClick(UI_Effect.Choose, () => _loop.SetActive(!_loop.GetActive()));
    }

    private void OnCellClicked(PanelPopupEmotionsCell chosen)
    {
        _cells.ForEach(cell => cell.IsHighlighted = cell == chosen);
        var emotion = chosen.ItemEmotion;
        if (emotion.IsAvailable)
            Popup.OfferPlay(() => Play(emotion));
        else
            Popup.OfferPurchase(emotion.price, () => Buy(chosen));
    }

    /// <summary>
    /// Reads the loop switch only now, so a change made after choosing the emote still counts. The
    /// appearance is checked again too, as it may have changed since the offer.
    /// </summary>
    private void Play(Emotion emotion)
    {
        Popup.BackToHud();
        if (CanMakeEmotes)
            PlayersManager.localPlayer.PlayEmotion(emotion.id, looped: _loop.GetActive());
    }

    private void Buy(PanelPopupEmotionsCell cell)
    {
        var emotion = cell.ItemEmotion;
        var isPaid = VEPlayerData.TryPay(emotion.price);
        VEAudioPlayer.instance?.PlayUISound(isPaid ? UI_Effect.Click : UI_Effect.Error);
        // The purchase offer stays in place, so the player can try again.
        if (!isPaid)
            return;
        VEPlayerData.Items.PurchaseEmotion(emotion.id);
        cell.RefreshEmotion();
        // Chooses the cell again to replace the purchase offer with one to play, now that the
        // emote is owned.
        OnCellClicked(cell);
    }
}
