/*
 * Lists the maps of _craftingGame in a scrolling list, with a bar below it for switching the game.
 * SetCraftGame chooses the game and RefreshCraftdGameMaps loads its maps into _metas, from which
 * FillRow supplies the rows. Rows call back into this panel to open or delete a map, and other
 * dialogs call RefreshCell after a change. While the panel is enabled, it also follows sharing
 * changes in the workshop.
 */
namespace Quorvanel;

/// <summary>The player's own maps, those of one game at a time.</summary>
public sealed class PanelLocalMaps : PanelWithHeader
{
    private const int BarHeight = 120, RowHeight = 104;

    private ClassMetaVisible _craftingGame = null!;
    /// <summary>
    /// The maps as last loaded; FillRow uses the list's item numbers as indices into this array.
    /// </summary>
    private ThirdPartyMapMeta[] _metas = [];
    private PanelScrollWrap _wrap = null!;
    private Label _labelEmpty = null!;
    private Label _labelGame = null!;
    private Label _labelInformation = null!;

    /// <summary>
    /// Returns whether a map is the player's last home, which can't be deleted, and shows a message in that case.
    /// </summary>
    public static bool RefuseLastHome(ThirdPartyMapMeta meta)
    {
        // Only a home can be refused, and only if it is the last: with two homes the result is
        // false, with one it is true. PanelPopupMapOptions asks this too before it moves a home to
        // another game.
        if (meta.gameId != GameIds.Home || ThirdPartyMapsManager.GetMapsCount(GameIds.Home) > 1)
            return false;
        PanelPopupOk.Refuse(VELocalization.Get("no_maps_error"));
        return true;
    }

