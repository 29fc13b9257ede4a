/*
 * Turns a web request into a player's connection and serves it until either side ends it.
 * AdmitAsync checks the request, opens the socket and starts the sending loop, while ServeAsync
 * reads one message after another. Handle picks the action by a message's first byte and returns a
 * cost, by which the reading loop slows down a busy client. Answers go into the connection's
 * queue, and the hub keeps the state of players and rooms.
 */
using System.Text.Json;

namespace Quorvanel.Server;

/// <summary>
/// Accepts connections from players who are logged in and have claimed a player id, and handles their messages.
/// </summary>
/// <param name="accounts">
/// The accounts; null on a server without a database, which accepts a login until it expires, also after a password reset.
/// </param>
internal sealed class RoomGate(RoomHub hub, Tickets tickets, AccountStore? accounts, ILogger log, CancellationToken stopping)
{
    /// <summary>
    /// The version is part of a lobby's key in the hub, so this bounds the keys, too.
    /// </summary>
    private const int MaxVersionLength = 128;

    // The cost that a client's messages may have in a second, which is far more than a game needs. The server reads messages
    // beyond it more slowly. A call costs 1, any other request more.
    private const int CostPerSecond = 1000;
    private const int CostOfRequest = 25;

    public void Map(IEndpointRouteBuilder routes) => routes.MapGet(RoomWire.PathPrefix + "{region}", AdmitAsync);

    private async Task AdmitAsync(HttpContext context)
    {
        var region = (string)context.GetRouteValue("region")!;
        var version = context.Request.Query["version"].ToString();
        // MemberConnection relies on the player id, so a ticket without one is refused like a
        // missing ticket. The checks precede the upgrade, while the answer can still be an HTTP
        // status.
        if (tickets.FromHeader(context.Request) is not { Identify: not null } ticket
            || (accounts != null && !await accounts.IsLoggedInAsync(ticket)))
        {
            context.Response.StatusCode = StatusCodes.Status401Unauthorized;
            return;
        }
        if (!context.WebSockets.IsWebSocketRequest || !RegionList.Codes.Contains(region) || version.Length > MaxVersionLength)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }

        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var address = context.Connection.RemoteIpAddress!;
        var connection = new MemberConnection(socket, ticket, hub.AccountOf(ticket, address), hub);
        var sending = connection.SendAllAsync();
        // When the server stops, this aborts the socket, so the pending read fails and ServeAsync
        // returns.
        using (stopping.Register(connection.StopSending))
        {
            await ServeAsync(hub.Connect(connection, region, version));
        }
        // SendAllAsync ends only once its queue is completed, so without this the await would hang
        // after a normal close. The await keeps the socket from being disposed during a send.
        connection.StopSending();
        await sending;
        if (connection.DropReason is { } reason)
            log.LogWarning("Account {Account} at {Address} was dropped: {Reason}.", ticket.AccountId, address, reason);
    }

    private async Task ServeAsync(RoomVisitor visitor)
    {
        var connection = visitor.Connection;
        try
        {
            // The time at which the cost of all messages so far will be paid off.
            var paidAt = hub.Now;
            while (await connection.ReceiveAsync(mayCall: visitor.Room != null) is { } message)
            {
                using (message)
                {
                    // Waiting here, before the next read, is what slows the sender down.
                    if (visitor.Room != null && message.Pieces[0][0] == (byte)RoomMessage.Call)
                        await connection.WaitForReadersAsync(message);
                    // Idle time earns no credit, because the sum starts no earlier than now. A
                    // request adds 0.025 seconds, so after 41 at once the lead is 1.025 seconds,
                    // and the loop pauses.
                    paidAt = Math.Max(paidAt, hub.Now) + (double)Handle(visitor, message) / CostPerSecond;
                }
                // A scripted clock moves only with pings, so pausing would not reduce the lead.
                if (!hub.FollowsScript && paidAt - hub.Now > 1)
                    await Task.Delay(TimeSpan.FromSeconds(0.1), stopping);
            }
        }
        catch (Exception problem) when (problem is InvalidDataException or JsonException)
        {
            // Drop keeps the first reason, so this one has no effect on a connection that was
            // dropped before.
            connection.Drop(problem is JsonException ? "a message can't be read" : problem.Message.TrimEnd('.'));
        }
        catch (Exception problem) when (MemberConnection.IsBroken(problem))
        {
            // The connection was lost, or the server has ended it.
        }
        finally
        {
            // Without this, the hub would keep the player in the room, and the room could not end.
            hub.Disconnect(visitor);
        }
    }

    /// <returns>The cost of the message.</returns>
    private int Handle(RoomVisitor visitor, SharedBytes message)
    {
        switch ((RoomMessage)message.Pieces[0][0])
        {
            case RoomMessage.Call:
                // A call that arrives outside of a room, for instance after leaving it, is ignored
                // but still costs 1.
                visitor.Room?.Relay(visitor.Connection, message);
                return 1;
            case RoomMessage.Ping:
                RespondToPing(visitor, message.ToArray());
                return 1;
            case var kind:
                HandleRequest(visitor, kind, message.ToArray());
                return CostOfRequest;
        }
    }

    private void HandleRequest(RoomVisitor visitor, RoomMessage kind, byte[] message)
    {
        switch (kind)
        {
            case RoomMessage.CreateRoom:
                TryToEnter<RoomCreation>(visitor, message, hub.CreateRoom);
                break;
            case RoomMessage.JoinRoom:
                TryToEnter<RoomJoin>(visitor, message, hub.JoinRoom);
                break;
            case RoomMessage.JoinRandomRoom:
                TryToEnter<Dictionary<string, string>>(visitor, message, hub.JoinRandomRoom);
                break;
            case RoomMessage.SetRoomFlags:
                hub.SetRoomFlags(visitor, RoomWire.Read<RoomFlags>(message));
                break;
            case RoomMessage.LeaveRoom:
                hub.LeaveRoom(visitor);
                break;
            case RoomMessage.FindFriends:
                // The limit comes last, so malformed and repeated ids don't use up places.
                string[] ids = [.. RoomWire.Read<string[]>(message).Where(AccountRules.IsId).Distinct().Take(RoomWire.MaxFriends)];
                visitor.Connection.Send(RoomWire.Write(RoomMessage.Friends, hub.FindFriends(visitor, ids)));
                break;
            default:
                throw new InvalidDataException("a message is of no known kind");
        }
    }

    private static void TryToEnter<T>(RoomVisitor visitor, byte[] message, Func<RoomVisitor, T, string?> enter)
    {
        // The hub would overwrite the visitor's room without removing the member from the old one.
        if (visitor.Room != null)
            throw new InvalidDataException("the member asks for a second room");
        if (enter(visitor, RoomWire.Read<T>(message)) is { } refusal)
            visitor.Connection.Send(RoomWire.Write(RoomMessage.Refused, refusal));
    }

    private void RespondToPing(RoomVisitor visitor, byte[] ping)
    {
        var (stamp, scriptTime) = RoomWire.ReadTimes(ping);
        // The clock advances first, so that the pong carries the new time. It can't go back: at 7,
        // a ping with 5 is answered with 7.
        if (hub.FollowsScript)
            hub.FollowScript(scriptTime);
        visitor.Connection.Send(RoomWire.WriteTimes(RoomMessage.Pong, stamp, hub.Now));
    }
}
