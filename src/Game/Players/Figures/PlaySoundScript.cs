namespace Quorvanel;

/// <summary>Belongs to a state of an animated pet, and plays a sound each time that state begins.</summary>
internal sealed class PlaySoundScript(string soundClip)
{
    /// <summary>The player hears it wherever the pet is, also in a preview.</summary>
    public void OnStateEnter(Animator animator) =>
        VEAudioPlayer.instance?.Play3DSound(soundClip, PlayersManager.localPlayer.rig.mcController.mcTransform.Position);
}
