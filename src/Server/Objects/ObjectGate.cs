/*
 * Answers S3-style requests for single objects. Each request is first authenticated from its
 * Authorization header, then offered to the keepers in the order in which they were added, and the
 * first that keeps the bucket handles it by its HTTP method. Refusals may be thrown at any depth,
 * in the keepers too, and the route handler turns them into XML errors, as it does with storage
 * failures. Add must be called before requests for a keeper's buckets arrive, or they end as
 * NoSuchBucket.
 */
using System.Data.Common;
using System.Globalization;
using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Http.Features;

namespace Quorvanel.Server;

/// <summary>
/// Stores the objects of some buckets. Requests that its rules forbid end in an <see cref="ObjectRefusedException"/>.
/// </summary>
internal interface IObjectKeeper
{
    bool Keeps(string bucket);

    /// <summary>
    /// The caller is authenticated, but whether it may write this key is for the keeper to decide.
    /// Nothing may be stored for good before the upload has been read to its end, as only then is
    /// its hash compared.
    /// </summary>
    Task PutAsync(Ticket caller, string bucket, string key, ObjectUpload upload);

    /// <summary>
    /// The caller of this method owns the returned object and must dispose it.
    /// </summary>
    Task<OpenObject> GetAsync(Ticket caller, string bucket, string key);

    Task DeleteAsync(Ticket caller, string bucket, string key);
}

/// <summary>
/// Handles requests for single objects as an S3 server does: verifies the signature and passes them to the bucket's store.
/// </summary>
internal sealed partial class ObjectGate(Tickets tickets, TimeProvider time, ILogger log)
{
    private static readonly TimeSpan _maxClockError = TimeSpan.FromMinutes(15);
    /// <summary>
    /// A signature that leaves one of these out is refused. Without the date, an old request could
    /// be given a new time; without the hash, the body could be exchanged, since ObjectUpload
    /// compares the body with that header.
    /// </summary>
    private static readonly string[] _alwaysSigned = ["host", RequestSigner.DateHeader, RequestSigner.HashHeader];

    private readonly List<IObjectKeeper> _keepers = [];

    public void Add(IObjectKeeper keeper) => _keepers.Add(keeper);

    public void Map(IEndpointRouteBuilder routes) => routes.Map(ObjectBucket.PathPrefix + "/{bucket}/{**key}", async context =>
    {
        try
        {
            await RespondAsync(context);
        }
        catch (ObjectRefusedException refusal)
        {
            await WriteErrorAsync(context, refusal);
        }
        catch (Exception problem) when (problem is IOException or DbException or UnauthorizedAccessException)
        {
            // The log gets the real reason, while the client only gets a general message.
            log.LogError("The storage of objects failed: {Reason}", problem.Message);
            await WriteErrorAsync(context, new ObjectRefusedException(503, "ServiceUnavailable", "The storage of the server does not respond."));
        }
    });

    private async Task RespondAsync(HttpContext context)
    {
        var caller = Authenticate(context.Request);
        var bucket = (string)context.GetRouteValue("bucket")!;
        // The catch-all takes slashes too, so "players/x/data.dat" arrives as one key.
        var key = (string?)context.GetRouteValue("key") ?? "";
        var keeper = _keepers.Find(candidate => candidate.Keeps(bucket))
            ?? throw new ObjectRefusedException(404, "NoSuchBucket", "This server has no such bucket.");
        switch (context.Request.Method)
        {
            case "PUT":
                await keeper.PutAsync(caller, bucket, key, new ObjectUpload(context));
                break;
            case "GET" or "HEAD":
                await SendAsync(context, await keeper.GetAsync(caller, bucket, key));
                break;
            case "DELETE":
                await keeper.DeleteAsync(caller, bucket, key);
                context.Response.StatusCode = StatusCodes.Status204NoContent;
                break;
            default:
                throw new ObjectRefusedException(405, "MethodNotAllowed", "Objects are put, got and deleted.");
        }
    }

