/*
 * Builds a row of cells and two buttons below it, after which only clicks do any work. A cell
 * closes the menu and has the HUD open the screen whose class name the cell was given; leaving the
 * world first goes through a yes/no popup. Widgets take their depths from the running _depth, so
 * creation order sets their layering.
 */
namespace Quorvanel;

/// <summary>The menu of a running world, with buttons for pets, profile and settings, and for leaving the world.</summary>
public sealed class PanelMenu : PanelPopup
{
    private const int CellWidth = 200, CellHeight = 160, IconSize = 100, CaptionSize = 34;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(880, 186, "menu");
        CreateCells(
            ("IconPet", "pets", nameof(PanelPets)),
            ("IconProfile", "profile", nameof(PanelProfile)),
            ("IconSettings", "settings", nameof(PanelSettings)));

        var close = CreateCaptionButton(LeftHalf, "IconBack", "materials_close", CaptionSize);
        close.Shortcuts = [Key.Escape];
        close.AddClick(UI_Effect.Close, Close);
        CreateCaptionButton(RightHalf, "IconExit3", "exit_text", CaptionSize).AddClick(UI_Effect.Click, AskToLeave);
    }

    /// <summary>
    /// Looks up the room only when Yes is clicked; if there is none by then, nothing happens.
    /// </summary>
    private static void AskToLeave() =>
        PanelsManager.ShowUIPanel<PanelPopupYesNo>([VELocalization.Get("exit_warning")]).OnButtonYes =
            () => RoomScene.Current?.Leave();

    private void CreateCells(params (string Icon, string TextId, string Screen)[] entries)
    {
        var area = _body.CreateWidget(_depth++, _body.ShrinkRect(44, 44, 20, 86));
        foreach (var (place, entry) in entries.Index())
        {
            // X is the left edge, counted from the area's centre: three entries start at -300,
            // -100 and 100, so the row spans -300 to 300.
            var rect = area.ShrinkMiddle(CellWidth, CellHeight) with { X = (place - entries.Length / 2f) * CellWidth };
            // The last cell gets no separator, as none follows it.
            DoCreateButton(area.CreateWidget(_depth++, rect), entry.Icon, entry.TextId, entry.Screen, place < entries.Length - 1);
        }
    }

    private void DoCreateButton(Widget cell, string icon, string textId, string screen, bool createSeprator)
    {
        cell.CreateSimpleSprite(_depth++, icon, new Vector3(0, 20, 0)).ResizeSimpleSprite(IconSize);
        var caption = cell.CreateLabel(Font_Style.Bold, _depth++, CaptionSize, cell.ShrinkBottom(6, 6, 0, 44));
        caption.Color = VEColors.yellow;
        localizations.Add(caption, textId);
        if (createSeprator)
            cell.CreateSlicedSprite(_depth++, "PanelSeprator", cell.ShrinkRight(2, -2, 12, 12));
        cell.AddClick(UI_Effect.Click, () =>
        {
            Close();
            PanelHUD.Instance.OpenScreen(screen);
        });
    }
}
