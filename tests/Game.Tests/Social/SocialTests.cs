/*
 * Checks the friend list and its screens without a server: comparing versions, sorting friends,
 * trimming requests, keeping a stored name, fitting texts and scrolling a chat. The constructor
 * loads the player data. Tests that need data put it straight into SocialManager and then call the
 * method or open the panel in question. Those that involve panels or remote players call
 * Startup.Run first.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class SocialTests : IDisposable
{
    private readonly GameScene _scene = new();

    public SocialTests() => _scene.Finish(VEPlayerData.LoadPlayerData());

    public void Dispose() => _scene.Dispose();

    /// <summary>
    /// A greater number counts as new and a smaller one as old. "1000_TMP" begins with a great
    /// number but isn't one, so it is old, just like an empty or missing version.
    /// </summary>
    [Theory]
    [InlineData("own", "now")]
    [InlineData("1000.0", "new")]
    [InlineData("7.7", "old")]
    [InlineData("1000_TMP", "old")]
    [InlineData("", "old")]
    [InlineData(null, "old")]
    public void OnlyEqualVersionsMeet(string? version, string expected)
    {
        var status = new SocialFriendStatus();
        SocialManager.HandleFriendNetworkVersion(status, version == "own" ? NetworksManager.NETWORK_VERSION : version);
        // Comparing the three flags together also proves that no second one is set.
        Assert.Equal(
            (expected == "now", expected == "new", expected == "old"),
            (status.is_now_version, status.is_new_version, status.is_old_version));
    }

    [Fact]
    public void FriendsInRoomsComeFirstAndThenThoseOnline()
    {
        // The friend who is away has the latest time but still comes last: a room beats being
        // online, and that beats the time. Times decide within a group, so 8 days ago comes before
        // 9.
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

    /// <summary>
    /// The limit is 60, but it removes only answered requests. Of 61 with one pending, number 60
    /// goes. Of 100 with 70 pending, the 30 answered ones go and 70 stay, although that is above
    /// the limit. Exactly 60 lose nothing.
    /// </summary>
    [Theory]
    [InlineData(61, 1, 60)]
    [InlineData(100, 70, 70)]
    [InlineData(60, 0, 60)]
    public void TooManyRequestsLoseTheOldestWithAResponse(int count, int pending, int left)
    {
        var requests = SocialManager.Data.friend_requests;
        for (var i = 0; i < count; i++)
            requests.Add(new SocialFriendRequest { id = $"{i}", status = i < pending ? SocialFriendRequest.Pending : 1 });
        // The player's own request is answered and last in the list, yet it stays and doesn't
        // count towards the limit.
        requests.Add(new SocialFriendRequest { id = "sent", local_request = true, status = 1 });

        SocialManager.TrimFriendRequests();

        Assert.Equal([.. Enumerable.Range(0, left).Select(i => $"{i}"), "sent"], requests.Select(request => request.id));
    }

    /// <summary>The state of a member can arrive before the profile.</summary>
    [Fact]
    public void AFriendWhoseProfileIsMissingKeepsTheStoredName()
    {
        Startup.Run();
        SocialManager.Data.friends.Add(new SocialFriend { id = "pal", name = "Pal" });

        PlayersManager.OnRemotePlayerConnected("pal", new NetworkMsgPlayerData(), null);
        PlayersManager.OnRemotePlayerDisconnected("pal");

        Assert.Equal("Pal", SocialManager.GetFriend("pal")!.name);
        // Without a profile, neither the arrival nor the departure may write a system message.
        Assert.Equal(0, PanelHUD.Instance.messages.GetMessages(MsgCategory.System).count);
    }

    [Fact]
    public void EveryTextHasRoomInEveryLanguage()
    {
        Startup.Run();
        var friend = new SocialFriend { id = "pal", name = "Pal", qrv_id = "101002" };
        SocialManager.Data.friends.Add(friend);
        // Numbers 0 to 2 are the player's own requests and 3 to 5 come from others. The remainder
        // by 3 gives both groups the states 0, 1 and 2, so both lists show each state.
        for (var i = 0; i < 6; i++)
        {
            SocialManager.Data.friend_requests.Add(
                new SocialFriendRequest { id = "pal", name = "Pal", qrv_id = "101002", local_request = i < 3, status = i % 3 });
        }
        Action[] screens =
        [
            () => PanelsManager.ShowUIPanel<PanelSocial>(), () => PanelSocialRequests.Open(local: true),
            () => PanelSocialRequests.Open(local: false), PanelSocialFind.Open,
            () => PanelSocialFindMessage.Open(new SocialPlayerProfile()), () => PanelSocialFriendOptions.Open(friend),
            () => PanelSocialFriendChat.Open(friend), () => PanelsManager.ShowUIPanel<PanelPopupFriends>(),
            () => PanelsManager.ShowUIPanel<PanelRequestFriend>(),
        ];
        foreach (var language in VELocalization.Languages.Reverse())
        {
            VELocalization.Language = language;
            foreach (var open in screens)
            {
                // Hiding the panels first makes each screen open anew under the language just set.
                PanelsManager.HideAllUIPanels();
                open();
                _scene.Run(0.5);
                HudGround.AssertTextsFit();
            }
        }
    }

    [Fact]
    public void AChatOfAnyLengthScrollsWithoutGaps()
    {
        Startup.Run();
        var friend = new SocialFriend { id = "pal", name = "Pal" };
        for (var i = 0; i < 200; i++)
        {
            // The lengths vary to give rows of different heights. For i = 1, 37 letters become
            // five times "Words " and "aa", which is 32 characters; for i = 0 the text is empty.
            var text = new string('a', i * 37 % 500).Replace("aaaaaaa", "Words ");
            SocialManager.LoadFriendMessage("pal").messages.Add(new SocialFriendMessage { from_friend = i % 3 > 0, message = text });
        }
        PanelSocialFriendChat.Open(friend);
        var view = PanelsManager.GetUIPanel<PanelSocialFriendChat>().GameObject.GetComponentsBelow<ScrollView>().Single();
        // This set of rows is taken once and reused for the 200 messages, so RealDataIndex tells
        // which message a row shows at the moment.
        var rows = view.GameObject.GetComponentsBelow<PanelSocialFriendChatCell>().ToArray();
        _scene.Run(1);
        _scene.RunFrame(() => Input.PointerMoved(new Vector2(0, 60), Vector2.Zero));

        // Turning by 3 leads up to message 199 at the top, and turning by -3 leads back down to
        // message 0.
        foreach (var (step, end) in ((float, int)[])[(3, 199), (-3, 0)])
        {
            // The end is reached when the scroll position is at its limit, 0 at the top or 1 at
            // the bottom, and a row also shows the last message in that direction.
            for (var turns = 0; view.Share != (end == 0 ? 1 : 0) || rows.All(row => row.RealDataIndex != end); turns++)
            {
                // Stops a list that is stuck from looping for ever.
                Assert.True(turns < 2000, $"It does not reach message {end}.");
                _scene.TurnWheel(step);
                AssertNoGaps();
            }
        }

        void AssertNoGaps()
        {
            // Heights grow upwards, so descending order by Top lists the rows as they are seen
            // from top to bottom.
            var ordered = rows.OrderByDescending(row => row.Top).ToArray();
            // Going down, the message number falls by one and the next row starts exactly 16 below
            // the one above it. Message 12, for example, is followed by 11.
            foreach (var (upper, lower) in ordered.Zip(ordered.Skip(1)))
                Assert.Equal((upper.RealDataIndex - 1, upper.Bottom - 16), (lower.RealDataIndex, lower.Top));
            // The rows must cover the visible area. Space may remain above message 199 or below
            // message 0, because nothing follows there.
            var visible = view.GameObject.GetComponent<WidgetPanel>()!.Clip!.Value;
            Assert.True(ordered[0].Top >= visible.Top || ordered[0].RealDataIndex == 199);
            Assert.True(ordered[^1].Bottom <= visible.Y || ordered[^1].RealDataIndex == 0);
        }
    }
}
