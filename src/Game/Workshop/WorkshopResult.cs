namespace Quorvanel;

/// <summary>The result of an operation of the workshop.</summary>
/// <param name="Error">The localization key of the error message; null after a success.</param>
public readonly record struct WorkshopResult(string? Error)
{
    /// <summary>The error for a server that can't be reached.</summary>
    internal const string Unreachable = "ws_error_2";

    /// <summary>The error for one of the player's own creations that is empty or can't be read.</summary>
    internal const string Unreadable = "ws_error_1";

    /// <summary>The error for one of the player's own files that can't be written.</summary>
    internal const string Unwritable = "save_unwritable";

    /// <summary>The error for a request that the server has refused.</summary>
    internal const string Refused = "ws_refused";

    /// <summary>The error for earnings that the player has already collected on another computer.</summary>
    internal const string Collected = "ws_collected";

    /// <summary>The error for another player's content that is damaged.</summary>
    internal const string Damaged = "ws_damaged";

    /// <summary>The error for a document that has changed since the player saw it.</summary>
    internal const string Changed = "ws_changed";

    public bool Succeeded => Error == null;
}

/// <summary>
/// The result of a running operation. It counts as failed until
/// <see cref="Succeed"/> is called, so an exception is a failure, too.
/// </summary>
internal sealed class WorkshopEnding
{
    public string? Error { get; private set; } = WorkshopResult.Unreachable;

    /// <summary>Whether the server has refused the request because something belongs to another player.</summary>
    public bool IsForbidden { get; private set; }

    public void Succeed() => Error = null;

    public void Fail(string error) => Error = error;

    /// <summary>Sets the error for a request that has failed at the server, or on the way there.</summary>
    public void Fail(ServiceError error)
    {
        IsForbidden = error.Code == ServiceErrorCode.NotAllowed;
        if (error.Code is ServiceErrorCode.TooManyAttempts or ServiceErrorCode.StorageFull or ServiceErrorCode.ServerFailed)
            Fail($"service_error_{error.Code}");
        else
            Fail(IsRefusal(error) ? WorkshopResult.Refused : WorkshopResult.Unreachable);
    }

    /// <summary>Whether the server has refused the request, so that repeating it would be useless.</summary>
    public static bool IsRefusal(ServiceError error) =>
        error.Code is ServiceErrorCode.InvalidRequest or ServiceErrorCode.NotAllowed or ServiceErrorCode.NotFound;
}
