namespace Quorvanel;

/// <summary>Tells the player why a request or the response to one has not gone out.</summary>
internal static class SocialErrors
{
    /// <param name="error">Null if all went well.</param>
    public static void Tell(ServiceError? error)
    {
        if (error != null)
            PanelPopupOk.Refuse(VELocalization.Get(KeyOf(error.Code)));
    }

    private static string KeyOf(ServiceErrorCode code) => code switch
    {
        ServiceErrorCode.NotFound => "find_friend_e",
        ServiceErrorCode.TooManyAttempts => "too_many_requests",
        _ => "sent_later",
    };
}
