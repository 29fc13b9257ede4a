namespace Quorvanel;

/// <summary>The room that the player is in, and its shared state.</summary>
public static partial class NetworkRoom
{
    /// <summary>The timeout for everything that a room waits for.</summary>
    public const double TimeoutSeconds = 30;

    /// <summary>The current room; null outside a room.</summary>
    public static NetworkRoomData? room
    {
        get => Session.Room;
        set => Session.Room = value;
    }

    /// <summary>The logic of the room's game; null outside a room.</summary>
    public static LogicBase? logic
    {
        get => Session.Logic;
        set => Session.Logic = value;
    }

    /// <summary>The local player's profile, as the other members know it.</summary>
    public static NetworkMsgPlayerData? playerData => Session.Profile;

    /// <summary>The maps that the creator of a game room provides. The other members download them from the server.</summary>
    public static RoomMapsDataGame? MapsDataGame
    {
        get => Session.GameMaps;
        set => Session.GameMaps = value;
    }

    /// <summary>The map of a crafting room, as its creator has provided it or the master has sent it.</summary>
    public static RoomMapsDataCraft? MapsDataCraft
    {
        get => Session.CraftingMap;
        set => Session.CraftingMap = value;
    }

    private static RoomSession Session => RoomSession.Current;

    /// <summary>Whether the local player is the master, whose game decides for the whole room.</summary>
    public static bool IsMasterClient => Backend.Rooms.Room is { IsMaster: true };

    public static string? MasterClientId => Backend.Rooms.Room?.Master.Identify;

    /// <summary>The local player's number in the room; 0 outside a room.</summary>
    public static int ActorId => Backend.Rooms.Room?.Self.ActorNumber ?? 0;

    /// <summary>The round-trip time to the server in milliseconds.</summary>
    public static int Ping => Backend.Rooms.Ping;

    /// <summary>The server's clock in seconds.</summary>
    public static double ServerTime => Backend.Rooms.ServerTime;

    /// <summary>The server's clock in seconds; null outside a room.</summary>
    public static double? SharedTime => Backend.Rooms.Room == null ? null : ServerTime;

    /// <inheritdoc cref="JoinedRoom.Find"/>
    public static RoomMember? GetPlayer(int actor_id) => Backend.Rooms.Room?.Find(actor_id);

    /// <summary>Returns whether a player is in the room, even if the player's game is still loading the maps.</summary>
    public static bool HasMember(string? id) => Backend.Rooms.Room?.Members.Any(member => member.Identify == id) == true;

    /// <summary>Returns whether a player has joined the room before the local player.</summary>
    public static bool WasHereBefore(string id) =>
        Backend.Rooms.Room?.Members.Any(member => member.Identify == id && member.ActorNumber < ActorId) == true;

    /// <summary>Resets the state of the last room, before another one is created or joined.</summary>
    public static void SetupGameRoomData()
    {
        RoomSession.Begin();
        Session.Profile = new NetworkMsgPlayerData();
        Session.Profile.InitNetworkMsgPlayer();
        NetworkLobby.IsPlayerEnterLobby = false;
        ItemSkinsManager.CleanRemoteSkins();
        PanelHUD.Instance.messages.CleanChatMessages();
    }

    /// <summary>Saves what was built in the room, and removes its players and maps from the world.</summary>
    public static void CleanGameRoomData()
    {
        MsgCraftArtifact.FinishReading();
        logic?.SaveCraftedMapIfNeeded();
        PanelsManager.HideAllUIPanels();
        AmmosManager.CleanAmmos();
        PlayersManager.OnAllPlayersDisconnected();
        logic?.CleanLogic();
        RoomSession.Begin();
    }
}
