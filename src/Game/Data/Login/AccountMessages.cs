namespace Quorvanel;

/// <summary>The progress popup and the messages for backups, logins and other requests about the account.</summary>
internal static class AccountMessages
{
    public static void ShowProgress(string key) =>
        PanelsManager.ShowUIPanel<PanelProgressSimple>().UpdateProgress(VELocalization.Get(key), 0);

    /// <summary>Returns why a request has failed, in the player's language.</summary>
    /// <param name="code">The reason.</param>
    /// <param name="details">What the text of <see cref="ServiceErrorCode.ServerNotStarted"/> adds in English.</param>
    public static string Describe(ServiceErrorCode code, string? details = null) =>
        VELocalization.Get($"service_error_{code}", details);

    /// <summary>Sends a request and waits for it, while the progress bar moves from a given value to its end.</summary>
    public static Wait Transfer(ObjectRequest request, string caption, float from)
    {
        var box = PanelsManager.GetUIPanel<PanelProgressSimple>();
        request.Send();
        return Wait.Until(() =>
        {
            box.UpdateProgress(caption, float.Lerp(from, 1, request.Progress));
            return request.IsDone;
        });
    }

    /// <summary>Shows a question with two answers, like <see cref="ShowMessage"/>.</summary>
    /// <param name="question">The text of the question.</param>
    /// <param name="first">The localization key of the left answer.</param>
    /// <param name="second">The localization key of the right answer.</param>
    /// <param name="answered">The callback for 0 or 1. It is not called if the player closes the question.</param>
    public static Wait Ask(string question, string first, string second, Action<int> answered)
    {
        HideProgress();
        var popup = PanelsManager.ShowUIPanel<PanelPopupOptions>([question, VELocalization.Get(first), VELocalization.Get(second)]);
        popup.OnButtonOption = answered;
        return Wait.Until(() => !popup.active);
    }

    /// <summary>
    /// Shows a message in place of any progress or blocking panel. The returned wait ends when the player has closed it.
    /// </summary>
    public static Wait ShowMessage(string key, params object?[] values)
    {
        HideProgress();
        var popup = PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get(key, values)]);
        return Wait.Until(() => !popup.active);
    }

    /// <summary>Shows a message like <see cref="ShowMessage"/>, with the sound of an error.</summary>
    public static Wait ShowError(string key, params object?[] values)
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Error);
        return ShowMessage(key, values);
    }

    private static void HideProgress()
    {
        PanelsManager.HideUIPanel<PanelProgressSimple>();
        PanelsManager.HideUIPanel<PanelBlocking>();
    }
}
