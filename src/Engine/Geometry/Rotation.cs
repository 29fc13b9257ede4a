using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>Converts rotations. The game's space is left-handed, with y up and z forward; angles are in degrees.</summary>
public static class Rotation
{
    private const float ToRadians = MathF.PI / 180;

    /// <summary>Converts Euler angles to a rotation: about z first, then x, then y.</summary>
    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Quaternion FromEuler(float x, float y, float z) => FromEuler(new Vector3(x, y, z));

    public static Quaternion About(Vector3 axis, float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * ToRadians);

    /// <summary>Converts a rotation to Euler angles, each from 0 up to 360.</summary>
    public static Vector3 ToEuler(Quaternion rotation)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, rotation);
        var up = Vector3.Transform(Vector3.UnitY, rotation);
        var right = Vector3.Transform(Vector3.UnitX, rotation);
        var x = MathF.Asin(Math.Clamp(-forward.Y, -1, 1));
        // Looking straight up or down, rotations about y and z are the same: the whole angle is given to y.
        var (y, z) = MathF.Abs(forward.Y) > 0.999999f
            ? (MathF.Atan2(-right.Z, right.X), 0f)
            : (MathF.Atan2(forward.X, forward.Z), MathF.Atan2(right.Y, up.Y));
        return new Vector3(FullTurn(x), FullTurn(y), FullTurn(z));
    }

    /// <summary>
    /// Returns the rotation whose forward axis points in a direction; the identity for a direction of length 0.
    /// </summary>
    public static Quaternion Look(Vector3 forward) => Look(forward, Vector3.UnitY);

    public static Quaternion Look(Vector3 forward, Vector3 up)
    {
        if (forward.LengthSquared() < 1e-12f)
            return Quaternion.Identity;
        forward = Vector3.Normalize(forward);
        var right = Vector3.Cross(up, forward);
        if (right.LengthSquared() < 1e-10f)
            right = Vector3.Cross(MathF.Abs(forward.Y) > 0.9f ? Vector3.UnitZ * -MathF.Sign(forward.Y) : Vector3.UnitY, forward);
        right = Vector3.Normalize(right);
        up = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>Returns the shortest rotation from one direction to another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        from = Vector3.Normalize(from);
        to = Vector3.Normalize(to);
        var dot = Vector3.Dot(from, to);
        if (dot < -0.999999f)
        {
            var axis = Vector3.Cross(MathF.Abs(from.X) < 0.9f ? Vector3.UnitX : Vector3.UnitY, from);
            return Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.PI);
        }
        return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + dot));
    }

    /// <summary>
    /// Returns the angle about an axis from one direction to another, seen along that axis: -180 to 180 degrees.
    /// </summary>
    public static float SignedAngle(Vector3 from, Vector3 to, Vector3 axis)
    {
        axis = Vector3.Normalize(axis);
        var across = Vector3.Dot(Vector3.Cross(from, to), axis);
        var along = Vector3.Dot(from, to) - Vector3.Dot(from, axis) * Vector3.Dot(to, axis);
        return MathF.Atan2(across, along) / ToRadians;
    }

    private static float FullTurn(float radians)
    {
        var degrees = radians / ToRadians;
        if (degrees < 0)
            degrees += 360;
        return degrees >= 360 ? 0 : degrees;
    }
}
