/*
 * Fills the furniture tab with the player's artifacts and connects the preview's buttons for
 * buying, editing and deleting them. HighlightButton calls AddFurniture after BeginList has
 * cleaned the old events, and Toggled calls ShowButtonsOf for a selected artifact. Purchases and
 * deletions go through Equip as well, so the shortcuts follow them.
 */
namespace Quorvanel;

/// <content>The tab with the furniture that the player has built.</content>
public sealed partial class PanelMaterials
{
    private static void AskForSize()
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Warning);
        // Showing the options creates nothing yet. The artifact is made when OnCreate is called
        // with the three dimensions, and then opens in the crafting screen.
        PanelsManager.ShowUIPanel<PanelArtifactOptions>().OnCreate =
            blocks => PanelCraftArtifact.Open(ItemArtifactsManager.CreateArtifact(blocks.x, blocks.y, blocks.z));
    }

    private static void ShowButtonsOf(ItemArtifact artifact)
    {
        // An empty artifact is treated like an owned one: it can be edited or deleted, but no
        // price is offered.
        if (artifact.IsAvailable || artifact.IsEmpty)
            Preview.ShowButtons(PanelPreview.BTN_EDIT, PanelPreview.BTN_DELETE);
        else
            Preview.ShowButtons(artifact.price, PanelPreview.BTN_PRICE, PanelPreview.BTN_EDIT, PanelPreview.BTN_DELETE);
        // RecordId is wrapped in a function, so it is read when it is asked for and can differ
        // from its value at this moment.
        Preview.Shareable = new Shareable(
            WorkshopShareType.Artifact, () => artifact.RecordId, artifact.Artifact.CheckAndGenerateID);
    }

    private void AddFurniture()
    {
        var group = Cells.AddGroup(
            ItemArtifactsManager.Artifacts, PanelCells.SmallColumns, (cell, artifact) => cell.SetItemCrafted(artifact));
        // This cell holds a button in place of an artifact, and leads to the creation of a new
        // one.
        group.GetUnunsedCell().SetButton("IconAdd", AskForSize);
        Register(PanelPreview.BTN_PRICE, Buy);
        Register(PanelPreview.BTN_EDIT, (_, artifact) => PanelCraftArtifact.Open(artifact));
        Register(PanelPreview.BTN_DELETE, (_, artifact) => AskToDelete(artifact));

        // Wraps an action so that it runs only for a cell with an artifact. The actions themselves
        // need no checks for null or for other items.
        static void Register(string button, Action<PanelCell, ItemArtifact> action) => Preview.RegisterEvent(button, cell =>
        {
            if (cell?.item is ItemArtifact artifact)
                action(cell, artifact);
        });
    }

    private void Buy(PanelCell cell, ItemArtifact artifact)
    {
        if (artifact.IsAvailable || !TryToPurchase(artifact.price))
            return;
        artifact.Purchase();
        cell.SetItemCrafted(artifact);
        // Chooses its buttons by IsAvailable, so it has to come after the purchase.
        ShowButtonsOf(artifact);
        Equip(artifact, true);
    }

    private void AskToDelete(ItemArtifact artifact) =>
        ShareGuard.AskToDelete(WorkshopShareType.Artifact, artifact.RecordId, "delete_art_warning", () =>
        {
            // The shortcut is removed while the artifact still exists, so that none is left for a
            // deleted one. Rebuilding the tab afterwards clears the grid and the preview of it.
            Equip(artifact, false);
            ItemArtifactsManager.DeleteArtifact(artifact);
            HighlightButton(FurnitureTab);
        });
}
