using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

/// <summary>A member of a room without a real game behind it. It has an account of its own.</summary>
internal abstract class HeadlessMember : IDisposable
{
    public const string Region = "eu";

    protected readonly ServerLink _link = new();

    private readonly AccountsClient _accounts;

    protected HeadlessMember(Uri server)
    {
        _accounts = new AccountsClient(_link);
        LogIn(_link, _accounts, server, Id);
        Rooms = new RoomClient(_link);
    }

    public string Id { get; } = Guid.NewGuid().ToString();

    public RoomClient Rooms { get; }

    /// <summary>Creates an account on the server, and makes it that of a player.</summary>
    public static void LogIn(ServerLink link, AccountsClient accounts, Uri server, string playerId) => Task.Run(async () =>
    {
        Expect(await link.OpenAsync(server, null));
        Expect(await accounts.LoginWithDeviceAsync(Guid.NewGuid().ToString(), AccountRules.NewSecret()));
        Expect(await accounts.ClaimPlayerAsync(playerId));
    }).Wait();

    /// <summary>Returns the value of a call that must succeed.</summary>
    /// <exception cref="IOException">The call has failed.</exception>
    public static T Expect<T>(ServiceResult<T> result) where T : class =>
        result.Failed ? throw new IOException(result.Error.Message) : result.Value;

    public static RoomCreation DescribeRoom(int lobby, string game, byte capacity, string creatorId)
    {
        var properties = new Dictionary<string, string?>
        {
            [RoomKeys.Lobby] = $"{lobby}",
            [RoomKeys.Game] = game,
            [RoomKeys.CreatorId] = creatorId,
            [RoomKeys.Name] = "Attic",
            [RoomKeys.Time] = "10",
        };
        return new RoomCreation(Guid.NewGuid().ToString(), capacity, properties, [.. properties.Keys]);
    }

    public virtual void Dispose()
    {
        Rooms.Disconnect();
        _accounts.Dispose();
        _link.Dispose();
    }

    /// <summary>Uploads the maps of the room that this member has created.</summary>
    protected void UploadMaps(byte[] maps)
    {
        var key = $"{Rooms.Room!.Name}/{RoomMapsDataGame.ObjectName}";
        new ObjectsClient(_link).Put(ObjectBucket.RoomsData(Region), key, "application/octet-stream", maps, Region).Send().Wait();
    }
}
