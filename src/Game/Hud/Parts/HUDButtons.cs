namespace Quorvanel;

/// <summary>The square buttons at the top right, each with its key.</summary>
public sealed class HUDButtons : HUDBase
{
    public const string BTN_AOV = "Aov", BTN_MATERIALS = "Materials", BTN_MENU = "Menu";

    private const int Side = PanelBase.BUTTON_HEIGHT, Step = Side + PanelBase.BORDER_GAP, IconSize = 48;

    private readonly Dictionary<string, Button> _btns = [];

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateButton(BTN_AOV, "IconView", Key.F5, "F5", () => PlayersManager.activeLocalPlayer?.SwitchAngleOfView());
        CreateButton(BTN_MATERIALS, "IconMaterials", Key.B, "B", () => Hud.OpenScreen<PanelMaterials>());
        CreateButton(BTN_MENU, "IconMenu", Key.Escape, "Esc", () => PanelsManager.ShowUIPanel<PanelMenu>());
    }

    /// <summary>Shows these buttons only, the first at the right edge. Unknown ones leave no gap.</summary>
    public void ShowButtons(params string[] ids)
    {
        foreach (var button in _btns.Values)
            button.SetActive(false);
        foreach (var (place, id) in ids.Where(_btns.ContainsKey).Index())
        {
            _btns[id].Transform.LocalPosition = new Vector3((root.widthF() - Side) / 2 - place * Step, 0, 0);
            _btns[id].SetActive(true);
        }
    }

    private void CreateButton(string id, string icon, Key key, string keyName, Action click)
    {
        var button = root.CreateButton(depth++, root.ShrinkMiddle(Side, Side));
        button.Widget.CreateSimpleSprite(depth++, icon, IconSize, IconSize, new Vector3(0, -5, 0));
        button.Widget.CreateKeyHint(depth++, keyName);
        button.Shortcuts = [key];
        button.AddClick(UI_Effect.Click, click);
        _btns[id] = button;
    }
}
