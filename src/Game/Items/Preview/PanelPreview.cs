namespace Quorvanel;

/// <summary>
/// The left part of a screen with a list of items: the selected item on a turntable, a line of information, and up to three
/// buttons. All screens share one instance, which they take over with <see cref="PrepareForPreview"/>.
/// </summary>
public sealed class PanelPreview : VEComponent
{
    /// <summary>The width of the preview, relative to the screen.</summary>
    public const float WidthShare = 0.4f;

    private const string TooExpensive = "8A94A3";

    public const string BTN_PRICE = "btn_price", BTN_SKINS = "btn_skins", BTN_EXPORT = "btn_export";
    public const string BTN_DELETE = "btn_delete", BTN_EXIT = "btn_exit", BTN_EDIT = "btn_edit";

    private const int MaxButtons = 3;

    /// <summary>The drawing depth, in front of the widgets that other panels place at the left.</summary>
    private const int Depth = 200;

    private static readonly (string Key, string Name, string Icon)[] _buttonTable =
    [
        (BTN_PRICE, "BtnPrice", "IconCoins"),
        (BTN_SKINS, "BtnSkin", "IconSkins"),
        (BTN_EXPORT, "BtnExport", "IconExport"),
        (BTN_DELETE, "BtnDelete", "IconDelete"),
        (BTN_EXIT, "BtnExit", "IconBack"),
        (BTN_EDIT, "BtnEdit", "IconEdit"),
    ];

    private readonly Dictionary<string, PanelPreviewButton> _btns = [];
    private Widget _root = null!;
    private Widget _root_share = null!;
    private Label _label_share = null!;
    private Sprite _toggle_share = null!;
    private Label _labelInformation = null!;
    private Sprite _informationPlate = null!;

    public PanelPreviewModel model { get; private set; } = null!;

    /// <summary>The item that the switch for sharing in the workshop refers to. If null, the switch is hidden.</summary>
    public Shareable? Shareable
    {
        private get;
        set
        {
            field = value;
            RefreshShareRow();
        }
    }

    protected override void InitVEComponent()
    {
        var area = VEConfiguration.ScreenRect with { Width = WidthShare * VEConfiguration.ScreenWidthF };
        // The turntable is behind everything else, so it only receives drags that start on the background.
        model = Transform.CreateWidget<PanelPreviewModel>("Turntable", 2, area);

        var side = 0.05f * area.Width;
        _root = Transform.CreateWidget(Depth, new Rect(area.X + side, area.Y + 20, area.Width - 2 * side, area.Height - 32));
        _labelInformation = _root.CreateLabel(Font_Style.Bold, Depth + 2, 26, _root.ShrinkBottom(0, 0, 90, 122));
        _labelInformation.Fit = TextFit.Shrink;
        _informationPlate = _labelInformation.CreatePlate();
        CreateShareRow();
        foreach (var (key, name, icon) in _buttonTable)
        {
            var row = _root.ShrinkBottom(0, 0, 0, PanelBase.BUTTON_HEIGHT);
            _btns[key] = _root.CreateWidget<PanelPreviewButton>(name, Depth + 1, row);
            _btns[key].InitButtonNormal(icon, key == BTN_PRICE ? null : key);
        }
    }

    /// <summary>Moves the preview to another panel, and clears it.</summary>
    /// <param name="euler">The initial rotation of models in degrees. With 0, they face the player.</param>
    public void PrepareForPreview(PanelBase owner, float lightIntensity, float euler)
    {
        CleanVEComponent();
        parent = owner.Transform;
        model.Prepare(lightIntensity);
        if (euler != 0)
            model.modelsRotation = euler;
        active = true;
    }

    public override void CleanVEComponent()
    {
        ResetPanelPreview(cleanEvents: true);
        model.CleanVEComponent();
    }

    /// <summary>Removes the model, and hides the information and the buttons.</summary>
    /// <param name="cleanEvents">Whether to remove the callbacks of the buttons.</param>
    public void ResetPanelPreview(bool cleanEvents)
    {
        if (cleanEvents)
            _btns.Values.ExecuteForEach(button => button.onClicked = null);
        ShowButtons();
        ShowInformation(null);
        Shareable = null;
        model.CreateItemModel(null);
    }

    /// <summary>Sets the callback of a button, which gets the highlighted cell of the grid.</summary>
    public void RegisterEvent(string btn, Action<PanelCell?> action)
    {
        if (_btns.TryGetValue(btn, out var button))
            button.onClicked = action;
    }

    public void ShowButtons(params string[] btns) => ShowButtons(0, btns);

    /// <summary>Shows the given buttons side by side, and hides all others.</summary>
    public void ShowButtons(int price, params string[] btns)
    {
        _btns.Values.ExecuteForEach(button => button.active = false);
        if (btns.Length > MaxButtons || !btns.All(_btns.ContainsKey))
            return;
        _btns[BTN_PRICE].Text = VEColors.SingleColorText($"{price}", VEPlayerData.Coins < price ? TooExpensive : "FFFF55");
        foreach (var (place, key) in btns.Index())
        {
            _btns[key].active = true;
            _btns[key].RePositionButton((float)place / btns.Length, (place + 1f) / btns.Length);
        }
    }

    public void ShowInformation(string? information)
    {
        _labelInformation.SetActive(!string.IsNullOrEmpty(information));
        _labelInformation.Text = information ?? "";
        _labelInformation.FitPlate(_informationPlate);
    }

    protected override void OnEnable() => WorkshopManager.SharingChanged += RefreshShareRow;

    protected override void OnDisable() => WorkshopManager.SharingChanged -= RefreshShareRow;

    private void RefreshShareRow(WorkshopShareType type, string id) => RefreshShareRow();

    /// <summary>Updates the switch for sharing. It is hidden for items that were bought in the workshop.</summary>
    private void RefreshShareRow()
    {
        _root_share.SetActive(Shareable is { BoughtDocument: null });
        _label_share.Text = VEColors.RainbowText(VELocalization.Get("workshop_text")) ?? "";
        _toggle_share.SpriteName = Shareable is { IsShared: true } ? "Radio2Btn" : "Radio2Off";
    }

    private void CreateShareRow()
    {
        _root_share = _root.CreateWidget("Share", Depth + 1, _root.ShrinkTop(0, 0, 138, 84));
        _label_share = _root_share.CreateLabel(
            Font_Style.Regular, Depth + 2, 28, _root_share.ShrinkRect(20, 108, 0, 0), Font_Alignment.Right).WithOutline();
        _toggle_share = _root_share.CreateSlicedSprite(Depth + 2, "Radio2Off", _root_share.ShrinkRight(92, 0, 0, 0));
        _toggle_share.GameObject.Name = "ShareSwitch";
        _toggle_share.AddClick(UI_Effect.Choose, () => Shareable?.Open());
    }
}
