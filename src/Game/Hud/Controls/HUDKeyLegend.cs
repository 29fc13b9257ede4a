namespace Quorvanel;

/// <summary>
/// The list of keys that have no button on the screen, in the corner that the direction pad leaves free. It opens for a while
/// whenever a new key becomes useful.
/// </summary>
internal sealed class HUDKeyLegend : HUDBase
{
    /// <summary>The distance from the screen's left edge to the right edge of the list.</summary>
    public const int RightEdge = BORDER_GAP + Width;

    private const int Width = 200, RowHeight = 26, Padding = 8, KeysWidth = 84;
    private const float OpenSeconds = 15;

    private static readonly Hint[] _hints =
    [
        new("W A S D", "keys_walk", player => !player.isOnRail),
        new("Shift", "keys_run", player => !player.isOnRail),
        new("Ctrl", "keys_sneak", player => !player.isOnRail),
        new("Ctrl", "keys_leave_cart", player => player.isOnRail),
        new("Space", "keys_jump", player => !player.isOnRail),
        new("Space ×2", "keys_fly", player => player is { canFly: true, isOnRail: false }),
        new("IconMouseLeft", "keys_break", player => player.canCraft),
        new("IconMouseRight", "keys_build", player => player.canCraft),
        new("IconMouseLeft", "keys_attack", player => !player.canCraft && !HoldsFirearm(player) && !HoldsThrown(player)),
        new("IconMouseLeft", "keys_throw", HoldsThrown),
        new("IconMouseLeft", "keys_fire", HoldsFirearm),
        new("IconMouseRight", "keys_aim", HoldsFirearm),
        new("R", "keys_reload", HoldsFirearm),
        new("Alt", "keys_pointer", _ => true),
    ];

    private readonly List<(Hint Hint, Widget Row)> _rows = [];
    private readonly HashSet<Hint> _shownBefore = [];
    private Sprite _plate = null!;
    private Widget _list = null!, _closed = null!;
    private double _closesAt;

    /// <summary>The distance from the screen's lower edge to the upper edge of the list, or 0 while it is closed.</summary>
    public float Top => _list.GetActive() ? BORDER_GAP + _plate.Height : 0;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _list = widget.CreateWidget(depth++, widget.FullRect());
        _plate = _list.CreateSlicedSprite(depth++, "PanelMessage", default);
        foreach (var hint in _hints)
            _rows.Add((hint, CreateRow(_list, hint.Keys, hint.TextId, KeysWidth)));
        _closed = CreateRow(widget, "F1", "keys_show", 36);
        _closed.SetWidgetRect(RowRect(0));
    }

    public override void OnPanelHUDUpdated()
    {
        if (Hud.controls.HasControl && Input.WasPressed(Key.F1))
            _closesAt = Time.Real < _closesAt ? 0 : double.PositiveInfinity;
        ArrangeRows();
        var hasRoom = !Hud.controls.AreShown && !Hud.messages.isShowingHistory;
        _list.SetActive(hasRoom && Time.Real < _closesAt);
        _closed.SetActive(hasRoom && Time.Real >= _closesAt);
    }

    private Widget CreateRow(Widget parent, string keys, string textId, int keysWidth)
    {
        var row = parent.CreateWidget(depth, RowRect(0));
        if (keys.StartsWith("Icon"))
            row.CreateSimpleSprite(depth + 1, keys, 24, 24, new Vector3(row.LocalRect.X + 11, 0, 0));
        else
            row.CreateKeyCap(depth + 1, keys, new Vector2(row.LocalRect.X, -KeyHint.Height / 2f));
        var place = row.ShrinkRect(keysWidth + 4, 0, 0, 0);
        var label = row.CreateLabel(Font_Style.Regular, depth + 2, 16, place, Font_Alignment.Left);
        GameObject.GetComponentInParents<PanelBase>()!.localizations.Add(label.WithOutline(), textId);
        return row;
    }

    private static bool HoldsFirearm(LocalPlayer player) => player.equipedItem?.SupportAim() == true;

    private static bool HoldsThrown(LocalPlayer player) => !player.canCraft && player.equipedItem
        is ItemGun { Kind: GunKind.Grenade } or ItemWeapon { id: WeaponId.Snowball or WeaponId.RedSnowball or WeaponId.BlueSnowball };

    /// <param name="place">The number of the row, counted from below.</param>
    private Rect RowRect(int place) => new(
        widget.LocalRect.X + BORDER_GAP + Padding, widget.LocalRect.Y + BORDER_GAP + Padding + place * RowHeight,
        Width - 2 * Padding, RowHeight);

    private void ArrangeRows()
    {
        var shown = 0;
        for (var i = _rows.Count - 1; i >= 0; i--)
        {
            var (hint, row) = _rows[i];
            row.SetActive(hint.Applies(PlayersManager.localPlayer));
            if (!row.GetActive())
                continue;
            row.SetWidgetRect(RowRect(shown++));
            if (_shownBefore.Add(hint))
                _closesAt = Math.Max(_closesAt, Time.Real + OpenSeconds);
        }
        var corner = RowRect(0);
        _plate.SetWidgetRect(new Rect(corner.X - Padding, corner.Y - Padding, Width, shown * RowHeight + 2 * Padding));
    }

    /// <param name="Keys">What a key cap shows, or the name of an icon.</param>
    /// <param name="TextId">The localization key of the text that explains the key.</param>
    /// <param name="Applies">Returns whether the key has an effect for the player at the moment.</param>
    private sealed record Hint(string Keys, string TextId, Func<LocalPlayer, bool> Applies);
}
