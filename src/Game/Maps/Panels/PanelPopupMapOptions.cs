/*
 * Edits one map in a dialog that is reused for different maps. The caller shows the panel and then
 * calls SetMapData, which loads the name, sky, sharing state and game into the controls. Changes
 * stay in the controls until Confirm, which saves at once if the game is the same and asks first
 * if it differs. CheckAndSaveMap then writes the changes, updates the list of maps and closes the
 * dialog. Sharing is separate: it goes through _shareable and doesn't wait for Confirm.
 */
namespace Quorvanel;

/// <summary>Changes the name and the sky of one of the player's maps, and the game that it is for.</summary>
public sealed class PanelPopupMapOptions : PanelPopupMap
{
    /// <summary>
    /// The share row ends 212 + 56 = 268 units below the top, and the games begin BORDER_GAP
    /// further down.
    /// </summary>
    private const int VisibleGames = 4, ShareHeight = 56, BelowShare = BelowNameAndSky + ShareHeight + BORDER_GAP;

    private readonly List<PanelPopupMapOptionsCell> _cells = [];
    private ThirdPartyMapMeta _map_meta = null!;
    private ScrollView _games = null!;
    private Button _buttonYes = null!;
    private Shareable _shareable = null!;
    private Label _labelShare = null!, _labelAuthor = null!;
    private Sprite _toggleShare = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(720, 570, "map_options");
        CreateNameAndSky();
        CreateShareRow();
        CreateGames();
        CreateBackButton(LeftHalf, Close);
        _buttonYes = CreateConfirmButton(RightHalf, UI_Effect.Click, Confirm);
        // Attached after _buttonYes is assigned, because the handler uses that button.
        _inputName.Changed += RefreshConfirmButton;
    }

    public void SetMapData(ThirdPartyMapMeta meta)
    {
        _map_meta = meta;
        _inputName.SetInputValue(meta.data.name);
        _dayTime.Mode = meta.DayNightMode;
        // Must come before RefreshShareStatus, which reads the new object.
        _shareable = new Shareable(WorkshopShareType.Map, () => meta.data.id) { Name = meta.data.name };
        RefreshShareStatus();
        RefreshConfirmButton();
        foreach (var cell in _cells)
            cell.Refresh(meta.gameId);
        // The scroll position would otherwise remain from the map that was edited before.
        _games.ShowTop();
    }

    protected override void DoWhenEnable() => WorkshopManager.SharingChanged += RefreshShareStatus;

    protected override void DoWhenDisable() => WorkshopManager.SharingChanged -= RefreshShareStatus;

    private void CreateShareRow()
    {
        const int switchWidth = 124;
        var row = _body.CreateSlicedSprite(
            _depth++, "Panel49A", _body.ShrinkTop(Margin, Margin, BelowNameAndSky + ShareHeight, BelowNameAndSky));
        _labelShare = row.CreateLabel(Font_Style.Regular, _depth++, 28, row.ShrinkRect(20, switchWidth + 20, 0, 0), Font_Alignment.Left);
        _labelAuthor = row.CreateLabel(Font_Style.Dynamic, _depth++, 24, row.ShrinkRect(row.widthF() / 2, 20, 0, 0), Font_Alignment.Right);
        _labelAuthor.Fit = TextFit.Dots;
        // Puts the switch four units from the right edge: in a row of 640 its centre is at 254, so
        // it ends at 316 of 320.
        _toggleShare = row.CreateSimpleSprite(
            _depth++, "Radio1Off", switchWidth, 52, new Vector3((row.Width - switchWidth) / 2 - 4, 0, 0));
        _toggleShare.GameObject.Name = "ShareSwitch";
        // The lambda looks up _shareable at the click, since the field is still null when the row
        // is built.
        _toggleShare.AddClick(UI_Effect.Choose, () => _shareable.Open());
    }

    /// <summary>
    /// Refreshes for any shared item, without comparing the id, as only one map's state has to be
    /// looked up.
    /// </summary>
    private void RefreshShareStatus(WorkshopShareType type, string id) => RefreshShareStatus();

    /// <summary>Updates the share button. Maps that were bought show their author, and can't be shared again.</summary>
    private void RefreshShareStatus()
    {
        var bought = _shareable.BoughtDocument;
        _labelShare.Text = VELocalization.Get(bought == null ? "workshop" : "author_text2");
        _labelAuthor.Text = VEColors.Highlight(bought?.Public.Owner);
        _toggleShare.SetActive(bought == null);
        _toggleShare.SpriteName = _shareable.IsShared ? "Radio1On" : "Radio1Off";
    }

    private void CreateGames()
    {
        var frame = _body.CreateSlicedSprite(_depth++, "Panel26A", _body.ShrinkRect(Margin, Margin, 16, BelowShare));
        var area = frame.CreateWidget(_depth++, frame.ShrinkRect(4));
        var view = area.CreateScrollView();
        _games = view.GameObject.GetComponent<ScrollView>()!;
        // A quarter of the area each, so four games are visible and further ones are reached by
        // scrolling.
        var height = area.heightF() / VisibleGames;
        foreach (var (at, game) in ClassesManager.CraftableClasses.Index())
        {
            var cell = view.CreateScrollViewItem<PanelPopupMapOptionsCell>(area.ShrinkTop(0, 0, (at + 1) * height, at * height));
            // Needed before the first Refresh, which compares this game's id with the chosen one.
            cell.Meta = game;
            cell.GameObject.GetComponent<TouchBox>()!.Clicked += () => Choose(game);
            _cells.Add(cell);
        }
    }

    /// <summary>
    /// A name that is empty or only spaces can't be confirmed.
    /// </summary>
    private void RefreshConfirmButton() => _buttonYes.SetIsEnabled(!string.IsNullOrWhiteSpace(_inputName.Value));

    private void Choose(ClassMetaVisible game)
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        // Only marks the choice; the map keeps its game until Confirm.
        foreach (var cell in _cells)
            cell.Refresh(game.id);
    }

    private void Confirm()
    {
        // No cell is highlighted if the map's game is not among the craftable ones; the map then
        // keeps its game.
        var gameId = _cells.Find(cell => cell.IsHighlight)?.Meta.id ?? _map_meta.gameId;
        if (gameId == _map_meta.gameId)
        {
            CheckAndSaveMap(gameId);
        }
        else if (!PanelLocalMaps.RefuseLastHome(_map_meta))
        {
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Warning);
            PanelsManager.ShowUIPanel<PanelPopupYesNo>([VELocalization.Get("change_game_warning")]).OnButtonYes =
                () => CheckAndSaveMap(gameId);
        }
    }

    private void CheckAndSaveMap(string gameId)
    {
        ThirdPartyMapsManager.ChangeMap(_map_meta, gameId, _inputName.Value, _dayTime.Mode);
        // Follows ChangeMap, because RefreshCell compares game ids to decide whether the map has
        // left the list. If the list isn't shown, there is nothing to update.
        PanelsManager.GetShownPanel<PanelLocalMaps>()?.RefreshCell(_map_meta.data.id);
        Close();
    }
}