    /// <summary>Whether the player has shared this map in the workshop.</summary>
    public static bool IsShared(ThirdPartyMapMeta meta) =>
        WorkshopManager.GetSharedDocument(WorkshopShareType.Map, meta.data.id) != null;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("local_maps", ReturnToMenu, "IconAdd", CreateMap);
        var list = _root.ShrinkRect(0, 0, BarHeight, HEADER_HEIGHT);
        _wrap = _root.CreateWidget<PanelScrollWrap>(_depth++, list);
        _wrap.InitPanelScrollWrap<PanelLocalMapsCell>(RowHeight, FillRow);
        _labelEmpty = _root.CreateLabel(Font_Style.Bold, _depth++, 32, list).WithOutline();
        localizations.Add(_labelEmpty, "no_maps_yet");
        CreateGameBar();
    }

    /// <param name="game">The game whose maps are listed; null for the homes.</param>
    public void SetCraftGame(ClassMetaVisible? game)
    {
        // Null arrives from DoBeforeShown, and from the game dialog if nothing was chosen there.
        _craftingGame = game ?? (ClassMetaVisible)ClassesManager.GetMeta(GameIds.Home)!;
        _labelGame.Text = VELocalization.Get("maps_for_game", _craftingGame.GameName);
        _labelInformation.Text = VEColors.RainbowText(VELocalization.Get("switch_game"))!;
        RefreshCraftdGameMaps();
    }

    public void RefreshCraftdGameMaps()
    {
        // Must be replaced before RefreshItems, since the rows are filled from it. A null result
        // is treated as an empty list.
        _metas = ThirdPartyMapsManager.GetMaps(_craftingGame.id, sort: true) ?? [];
        _wrap.RefreshItems(_metas.Length);
        _labelEmpty.SetActive(_metas.Length == 0);
    }

    /// <summary>
    /// Updates the cell of a changed map. It keeps its place in the list, unless the map now belongs to another game.
    /// </summary>
    public void RefreshCell(string id)
    {
        // The array was loaded for a single game, so a differing game id means that a map has
        // moved away and the list must be loaded again. Otherwise only the cell that shows this id
        // is redrawn, which leaves the order as it is even if the name changed.
        if (_metas.Any(meta => meta.gameId != _craftingGame.id))
            RefreshCraftdGameMaps();
        else
            _wrap.ExecuteForAllCells(cell => ((PanelLocalMapsCell)cell).CheckAndUpdateContent(id));
    }

    /// <summary>Deletes a map after the player has confirmed it.</summary>
    public void DeleteMap(ThirdPartyMapMeta meta) =>
        ShareGuard.AskToDelete(WorkshopShareType.Map, meta.data.id, "delete_map_warning", () =>
        {
            // The map has to be gone before the list is read again, or its row would come back.
            ThirdPartyMapsManager.DeleteMap(meta);
            RefreshCraftdGameMaps();
        });

    public IEnumerator<Wait> DoEnterCraftingMapScene(ThirdPartyMapMeta meta)
    {
        // The order matters: the screen is dark before the map's data is refreshed, and the
        // building opens only when that task has ended.
        yield return PanelsManager.fade.DoFadeOut();
        yield return StartTask(MapsManager.RefreshMapData(meta));
        Building.Open(meta);
    }

    /// <summary>
    /// Each showing starts with the homes, whichever game was listed before, and loads the list
    /// afresh.
    /// </summary>
    protected override void DoBeforeShown() => SetCraftGame(null);

    /// <summary>
    /// Paired with DoWhenDisable, so that repeated showing doesn't add the handler twice. Changes
    /// missed while hidden are picked up by the reload in DoBeforeShown.
    /// </summary>
    protected override void DoWhenEnable() => WorkshopManager.SharingChanged += RefreshShared;

    protected override void DoWhenDisable() => WorkshopManager.SharingChanged -= RefreshShared;

    private void CreateGameBar()
    {
        var bar = _root.CreateWidget(_depth++, _root.ShrinkBottom(0, 0, 0, BarHeight));
        // The whole bar takes the click; the arrows at its ends are only pictures, one icon turned
        // either way.
        bar.AddClick(UI_Effect.Click, AskForGame);
        CreateArrow(bar, bar.ShrinkLeft(0, BUTTON_WIDTH, 0, 0), -90);
        CreateArrow(bar, bar.ShrinkRight(BUTTON_WIDTH, 0, 0, 0), 90);

        var plate = bar.CreateSlicedSprite(_depth++, "Panel49A", bar.ShrinkRect(BUTTON_WIDTH, BUTTON_WIDTH, 0, 0));
        _labelGame = plate.CreateLabel(Font_Style.Bold, _depth++, 40, plate.ShrinkTop(10, 10, 76, 6));
        _labelInformation = plate.CreateLabel(Font_Style.Regular, _depth++, 24, plate.ShrinkBottom(20, 20, 10, 50));
        _labelInformation.Spacing = new Vector2(4, 0);
    }

    private void CreateArrow(Widget bar, Rect place, float degrees)
    {
        var end = bar.CreateSlicedSprite(_depth++, "PanelGreen", place);
        end.CreateSimpleSprite(_depth++, "IconFold0Off", 64, 64).Transform.LocalEuler = new Vector3(0, 0, degrees);
    }

    private void RefreshShared(WorkshopShareType type, string id)
    {
        if (type == WorkshopShareType.Map)
            RefreshCell(id);
    }

    private void FillRow(GameObject row, int cell, int item)
    {
        // The list's item number may be negative, so its absolute value is the index: -2 fills the
        // row from _metas[2]. If there is no such map, the row keeps its content.
        if (_metas.ElementAtOrDefault(Math.Abs(item)) is { } meta)
            row.GetComponent<PanelLocalMapsCell>()!.SetMeta(meta);
    }

    /// <summary>
    /// The current game is passed as the one to select first, and the player's choice comes back
    /// through SetCraftGame.
    /// </summary>
    private void AskForGame() => PanelsManager.ShowUIPanel<PanelPopupGames>([_craftingGame.id]).OnGameConfirmed = SetCraftGame;

    private void CreateMap() => PanelHomeTemplates.Open(_craftingGame.id, fadeout: true, Building.Open);

    private void ReturnToMenu()
    {
        active = false;
        PanelsManager.ShowUIPanel<PanelLobby>();
    }
}
