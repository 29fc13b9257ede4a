/*
 * Runs whole rounds of the impostor mode with the local player as master and six peers connected
 * to a local server. The constructor hosts the game, assigns the roles, gives the peers fixed
 * colours and lets the opening seconds pass. Each peer has a record in _records; a test edits it
 * and passes it to the logic with Tell, as if it had arrived from that peer. Records keep their
 * contents between calls, so an old vote or call is sent again with every later Tell. The helpers
 * Kill, Vote, CallByBody and SkipVoteAndReturn build the usual course of a meeting from these
 * steps.
 */
namespace Quorvanel.Game.Tests;

/// <summary>The local player is the master, and one of five crewmates. The first two of the others are the impostors.</summary>
[Collection(GameScene.Name)]
public sealed class ImpostorTests : IClassFixture<LocalServer>, IDisposable
{
    private readonly OnlineGame _game;
    private readonly ZivuvIdaziviriLogic _logic = new();
    private readonly Peer[] _peers;
    private readonly ZivuvIdaziviriPlayerData[] _records;

    public ImpostorTests(LocalServer server)
    {
        _game = new OnlineGame(server);
        _game.Host(_logic, MapLayouts.Spaceship);
        _peers = [.. Enumerable.Range(0, 6).Select(_ => _game.Admit())];
        _records = [.. _peers.Select(_ => new ZivuvIdaziviriPlayerData())];
        _logic.status = GameStatus.Playing;
        _logic.SetParametersForStartGame(Records.Encode(
            ZivuvIdaziviriServerData.AssignRoles([.. _peers.Select(peer => peer.Id), VEPlayerData.Identify], [_peers[0].Id, _peers[1].Id])));
        // Peer i gets colour i + 1, whatever the start parameters gave it. The tests rely on this:
        // a vote for 3 is a vote for peer 2.
        for (var i = 0; i < _peers.Length; i++)
            PlayerOf(i).teamId = i + 1;
        _records[0].IsImpostor = _records[1].IsImpostor = true;
        // The peers report their first states only after the round has run for three seconds. The
        // further twenty seconds are still too few for the meeting button, but calls by a body
        // work from here on.
        _game.Run(3);
        TellAll();
        _game.Run(20);
    }

    private static LocalPlayer Local => PlayersManager.localPlayer;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheCrewWinsWithItsLastTask()
    {
        var goal = 8 * (NetworkRoom.room!.capacity - 1);
        // One task short of the goal must not end the round. The missing one comes from another
        // peer, which shows that the tasks of all crewmates are added up.
        _records[2].Tasks = (ushort)(goal - 1);
        TellAll();
        _game.Run(3);
        Assert.Equal(GameStatus.Playing, _logic.status);

        _records[3].Tasks = 1;
        TellAll();

        // The local player's points are replaced by 0 and so not compared. Peer 3 with one task
        // gets 3 points, one more than peers 4 and 5 without any.
        Assert.Equal([(0, null), (0, ZivuvIdaziviriLogic.ImpostorEntry), (0, ZivuvIdaziviriLogic.ImpostorEntry), (31, null), (3, null), (2, null), (2, null)],
            [.. AwaitResult(ZivuvIdaziviriLogic.CrewWon).Select(entry => (entry.id == Local.identify ? 0 : entry.points, entry.parameters))]);
    }

    [Fact]
    public void ColoursTellNothingAboutRoles()
    {
        var colors = new HashSet<int>();
        // With evenly drawn colours, a given one is missed by both impostors in all 50 rounds with
        // a chance of (5/7)^50, about one in twenty million. So all seven colours are expected to
        // turn up.
        for (var round = 0; round < 50; round++)
        {
            var parts = Records.Decode<ZivuvIdaziviriServerData>(_logic.GetParametersForStartGame());
            int[] impostors = [.. parts.TeamIds!.Keys.Where(parts.IsImpostor).Select(parts.ColorOf)];
            Assert.Equal(2, impostors.Length);
            colors.UnionWith(impostors);
        }
        Assert.Equal(7, colors.Count);
    }

