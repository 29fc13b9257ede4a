/*
 * Adds the recoil of a shot to the rig's kbTransform, at once or through a task, depending on
 * kickBackMode.
 */
namespace Quorvanel;

/// <summary>Turns the player's view by the recoil of a shot.</summary>
internal static class GunRecoil
{
    public static void Kick(this CameraRig rig, kickbackSettings kick)
    {
        rig.kbReturnSpeed = kick.kickBackReturnSpeed;
        var random = GameRandom.Shared;
        switch (kick.kickBackMode)
        {
            case KickBackMode.KB_Semi:
                rig.kbTransform.LocalEuler += new Vector3(-kick.kickAmount, random.Between(-kick.kickOffset, kick.kickOffset), 0);
                break;
            case KickBackMode.KB_ADW:
                var tilt = new Vector3(-kick.kbAmount, random.Between(kick.minOffset, kick.maxOffset), 0);
                // The tilt is handed to the rig as a task, so Kick does not wait for it to end.
                rig.StartTask(rig.kbTransform.TiltBy(tilt, kick.kbTime));
                break;
        }
    }
}
