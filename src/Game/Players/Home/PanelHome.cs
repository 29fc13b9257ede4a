/*
 * Draws the home screen and tells the players' code, as its overlay and building bar, which block
 * is chosen. Wheel, digits and clicks on cells all end in Choose, which keeps _chosen, the
 * highlights and the shown name in step; MaterialSelected is derived from _chosen on each read.
 * InitVEComponent must run before Update, since it creates the sprites and the label. The two
 * corner buttons hide the panel and free the pointer before they open another one.
 */
namespace Quorvanel;

/// <summary>A cross in the middle, and below it nine blocks to choose from by wheel, digit or click. A corner leads to the settings.</summary>
internal sealed class PanelHome : PanelBase, IUpdate, IPlayerOverlay, IBuildingBar
{
    private const int CellSize = 84, IconSize = 52, BarTop = BORDER_GAP + CellSize;
    private const double NameSeconds = 2;

    private static readonly DataBlock[] _offer = [new(2), new(5), new(98), new(20), new(44), new(53), new(64), new(65), new(89)];

    private readonly Sprite[] _highlights = new Sprite[_offer.Length];
    private Sprite _cross = null!;
    private Label _name = null!;
    private double _nameEnd, _wheel;
    private int _chosen;

    public VEItem? MaterialSelected => ItemBlocksManager.GetBlock(_offer[_chosen].blockID, 0);
    public IBuildingBar BuildingBar => this;
    public bool IsLookPadPressed => false;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        // A click into the world takes the pointer again.
        var world = _mask.GameObject.GetComponent<TouchBox>()!;
        world.Clicked += () => Window.Main.CapturesPointer = true;
        world.LightsUp = false;

        _cross = _root.CreateSimpleSprite(_depth++, "HUDCross", 24, 24);
        for (var i = 0; i < _offer.Length; i++)
            CreateCell(i);
        _name = _root.CreateLabel(Font_Style.Regular, _depth++, 32, _root.ShrinkBottom(0, 0, BarTop + 12, BarTop + 54));
        var settings = _root.CreateButton(_depth++, _root.ShrinkTopRight(BarTop, BORDER_GAP, BarTop, BORDER_GAP));
        settings.CreateButtonIcon("IconSettings");
        settings.AddClick(UI_Effect.Click, OpenSettings);
        var account = _root.CreateButton(_depth++, _root.ShrinkTopLeft(BORDER_GAP, BarTop, BarTop, BORDER_GAP));
        account.CreateButtonIcon("IconProfile");
        account.AddClick(UI_Effect.Click, OpenAccount);
        // Comes last, because it writes to the highlights and the label, which have to exist.
        Choose(0);
    }

    public void Update()
    {
        // A quick wheel makes several steps in a frame, a touchpad a fraction of one.
        _wheel = _wheel % 1 + Input.Wheel.Y;
        // Whole steps are taken and the fraction stays for the next frame: 0.4 left over plus 0.7
        // gives one step and leaves 0.1. Adding the length keeps the index from going negative and
        // lets the row wrap: from 0, one step gives (0 - 1 + 9) % 9 = 8.
        if ((int)_wheel != 0)
            Choose((_chosen - (int)_wheel % _offer.Length + _offer.Length) % _offer.Length);
        for (var i = 0; i < _offer.Length; i++)
        {
            if (Input.WasPressed(Key.D1 + i))
                Choose(i);
        }
        _name.SetActive(Time.Real < _nameEnd);
        PlayersManager.activeLocalPlayer?.RefreshPlayerModelItem(MaterialSelected);
    }

    public void ShowCrosshair(bool isShown) => _cross.SetActive(isShown);

    /// <summary>
    /// The label is shared with the names of chosen blocks, so the newest text replaces the last
    /// and starts its two seconds anew.
    /// </summary>
    public void AddSystemMessage(string text)
    {
        _name.Text = text;
        _nameEnd = Time.Real + NameSeconds;
    }

    // At home nobody talks, nobody is hurt, and nothing is used up.
    public void AddChatMessage(string nickName, string text) { }
    public void ShowDamage(Vector3? attacker) { }
    public void DoWhenShortcutUpdated() { }

    private void OpenSettings()
    {
        active = false;
        Window.Main.CapturesPointer = false;
        PanelsManager.ShowUIPanel<PanelSettings>([this]);
    }

    private void OpenAccount()
    {
        // A backup is to hold what was just built.
        MapsManager.activedMapManager?.SaveMapDataFully();
        active = false;
        Window.Main.CapturesPointer = false;
        PanelsManager.ShowUIPanel<PanelPopupBasic>([this]);
    }

    private void CreateCell(int index)
    {
        // Centres the row on X = 0: with nine cells of 84, the first begins at (0 - 4.5) * 84 =
        // -378 and the last ends at 378.
        var place = _root.ShrinkBottom(0, 0, BORDER_GAP, BarTop) with { X = (index - _offer.Length / 2f) * CellSize };
        var cell = _root.CreateSlicedSprite(_offer[index].block!.name, _depth++, "Panel5", place with { Width = CellSize });
        // The handler captures the parameter, of which each call has its own; the loop variable of
        // the caller would have reached nine by the time of a click.
        cell.AttackCollider().Clicked += () => Choose(index);
        var item = ItemBlocksManager.GetBlock(_offer[index].blockID, 0)!;
        cell.CreateTexture(_depth++, cell.ShrinkMiddle(IconSize, IconSize), item.icon, item.uvRect);
        _highlights[index] = cell.CreateSlicedSprite(_depth++, "Panel23", cell.FullRect());
    }

    private void Choose(int index)
    {
        for (var i = 0; i < _highlights.Length; i++)
            _highlights[i].SetActive(i == index);
        _chosen = index;
        AddSystemMessage(_offer[index].block!.name);
    }
}
