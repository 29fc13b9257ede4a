namespace Quorvanel;

/// <content>
/// Meetings. They have no messages of their own: members report them
/// in their states, and the master's state is authoritative.
/// </content>
public sealed partial class ZivuvIdaziviriLogic
{
    /// <summary>The maximum distance in blocks from which a crewmate can report a body.</summary>
    private const float ReportDistance = 3;

    /// <summary>The maximum time in seconds by which another member's emergency button can be ready before this one's.</summary>
    private const float ButtonTolerance = 1;

    /// <summary>The delay in seconds before a dead player becomes a ghost, so that the others receive the death first.</summary>
    private const double DeathSentSeconds = 0.5;

    private const int MaxChatLength = 256;

    /// <summary>The last processed record of each member, with which the counters of the next one are compared.</summary>
    private readonly Dictionary<string, ZivuvIdaziviriPlayerData> _lastRecords = [];

    private Meeting? _meeting;

    /// <summary>Whether a player is alive, and so can vote and be voted out.</summary>
    internal static bool IsLiving(PlayerBase player) => player is { IsAlive: true, teamId: > 0 and <= ZivuvIdaziviriServerData.Colors };

    /// <summary>Calls a meeting with the emergency button, if its cooldown is over.</summary>
    public void OnClickEmergencyMeeting()
    {
        if (_masterData.MeetingButtonTimeRemains > 0)
        {
            PanelPopupOk.Refuse(VELocalization.Get("btn_error_time", (int)_masterData.MeetingButtonTimeRemains));
            return;
        }
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        LocalCallEmergencyMeeting(null);
    }

    /// <summary>
    /// Called when the local player has uploaded a voice message. The others download it when they receive the new counter.
    /// </summary>
    public void OnSendVoiceMessage() => _localData.VoiceMessageIndex++;

    public override byte[]? GetGameRelatedData()
    {
        if (status != GameStatus.Playing)
            return null;
        _localData.VoteData = _meeting?.VotedData;
        _localData.VoteData?.ChatMessage = _meeting!.ChatMessage;
        _localData.MasterData = NetworkRoom.IsMasterClient ? _masterData : null;
        if (_localData.MasterData is { } masters)
        {
            masters.MeetingStage = _meeting?.Stage ?? MeetingStage.None;
            masters.MeetingTimeRemains = _meeting?.VotingTimeRemaining ?? 0;
            masters.VoteData = _meeting?.VotedDataMaster;
        }
        return base.GetGameRelatedData();
    }

    protected override void OnRecordReceived(string playerId, ZivuvIdaziviriPlayerData record)
    {
        if (!_hasArrived || PlayersManager.GetRemotePlayer(playerId) is not { } sender)
            return;
        // The first record of a round only sets the start values of the counters.
        if (_lastRecords.TryGetValue(playerId, out var earlier))
            FollowCounters(sender, earlier, record);
        _lastRecords[playerId] = record;
        if (_meeting != null && record.VoteData is { } vote && IsLiving(sender))
            TakeVote(_meeting, playerId, vote);
        if (playerId == NetworkRoom.MasterClientId && record.MasterData is { } masters)
            FollowMaster(masters);
    }

    private void FollowCounters(RemotePlayer sender, ZivuvIdaziviriPlayerData earlier, ZivuvIdaziviriPlayerData record)
    {
        if (record.CallMeetingIndex > earlier.CallMeetingIndex)
            HandleCall(record.CallMeetingBodyColor);
        if (record.VoiceMessageIndex > earlier.VoiceMessageIndex && _meeting is { } meeting && IsLiving(sender)
            && meeting.AdmitVoice(sender.identify!))
        {
            VEAudioPlayer.instance?.ReceiveVoiceMessage(sender.identify!, length => meeting.ShowVoice(sender.identify!, length));
        }
        if (NetworkRoom.IsMasterClient && record.Tasks > earlier.Tasks)
            _masterData.FinishedTasks = ushort.CreateSaturating(_masterData.FinishedTasks + record.Tasks - earlier.Tasks);
    }

    /// <summary>Handles another member's call for a meeting. During a meeting, it only removes the reported body.</summary>
    private void HandleCall(string? bodyColor)
    {
        var isAllowed = bodyColor == null ? _masterData.MeetingButtonTimeRemains < ButtonTolerance : _bodies.Hide(bodyColor);
        if (isAllowed && _meeting == null && Winner == null)
            EnterEmergencyMeeting();
    }

    private void TakeVote(Meeting meeting, string playerId, ZivuvIdaziviriVoteData vote)
    {
        if (!string.IsNullOrWhiteSpace(vote.ChatMessage))
        {
            var line = vote.ChatMessage.Length > MaxChatLength ? vote.ChatMessage[..MaxChatLength] : vote.ChatMessage;
            meeting.ShowChat(playerId, VEWordFilter.FilterWord(line)!);
        }
        // While a meeting opens, members who are late still send their votes of the previous one.
        var mayVote = meeting.Stage == MeetingStage.Voting && Parts.TakesPart(playerId);
        var isForSomebody = vote.VotedPlayerTeamId == 0 || LivingColors().Contains(vote.VotedPlayerTeamId);
        if (NetworkRoom.IsMasterClient && vote.IsVoted && mayVote && isForSomebody)
            meeting.VotedDataMaster.Vote(Parts.ColorOf(playerId), vote.VotedPlayerTeamId);
    }

