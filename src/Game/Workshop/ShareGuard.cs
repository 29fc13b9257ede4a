namespace Quorvanel;

/// <summary>What the lists of the player's own things have to ask the workshop.</summary>
public static class ShareGuard
{
    /// <summary>Asks before a thing is deleted. One that is shared has to be taken back first.</summary>
    /// <param name="type">Its kind.</param>
    /// <param name="id">The id of its record, or the name of the skin.</param>
    /// <param name="question">The key of the question.</param>
    /// <param name="delete">Deletes it. If it was bought, its document goes too.</param>
    public static void AskToDelete(WorkshopShareType type, string? id, string question, Action delete)
    {
        if (WorkshopManager.GetSharedDocument(type, id) != null)
        {
            PanelPopupOk.Refuse(VELocalization.Get("del_ws_error"));
            return;
        }
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Warning);
        PanelPopupYesNo.AskToDestroy(VELocalization.Get(question), () =>
        {
            WorkshopManager.ForgetCopy(type, id);
            delete();
        });
    }

    /// <summary>Makes a bought thing the player's, if the record does not name it as owned.</summary>
    public static void OwnIfBought(WorkshopShareType type, IOwnCraftedItem item)
    {
        if (!item.IsAvailable && WorkshopManager.GetDocumentOfCopy(type, item.RecordId) != null)
            item.Purchase();
    }
}
