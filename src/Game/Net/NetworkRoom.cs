namespace Quorvanel;

/// <summary>The room that the player is in.</summary>
public static partial class NetworkRoom
{
    /// <summary>Nothing in a room is waited for longer than this many seconds.</summary>
    public const double TimeoutSeconds = 30;

    /// <summary>Null outside a room.</summary>
    public static NetworkRoomData? room
    {
        get => Session.Room;
        set => Session.Room = value;
    }

    /// <summary>The rules of its game; null outside a room.</summary>
    public static LogicBase? logic
    {
        get => Session.Logic;
        set => Session.Logic = value;
    }

    /// <summary>The local player's profile, as the others in the room know it.</summary>
    public static NetworkMsgPlayerData? playerData => Session.Profile;

    /// <summary>The maps that the creator of a game room brings along. The others fetch them from the server.</summary>
    public static RoomMapsDataGame? MapsDataGame
    {
        get => Session.GameMaps;
        set => Session.GameMaps = value;
    }

    /// <summary>The map of a crafting room, as its creator has brought it or the master has sent it.</summary>
    public static RoomMapsDataCraft? MapsDataCraft
    {
        get => Session.CraftingMap;
        set => Session.CraftingMap = value;
    }

    private static RoomSession Session => RoomSession.Current;

    /// <summary>Whether this machine decides for all in the room.</summary>
    public static bool IsMasterClient => Backend.Rooms.Room is { IsMaster: true };

    public static string? MasterClientId => Backend.Rooms.Room?.Master.UserId;

    /// <summary>The local player's number in the room; 0 outside.</summary>
    public static int ActorId => Backend.Rooms.Room?.Self.ActorNumber ?? 0;

    /// <summary>How long a message takes to the server and back, in milliseconds.</summary>
    public static int Ping => Backend.Rooms.Ping;

    /// <summary>The server's clock, in seconds.</summary>
    public static double ServerTime => Backend.Rooms.ServerTime;

    /// <summary>The same while the player is in a room; else null.</summary>
    public static double? SharedTime => Backend.Rooms.Room == null ? null : ServerTime;

    /// <summary>Null if he has left.</summary>
    public static RoomMember? GetPlayer(int actor_id) => Backend.Rooms.Room?.Find(actor_id);

    /// <summary>Whether a player is in the room, even if he is still loading its maps.</summary>
    public static bool HasMember(string? id) => Backend.Rooms.Room?.Members.Any(member => member.UserId == id) == true;

    /// <summary>Forgets the last room, before another is created or joined.</summary>
    public static void SetupGameRoomData()
    {
        RoomSession.Begin();
        Session.Profile = new NetworkMsgPlayerData();
        Session.Profile.InitNetworkMsgPlayer();
        NetworkLobby.IsPlayerEnterLobby = false;
        ItemSkinsManager.CleanRemoteSkins();
        PanelHUD.Instance.messages.CleanChatMessages();
    }

    /// <summary>Saves what was built in the room, and takes its players and maps out of the world.</summary>
    public static void CleanGameRoomData()
    {
        PlayersManager.ReplayQueuedEdits();
        logic?.SaveCraftedMapIfNeeded();
        PanelsManager.HideAllUIPanels();
        AmmosManager.CleanAmmos();
        PlayersManager.OnAllPlayersDisconnected();
        logic?.CleanLogic();
        RoomSession.Begin();
    }
}
