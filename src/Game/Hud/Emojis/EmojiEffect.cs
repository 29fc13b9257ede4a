/*
 * Draws one pooled emoji whose whole animation follows from Age, the game time since Play. Play
 * sets the clock and the parent before activating it. Reaching the end only makes IsFinished true;
 * the emoji stays below its owner until Release hides and reparents it.
 */
namespace Quorvanel;

/// <summary>An emoji that pops up over its owner, rocks, rises a little and fades. It faces every camera.</summary>
internal sealed class EmojiEffect : QuadRenderer
{
    private const float Seconds = 2.6f, PopSeconds = 0.35f, FadeSeconds = 0.4f;
    private const float HalfSize = 0.42f, Rise = 0.3f;

    private double _start;

    public bool IsFinished => Age >= Seconds;

    private float Age => (float)(Time.Game - _start);

    public void Play(Material material, Transform owner, Vector3 localPosition)
    {
        Material = material;
        _start = Time.Game;
        Transform.SetParent(owner);
        Transform.LocalPosition = localPosition;
        GameObject.Layer = owner.GameObject.Layer;
        GameObject.IsActive = true;
    }

    public void Release()
    {
        // Being inactive is what lets VEEmoji.Spawn pick this instance again.
        GameObject.IsActive = false;
        Transform.SetParent(EmojisManager.EmojisContainer);
    }

    protected override void AddQuads(Camera camera)
    {
        var size = HalfSize * Overshoot(MathF.Min(1, Age / PopSeconds));
        var (sin, cos) = MathF.SinCos(0.22f * MathF.Sin(9 * Age) * MathF.Exp(-1.5f * Age));
        var (right, up) = (camera.Transform.Right * size, camera.Transform.Up * size);
        var center = Transform.Position + Vector3.UnitY * (size / 2 + Rise * Age / Seconds);
        // Stays 1 until 2.2 s, is 0.5 at 2.4 s, and is clamped to 0 if the release comes late.
        var opacity = Math.Clamp((Seconds - Age) / FadeSeconds, 0, 1);
        AddQuad(center, right * cos + up * sin, up * cos - right * sin, Rect.One, Color.White.WithAlpha(opacity));
    }

    /// <summary>An easing from 0 to 1 that overshoots its end and returns to it.</summary>
    private static float Overshoot(float share)
    {
        const float strength = 2.2f;
        var rest = share - 1;
        // Share 0 gives 0, 0.5 gives 1.15, and 1 gives 1.
        return 1 + rest * rest * ((strength + 1) * rest + strength);
    }
}
