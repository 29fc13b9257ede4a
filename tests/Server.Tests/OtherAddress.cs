/*
 * Sends signed uploads, service calls and room connections with a player's credentials from a
 * second loopback address, so that tests can tell limits by address from limits by login.
 * Everything goes through one HttpClient whose connections are bound to that address.
 */
using System.Net;
using System.Net.Http.Headers;
using System.Net.Sockets;
using System.Net.WebSockets;

namespace Quorvanel.Server.Tests;

/// <summary>Sends requests in a player's name from another address than that of all <see cref="OnlinePlayer"/>s.</summary>
internal sealed class OtherAddress(OnlinePlayer player) : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port for each connection.
    /// </summary>
    private static readonly IPEndPoint _address = new(IPAddress.Parse("127.0.0.2"), 0);

    private readonly HttpClient _http = new(new SocketsHttpHandler
    {
        ConnectCallback = async (context, cancel) =>
        {
            var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
            // Binding before connecting sets the sender's address that the server sees.
            socket.Bind(_address);
            await socket.ConnectAsync(context.DnsEndPoint, cancel);
            // The stream owns the socket, so closing the connection frees both.
            return new NetworkStream(socket, ownsSocket: true);
        },
        SslOptions = { RemoteCertificateValidationCallback = (_, _, _, _) => true },
    })
    {
        // Read once on construction, so the player's link must be open by then.
        BaseAddress = player.Link.Address,
    };

    /// <inheritdoc cref="OnlinePlayer.OpenSocketAsync"/>
    public Task<ClientWebSocket> OpenSocketAsync() => player.OpenSocketAsync(_http);

    public async Task<HttpStatusCode> PutAsync(ObjectBucket bucket, string key, byte[] bytes)
    {
        using var request = new HttpRequestMessage(HttpMethod.Put, bucket.AddressOf(player.Link.Address!, key))
        {
            Content = new ByteArrayContent(bytes),
        };
        // Signed with the link's time, not the local clock.
        RequestSigner.Sign(request, RequestSigner.Hash(bytes), bucket.SigningRegion, player.Link.Credentials!.Keys, player.Link.Now);
        using var response = await _http.SendAsync(request);
        return response.StatusCode;
    }

    public async Task<HttpStatusCode> CallAsync<TRequest, TResponse>(ServiceCall<TRequest, TResponse> call, TRequest value)
        where TResponse : class
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, call.Path) { Content = new ByteArrayContent(ServiceJson.Write(value)) };
        request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", player.Link.Credentials!.Token);
        using var response = await _http.SendAsync(request);
        return response.StatusCode;
    }

    public void Dispose() => _http.Dispose();
}
