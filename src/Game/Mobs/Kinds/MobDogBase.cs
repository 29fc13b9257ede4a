/*
 * Switches a dog between postures by placing its parts as its breed lists them, and lets the legs
 * swing only while it stands. A change of dogAnimation places the parts once; setRotationAngles
 * then runs the walk or leaves the pose alone. In a preview, a timer steps through the postures
 * and sets the walking speed to match.
 */
namespace Quorvanel;

public enum DogPosition { INVALID, STANDING, SITTING, PRONE }

/// <summary>
/// A dog that stands, sits or lies, in the poses of its <see cref="DogBreed"/>. The walking animation needs it to stand.
/// </summary>
public abstract class MobDogBase() : MobWalker("head", ["legLF", "legRR"], ["legRF", "legLR"])
{
    private const float SecondsOfPreviewPose = 3;

    private double _nextTimeSwitchAnimation;

    /// <summary>The dog's posture. Setting the same value again costs nothing, so it may be set each frame.</summary>
    public DogPosition dogAnimation
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (value != DogPosition.INVALID)
                Assume(value);
        }
    }

    public bool allowWalk => dogAnimation == DogPosition.STANDING;

    /// <summary>
    /// Assume poses the dog without changing dogAnimation, which stays INVALID. The legs therefore
    /// do not swing until a posture is set, even STANDING counts as a change, and a preview starts
    /// with the walk.
    /// </summary>
    public override void CleanVEComponent()
    {
        base.CleanVEComponent();
        dogAnimation = DogPosition.INVALID;
        _nextTimeSwitchAnimation = 0;
        Assume(DogPosition.STANDING);
    }

    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks)
    {
        // The walk writes the pitch of all four legs, which would spoil a sitting or lying pose.
        if (allowWalk)
            base.setRotationAngles(limbSwing, limbSwingAmount, ageInTicks);
    }

    /// <summary>Shows the dog walking, sitting and lying in turn.</summary>
    public override void UpdateMobInPreview(bool needMovement)
    {
        if (Time.Game >= _nextTimeSwitchAnimation)
        {
            // Counting from the current time means that a long pause leads to one switch, not
            // several in a row.
            _nextTimeSwitchAnimation = Time.Game + SecondsOfPreviewPose;
            dogAnimation = dogAnimation switch
            {
                DogPosition.STANDING => DogPosition.SITTING,
                DogPosition.SITTING => DogPosition.PRONE,
                _ => DogPosition.STANDING,
            };
            motor.SetMoveVelocity(allowWalk ? VEConfiguration.moveSpeed : 0);
        }
        motor.UpdateMotorAnimation();
    }

    private void Assume(DogPosition position)
    {
        // The cast makes a DogBreed shape a precondition for each dog kind.
        var breed = (DogBreed)meta.Shape;
        var pose = position switch
        {
            DogPosition.SITTING => breed.Sitting,
            DogPosition.PRONE => breed.Prone,
            _ => breed.Standing,
        };
        // Parts that a pose does not list keep their earlier placement, so each pose must list
        // whatever another one moves.
        foreach (var (part, placement) in pose)
            Part(part).Place(placement);
    }
}

/// <summary>
/// The breeds add no code; their proportions and poses come from meta.Shape.
/// </summary>
public sealed class MobBMDog : MobDogBase;
public sealed class MobBeagle : MobDogBase;
public sealed class MobBloodhound : MobDogBase;
public sealed class MobBoxer : MobDogBase;
public sealed class MobBullTerrier : MobDogBase;
public sealed class MobChihuahua : MobDogBase;
public sealed class MobCorgi : MobDogBase;
public sealed class MobDachshund : MobDogBase;
public sealed class MobDalmatian : MobDogBase;
public sealed class MobDoberman : MobDogBase;
public sealed class MobFrenchBull : MobDogBase;
public sealed class MobGermanShepherd : MobDogBase;
public sealed class MobGreatDane : MobDogBase;
public sealed class MobHusky : MobDogBase;
public sealed class MobJRT : MobDogBase;
public sealed class MobLabrador : MobDogBase;
public sealed class MobMastiff : MobDogBase;
public sealed class MobPembrokeCorgi : MobDogBase;
public sealed class MobPoodle : MobDogBase;
public sealed class MobPug : MobDogBase;
public sealed class MobSchnauzer : MobDogBase;
public sealed class MobStBernard : MobDogBase;
public sealed class MobWeimaraner : MobDogBase;
