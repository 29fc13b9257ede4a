using System.Diagnostics.CodeAnalysis;

namespace Quorvanel.Services;

/// <summary>Why a call failed. The game has a text for each of them.</summary>
public enum ServiceErrorCode
{
    ServerUnreachable,
    ServerNotStarted,
    CertificateChanged,
    ServerFailed,
    InvalidRequest,
    NotLoggedIn,
    NotAllowed,
    NotFound,
    TooManyAttempts,
    DeviceNotRegistered,
    InvalidUsernameOrPassword,
    UsernameNotAvailable,
    AccountAlreadyNamed,
    StorageFull,
}

/// <summary>A failure, with a sentence in English that can be shown to the player.</summary>
public sealed record ServiceError(ServiceErrorCode Code, string Message);

/// <summary>
/// The result of a call: a value or an error. Calls never throw exceptions for problems of the server or the network.
/// </summary>
public sealed record ServiceResult<T>(T? Value, ServiceError? Error) where T : class
{
    [MemberNotNullWhen(true, nameof(Error))]
    [MemberNotNullWhen(false, nameof(Value))]
    public bool Failed => Error != null;

    public static implicit operator ServiceResult<T>(T value) => new(value, null);

    public static implicit operator ServiceResult<T>(ServiceError error) => new(null, error);
}

/// <summary>The request or the response of a call that carries no data.</summary>
public sealed record Nothing
{
    public static Nothing Value { get; } = new();
}

/// <summary>A call that client and server agree on: JSON posted to a path, and a response in JSON.</summary>
public sealed record ServiceCall<TRequest, TResponse>(string Path) where TResponse : class;
