namespace Quorvanel;

/// <summary>Connects the lists of the player's own creations with the workshop.</summary>
public static class ShareGuard
{
    /// <summary>
    /// Asks for confirmation before a creation is deleted. One that is shared has to be withdrawn from the workshop first, and the
    /// last home is refused.
    /// </summary>
    /// <param name="type">The kind of creation.</param>
    /// <param name="id">The id of its record, or the name of the skin.</param>
    /// <param name="question">The localization key of the question.</param>
    /// <param name="delete">The callback that deletes the creation. If it was bought, its document is deleted, too.</param>
    public static void AskToDelete(WorkshopShareType type, string? id, string question, Action delete)
    {
        if (type == WorkshopShareType.Map && ThirdPartyMapsManager.GetMap(id) is { } map && PanelLocalMaps.RefuseLastHome(map))
            return;
        if (WorkshopManager.GetSharedDocument(type, id) != null)
        {
            PanelPopupOk.Refuse(VELocalization.Get("del_ws_error"));
            return;
        }
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Warning);
        PanelPopupYesNo.AskToDestroy(VELocalization.Get(question), () =>
        {
            delete();
            // If the game is stopped in between, the document is left over and can be deleted again. A bought copy without its document
            // would count as made by the player, who could sell it.
            WorkshopManager.ForgetCopy(type, id);
        });
    }
}
