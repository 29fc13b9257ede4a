namespace VoxelEngine;

/// <summary>Extensions for random events and random points.</summary>
public static class RandomEx
{
    /// <summary>Returns true with the given probability, from 0 to 1.</summary>
    public static bool Chance(this Random random, float share) => random.NextSingle() < share;

    public static float Between(this Random random, float min, float max) => float.Lerp(min, max, random.NextSingle());

    /// <summary>Returns a random point of the box between two corners.</summary>
    public static Vector3 InsideBox(this Random random, Vector3 min, Vector3 max) =>
        new(random.Between(min.X, max.X), random.Between(min.Y, max.Y), random.Between(min.Z, max.Z));

    /// <summary>Returns a random point within a distance of 1 from the origin.</summary>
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
