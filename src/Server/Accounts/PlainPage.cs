namespace Quorvanel.Server;

/// <summary>The layout of the few pages that players open in a browser.</summary>
internal static class PlainPage
{
    private const string Style = """
        body { max-width: 36rem; margin: 3rem auto; padding: 0 1rem; font: 1.1rem/1.5 sans-serif }
        body { color: #fff; background: #1e2836 }
        h1 { color: #55ff55 } dt { color: #aaa } dd { margin: 0 0 .8rem; overflow-wrap: anywhere }
        input, button { font: inherit; padding: .4rem .8rem; border: 0; border-radius: .4rem }
        button { color: #fff; background: #3c7bd0 }
        """;

    /// <param name="context">The request to respond to.</param>
    /// <param name="title">The title. It must not contain outside text, since it is not encoded.</param>
    /// <param name="body">The content as HTML, in which all outside text must have been encoded.</param>
    /// <param name="status">The HTTP status of the response.</param>
    public static Task WriteAsync(HttpContext context, string title, string body, int status = StatusCodes.Status200OK)
    {
        var response = context.Response;
        response.StatusCode = status;
        response.ContentType = "text/html; charset=utf-8";
        response.Headers.CacheControl = "no-store";
        response.Headers.ContentSecurityPolicy = "default-src 'none'; style-src 'unsafe-inline'; frame-ancestors 'none'";
        response.Headers["Referrer-Policy"] = "no-referrer";
        return response.WriteAsync($"""
            <!doctype html>
            <html lang="en">
            <meta name="viewport" content="width=device-width">
            <title>Quorvanel: {title}</title>
            <style>{Style}</style>
            <h1>{title}</h1>
            {body}
            </html>
            """);
    }
}
