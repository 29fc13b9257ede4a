namespace Quorvanel;

/// <summary>Tells the player why a friend request or a response to one could not be sent.</summary>
internal static class SocialErrors
{
    /// <summary>Shows a message for an error.</summary>
    /// <param name="error">The error; null shows nothing.</param>
    public static void Show(ServiceError? error)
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