    /// <summary>Returns the votes against a player who has left to those who gave them.</summary>
    private void ReturnVotes(int color)
    {
        if (color == 0 || _meeting is not { Stage: MeetingStage.Voting } meeting)
            return;
        var voters = _playerDatas.Where(entry => entry.Value.VoteData?.IsFor(color) == true);
        meeting.VotedDataMaster.Return(color, voters.Select(entry => Parts.ColorOf(entry.Key)));
        if (meeting.VotedData.IsFor(color))
            meeting.VotedData.IsVoted = false;
    }

    private void FollowMaster(ZivuvIdaziviriMasterPlayerData masters)
    {
        _masterData = masters;
        if (_meeting == null && masters.MeetingStage is MeetingStage.Opening or MeetingStage.Voting)
            EnterEmergencyMeeting();
        _meeting?.FollowMaster(masters, Player.teamId);
    }

    /// <summary>Calls a meeting, unless there is one for any player, or the round is already decided.</summary>
    /// <param name="bodyColor">The colour of the body that the local player has found; null for the emergency button.</param>
    private void LocalCallEmergencyMeeting(string? bodyColor)
    {
        if (_meeting != null || _masterData.MeetingStage != MeetingStage.None || Winner != null)
            return;
        if (bodyColor != null)
            _bodies.Hide(bodyColor);
        _localData.CallMeetingIndex++;
        _localData.CallMeetingBodyColor = bodyColor;
        EnterEmergencyMeeting();
    }

    private void ReportNearbyBody()
    {
        if (!IsImpostor && IsLiving(Player) && _bodies.FindNear(Player.position, ReportDistance) is { } color)
            LocalCallEmergencyMeeting(color);
    }

    private void EnterEmergencyMeeting()
    {
        _masterData.MeetingButtonTimeRemains = ZivuvIdaziviriMasterPlayerData.ButtonFreezeSeconds;
        _meeting = new Meeting();
        _localData.VoteData = _meeting.VotedData;
        // A player who was just killed stays where the body is until the others have received the death.
        if (!Player.IsKilled)
            TakePlaceAtTable(SeatHeight);
        if (IsImpostor)
            Player.RefreshPlayerModelItem(null);
        PanelAIMeeting.Open(_meeting);
    }

    private void AttendMeeting(float passed)
    {
        var meeting = _meeting!;
        if (Player.IsKilled && !Player.isDead)
        {
            Player.OnDead();
            NoteOwnDeath();
        }
        else if (Player.isDead && Time.Real - _deathTime > DeathSentSeconds)
        {
            BecomeGhost();
        }
        meeting.Update(passed);
        if (!meeting.IsOver)
            return;
        _meeting = null;
        if (meeting.VotedDataMaster.ResultPlayerId == VEPlayerData.Identify && meeting.VotedDataMaster.IsVoteFinished)
            Player.killedBy = VEPlayerData.Identify;
        PanelsManager.HideAllUIPanels();
        PanelsManager.ShowUIPanel<PanelHUD>();
    }

    /// <summary>Updates the emergency button and ends votes. Called on the master only.</summary>
    private void UpdateAsMaster(float passed)
    {
        if (_meeting == null)
            _masterData.MeetingButtonTimeRemains = MathF.Max(0, _masterData.MeetingButtonTimeRemains - passed);
        else
            _masterData.MeetingButtonTimeRemains = ZivuvIdaziviriMasterPlayerData.ButtonFreezeSeconds;
        if (_meeting is { Stage: MeetingStage.Voting, VotedDataMaster: { IsVoteFinished: false } votes } meeting
            && (meeting.VotingTimeRemaining <= 0 || votes.IsAllPlayersVoted(LivingColors())))
        {
            CompleteVote(votes);
        }
    }

    private void CompleteVote(ZivuvIdaziviriVoteDataMaster votes)
    {
        var leader = votes.Leader;
        var ejected = leader == 0 ? null : PlayersManager.GetPlayersAny(player => IsLiving(player) && player.teamId == leader);
        GetImpostorsCrewmatesCount(out _, out var impostors);
        votes.ResultPlayerId = ejected?.identify;
        votes.IsVoteCorrect = Parts.IsImpostor(ejected?.identify);
        votes.AliveImpostorsLeft = (byte)(impostors - (votes.IsVoteCorrect ? 1 : 0));
        votes.IsVoteFinished = true;
    }

    private static List<int> LivingColors() => [.. PlayersManager.GetPlayers(IsLiving).Select(player => player.teamId)];
}