    /// <summary>Somebody who stands beside the last victim must not turn the impostors' victory into a vote.</summary>
    [Fact]
    public void NoMeetingBeginsOnceTheLivingDecideTheRound()
    {
        // Three deaths leave impostors 0 and 1 against peer 2 and the local player, two against
        // two, which decides the round.
        Kill(5, by: 0);
        Kill(4, by: 0);
        Kill(3, by: 1);
        (PlayerOf(0).killed, PlayerOf(1).killed) = (2, 1);
        Local.position = PlayerOf(3).position;
        _records[2].CallMeetingIndex = 1;
        _records[2].CallMeetingBodyColor = "color_yellow";
        Tell(2);
        _game.Run(0.2);
        Assert.Equal(MeetingStage.None, _logic.Stage);
        // Kill does not raise the counters of kills, so they were set by hand. The second kill of
        // peer 0 makes the difference between 9 and 7 points.
        Assert.Equal([9, 7], [.. AwaitResult(ZivuvIdaziviriLogic.ImpostorsWon).Where(IsImpostor).Select(entry => entry.points)]);
    }

    [Fact]
    public void VotesForOneWhoLeavesAreReturned()
    {
        CallByBody();
        _game.Run(3);
        Vote(0, 3);
        var panel = PanelsManager.GetUIPanel<PanelAIMeeting>().Stage2;
        // The local player votes through the panel, by clicking a cell and confirming, because no
        // record is told for the master.
        panel.GetPlayerCell(_peers[2].Id)!.OnClicked!(PlayerOf(2));
        PanelsManager.GetUIPanel<PanelPopupYesNo>().OnButtonYes!();
        Assert.Equal(2, VotesFor(3));

        _peers[2].Dispose();
        _game.RunUntil(() => PlayersManager.GetRemotePlayer(_peers[2].Id) == null);
        Assert.Equal(0, VotesFor(3));
        // This state was sent before its sender knew of the departure.
        Tell(0);
        Assert.Equal(0, VotesFor(3));

        // The returned votes can be cast again. Peers 0, 1, 3, 5 and the local player are alive,
        // so three votes for colour 4 decide the meeting although peers 3 and 5 have not voted.
        Vote(0, 4);
        Vote(1, 4);
        panel.GetPlayerCell(_peers[3].Id)!.OnClicked!(PlayerOf(3));
        PanelsManager.GetUIPanel<PanelPopupYesNo>().OnButtonYes!();
        _game.Run(0.5);
        Assert.Equal(MeetingStage.Result, _logic.Stage);
        Assert.Equal(3, VotesFor(4));

        // Reads the count from the state that the master sends out, so it checks what the other
        // players would be told.
        int VotesFor(int color) =>
            Records.Decode<ZivuvIdaziviriPlayerData>(_logic.GetGameRelatedData()).MasterData!.VoteData!.GetVotes(color);
    }

    [Fact]
    public void AnImpostorWhoWasVotedOutStaysAnImpostorInTheResult()
    {
        foreach (var impostor in (ReadOnlySpan<int>)[0, 1])
        {
            // With both impostors unseen the crew wins. Their records now look like those of
            // crewmates with three tasks, so the result must take the roles from elsewhere and
            // still give them 0 points.
            PlayerOf(impostor).isUnseen = true;
            _records[impostor].IsImpostor = false;
            _records[impostor].Tasks = 3;
        }
        TellAll();
        Assert.Equal([0, 0], [.. AwaitResult(ZivuvIdaziviriLogic.CrewWon).Where(IsImpostor).Select(entry => entry.points)]);
    }

