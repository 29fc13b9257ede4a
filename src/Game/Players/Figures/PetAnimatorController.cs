using static Quorvanel.PetAnimations;

namespace Quorvanel;

/// <summary>An animated pet. Its owner sets its position, and calls one of its three update methods each frame.</summary>
public sealed class PetAnimatorController : AnimatedFigure
{
    private const float MealSeconds = 2;
    private const int FramesPerGait = 100;

    private static readonly float[] _previewSpeeds = [0, WalkSpeed, RunSpeed];

    private float _neckHeight;

    public void InitPetAnimatorController(ItemPetAnimator item, FigureTemplate template)
    {
        Instantiate(template, item.scale);
        Animator.Bind(Create(isBird: Model.FindBelow(PetJoints.RightWing) != null, voice: $"pet_{item.name}"));
        _neckHeight = Model.ToLocal(Model.FindBelow(PetJoints.Head)!.Position).Y;
    }

    /// <summary>Stops walking, and then alternates between looking around and eating.</summary>
    /// <param name="restTime">The seconds since the pet began to rest.</param>
    public void PlayIdleAnimation(float restTime)
    {
        ChangeSpeed(0, perSecond: 2);
        Animator.SetFloat(NeckHeight, _neckHeight);
        Animator.SetBool(Eats, (int)(restTime / MealSeconds) % 2 == 1);
    }

    public void PlayMoveAnimation(bool running)
    {
        ChangeSpeed(running ? RunSpeed : WalkSpeed, perSecond: 5);
        Animator.SetBool(Eats, false);
    }

    /// <summary>Alternates between standing, walking and running.</summary>
    public void UpdatePetInPreview(long frame) =>
        ChangeSpeed(_previewSpeeds[frame / FramesPerGait % _previewSpeeds.Length], perSecond: 1);

    private void ChangeSpeed(float target, float perSecond) =>
        Animator.SetFloat(Speed, VEMath.MoveTowards(Animator.GetFloat(Speed), target, perSecond * Time.Delta));
}
