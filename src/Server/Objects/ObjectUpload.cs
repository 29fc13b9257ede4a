using System.Buffers;
using System.Net;
using System.Security.Cryptography;
using Microsoft.AspNetCore.Http.Features;

namespace Quorvanel.Server;

/// <summary>
/// The body of an upload whose signature is valid. Whether it is the body that was signed is only known at its end.
/// </summary>
internal sealed class ObjectUpload(HttpContext context)
{
    private const int PieceSize = 64 << 10;

    /// <summary>The address of the uploading player.</summary>
    public IPAddress From => context.Connection.RemoteIpAddress!;

    /// <summary>The announced length of the body.</summary>
    public long Length => context.Request.ContentLength
        ?? throw new ObjectRefusedException(411, "MissingContentLength", "The length of the object must be given.");

    /// <summary>The SHA-256 of the signed body.</summary>
    public string Hash => context.Request.Headers[RequestSigner.HashHeader].ToString();

    /// <summary>Whether the upload may replace a version, which its header If-Match must name.</summary>
    public bool MayReplace(string version) =>
        context.Request.GetTypedHeaders().IfMatch.Any(tag => tag.Tag == OpenObject.TagOf(version));

    /// <summary>Reads the body piece by piece. The pieces must be discarded if this throws an exception.</summary>
    /// <param name="largest">The maximum length. A longer body is refused before any of it is read.</param>
    /// <param name="write">Stores a piece. Its memory is reused when the returned task has ended.</param>
    public async Task ReadAsync(long largest, Func<ReadOnlyMemory<byte>, ValueTask> write)
    {
        if (Length > largest)
            throw new ObjectRefusedException(400, ObjectErrors.TooLarge, $"This object has at most {largest} bytes.");
        context.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = Length;

        using var sha256 = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        using var md5 = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        using var buffer = MemoryPool<byte>.Shared.Rent(PieceSize);
        for (var left = Length; left > 0; left -= PieceSize)
        {
            var piece = buffer.Memory[..(int)Math.Min(left, PieceSize)];
            await FillAsync(piece);
            sha256.AppendData(piece.Span);
            md5.AppendData(piece.Span);
            await write(piece);
        }
        if (Convert.ToHexStringLower(sha256.GetCurrentHash()) != Hash)
            throw new ObjectRefusedException(400, "XAmzContentSHA256Mismatch", "The body is not the one that was signed.");

        // S3 clients compare the ETag with the MD5 of what they sent.
        context.Response.Headers.ETag = $"\"{Convert.ToHexStringLower(md5.GetCurrentHash())}\"";
    }

    private async Task FillAsync(Memory<byte> piece)
    {
        try
        {
            await context.Request.Body.ReadExactlyAsync(piece);
        }
        catch (Exception problem) when (problem is IOException or OperationCanceledException)
        {
            throw new ObjectRefusedException(400, "IncompleteBody", "The body did not arrive whole.");
        }
    }
}