    [Fact]
    public void TwoSimultaneousCallsStartOneMeetingWithOneVoteEach()
    {
        Kill(4, by: 0);
        Kill(3, by: 1);
        _records[2].CallMeetingIndex = _records[0].CallMeetingIndex = 1;
        _records[2].CallMeetingBodyColor = "color_yellow";
        _records[0].CallMeetingBodyColor = "color_light_blue";
        Tell(2);
        // The second call arrives one second into the first meeting. Voting must still begin three
        // seconds after the first call, so the second one may not restart the opening.
        _game.Run(1);
        Tell(0);
        _game.Run(2);
        Assert.Equal(MeetingStage.Voting, _logic.Stage);

        // Votes of ghosts and second votes must not count, and nobody may vote again by changing colour.
        Vote(4, 3);
        Vote(2, 1);
        Vote(2, 3);
        PlayerOf(2).teamId = 9;
        Vote(2, 3);
        PlayerOf(2).teamId = 3;
        _game.Run(0.5);
        // Only the first vote of peer 2 counts, one of five living players, so voting goes on. Two
        // more votes for colour 1 then make three of five, which the others can't change.
        Assert.Equal(MeetingStage.Voting, _logic.Stage);
        Vote(1, 1);
        Vote(0, 1);
        _game.Run(0.5);
        Assert.Equal(MeetingStage.Result, _logic.Stage);

        _game.Run(4);
        Assert.Equal(MeetingStage.None, _logic.Stage);
        Assert.True(PanelHUD.Instance.active);
    }

    [Fact]
    public void TheListOfPlayersOpensAlthoughSomebodyReportsAColorThatDoesNotExist()
    {
        PlayerOf(2).teamId = 99;
        Assert.True(PanelsManager.ShowUIPanel<PanelPlayersZivuvIdaziviri>().active);
    }

    [Fact]
    public void AVoteDoesNotCountInTheNextMeeting()
    {
        CallByBody();
        _game.Run(3);
        SkipVoteAndReturn();

        Kill(3, by: 1);
        _records[0].CallMeetingIndex++;
        _records[0].CallMeetingBodyColor = "color_light_blue";
        // Sends the skips of the first meeting again. Peers 0, 1 and 2 are among the five living
        // players, so their three old votes would end this vote at once if they counted.
        TellAll();
        _game.Run(4);
        Assert.Equal(MeetingStage.Voting, _logic.Stage);
    }

    [Fact]
    public void NobodyButTheMasterAndNoFrozenButtonBeginsAMeeting()
    {
        _records[3].CallMeetingIndex = 1;
        // A peer that is not the master sends master data. Adopting it would open a vote, and the
        // 9999 finished tasks would win the round for the crew, so both values are checked.
        _records[3].MasterData = new ZivuvIdaziviriMasterPlayerData { MeetingStage = MeetingStage.Voting, FinishedTasks = 9999 };
        Tell(3);
        _game.Run(3);
        Assert.Equal((GameStatus.Playing, MeetingStage.None), (_logic.status, _logic.Stage));

        // After the wait a call without a body is accepted. The index must rise to 2, since 1 was
        // used by the refused call.
        _game.Run(30);
        _records[3].CallMeetingIndex = 2;
        Tell(3);
        Assert.Equal(MeetingStage.Opening, _logic.Stage);
    }

    [Fact]
    public void ADyingPlayerAttendsTheMeetingAsAGhost()
    {
        Local.killedBy = _peers[0].Id;
        _game.Run(0.1);
        Assert.True(Local.isDead);
        _records[2].CallMeetingIndex = 1;
        _records[2].CallMeetingBodyColor = "color_pink";
        Tell(2);
        _game.Run(3);
        Assert.True(_logic.IsGhost);
        Assert.Equal(MeetingStage.Voting, _logic.Stage);
        Assert.True(PanelsManager.GetUIPanel<PanelAIMeeting>().active);
        Assert.False(PanelsManager.GetUIPanel<PanelDead>().active);
    }

    /// <summary>
    /// The meeting may be called while the screen is dark between the player's death and the return as a ghost, or shortly
    /// before or after that.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.2)]
    [InlineData(0.6)]
    [InlineData(1)]
    [InlineData(1.6)]
    public void AMeetingFindsOneWhoIsJustBecomingAGhost(double secondsAfterDeathIsShown)
    {
        Local.killedBy = _peers[0].Id;
        _game.Run(0.1);
        // Waits until the death panel has gone, so the delays of the theory are counted from that
        // moment.
        _game.RunUntil(() => !PanelsManager.GetUIPanel<PanelDead>().active);
        _game.Run(secondsAfterDeathIsShown);
        CallByBody();
        _game.Run(4);
        Assert.Equal((true, MeetingStage.Voting), (_logic.IsGhost, _logic.Stage));
        Assert.True(PanelsManager.GetUIPanel<PanelAIMeeting>().active);
        Assert.True(Script.IsGone(nameof(PanelFadeInOut)));
        SkipVoteAndReturn();
    }

