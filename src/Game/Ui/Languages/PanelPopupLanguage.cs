/*
 * Lays out one cell per language in two columns and lets the player mark one. A click on a cell
 * only moves the mark, which the cells themselves hold; Confirm reads it back and changes the
 * game's language. Each showing starts again from the language in use, so a mark that was not
 * confirmed is dropped.
 */
namespace Quorvanel;

/// <summary>Lets the player choose the language of the game.</summary>
public sealed class PanelPopupLanguage : PanelPopup
{
    private const int RowHeight = 72;

    private readonly List<PanelPopupLanguageCell> _cells = [];

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(720, 382, "choose_language");
        var content = _body.CreateWidget(_depth++, _body.ShrinkRect(40, 40, 8, 76));
        var half = content.widthF() / 2;
        foreach (var language in VELocalization.Languages)
        {
            // Cells fill row by row: the fourth, with a count of 3, gets row 1 and column 1.
            var (row, column) = Math.DivRem(_cells.Count, 2);
            var rect = content.ShrinkTopLeft(column * half, (column + 1) * half, (row + 1) * RowHeight, row * RowHeight);
            var cell = content.CreateWidget<PanelPopupLanguageCell>(_depth, rect);
            _depth += PanelPopupLanguageCell.Depths;
            cell.SetLanguage(language);
            cell.Chosen = ChooseLanguage;
            _cells.Add(cell);
        }
        CreateBackButton(LeftHalf, Close);
        CreateConfirmButton(RightHalf, UI_Effect.Click, Confirm);
    }

    /// <summary>Marks a language in the list. The game uses it only after the player confirms.</summary>
    public void ChooseLanguage(VELanguage language)
    {
        foreach (var cell in _cells)
            cell.IsHighlight = cell.language == language;
    }

    protected override void DoBeforeShown()
    {
        foreach (var cell in _cells)
            cell.RefreshText();
        ChooseLanguage(VELocalization.Language);
    }

    private void Confirm()
    {
        if (_cells.Find(cell => cell.IsHighlight) is { } chosen && chosen.language != VELocalization.Language)
        {
            // The setter loads the new texts, so it must run before the panels refresh theirs.
            VELocalization.Language = chosen.language;
            PanelsManager.RefreshAllLocalizations();
        }
        Close();
    }
}
