using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Quorvanel.Services;

public sealed record KeyPair(string AccessKey, string SecretKey);

/// <summary>The parts of a request that its signature covers.</summary>
/// <param name="Method">The HTTP method in capitals.</param>
/// <param name="Path">The path, escaped by <see cref="RequestSigner.EscapePath"/>.</param>
/// <param name="Headers">The signed headers by their names in lower case.</param>
/// <param name="PayloadHash">The SHA-256 of the body in lower-case hex.</param>
public sealed record SignedParts(string Method, string Path, SortedDictionary<string, string> Headers, string PayloadHash);

/// <summary>
/// Signs requests with Signature Version 4 in its header form, for the service "s3" and requests without a query.
/// </summary>
public static class RequestSigner
{
    public const string Algorithm = "AWS4-HMAC-SHA256";
    public const string DateHeader = "x-amz-date";
    public const string HashHeader = "x-amz-content-sha256";
    public const string DateFormat = "yyyyMMdd'T'HHmmss'Z'";

    public static string Hash(ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes));

    public static string EscapePath(string path) => string.Join('/', path.Split('/').Select(Uri.EscapeDataString));

    /// <summary>
    /// Adds the headers for date, hash and authorization to a request. Its content, if any, must be set before.
    /// </summary>
    public static void Sign(HttpRequestMessage request, string payloadHash, string region, KeyPair keys, DateTimeOffset now)
    {
        var date = now.UtcDateTime.ToString(DateFormat, CultureInfo.InvariantCulture);
        var address = request.RequestUri!;
        var headers = new SortedDictionary<string, string>(StringComparer.Ordinal)
        {
            ["host"] = address.Authority,
            [HashHeader] = payloadHash,
            [DateHeader] = date,
        };
        if (request.Content?.Headers.ContentType is { } type)
            headers["content-type"] = type.ToString();
        if (request.Method == HttpMethod.Put)
            headers["content-length"] = $"{request.Content?.Headers.ContentLength ?? 0}";

        var parts = new SignedParts(request.Method.Method, address.AbsolutePath, headers, payloadHash);
        var signature = Signature(parts, region, keys.SecretKey);
        request.Headers.Host = address.Authority;
        request.Headers.Add(HashHeader, payloadHash);
        request.Headers.Add(DateHeader, date);
        request.Headers.TryAddWithoutValidation(
            "Authorization",
            $"{Algorithm} Credential={keys.AccessKey}/{Scope(date, region)}, "
            + $"SignedHeaders={string.Join(';', headers.Keys)}, Signature={signature}");
    }

    /// <summary>Returns the signature in lower-case hex. The date must be among the headers.</summary>
    public static string Signature(SignedParts parts, string region, string secretKey)
    {
        var date = parts.Headers[DateHeader];
        var scope = Scope(date, region);
        var canonicalRequest = string.Join(
            '\n',
            parts.Method,
            parts.Path,
            "",
            string.Concat(parts.Headers.Select(header => $"{header.Key}:{header.Value}\n")),
            string.Join(';', parts.Headers.Keys),
            parts.PayloadHash);
        var stringToSign = string.Join('\n', Algorithm, date, scope, Hash(Encoding.UTF8.GetBytes(canonicalRequest)));
        var signingKey = scope.Split('/').Aggregate(Encoding.UTF8.GetBytes("AWS4" + secretKey), Hmac);
        return Convert.ToHexStringLower(Hmac(signingKey, stringToSign));
    }

    private static string Scope(string date, string region) => $"{date[..8]}/{region}/s3/aws4_request";

    private static byte[] Hmac(byte[] key, string text) => HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(text));
}
