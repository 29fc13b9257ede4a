namespace Quorvanel;

/// <summary>Keeps the player waiting for an operation of the workshop, and shows how it has ended.</summary>
internal static class WorkshopOverlay
{
    /// <summary>Shows the overlay. The operation takes what this returns as its callback.</summary>
    /// <param name="success">The key of the text that reports a success; null if the screen shows it by itself.</param>
    /// <param name="finished">Gets whether the operation has succeeded.</param>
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
