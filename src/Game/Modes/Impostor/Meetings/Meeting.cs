namespace Quorvanel;

/// <summary>The state of a meeting on the local player's machine: the banner, the vote, and its result.</summary>
public sealed class Meeting
{
    public const float VotingSeconds = 150;

    /// <summary>The time for which the banner stands still, and the duration of its exit animation.</summary>
    public const float BannerSeconds = 2, BannerLeavesSeconds = 0.6f;

    /// <summary>The time for each of the three lines of the result to appear.</summary>
    public const float ResultLineSeconds = 1.25f;

    /// <summary>
    /// The timeout in seconds for a meeting that the master does not confirm. States that the master has sent
    /// before it received the call still report no meeting.
    /// </summary>
    private const float UnconfirmedSeconds = 2;

    /// <summary>
    /// The minimum time in seconds between two voice messages of a player. The cooldown of the button is longer.
    /// </summary>
    private const float MinVoicePause = 3;

    private readonly Dictionary<string, float> _voiceTimes = [];
    private float _age;
    private bool _isConfirmed;

    public MeetingStage Stage { get; private set; } = MeetingStage.Opening;

    /// <summary>The time since the start of the stage, in seconds.</summary>
    public float StageSeconds { get; private set; }

    /// <summary>The time that is left for the vote, in seconds. At zero the master ends the vote.</summary>
    public float VotingTimeRemaining { get; private set; } = VotingSeconds;

    /// <summary>Whether the meeting has ended for the local player.</summary>
    public bool IsOver => Stage == MeetingStage.None;

    /// <summary>The local player's vote.</summary>
    public ZivuvIdaziviriVoteData VotedData { get; } = new();

    /// <summary>All votes that are known on this machine.</summary>
    public ZivuvIdaziviriVoteDataMaster VotedDataMaster { get; private set; } = new();

    /// <summary>The line that the local player has written. Reading it resets it, so that it is sent only once.</summary>
    public string? ChatMessage
    {
        get
        {
            var line = field;
            field = null;
            return line;
        }
        set => field = value;
    }

    /// <summary>Raised when another player has written a line. The parameters are the player's id and the line.</summary>
    public event Action<string, string>? ChatReceived;

    /// <summary>
    /// Raised when a voice message starts to play. The parameters are the player's id and its length in seconds.
    /// </summary>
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

    /// <summary>Casts the local player's vote.</summary>
    /// <param name="votedColor">The colour of the player to vote out; 0 to skip.</param>
    public void Vote(int ownColor, int votedColor)
    {
        VotedData.Vote(votedColor);
        VotedDataMaster.Vote(ownColor, votedColor);
    }

    /// <summary>Applies the master's stage, clock and votes.</summary>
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
        // The master may not have received the local player's vote yet.
        if (VotedData.IsVoted)
            votes.Vote(ownColor, VotedData.VotedPlayerTeamId);
    }

    /// <summary>
    /// Returns whether to download a player's next voice message. Messages are large, so they are limited per player.
    /// </summary>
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
