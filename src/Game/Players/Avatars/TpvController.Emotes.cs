namespace Quorvanel;

public sealed partial class TpvController
{
    /// <summary>Stands in for the player's figure, which is switched off meanwhile.</summary>
    private EmotionModel _emotionMob = null!;

    private bool _isEmotionLooped;

    /// <summary>An emote was ended in a way that the others in the room can't see for themselves.</summary>
    public event Action? EmotionCancelled;

    /// <summary>The id of the emote that plays.</summary>
    public int? PlayingEmotion => _emotionMob is { active: true } ? _emotionMob.GetAnimationId() : null;

    /// <summary>Only the player's figure has emotes, and it plays them with empty hands.</summary>
    public void PlayEmotion(int action_id, bool looped, bool with_weapon)
    {
        if (Avatar.Model is not MobPlayer figure)
            return;
        figure.active = false;
        _emotionMob.DuplicateProperties(figure);
        _emotionMob.forward = figure.forward;
        _emotionMob.active = true;
        _emotionMob.PlayAnimation(action_id);
        _isEmotionLooped = looped;
        RefreshMaterials();
    }

    public void PlayEmotionDead() =>
        PlayEmotion(GameRandom.Shared.Next(2) == 0 ? EmoteClips.FallBackward : EmoteClips.FallForward, false, false);

    /// <param name="sendMessage">Whether to raise <see cref="EmotionCancelled"/> if one was playing.</param>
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

    /// <summary>Lets a dancer fall.</summary>
    public void StopEmotionToDead()
    {
        if (PlayingEmotion is not (null or EmoteClips.FallBackward or EmoteClips.FallForward))
            PlayEmotionDead();
    }

    /// <summary>Lets a dancer change clothes.</summary>
    private void DressEmotion()
    {
        if (PlayingEmotion != null && Avatar.Model is MobPlayer figure)
            _emotionMob.DuplicateProperties(figure);
    }

    private void UpdateEmotion()
    {
        if (PlayingEmotion == null)
            return;
        if (!VEMath.IsZero(_owner.velocity) || _emotionMob.IsFinished() && !_isEmotionLooped)
            StopEmotion(sendMessage: false);
        else if (_emotionMob.IsFinished())
            _emotionMob.ResetAnimation();
    }
}
