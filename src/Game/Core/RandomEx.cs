namespace VoxelEngine;

/// <summary>Chance in the forms that the game asks for.</summary>
public static class RandomEx
{
    /// <summary>True in this share of all cases.</summary>
    public static bool Chance(this Random random, float share) => random.NextSingle() < share;

    public static float Between(this Random random, float min, float max) => float.Lerp(min, max, random.NextSingle());

    /// <summary>Any point of the box between two corners.</summary>
    public static Vector3 InsideBox(this Random random, Vector3 min, Vector3 max) =>
        new(random.Between(min.X, max.X), random.Between(min.Y, max.Y), random.Between(min.Z, max.Z));

    /// <summary>Any point within 1 of the origin.</summary>
    public static Vector3 InsideSphere(this Random random)
    {
        while (true)
        {
            var point = random.InsideBox(-Vector3.One, Vector3.One);
            if (point.LengthSquared() <= 1)
                return point;
        }
    }
}
