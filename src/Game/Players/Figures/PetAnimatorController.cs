using static Quorvanel.PetAnimations;

namespace Quorvanel;

/// <summary>An animated pet. Its owner places it, and calls one of its three steps each frame.</summary>
public sealed class PetAnimatorController : AnimatedFigure
{
    private const float SecondsAMeal = 2;
    private const int FramesAGait = 100;

    private static readonly float[] _previewSpeeds = [0, WalkSpeed, RunSpeed];

    private float _neckHeight;

    public void InitPetAnimatorController(ItemPetAnimator item, FigureTemplate template)
    {
        Instantiate(template, item.scale);
        Animator.Bind(Create(isBird: Model.FindBelow(PetJoints.RightWing) != null, voice: $"pet_{item.name}"));
        _neckHeight = Model.ToLocal(Model.FindBelow(PetJoints.Head)!.Position).Y;
    }

    /// <summary>Comes to a halt, then looks about and eats by turns.</summary>
    /// <param name="restTime">Seconds since it began to rest.</param>
    public void PlayIdleAnimation(float restTime)
    {
        ChangeSpeed(0, perSecond: 2);
        Animator.SetFloat(NeckHeight, _neckHeight);
        Animator.SetBool(Eats, (int)(restTime / SecondsAMeal) % 2 == 1);
    }

    public void PlayMoveAnimation(bool running)
    {
        ChangeSpeed(running ? RunSpeed : WalkSpeed, perSecond: 5);
        Animator.SetBool(Eats, false);
    }

    /// <summary>Stands, walks and runs by turns.</summary>
    public void UpdatePetInPreview(long frame) =>
        ChangeSpeed(_previewSpeeds[frame / FramesAGait % _previewSpeeds.Length], perSecond: 1);

    private void ChangeSpeed(float target, float perSecond) =>
        Animator.SetFloat(Speed, VEMath.MoveTowards(Animator.GetFloat(Speed), target, perSecond * Time.Delta));
}
