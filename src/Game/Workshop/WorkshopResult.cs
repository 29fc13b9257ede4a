namespace Quorvanel;

/// <summary>How an operation of the workshop has ended.</summary>
/// <param name="Error">The key of the text that tells the player why it failed; null after a success.</param>
public readonly record struct WorkshopResult(string? Error)
{
    /// <summary>The workshop can't be reached, or has failed.</summary>
    internal const string Unreachable = "ws_error_2";

    /// <summary>Something of the player's can't be read.</summary>
    internal const string Unreadable = "ws_error_1";

    /// <summary>The workshop does not take it, or not from this player.</summary>
    internal const string Refused = "ws_refused";

    /// <summary>What another player has shared can't be used.</summary>
    internal const string Damaged = "ws_damaged";

    /// <summary>It is no longer what the player saw.</summary>
    internal const string Changed = "ws_changed";

    public bool Succeeded => Error == null;
}

/// <summary>What a running operation will report. It has failed until it says otherwise, also when an exception ends it.</summary>
internal sealed class WorkshopEnding
{
    public string? Error { get; private set; } = WorkshopResult.Unreachable;

    public void Succeed() => Error = null;

    public void Fail(string error) => Error = error;

    /// <summary>Tells a server that refuses from one that can't be reached.</summary>
    public void Fail(ServiceError error, string refusal) =>
        Fail(IsRefusal(error) ? refusal : WorkshopResult.Unreachable);

    /// <summary>Whether the server has decided, so that the same call would fail again.</summary>
    public static bool IsRefusal(ServiceError error) =>
        error.Code is ServiceErrorCode.InvalidRequest or ServiceErrorCode.NotAllowed or ServiceErrorCode.NotFound;
}
