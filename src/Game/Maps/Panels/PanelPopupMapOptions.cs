namespace Quorvanel;

/// <summary>Changes the name and the sky of one of the player's maps, and the game that it is for.</summary>
public sealed class PanelPopupMapOptions : PanelPopupMap
{
    private const int VisibleGames = 5;

    private readonly List<PanelPopupMapOptionsCell> _cells = [];
    private ThirdPartyMapMeta _map_meta = null!;
    private ScrollView _games = null!;
    private Button _buttonYes = null!;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(720, 570, "map_options");
        CreateNameAndSky();
        CreateGames();
        CreateBackButton(LeftHalf, Close);
        _buttonYes = CreateConfirmButton(RightHalf, UI_Effect.Click, Confirm);
        _inputName.Changed += RefreshConfirmButton;
    }

    public void SetMapData(ThirdPartyMapMeta meta)
    {
        _map_meta = meta;
        _inputName.SetInputValue(meta.data.name);
        _dayTime.Mode = meta.DayNightMode;
        RefreshConfirmButton();
        foreach (var cell in _cells)
            cell.Refresh(meta.gameId);
        _games.ShowTop();
    }

    private void CreateGames()
    {
        var frame = _body.CreateSlicedSprite(_depth++, "Panel26A", _body.ShrinkRect(Margin, Margin, 16, BelowNameAndSky));
        var area = frame.CreateWidget(_depth++, frame.ShrinkRect(4));
        var view = area.CreateScrollView();
        _games = view.GameObject.GetComponent<ScrollView>()!;
        var height = area.heightF() / VisibleGames;
        var games = ClassesManager.GetMetas(
            game => game.id == ClassesManager.HOME || game is ClassMetaGame { allowThirdPartyMaps: true });
        foreach (var (at, game) in games.Cast<ClassMetaVisible>().Index())
        {
            var cell = view.CreateScrollViewItem<PanelPopupMapOptionsCell>(area.ShrinkTop(0, 0, (at + 1) * height, at * height));
            cell.Meta = game;
            cell.InitVEComponent();
            cell.GameObject.GetComponent<TouchBox>()!.Clicked += () => Choose(game);
            _cells.Add(cell);
        }
    }

    private void RefreshConfirmButton() => _buttonYes.SetIsEnabled(_inputName.Value != "");

    private void Choose(ClassMetaVisible game)
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        foreach (var cell in _cells)
            cell.Refresh(game.id);
    }

    private void Confirm()
    {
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
        PanelsManager.GetShownPanel<PanelLocalMaps>()?.RefreshCell(_map_meta.data.id);
        Close();
    }
}
