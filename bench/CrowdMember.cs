/*
 * Plays one remote player by sending the messages a real game would send. The constructor logs in,
 * connects and waits for the lobby; after that the owner calls Join or Host, then Act for each
 * state, and Leave before the next room. Nothing runs by itself: calls from others are handled
 * only while somebody calls Dispatch on Rooms, be it the owner or WaitFor. The count of sent
 * states drives the clock, the walk and the edits, so that a member's course is the same in each
 * run.
 */
using Quorvanel.Services;

namespace Quorvanel.Bench;

/// <summary>A member without a game behind him. He circles with his pet, and places or breaks a block each second.</summary>
internal sealed class CrowdMember : IDisposable
{
    public const string Region = "eu";

    private const int StatesAnEdit = 5;
    private const float Radius = 3;

    private readonly ServerLink _link = new();
    private readonly AccountsClient _accounts;
    private readonly int _number;
    private readonly byte[] _profile;
    /// <summary>
    /// Goes up by one with each state. At zero the state also carries the appearance, which later
    /// states leave out.
    /// </summary>
    private int _sent;

    public CrowdMember(Uri server, int number)
    {
        _number = number;
        _accounts = new AccountsClient(_link);
        _profile = Records.EncodeLZ4(new NetworkMsgPlayerData { identify = Id, nickName = $"Member {number}" });
        LogIn(_link, _accounts, server, Id);
        Rooms = new RoomClient(_link);
        // Subscribed before connecting, so that no call can come in unheard.
        Rooms.CallReceived += Welcome;
        Rooms.Connect(Region, NetworksManager.NETWORK_VERSION);
        WaitFor(RoomClientState.InLobby);
    }

    public string Id { get; } = Guid.NewGuid().ToString();

    public RoomClient Rooms { get; }

    /// <summary>
    /// Makes a new account for each login and binds the player id to it. It blocks until the server
    /// has answered, and throws when the id can't be claimed.
    /// </summary>
    public static void LogIn(ServerLink link, AccountsClient accounts, Uri server, string playerId)
    {
        link.OpenAsync(server, null).Wait();
        accounts.LoginWithCustomIdAsync(Guid.NewGuid().ToString(), AccountRules.NewSecret()).Wait();
        if (accounts.ClaimPlayerAsync(playerId).Result.Error is { } error)
            throw new IOException(error.Message);
    }

    public void Join(string room)
    {
        Rooms.JoinRoom(room);
        WaitFor(RoomClientState.InRoom);
        // Sent only once in the room, as it is addressed to the others there. Their answers come
        // with later dispatches.
        Rooms.Call("OnMsgPlayerReady", CallTarget.Others, _profile);
    }

    public void Host(RoomCreation room, RoomMapsDataGame maps)
    {
        Rooms.CreateRoom(room);
        WaitFor(RoomClientState.InRoom);
        var key = $"{room.Name}/{RoomMapsDataGame.ObjectName}";
        // The maps are stored under the name of the room before it is opened and shown, so that
        // nobody who finds it in the list comes too early for them.
        new ObjectsClient(_link).Put(ObjectBucket.RoomsData(Region), key, VES3.MIME_BYTES, Records.EncodeLZ4(maps), Region)
            .Send().Wait();
        Rooms.SetRoomFlags(isOpen: true, isVisible: true);
    }

    public void Leave()
    {
        Rooms.LeaveRoom();
        WaitFor(RoomClientState.InLobby);
    }

