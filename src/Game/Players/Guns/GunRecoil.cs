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
            case KickBackMode.KB_Auto:
                rig.yawLook.kickTime = rig.pitchLook.kickTime = random.Between(0.05f, 0.1f);
                rig.pitchLook.offsetY = random.Between(0, kick.kickBackAmountY);
                rig.yawLook.offsetX = random.Between(-kick.kickBackAmountX, kick.kickBackAmountX);
                break;
            case KickBackMode.KB_Semi:
                rig.kbTransform.LocalEuler += new Vector3(-kick.kickAmount, random.Between(-kick.kickOffset, kick.kickOffset), 0);
                break;
            case KickBackMode.KB_ADW:
                var tilt = new Vector3(-kick.kbAmount, random.Between(kick.minOffset, kick.maxOffset), 0);
                rig.StartTask(rig.kbTransform.TiltBy(tilt, kick.kbTime));
                break;
        }
    }
}
