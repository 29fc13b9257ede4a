namespace Quorvanel;

/// <summary>A creature whose animation is the same whether it moves or stands.</summary>
/// <param name="head">The name of the part that turns to where the creature looks, if there is one.</param>
/// <param name="limbs">The beginning of the names of all <see cref="Limbs"/>.</param>
public abstract class MobDrifter(string? head, string? limbs = null) : MobBaseMoveable
{
    /// <summary>The parts of which the creature has many, such as tentacles.</summary>
    protected MobRenderer[] Limbs { get; private set; } = [];

    public sealed override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks) => Pose(ageInTicks);

    protected abstract void Pose(float age);

    protected override void DoCreateMobRenderers()
    {
        headBoxes = head == null ? [] : Parts(head);
        Limbs = limbs == null ? [] : PartsNamed(limbs);
    }
}

public sealed class MobBat() : MobDrifter("batHead")
{
    protected override void Pose(float age)
    {
        var flap = MathF.Cos(age * 1.3f) * MathF.PI / 4;
        Part("batBody").Lean(x: MathF.Cos(age * 0.1f) * 0.15f);
        Part("batRightWing").Lean(y: flap);
        Part("batLeftWing").Lean(y: -flap);
        Part("batOuterRightWing").Lean(y: flap / 2);
        Part("batOuterLeftWing").Lean(y: -flap / 2);
    }
}

/// <summary>A floating head, below which twelve sticks circle in three rings.</summary>
public sealed class MobBlaze() : MobDrifter("blazeHead", "blazeStick")
{
    /// <summary>
    /// For each ring: its speed in half turns per unit of age, and how the phase of the bobbing grows from
    /// stick to stick and with age.
    /// </summary>
    private static readonly (float Speed, float BobByStick, float BobByAge)[] _rings =
        [(-0.1f, 0.5f, 0.25f), (0.03f, 0.5f, 0.25f), (-0.05f, 0.75f, 0.5f)];

    protected override void Pose(float age)
    {
        for (var stick = 0; stick < Limbs.Length; stick++)
        {
            var (speed, bobByStick, bobByAge) = _rings[stick / 4];
            var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -age * speed * MathF.PI);
            var bob = MathF.Cos(stick * bobByStick + age * bobByAge);
            Limbs[stick].rotationPoint = Vector3.Transform(Limbs[stick].Part.Placement.Point, turn) + bob * Vector3.UnitY;
        }
    }
}

/// <summary>A floating creature whose tentacles have random lengths.</summary>
public sealed class MobGhast() : MobDrifter("body", "tentacle")
{
    protected override void DoCreateMobRenderers()
    {
        base.DoCreateMobRenderers();
        foreach (var tentacle in Limbs)
        {
            float length = GameRandom.Shared.Next(8, 15);
            tentacle.container.LocalScale = new Vector3(1, length / DrifterShapes.TentacleLength, 1);
        }
    }

    protected override void Pose(float age)
    {
        for (var i = 0; i < Limbs.Length; i++)
            Limbs[i].rotateAngleX = MathF.Sin(age * 0.3f + i) * 0.2f + 0.4f;
    }
}

public sealed class MobSquid() : MobDrifter("squidBody", "squidTentacle")
{
    protected override void Pose(float age)
    {
        foreach (var tentacle in Limbs)
            tentacle.Lean(x: MathF.Sin(age * 0.1f) * tentacle.RestAngles.X);
    }
}

/// <summary>A creature whose spine sways, with the tail attached to the spine's end.</summary>
public sealed class MobWither() : MobDrifter("head")
{
    private const float SpineLength = 10;

    protected override void Pose(float age)
    {
        var rock = MathF.Cos(age * 0.1f);
        var spine = Part("spine");
        var tail = Part("tail");
        spine.rotateAngleX = (rock * 0.05f + 0.065f) * MathF.PI;
        var (sin, cos) = MathF.SinCos(spine.rotateAngleX);
        tail.rotationPoint = spine.rotationPoint + new Vector3(0, cos, sin) * SpineLength;
        tail.rotateAngleX = (rock * 0.1f + 0.265f) * MathF.PI;
    }
}

/// <summary>
/// A silverfish. A wave runs through its segments, and is larger the farther a segment is from the thickest one.
/// </summary>
public sealed class MobSilverfish() : MobDrifter(head: null, "segment")
{
    private const int Thickest = 2;

    protected override void Pose(float age)
    {
        for (var i = 0; i < Limbs.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(age * 0.9f + i * 0.15f * MathF.PI);
            var distance = Math.Abs(i - Thickest);
            Limbs[i].rotateAngleY = cos * MathF.PI * 0.05f * (distance + 1);
            Limbs[i].rotationPointX = sin * MathF.PI * 0.2f * distance;
        }
    }
}