    /// <summary>Sends his next state to the master.</summary>
    /// <param name="spawn">Where the crowd gathers.</param>
    public void Act(Vector3 spawn)
    {
        var time = (float)(_sent * MsgUpdatePlayer.Interval);
        // Gives each member a place of his own in rows of six, three blocks apart: member 22
        // stands at x = 4 * 3 - 8 = 4 and z = 3 * 3 + 3 = 12 from the spawn.
        var home = spawn + new Vector3(_number % 6 * 3 - 8, 0, _number / 6 * 3 + 3);
        // The way walked divided by the radius is the angle in radians, so the speed along the
        // circle is the one the state reports.
        var angle = time * VEConfiguration.moveSpeed / Radius;
        var place = home + new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * Radius;
        var pet = place + Vector3.UnitX;
        var state = new NetworkMsgPlayerRegularData
        {
            bool_values = NetworkMsgPlayerRegularData.Badge | NetworkMsgPlayerRegularData.Grounding,
            lapsedTime = time,
            position = place,
            headDirection = new Vector2(10, float.RadiansToDegrees(angle) % 360 + 90),
            targetVelocity = VEConfiguration.moveSpeed,
            equipedItem = $"BK_{BlockId.Planks}_0",
            appearance = _sent == 0 ? Dress() : null,
            actions = [new NetworkMsgPlayerUpdatePet { occurredTime = time, pos_x = pet.X, pos_y = pet.Y, pos_z = pet.Z }],
        };
        state.SetByteValues(GameStatus.Idle, StandOnMapCategory.Crafting, BlockDirection.Forward);
        // Adding the number spreads the edits over the members: member 3 edits in his states 2, 7
        // and 12, member 4 in 1, 6 and 11.
        if ((_sent + _number) % StatesAnEdit == 0)
            state.actions.AddRange(Build(Vector3i.Floor(home) + Vector3i.up * 2, time));
        Rooms.Call("OnMsgUpdatePlayerLater", CallTarget.Master, Records.Encode(state));
        _sent++;
    }

    public void Dispose()
    {
        Rooms.Disconnect();
        _accounts.Dispose();
        _link.Dispose();
    }

    /// <summary>
    /// Puts and breaks take turns at the same cell: for member 3, 2 / 5 is 0 and puts, 7 / 5 is 1
    /// and breaks, 12 / 5 is 2 and puts again. This holds as long as the spawn stays the same. The
    /// offset in time, 2 / 60 s for member 14, keeps the edits of a crowd from falling on one
    /// moment.
    /// </summary>
    private NetworkMsgPlayerAction[] Build(Vector3i cell, float time) =>
    [
        new NetworkMsgPlayerActionAnimation { occurredTime = time, type = ActionAnimationType.AttackArmed },
        new NetworkMsgPlayerCraft
        {
            occurredTime = time + _number % 12 / 60f,
            type = _sent / StatesAnEdit % 2 == 0 ? ActionCraftType.PutBlock : ActionCraftType.Destroy,
            position = cell,
            parameters = $"{BlockId.Planks},0,0",
        },
    ];

    /// <summary>Every third is an animated human. The others wear armour and a cape.</summary>
    private NetworkMsgPlayerAppearanceData Dress()
    {
        var pets = ItemMobsManager.GetMetas(kind => kind.isPetable);
        var armor = ItemArmorsManager.PvpArmors;
        // Member 3 takes human 1, member 6 human 2, so the list must reach as far as a third of
        // the highest number.
        NetworkMsgPlayerAppearanceData look = _number % 3 == 0
            ? new NetworkMsgPlayerAppearanceModern { modelName = ItemHumansManager.GetItemHumans()[_number / 3].name }
            : new NetworkMsgPlayerAppearancePlayer
            {
                cape = ItemSkinsManager.GetDefaultSkinName(ItemSkin.CapeKind),
                helmet = armor[0],
                chestplate = armor[1],
                legs = armor[2],
                boots = armor[3],
            };
        return look with { mobPet = pets[_number % pets.Count].mobName };
    }

    private void Welcome(RemoteCall call)
    {
        if (call.Name != "OnMsgPlayerReady")
            return;
        // Only the host is master of a room here, and he alone adds the state of the game. Every
        // member, host or not, then sends his profile and looks.
        if (Rooms.Room!.IsMaster)
            Rooms.Call("OnMsgPlayerReadyResponse", call.Sender, Records.EncodeLZ4(new NetworkMsgResponseData()));
        Rooms.Call("OnMsgPlayerReadyToo", call.Sender, _profile, Records.EncodeLZ4(Dress()));
    }

    private void WaitFor(RoomClientState state)
    {
        // The condition dispatches by itself, because this wait holds the thread that would
        // otherwise do it, and the state could not be seen to change.
        if (!SpinWait.SpinUntil(HasReached, TimeSpan.FromSeconds(30)))
            throw new TimeoutException($"Member {_number} is not {state}.");

        bool HasReached()
        {
            Rooms.Dispatch();
            return Rooms.State == state;
        }
    }
}
