/*
 * Checks the message feed: which rows are seen and for how long, the history, and the line the
 * player types. Messages are added directly or typed after T, and time is advanced by HudGround,
 * so the sums of the Run calls decide which rows have expired. What leaves the player is read with
 * TakeSent, what is seen through Rows. The constructor has already shown a layout with a feed when
 * a test begins.
 */
using static Quorvanel.Game.Tests.HudGround;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class FeedTests : IDisposable
{
    private readonly HudGround _play = new();

    public FeedTests() => _play.Show(MazeRunnerMode.Layout);

    /// <summary>
    /// The newest message comes first. Single also demands that the HUD has exactly one message
    /// area.
    /// </summary>
    private static List<string> Rows => TextsOf(Hud.GameObject.GetComponentsBelow<PanelMsgArea>().Single());

    public void Dispose() => _play.Dispose();

    [Fact]
    public void TheNewestSixAreSeenForSixSecondsAndAllInTheHistory()
    {
        for (var i = 1; i <= 24; i++)
            Hud.messages.AddSystemMessage($"{i}");
        // The system messages are 5.9 seconds old at the first check and 6.1 at the second. The
        // chat message came three seconds later, so it alone is left then.
        _play.Run(3);
        Hud.messages.AddChatMessage("", "25");
        _play.Run(2.9);
        Assert.Equal(["Player: 25", "System: 24", "System: 23", "System: 22", "System: 21", "System: 20"], Rows);
        _play.Run(0.2);
        Assert.Equal(["Player: 25"], Rows);

        _play.Press(Key.H);
        Assert.Empty(SpritesOf(Hud, "Progress1Bg"));
        // Turning towards the newer rows at the newest end must change nothing: the history still
        // starts with message 25.
        _play.Press(Key.PageUp);
        Assert.Equal((12, "Player: 25"), (Rows.Count, Rows[0]));
        // There are 25 messages, so the three turns must end on the oldest and stand there alone.
        for (var turn = 0; turn < 3; turn++)
            _play.Press(Key.PageDown);
        Assert.Equal(["System: 1"], Rows);
        _play.Press(Key.Home);
        Assert.Equal(["Player: 25"], Rows);
        _play.Press(Key.H);
        Assert.Single(SpritesOf(Hud, "Progress1Bg"));
    }

    /// <summary>
    /// While the banner is up, three rows remain, or one if the player is typing. Afterwards there
    /// are six, or twelve in the history.
    /// </summary>
    [Theory]
    [InlineData(Key.None, 3, 6)]
    [InlineData(Key.T, 1, 6)]
    [InlineData(Key.H, 3, 12)]
    public void TheOlderRowsMakeWayForTheBanner(Key opens, int besideBanner, int afterwards)
    {
        Hud.information.ShowInformations("Title", "More");
        if (opens != Key.None)
            _play.Press(opens);
        _play.Run(1);
        for (var i = 0; i < 12; i++)
            Hud.messages.AddSystemMessage($"{i}");
        _play.Run(0.1);
        Assert.Equal(besideBanner, Rows.Count);
        AssertTextsFit();
        // The messages are 5.1 seconds old after this, still within their six seconds, so the full
        // number of rows can return once the banner is gone.
        _play.Run(5);
        Assert.Equal(afterwards, Rows.Count);
    }

    [Fact]
    public void OnlyTheLastThousandAreKept()
    {
        for (var i = 0; i < 1200; i++)
            Hud.messages.AddSystemMessage($"{i}");
        // Of the messages 0 to 1199 the first 200 are dropped, so the list now begins with 200,
        // stored with its colour markup.
        Assert.Equal((1000, "[FFFF55]200[-]"), (_play.Ground.Messages.Count, _play.Ground.Messages[0]));
    }

    [Fact]
    public void WhileThePlayerTypesNoKeyReachesTheGame()
    {
        var place = _play.Player.position;
        // W is already down when typing begins and is not released. The player may drift by 0.2 at
        // most, so opening the line must also end a walk in progress.
        _play.Frame(() => Input.KeyDown(Key.W));
        _play.Press(Key.T);
        _play.Ground.Scene.Type("привет\n世界 [FF0000][b]");
        foreach (var key in (Key[])[Key.Space, Key.F5, Key.D3, Key.H])
            _play.Press(key);
        _play.Run(1);
        // The typed line break shows as a space, and this text ends before the brackets. The
        // message sent below keeps them as typed.
        Assert.Contains("привет 世界 ", TextsOf(Hud.messages));
        Assert.InRange((_play.Player.position - place).Length(), 0, 0.2f);
        Assert.Equal(
            (true, false, false, AngleOfView.FirstPerson),
            (Hud.active, Hud.messages.isShowingHistory, Window.Main.CapturesPointer, _play.Player.Aov));

        _play.Press(Key.Return);
        Assert.Equal("привет 世界 [FF0000][b]", Assert.Single(_play.Ground.TakeSent<NetworkMsgPlayerChat>()).message);
        Assert.True(Window.Main.CapturesPointer);
    }

    [Fact]
    public void APastedPageBecomesOneLine()
    {
        Window.Main.Clipboard = "one\r\ntwo\tthree " + string.Concat(Enumerable.Repeat("😀", 5000));
        _play.Press(Key.T);
        _play.Frame(() => Input.KeyDown(OperatingSystem.IsMacOS() ? Key.LeftGui : Key.LeftCtrl));
        _play.Press(Key.V);
        _play.Press(Key.Return);
        var sent = Assert.Single(_play.Ground.TakeSent<NetworkMsgPlayerChat>()).message;
        // Line breaks and tabs become spaces. The emoji takes two UTF-16 units, and the pattern
        // accepts whole ones only, so the cut must not split a pair.
        Assert.Matches("^one +two three (😀){100,128}$", sent);
    }

    /// <summary>The mask is longer than the word.</summary>
    [Fact]
    public void AFullLineOfMaskedWordsIsNotTooLongForTheOthers()
    {
        _play.Press(Key.T);
        // 85 words of three letters make 255 characters before the mask lengthens them, yet the
        // message sent must pass IsValid.
        _play.Ground.Scene.Type(string.Concat(Enumerable.Repeat("ass", 85)));
        _play.Press(Key.Return);
        Assert.True(Assert.Single(_play.Ground.TakeSent<NetworkMsgPlayerChat>()).IsValid());
    }

    [Fact]
    public void ANewLayoutEndsTheTyping()
    {
        _play.Press(Key.T);
        _play.Ground.Scene.Type("Wait for");
        _play.Show(TNTRunMode.Layout);
        Assert.Equal((false, true, null), (Hud.messages.IsTyping, Window.Main.CapturesPointer, Focus.Current));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFriendRequestWaitsForTheEndOfTheLine(bool isTypingAlready)
    {
        if (isTypingAlready)
            _play.Press(Key.T);
        // The request arrives either during the typing or just before T. Either way the whole line
        // must be sent before the panel is expected.
        new FarPlayer(_play.Ground, "Ann").Do(new NetworkMsgPlayerFriendRequest { request_friend_id = _play.Player.identify });
        _play.Run(0.1);
        if (!isTypingAlready)
            _play.Press(Key.T);
        _play.Ground.Scene.Type("yes");
        _play.Press(Key.Return);
        Assert.Equal("yes", Assert.Single(_play.Ground.TakeSent<NetworkMsgPlayerChat>()).message);
        Assert.NotNull(PanelsManager.GetShownPanel<PanelRequestFriend>());
    }

    /// <summary>
    /// The rows are a line dropped with Escape, one typed while chat is muted, and one typed by a
    /// ghost. Only the ghost gets a notice, which is the single row in the feed.
    /// </summary>
    [Theory]
    [InlineData(Key.Escape, true, false, 0)]
    [InlineData(Key.Return, true, true, 0)]
    [InlineData(Key.Return, false, false, 1)]
    public void ALineIsNotSentWhenItIsDroppedMutedOrForbidden(Key end, bool mayChat, bool isMuted, int notices)
    {
        VEPlayerData.Settings.MuteChat = isMuted;
        _play.Show(mayChat ? MurderMysteryMode.Living : MurderMysteryMode.Ghost);
        _play.Press(Key.T);
        _play.Ground.Scene.Type("It was Ann");
        _play.Press(end);
        Assert.Empty(_play.Ground.TakeSent<NetworkMsgPlayerChat>());
        Assert.Equal((notices, true), (Rows.Count, Hud.controls.HasControl));
    }
}
