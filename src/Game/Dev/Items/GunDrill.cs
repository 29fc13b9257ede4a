/*
 * Turns a gun into an exhibit that plays its first-person motions in an endless loop. Of loads the
 * arms, aligns them with the stand's camera and starts Repeat as a task of that camera. Repeat
 * moves the gun between hip and aim, plays a motion and waits for the idle state before the next
 * one. The callback that Of returns destroys the arms.
 */
namespace Quorvanel;

/// <summary>Repeats all actions of a first-person gun, for the item gallery.</summary>
internal static class GunDrill
{
    private const float Pause = 0.35f, AimSeconds = 0.15f, FlashSeconds = 0.03f;

    public static ItemExhibit Of(ItemGun gun) => new(gun.DisplayName, (_, camera) =>
    {
        // If no template is found or it yields no script, the exhibit has nothing to remove, so
        // null is returned and the stand stays empty.
        if (GunFpvTemplate.Load(gun.fpvPrefabName)?.Instantiate(camera.Transform.Parent!) is not { } script)
            return null;
        script.Transform.Position = camera.Transform.Position;
        script.Transform.Rotation = camera.Transform.Rotation;
        // The stand's camera draws only this layer, so arms left on another layer would not be
        // seen.
        script.GameObject.SetLayerBelow(ItemStand.Layer);
        camera.Near = 0.01f;
        camera.StartTask(gun.Kind switch
        {
            GunKind.Melee => Repeat(script, camera, GunMotion.Attacks),
            GunKind.Grenade => Repeat(script, camera, [GunMotion.Throw]),
            _ => Repeat(script, camera, [GunMotion.Fire, GunMotion.Fire, GunMotion.AimFire, GunMotion.AimFire, GunMotion.Reload]),
        });
        return script.GameObject.Destroy;
    });

    private static IEnumerator<Wait> Repeat(ArmControllerScript script, Camera camera, IReadOnlyList<string> motions)
    {
        var animator = script.GameObject.GetComponent<Animator>()!;
        var aim = script.GameObject.GetComponentsBelow<AimScript>().First();
        // The gallery shows each gun in a viewport that is narrower than a screen, so the gun must be closer to the middle.
        var hip = aim.defaultPosition with { X = aim.defaultPosition.X * 0.6f };
        while (true)
        {
            animator.Play(GunMotion.Draw);
            yield return Wait.Seconds(Pause);
            foreach (var motion in motions)
            {
                var isAimed = motion == GunMotion.AimFire;
                for (var time = 0f; time < AimSeconds; time += Time.Delta)
                {
                    // Starts from the current position rather than a fixed one, so the share of
                    // the remaining way grows each frame, for example to 0.5 after 0.075 seconds.
                    // A gun that is already in place stays there.
                    aim.Transform.LocalPosition = Vector3.Lerp(
                        aim.Transform.LocalPosition, isAimed ? aim.zoomPosition : hip, time / AimSeconds);
                    camera.FieldOfView =
                        float.Lerp(camera.FieldOfView, isAimed ? aim.zoomFov : aim.defaultFov, time / AimSeconds);
                    yield return Wait.Frame;
                }
                animator.Play(motion);
                if (motion is GunMotion.Fire or GunMotion.AimFire)
                {
                    ShowFlash(script, true);
                    yield return Wait.Seconds(FlashSeconds);
                    ShowFlash(script, false);
                }
                // The next motion would cut this one short if it started before the animator is
                // back in its idle state.
                yield return Wait.Until(() => animator.GetState() == GunMotion.Idle);
                yield return Wait.Seconds(Pause);
            }
        }
    }

    private static void ShowFlash(ArmControllerScript script, bool isShown)
    {
        var effects = script.Components;
        foreach (var flame in new[] { effects.FrontSprite, effects.SideSprite, effects.TopSprite })
            flame?.IsVisible = isShown;
        if (isShown)
            effects.smokeParticles?.Play();
    }
}
