/*
 * Tries to enter rooms by the list, at random and by id, and checks the message and the state that
 * each failure leaves behind. OpenRoom lets a Peer publish a room with chosen properties. Fail
 * then runs a joining coroutine behind PanelBlocking until a popup appears, and returns its text.
 */
using Quorvanel.Services;
using static Quorvanel.Game.Tests.OnlineGame;

namespace Quorvanel.Game.Tests;

/// <summary>Tests of joining attempts that end in a message, and of joining a room by its id.</summary>
[Collection(GameScene.Name)]
public sealed class JoiningTests(LocalServer server) : IClassFixture<LocalServer>, IDisposable
{
    private readonly OnlineGame _game = new(server);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheServiceKeepsOutWhoSkipsThePasswordDialog()
    {
        OpenRoom((RoomKeys.Password, RoomPassword.CreateVerifier("sesame")));
        _game.RunUntil(() => NetworkLobby.rooms.Count == 1);
        // Starts the joining directly, without the password dialog, so the refusal has to come
        // from the service.
        Assert.Equal("You could not join “Attic”.\nWrong password", Fail(NetworkRoom.DoJoiningRoom(NetworkLobby.rooms[0])));
        Assert.Equal(RoomClientState.InLobby, Backend.Rooms.State);
    }

    [Fact]
    public void ARandomJoinOfAnUnknownGameLeadsBackToTheLobby()
    {
        // RolePlay matches the search below, so the room is found, and the joining fails only
        // because its game is unknown.
        OpenRoom((RoomKeys.Game, "??"), (RoomKeys.RolePlay, "FALSE"), (RoomKeys.Password, ""));
        Assert.Contains("can’t play that room", Fail(NetworkRoom.DoJoiningRandomRoom(searching_role_play: false)));
        _game.RunUntil(() => Backend.Rooms.State == RoomClientState.InLobby);
        Assert.Null(NetworkRoom.room);
        Assert.Empty(NetworkLobby.rooms);
    }

    [Fact]
    public void ARoomIsFoundByItsIdAndAsksForItsPassword()
    {
        var id = OpenRoom((RoomKeys.Password, RoomPassword.CreateVerifier("sesame")));
        // A new Guid names no existing room.
        var join = NetworkLobby.DoConnectingRegion(HeadlessMember.Region, Guid.NewGuid().ToString());
        Assert.Equal("This room no longer exists.", Fail(join));
        // The failed search must also end the connection. The next attempt connects again from the
        // start.
        Assert.False(NetworkLobby.IsConnected);

        PanelBlocking.During(NetworkLobby.DoConnectingRegion(HeadlessMember.Region, id));
        _game.RunUntil(() => Script.IsShown(nameof(PanelPopupPassword)));
        PanelsManager.GetUIPanel<PanelPopupPassword>().OnButtonYes!("sesame");
        _game.RunUntil(() => NetworkRoom.room?.id == id);
    }

    /// <summary>Tries to join in a way that must fail, and returns the message that the player sees.</summary>
    private string Fail(IEnumerator<Wait> way)
    {
        PanelBlocking.During(way);
        _game.RunUntil(() => Script.IsShown(nameof(PanelPopupOk)));
        Assert.True(Script.IsGone(nameof(PanelBlocking)));
        var popup = PanelsManager.GetUIPanel<PanelPopupOk>();
        // Closes the popup, so that a later wait does not mistake it for a new one.
        popup.active = false;
        return popup.parameters![0];
    }

    /// <summary>
    /// Returns the room's name, which is also the id by which others find it.
    /// </summary>
    private string OpenRoom(params (string Key, string Value)[] properties)
    {
        var host = _game.NewPeer();
        var creation = DescribeRoom(host.Id, isCrafting: false);
        foreach (var (key, value) in properties)
            creation.Properties[key] = value;
        // Lists every property among the lobby keys, so that players outside the room can see
        // them.
        host.Rooms.CreateRoom(creation with { LobbyKeys = [.. creation.Properties.Keys] });
        _game.RunUntil(() => host.Rooms.Room != null);
        host.Rooms.SetRoomFlags(isOpen: true, isVisible: true);
        // The flags travel through the server, so the room counts as open only when its listing
        // says so.
        _game.RunUntil(() => host.Rooms.Room!.Listing.IsOpen);
        return creation.Name;
    }
}
