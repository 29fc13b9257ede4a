/*
 * Offers two ways into building: the player's local maps, or the server list in crafting mode.
 * Both buttons share one handler, which clears away this popup and the main menu before it opens
 * the chosen panel.
 */
namespace Quorvanel;

/// <summary>Asks whether the player wants to build alone or with friends.</summary>
public sealed class PanelPopupCraft : PanelPopup
{
    private const int Gap = 22, IconSize = 96;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(560, 240, "craft_from");
        var row = _body.CreateWidget(_depth++, _body.ShrinkRect(40, 40, 20, 86));
        // The row is 560 - 80 = 480 wide, so each choice gets 240 - 22 = 218, and 44 stay free
        // around the separator.
        var half = row.widthF() / 2 - Gap;
        row.CreateSlicedSprite(_depth++, "PanelSeprator", row.ShrinkMiddle(4, row.Height));
        CreateChoice(row, row.ShrinkLeft(0, half, 0, 0), "IconFolder", "local_maps_name",
            () => PanelsManager.ShowUIPanel<PanelLocalMaps>());
        CreateChoice(row, row.ShrinkRight(half, 0, 0, 0), "IconFriend", "with_friends_name",
            () => PanelServers.Open(crafting: true));
        CreateBackButton(FullStrip, Close);
    }

    private void CreateChoice(Widget row, Rect place, string icon, string textId, Action open)
    {
        // The depth is passed without being advanced, so three levels are set aside by hand before
        // the next choice is created.
        row.CreateButtonWithIconLabel(_depth, place, icon, textId, "Panel27", "Panel27A", Choose, IconSize);
        _depth += 3;

        void Choose()
        {
            Close();
            PanelsManager.HideUIPanel<PanelLobby>();
            open();
        }
    }
}
