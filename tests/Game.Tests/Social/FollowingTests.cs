/*
 * Checks that following a friend into a full or abandoned room ends with a message that gives the
 * reason, and that the blocking panel is gone by then.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class FollowingTests(LocalServer server) : IClassFixture<LocalServer>, IDisposable
{
    private readonly OnlineGame _game = new(server);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1, false, "The room is full.")]
    [InlineData(8, true, "This room no longer exists.")]
    public void AMessageExplainsWhyAFriendCannotBeFollowed(byte places, bool hasLeft, string reason)
    {
        // With one place, the friend alone fills the room. With eight there is space, so the
        // friend's leaving is what makes the attempt fail.
        var friend = _game.NewPeer();
        var room = OnlineGame.DescribeRoom(friend.Id, isCrafting: false) with { MaxPlayers = places };
        friend.Rooms.CreateRoom(room);
        friend.Rooms.SetRoomFlags(isOpen: true, isVisible: true);
        friend.Receive();
        if (hasLeft)
            friend.Rooms.LeaveRoom();

        PanelBlocking.During(NetworkLobby.DoConnectingRegion(HeadlessMember.Region, room.Name));
        _game.RunUntil(() => Script.IsShown(nameof(PanelPopupOk)));

        var message = PanelsManager.GetUIPanel<PanelPopupOk>().GameObject.GetComponentsBelow<Label>();
        Assert.Contains(message, label => label.Text.Contains(reason));
        Assert.False(PanelsManager.GetUIPanel<PanelBlocking>().active);
    }
}
