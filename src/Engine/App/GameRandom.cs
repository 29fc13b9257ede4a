using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>The game's chance, which <c>--seed</c> makes repeat. Only the game's own thread may draw from it.</summary>
public static class GameRandom
{
    public static Random Shared { get; internal set; } = new();

    public static float Between(float least, float most) => float.Lerp(least, most, Shared.NextSingle());

    /// <summary>Any point at most 1 away from the origin.</summary>
    public static Vector3 InsideUnitSphere()
    {
        while (true)
        {
            var point = new Vector3(Between(-1, 1), Between(-1, 1), Between(-1, 1));
            if (point.LengthSquared() <= 1)
                return point;
        }
    }
}
