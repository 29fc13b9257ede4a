namespace Quorvanel;

/// <summary>Plays a sound whenever a certain animation state of a pet begins.</summary>
internal sealed class PlaySoundScript(string soundClip)
{
    /// <summary>Plays the sound at the same volume everywhere, because the pet may be in a preview.</summary>
    public void OnStateEnter(Animator animator) =>
        VEAudioPlayer.instance?.Play3DSound(soundClip, PlayersManager.localPlayer.rig.mcController.mcTransform.Position);
}
