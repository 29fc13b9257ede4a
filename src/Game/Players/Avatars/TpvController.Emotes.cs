namespace Quorvanel;

public sealed partial class TpvController
{
    /// <summary>
    /// The time, in seconds, in which a figure that still moves when its emote begins must stop. Other players' figures are shown
    /// with a delay, and are then still on their way.
    /// </summary>
    private const double StoppingTime = 0.8;

    /// <summary>The figure that plays emotes, and replaces the player's usual figure meanwhile.</summary>
    private EmotionModel _emotionMob = null!;

    private bool _isEmotionLooped;

    /// <summary>The game time from which on movement ends the emote.</summary>
    private double _standingTime;

    /// <summary>Raised when an emote has ended in a way that the other members of the room can't detect themselves.</summary>
    public event Action? EmotionCancelled;

    /// <summary>The id of the emote that is playing, or null if there is none.</summary>
    public int? PlayingEmotion => _emotionMob is { active: true } ? _emotionMob.GetAnimationId() : null;

    /// <summary>Plays an emote with empty hands. Only the classic figure can do that.</summary>
    public void PlayEmotion(int action_id, bool looped)
    {
        if (Avatar.Model is not MobPlayer figure)
            return;
        figure.active = false;
        _emotionMob.DuplicateProperties(figure);
        _emotionMob.forward = figure.forward;
        _emotionMob.active = true;
        _emotionMob.PlayAnimation(action_id);
        _isEmotionLooped = looped;
        _standingTime = VEMath.IsZero(_owner.velocity) ? 0 : Time.Game + StoppingTime;
        RefreshMaterials();
    }

    public void PlayEmotionDead() =>
        PlayEmotion(GameRandom.Shared.Next(2) == 0 ? EmoteClips.FallBackward : EmoteClips.FallForward, looped: false);

    /// <param name="sendMessage">Whether to raise <see cref="EmotionCancelled"/> if an emote was playing.</param>
    public void StopEmotion(bool sendMessage)
    {
        if (PlayingEmotion == null)
            return;
        Avatar.Model?.active = true;
        _emotionMob.CleanVEComponent();
        _emotionMob.active = false;
        if (sendMessage)
            EmotionCancelled?.Invoke();
    }

    /// <summary>Plays the fall of a dead player, in place of the running emote.</summary>
    public void StopEmotionToDead()
    {
        if (PlayingEmotion is not (null or EmoteClips.FallBackward or EmoteClips.FallForward))
            PlayEmotionDead();
    }

    /// <summary>Updates the clothes of the figure that plays an emote.</summary>
    private void DressEmotion()
    {
        if (PlayingEmotion != null && Avatar.Model is MobPlayer figure)
            _emotionMob.DuplicateProperties(figure);
    }

    private void UpdateEmotion()
    {
        if (PlayingEmotion == null)
            return;
        var isWalking = Time.Game >= _standingTime && !VEMath.IsZero(_owner.velocity);
        if (isWalking || _emotionMob.IsFinished() && !_isEmotionLooped)
            StopEmotion(sendMessage: false);
        else if (_emotionMob.IsFinished())
            _emotionMob.ResetAnimation();
    }
}
