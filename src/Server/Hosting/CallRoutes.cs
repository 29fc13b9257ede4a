/*
 * Registers each call as a POST route and wraps its handler in shared steps. A public Map or
 * MapOpen adds the login check, if there is one, and the reading of the JSON body, then passes the
 * result to the private Map, which writes the response. Handlers refuse a call by throwing
 * CallRefusedException from any depth, and the private Map turns it into a status and a JSON
 * error. Database exceptions are caught in the same place.
 */
using System.Data.Common;
using System.Net;
using System.Text.Json;

namespace Quorvanel.Server;

/// <summary>Ends a call with an error that is sent to the caller.</summary>
internal sealed class CallRefusedException(ServiceErrorCode code, string message) : Exception(message)
{
    public ServiceErrorCode Code => code;

    /// <summary>
    /// Meant for checks of input, since the code is fixed to InvalidRequest. Refusals for other
    /// reasons throw the exception with their own code.
    /// </summary>
    public static void Unless(bool isValid, string message)
    {
        if (!isValid)
            throw new CallRefusedException(ServiceErrorCode.InvalidRequest, message);
    }
}

/// <summary>Maps calls to the methods that handle them, and does what all have in common: tokens, JSON and errors.</summary>
internal sealed class CallRoutes(IEndpointRouteBuilder routes, Tickets tickets, AccountStore accounts, ILogger log)
{
    public const int MaxRequestBytes = 64 << 10;

    /// <summary>Maps a call that requires a login from after the last reset of the account's password.</summary>
    public void Map<TRequest, TResponse>(ServiceCall<TRequest, TResponse> call, Func<Ticket, TRequest, Task<TResponse>> handle)
        where TResponse : class => Map(call, (caller, _, request) => handle(caller, request));

    /// <summary>Maps a call that requires a login, and whose handler also gets the caller's address.</summary>
    public void Map<TRequest, TResponse>(
        ServiceCall<TRequest, TResponse> call, Func<Ticket, IPAddress, TRequest, Task<TResponse>> handle)
        where TResponse : class => Map(call.Path, async context =>
    {
        // Checks signature and expiry, which needs no database. Only a ticket that passes is
        // compared with the stored account in the next step.
        var caller = tickets.FromHeader(context.Request)
            ?? throw new CallRefusedException(ServiceErrorCode.NotLoggedIn, "You are not logged in.");
        if (!await accounts.IsLoggedInAsync(caller))
            throw new CallRefusedException(ServiceErrorCode.NotLoggedIn, "You are no longer logged in.");
        // The body is read last, so a caller without a valid login is refused before it is
        // buffered or parsed.
        return await handle(caller, context.Connection.RemoteIpAddress!, await ReadAsync<TRequest>(context));
    });

    /// <summary>Maps a call that needs no login. Its handler gets the caller's address.</summary>
    public void MapOpen<TRequest, TResponse>(ServiceCall<TRequest, TResponse> call, Func<IPAddress, TRequest, Task<TResponse>> handle)
        where TResponse : class =>
        Map(call.Path, async context => await handle(context.Connection.RemoteIpAddress!, await ReadAsync<TRequest>(context)));

    public static Task WriteAsync<T>(HttpContext context, T value)
    {
        // The value is serialized completely before the response is touched, which gives the exact
        // length in bytes for the header.
        var json = ServiceJson.Write(value);
        context.Response.ContentType = "application/json";
        context.Response.ContentLength = json.Length;
        return context.Response.Body.WriteAsync(json).AsTask();
    }

    private void Map<TResponse>(string path, Func<HttpContext, Task<TResponse>> handle) => routes.MapPost(path, async context =>
    {
        try
        {
            // The handler finishes before the first byte is written, so if it throws, the status
            // can still be set below.
            await WriteAsync(context, await handle(context));
        }
        catch (CallRefusedException refusal)
        {
            // The message goes to the caller word for word, so exceptions of this type must hold
            // only text that callers may see.
            await WriteErrorAsync(context, refusal.Code, refusal.Message);
        }
        catch (DbException problem)
        {
            // The reason from the database goes to the log, while the caller gets a fixed
            // sentence.
            log.LogError("The database failed in {Path}: {Reason}", path, problem.Message);
            await WriteErrorAsync(context, ServiceErrorCode.ServerFailed, "The server's database does not respond.");
        }
    });

    private static async Task<T> ReadAsync<T>(HttpContext context)
    {
        try
        {
            // The parser takes an array, so the whole body is held in memory first.
            using var body = new MemoryStream();
            await context.Request.Body.CopyToAsync(body);
            return ServiceJson.Read<T>(body.ToArray());
        }
        catch (Exception problem) when (problem is JsonException or IOException or OperationCanceledException)
        {
            // Malformed JSON and a body that breaks off are both reported as an invalid request,
            // with no detail from the parser.
            throw new CallRefusedException(ServiceErrorCode.InvalidRequest, "The request can't be read.");
        }
    }

    private static Task WriteErrorAsync(HttpContext context, ServiceErrorCode code, string message)
    {
        // Codes without a line here become 403, for example NotAllowed and DeviceNotRegistered.
        // The body still carries the exact code, so callers can tell them apart. The status has to
        // be set before WriteAsync starts the response.
        context.Response.StatusCode = code switch
        {
            ServiceErrorCode.InvalidRequest => StatusCodes.Status400BadRequest,
            ServiceErrorCode.NotLoggedIn => StatusCodes.Status401Unauthorized,
            ServiceErrorCode.NotFound => StatusCodes.Status404NotFound,
            ServiceErrorCode.TooManyAttempts => StatusCodes.Status429TooManyRequests,
            ServiceErrorCode.ServerFailed => StatusCodes.Status503ServiceUnavailable,
            _ => StatusCodes.Status403Forbidden,
        };
        return WriteAsync(context, new ServiceError(code, message));
    }
}
