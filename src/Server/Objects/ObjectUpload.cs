using System.Buffers;
using System.Security.Cryptography;
using Microsoft.AspNetCore.Http.Features;

namespace Quorvanel.Server;

/// <summary>The body of a request whose signature is good. It is not yet known to be the body that was signed.</summary>
internal sealed class ObjectUpload(HttpContext context)
{
    private const int PieceSize = 64 << 10;

    /// <summary>The SHA-256 that was signed.</summary>
    public string Hash => context.Request.Headers[RequestSigner.HashHeader].ToString();

    /// <summary>Hands over the body piece by piece. The pieces may be kept only if it ends without an exception.</summary>
    /// <param name="largest">A longer body is refused before any of it is read.</param>
    /// <param name="write">Takes a piece, which is valid until it has ended.</param>
    public async Task ReadAsync(long largest, Func<ReadOnlyMemory<byte>, ValueTask> write)
    {
        if (context.Request.ContentLength is not { } length)
            throw new ObjectRefusedException(411, "MissingContentLength", "The length of the object must be given.");
        if (length > largest)
            throw new ObjectRefusedException(400, "EntityTooLarge", $"This object has at most {largest} bytes.");
        context.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = length;

        using var sha256 = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        using var md5 = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        using var buffer = MemoryPool<byte>.Shared.Rent(PieceSize);
        for (var left = length; left > 0; left -= PieceSize)
        {
            var piece = buffer.Memory[..(int)Math.Min(left, PieceSize)];
            await FillAsync(piece);
            sha256.AppendData(piece.Span);
            md5.AppendData(piece.Span);
            await write(piece);
        }
        if (Convert.ToHexStringLower(sha256.GetCurrentHash()) != Hash)
            throw new ObjectRefusedException(400, "XAmzContentSHA256Mismatch", "The body is not the one that was signed.");

        // S3 clients compare this with what they sent.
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
