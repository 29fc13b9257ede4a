namespace Quorvanel;

/// <summary>Blocks input while an operation of the workshop is running, and shows its result.</summary>
internal static class WorkshopOverlay
{
    /// <summary>Shows the overlay, and returns the callback to pass to the operation.</summary>
    /// <param name="success">The localization key of the message after a success; null shows none.</param>
    /// <param name="finished">The callback that receives whether the operation has succeeded.</param>
    public static Action<WorkshopResult> Show(string? success = null, Action<bool>? finished = null)
    {
        PanelsManager.ShowUIPanel<PanelBlocking>();
        return result =>
        {
            PanelsManager.HideUIPanel<PanelBlocking>();
            finished?.Invoke(result.Succeeded);
            if (result.Error is { } error)
                PanelPopupOk.Refuse(VELocalization.Get(error));
            else if (success != null)
                PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get(success)]);
        };
    }
}
