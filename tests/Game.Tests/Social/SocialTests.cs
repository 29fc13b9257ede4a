namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class SocialTests : IDisposable
{
    private readonly GameScene _scene = new();

    public SocialTests() => _scene.Finish(VEPlayerData.LoadPlayerData());

    public void Dispose() => _scene.Dispose();

    [Theory]
    [InlineData("7.8", "now")]
    [InlineData("7.10", "new")]
    [InlineData("7.8.0", "new")]
    [InlineData("7.7", "old")]
    [InlineData("7.9_TMP", "old")]
    [InlineData("", "old")]
    [InlineData(null, "old")]
    public void OnlyEqualVersionsMeet(string? version, string expected)
    {
        var status = new SocialFriendStatus();
        SocialManager.HandleFriendNetworkVersion(status, version);
        Assert.Equal(
            (expected == "now", expected == "new", expected == "old"),
            (status.is_now_version, status.is_new_version, status.is_old_version));
    }

    [Fact]
    public void FriendsInRoomsComeFirstAndThenThoseOnline()
    {
        var now = DateTime.UtcNow;
        SocialManager.Data.friends.AddRange(
        [
            new() { id = "away", updated_time = now },
            new() { id = "online", is_online = true, updated_time = now.AddDays(-2) },
            new() { id = "old room", room_id = "r", updated_time = now.AddDays(-9) },
            new() { id = "new room", room_id = "r", updated_time = now.AddDays(-8) },
        ]);
        Assert.Equal(["new room", "old room", "online", "away"], SocialManager.GetFriends()!.Select(friend => friend.id));
    }

    [Theory]
    [InlineData(61, 1, 60)]
    [InlineData(100, 70, 70)]
    [InlineData(60, 0, 60)]
    public void TooManyRequestsLoseTheirOldestAnsweredOnes(int count, int pending, int left)
    {
        var requests = SocialManager.AllRemoteAndLocalRequests;
        for (var i = 0; i < count; i++)
            requests.Add(new SocialFriendRequest { id = $"{i}", status = i < pending ? SocialFriendRequest.Pending : 1 });
        requests.Add(new SocialFriendRequest { id = "sent", local_request = true, status = 1 });

        SocialManager.TrimFriendRequests();

        Assert.Equal([.. Enumerable.Range(0, left).Select(i => $"{i}"), "sent"], requests.Select(request => request.id));
    }
}
