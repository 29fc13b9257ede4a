namespace Quorvanel;

/// <summary>The progress box and the messages that accompany the dealings with the server.</summary>
internal static class AccountMessages
{
    public static void ShowProgress(string key) =>
        PanelsManager.ShowUIPanel<PanelProgressSimple>().UpdateProgress(VELocalization.Get(key), 0);

    /// <summary>Sends a request, and waits for it while the bar of the progress box moves from a value to its end.</summary>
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

    /// <summary>Shows a message in place of whatever kept the player waiting. Wait for the answer until he has read it.</summary>
    public static Wait Tell(string key, params object?[] values)
    {
        PanelsManager.HideUIPanel<PanelProgressSimple>();
        PanelsManager.HideUIPanel<PanelBlocking>();
        var popup = PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get(key, values)]);
        return Wait.Until(() => !popup.active);
    }

    /// <summary>Like <see cref="Tell"/>, with the sound of an error.</summary>
    public static Wait Fail(string key, params object?[] values)
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Error);
        return Tell(key, values);
    }
}