    private Ticket Authenticate(HttpRequest request)
    {
        var authorization = Authorization().Match(request.Headers.Authorization.ToString());
        var signedNames = authorization.Groups["headers"].Value.Split(';');
        // The query is not among the signed parts below, so a request that has one is refused.
        // Except yields the required names that the client did not sign; a list with only "host"
        // leaves two and fails.
        if (!authorization.Success || request.QueryString.HasValue || _alwaysSigned.Except(signedNames).Any())
            throw ObjectRefusedException.Denied();
        CheckDate(request.Headers[RequestSigner.DateHeader].ToString());

        var headers = new SortedDictionary<string, string>(StringComparer.Ordinal);
        // A signed header that the request lacks enters as empty text, so the signature must have
        // been made over that. The ordinal sorting gives the same order whatever the client's list
        // had.
        foreach (var name in signedNames)
            headers[name] = request.Headers[name].ToString().Trim();
        // ASP.NET Core has already decoded the path, so it is escaped again for the signature.
        var path = RequestSigner.EscapePath(request.Path.Value!);
        var parts = new SignedParts(request.Method, path, headers, headers[RequestSigner.HashHeader]);
        return tickets.FromAccessKey(authorization.Groups["key"].Value, IsSignedWith)
            ?? throw new ObjectRefusedException(403, "SignatureDoesNotMatch", "The signature is wrong, or its key has expired.");

        // Computes the signature anew from the received request, with the region that the client
        // named and the secret key that FromAccessKey passes in.
        bool IsSignedWith(string secretKey) => ServerKey.AreEqual(
            RequestSigner.Signature(parts, authorization.Groups["region"].Value, secretKey),
            authorization.Groups["signature"].Value);
    }

    private void CheckDate(string text)
    {
        const DateTimeStyles utc = DateTimeStyles.AssumeUniversal;
        // The difference counts in both directions: a clock 14 minutes ahead or behind passes, one
        // 16 minutes off does not. A missing or unreadable date gets the same refusal.
        if (!DateTimeOffset.TryParseExact(text, RequestSigner.DateFormat, CultureInfo.InvariantCulture, utc, out var date)
            || (time.GetUtcNow() - date).Duration() > _maxClockError)
        {
            throw new ObjectRefusedException(403, "RequestTimeTooSkewed", "The request's time is too far from the server's.");
        }
    }

    private static async Task SendAsync(HttpContext context, OpenObject found)
    {
        // Takes over the object, so it is released even if the client disconnects during the copy.
        // HEAD gets the same headers as GET, including the length, but no body.
        using (found)
        {
            context.Response.ContentType = "application/octet-stream";
            context.Response.ContentLength = found.Length;
            context.Response.Headers.LastModified = found.Written.ToString("R");
            context.Response.Headers.ETag = OpenObject.TagOf(found.Version);
            if (HttpMethods.IsGet(context.Request.Method))
                await found.CopyToAsync(context.Response.Body, context.RequestAborted);
        }
    }

    private static Task WriteErrorAsync(HttpContext context, ObjectRefusedException refusal)
    {
        // After the first bytes, the status can't change any more. Aborting the connection lets
        // the client notice that the object is incomplete.
        if (context.Response.HasStarted)
        {
            context.Abort();
            return Task.CompletedTask;
        }
        // Drops headers that were set before the failure, such as the length of an object, which
        // would not fit the error's text.
        context.Response.Clear();
        context.Response.StatusCode = refusal.Status;
        context.Features.GetRequiredFeature<IHttpResponseFeature>().ReasonPhrase = refusal.Code;
        context.Response.ContentType = "application/xml";
        return context.Response.WriteAsync($"<Error><Code>{refusal.Code}</Code><Message>{refusal.Message}</Message></Error>");
    }

    [GeneratedRegex(
        "^" + RequestSigner.Algorithm + @" Credential=(?<key>[\w-]+)/\d{8}/(?<region>[\w-]+)/s3/aws4_request, ?"
        + @"SignedHeaders=(?<headers>[a-z0-9;-]+), ?Signature=(?<signature>[0-9a-f]{64})\z")]
    private static partial Regex Authorization();
}