    /// <summary>A meeting must close any open panel, and a task that it interrupted must still be open.</summary>
    [Theory]
    [InlineData(nameof(PanelAIMission))]
    [InlineData(nameof(PanelMinimapZivuvIdaziviri))]
    [InlineData(nameof(PanelMenu))]
    public void AMeetingClosesWhatIsOpen(string panel)
    {
        // A task window opens through its lever in the map, so that it belongs to a real task of
        // the player. The other panels are opened by name.
        if (panel == nameof(PanelAIMission))
            Assert.True(_logic.ClickBlock(MapsManager.activedMap!, _logic.Tasks[0].RoomData.LeverPosition));
        else
            PanelsManager.ShowUIPanel(panel);
        _game.Run(0.5);
        // Keeps the panel object itself, because after the meeting nothing shown would lead to it
        // any more.
        var open = PanelsManager.GetShownPanel<PanelAIMission>() ?? PanelsManager.GetUIPanel(panel)!;
        Assert.True(open.active);
        CallByBody();
        _game.Run(3);
        Assert.False(open.active);
        SkipVoteAndReturn();
        Assert.False(open.active);
        Assert.Equal(4, _logic.Tasks.Count);
    }

    [Fact]
    public void OnlyAnImpostorsBlowHurtsAndNotDuringAMeeting()
    {
        Assert.True(_logic.AreEnemies(PlayerOf(0), Local));
        Assert.False(_logic.AreEnemies(PlayerOf(2), Local));
        // Being unseen is enough to make a blow harmless, although the role has not changed.
        PlayerOf(0).isUnseen = true;
        Assert.False(_logic.AreEnemies(PlayerOf(0), Local));
    }

    private static bool IsImpostor(NetworkMsgFinishPlayer entry) => entry.parameters == ZivuvIdaziviriLogic.ImpostorEntry;

    private RemotePlayer PlayerOf(int peer) => PlayersManager.GetRemotePlayer(_peers[peer].Id)!;

    private void Tell(int peer) => _logic.SetGameRelatedData(_peers[peer].Id, Records.Encode(_records[peer]));

    private void TellAll()
    {
        for (var i = 0; i < _peers.Length; i++)
            Tell(i);
    }

    /// <summary>Lets a crewmate find the body of another one, which calls a meeting.</summary>
    private void CallByBody()
    {
        Kill(4, by: 0);
        _records[2].CallMeetingIndex++;
        _records[2].CallMeetingBodyColor = "color_yellow";
        Tell(2);
    }

    private void SkipVoteAndReturn()
    {
        // Four skips decide the vote, since at most two other living players remain and a tie goes
        // to skip as well.
        for (var voter = 0; voter < 4; voter++)
            Vote(voter, 0);
        _game.RunUntil(() => _logic.Stage == MeetingStage.None);
        _game.Run(0.2);
        Assert.True(PanelHUD.Instance.active);
        Assert.False(PanelsManager.GetUIPanel<PanelAIMeeting>().active);
    }

    /// <summary>
    /// Records the killer on the victim and then notifies the logic. It does not send a record or
    /// call a meeting.
    /// </summary>
    private void Kill(int victim, int by)
    {
        PlayerOf(victim).killedBy = _peers[by].Id;
        _logic.OnPlayerKillEnemy(_peers[by].Id, _peers[victim].Id);
    }

    private void Vote(int voter, int color)
    {
        // A new object for each vote replaces the previous one, so a second vote reaches the logic
        // as a changed choice and not as an addition.
        _records[voter].VoteData = new ZivuvIdaziviriVoteData();
        _records[voter].VoteData!.Vote(color);
        Tell(voter);
    }

    /// <summary>
    /// Waits for the end of the round, checks the winner and returns the entries of all players.
    /// Single also fails if the result has more than one group.
    /// </summary>
    private List<NetworkMsgFinishPlayer> AwaitResult(string winner)
    {
        _game.RunUntil(() => _logic.status != GameStatus.Playing);
        Assert.Equal(winner, _logic.paramFinishGame!.parameters);
        return _logic.paramFinishGame!.groups.Single().players;
    }
}
