namespace Quorvanel;

/// <summary>The square buttons at the upper right, each with its key.</summary>
public sealed class HUDButtons : HUDBase
{
    public const string BTN_AOV = "Aov", BTN_MATERIALS = "Materials", BTN_PLAYERS = "Players", BTN_MENU = "Menu";
    public const string BTN_RATE = "Rate", BTN_RATE_RECEIVED = "RateEd", BTN_GUNS = "Guns", BTN_MAP = "Map";

    private const int Step = BUTTON_HEIGHT + BORDER_GAP, IconSize = 48;
    private const float ScorePop = 1.6f;

    private readonly Dictionary<string, Button> _btns = [];
    private Widget _band = null!;
    private Label _labelRateReceived = null!;
    private string _playersPanel = "";
    private string? _gamePopup;

    /// <summary>The width of all visible buttons.</summary>
    public float BtnsWidth => Step * _btns.Values.Count(button => button.GameObject.IsActive);

    /// <summary>The width of all visible buttons, including the two of the message feed.</summary>
    public float BtnsWidthWithMessages => BtnsWidth + 2 * Step;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _band = widget.CreateWidget(depth++, TopBand);
        CreateButton(BTN_AOV, "IconView", Key.F5, () => PlayersManager.activeLocalPlayer?.SwitchAngleOfView());
        CreateButton(BTN_MATERIALS, "IconMaterials", Key.B, () => Hud.OpenScreen<PanelMaterials>());
        CreateButton(BTN_MENU, "IconMenu", Key.Escape, () => PanelsManager.ShowUIPanel<PanelMenu>());
        CreateButton(BTN_RATE, "IconRate", Key.V, ShowGamePopup);
        CreateScore();
        CreateButton(BTN_PLAYERS, "IconPlayers", Key.Tab, () => Hud.OpenScreen(_playersPanel));
        CreateButton(BTN_GUNS, "IconGuns", Key.G, () => Hud.OpenScreen<PanelGuns>());
        CreateButton(BTN_MAP, "IconMap", Key.M, ShowGamePopup);
    }

    public override void CleanVEComponent()
    {
        foreach (var button in _btns.Values)
            button.SetIsEnabled(true);
        _btns[BTN_RATE_RECEIVED].IsUsable = false;
        _labelRateReceived.Text = "0";
        _labelRateReceived.Transform.LocalScale = Vector3.One;
    }

    public override void OnPanelHUDUpdated()
    {
        var score = _labelRateReceived.Transform;
        if (score.LocalScale.X > 1)
            score.LocalScale = new Vector3(MathF.Max(1, score.LocalScale.X - Time.Delta));
    }

    /// <summary>Shows only the buttons with these ids, from right to left. Unknown ids leave no gap.</summary>
    /// <returns>The distance from the right edge of the screen to the left end of the buttons.</returns>
    public float ShowButtons(IEnumerable<string> ids)
    {
        foreach (var button in _btns.Values)
            button.SetActive(false);
        foreach (var (place, id) in ids.Where(_btns.ContainsKey).Index())
        {
            _btns[id].Widget.SetWidgetRect(_band.ShrinkRight(place * Step + BUTTON_HEIGHT, place * Step, 0, 0));
            _btns[id].SetActive(true);
        }
        return BtnsWidth + BORDER_GAP;
    }

    /// <param name="panel">The class name of the panel that the players button opens.</param>
    public void SetButtonPlayers(string panel) => _playersPanel = panel;

    /// <param name="popup">The class name of the popup that the buttons for the map and for the rating open.</param>
    public void SetGamePopup(string? popup) => _gamePopup = popup;

    public void SetButtonStatus(string id, bool enabled) => _btns.GetValueOrDefault(id)?.SetIsEnabled(enabled);

    /// <summary>Shows the score that the player's building has received. If it is new, the button pulses.</summary>
    public void UpdateRateReceived(int score)
    {
        var text = $"{score}";
        if (_labelRateReceived.Text == text)
            return;
        _labelRateReceived.Text = text;
        _labelRateReceived.Transform.LocalScale = new Vector3(ScorePop);
    }

    private void ShowGamePopup()
    {
        if (_gamePopup != null)
            PanelsManager.ShowUIPanel(_gamePopup);
    }

    private Button CreatePlate(string id)
    {
        var button = _btns[id] = _band.CreateButton(depth, _band.ShrinkRight(BUTTON_HEIGHT, 0, 0, 0));
        button.GameObject.Name = id;
        return button;
    }

    private void CreateButton(string id, string icon, Key key, Action click)
    {
        var button = CreatePlate(id);
        button.Widget.CreateSimpleSprite(depth + 1, icon, IconSize, IconSize);
        button.SetKey(key);
        button.AddClick(UI_Effect.Click, click);
    }

    private void CreateScore()
    {
        var plate = CreatePlate(BTN_RATE_RECEIVED).Widget;
        plate.CreateSimpleSprite(depth + 1, "IconStar", 32, 32, new Vector3(0, 18, 0));
        _labelRateReceived = plate.CreateLabel(Font_Style.Regular, depth + 2, 28, plate.ShrinkBottom(4, 4, 8, 42));
        _labelRateReceived.Color = VEColors.aqua;
    }
}
