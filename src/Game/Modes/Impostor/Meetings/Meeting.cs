namespace Quorvanel;

/// <summary>A meeting as the local player goes through it: a banner, the vote, and its result.</summary>
public sealed class Meeting
{
    public const float VotingSeconds = 150;

    /// <summary>For how long the banner stands still, and how long it takes to leave.</summary>
    public const float BannerSeconds = 2, BannerLeavesSeconds = 0.6f;

    /// <summary>Each of the three lines of the result takes its time to appear.</summary>
    public const float ResultLineSeconds = 1.25f;

    /// <summary>
    /// How long a meeting lasts that the master does not confirm. What the master sends before the call arrives says that
    /// there is none.
    /// </summary>
    private const float UnconfirmedSeconds = 2;

    /// <summary>The button for voice messages rests longer than this after each.</summary>
    private const float MinVoicePause = 3;

    private readonly Dictionary<string, float> _voiceTimes = [];
    private float _age;
    private bool _isConfirmed;
    private string? _chatMessage;

    public MeetingStage Stage { get; private set; } = MeetingStage.Opening;

    /// <summary>Since the stage has begun.</summary>
    public float StageSeconds { get; private set; }

    /// <summary>Below zero the master ends the vote.</summary>
    public float VotingTimeRemaining { get; private set; } = VotingSeconds;

    /// <summary>Whether the local player may go back to the game.</summary>
    public bool IsOver => Stage == MeetingStage.None;

    /// <summary>What the local player has decided.</summary>
    public ZivuvIdaziviriVoteData VotedData { get; } = new();

    /// <summary>All votes, as far as they are known here.</summary>
    public ZivuvIdaziviriVoteDataMaster VotedDataMaster { get; private set; } = new();

    /// <summary>A line that the local player has written. Reading takes it away, so that it is sent once.</summary>
    public string? ChatMessage
    {
        get
        {
            var line = _chatMessage;
            _chatMessage = null;
            return line;
        }
        set => _chatMessage = value;
    }

    /// <summary>Another player has said something.</summary>
    public event Action<string, string>? ChatReceived;

    /// <summary>Another player is heard for some seconds.</summary>
    public event Action<string, float>? VoiceReceived;

    public void Update(float seconds)
    {
        _age += seconds;
        StageSeconds += seconds;
        if (Stage == MeetingStage.Voting)
            VotingTimeRemaining -= seconds;
        if (Stage == MeetingStage.Opening && StageSeconds > BannerSeconds + BannerLeavesSeconds)
            Enter(MeetingStage.Voting);
        else if (Stage == MeetingStage.Voting && VotedDataMaster.IsVoteFinished)
            Enter(MeetingStage.Result);
        else if (Stage == MeetingStage.Result && StageSeconds > 3 * ResultLineSeconds)
            Enter(MeetingStage.None);
    }

    /// <summary>Votes as the local player.</summary>
    /// <param name="votedColor">0 to skip.</param>
    public void Vote(int ownColor, int votedColor)
    {
        VotedData.Vote(votedColor);
        VotedDataMaster.Vote(ownColor, votedColor);
    }

    /// <summary>Follows the stage, clock and votes of the master.</summary>
    public void FollowMaster(ZivuvIdaziviriMasterPlayerData masters, int ownColor)
    {
        _isConfirmed |= masters.MeetingStage is MeetingStage.Opening or MeetingStage.Voting;
        if (masters.MeetingStage == MeetingStage.None && Stage != MeetingStage.Result && (_isConfirmed || _age > UnconfirmedSeconds))
            Enter(MeetingStage.None);
        if (!_isConfirmed)
            return;
        if (masters.MeetingStage == MeetingStage.Voting && Stage == MeetingStage.Voting)
            VotingTimeRemaining = masters.MeetingTimeRemains;
        if (masters.VoteData is not { } votes)
            return;
        VotedDataMaster = votes;
        // The master has not heard of the own vote yet.
        if (VotedData.IsVoted)
            votes.Vote(ownColor, VotedData.VotedPlayerTeamId);
    }

    /// <summary>Returns whether a player's next voice message is to be fetched, which is large and heard by all.</summary>
    public bool AdmitVoice(string playerId)
    {
        if (_voiceTimes.TryGetValue(playerId, out var last) && _age - last < MinVoicePause)
            return false;
        _voiceTimes[playerId] = _age;
        return true;
    }

    public void ShowChat(string playerId, string line) => ChatReceived?.Invoke(playerId, line);

    public void ShowVoice(string playerId, float seconds) => VoiceReceived?.Invoke(playerId, seconds);

    private void Enter(MeetingStage stage)
    {
        Stage = stage;
        StageSeconds = 0;
    }
}
