using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// One box of a model, with a paint for each of its six sides. A turned box stores its original size and the rotation.
/// </summary>
internal sealed class ModelBox(Vector3 min, Vector3 max, Paint paint)
{
    private Matrix4x4 _place = Matrix4x4.Identity;

    public Vector3 Min { get; } = min;
    public Vector3 Max { get; } = max;
    public Paint[] Paints { get; } = [paint, paint, paint, paint, paint, paint];

    public void Move(Vector3 distance) => _place *= Matrix4x4.CreateTranslation(distance);

    public void Turn(Vector3 axis, float degrees, Vector3 about)
        => _place *= Matrix4x4.CreateTranslation(-about)
            * Matrix4x4.CreateFromAxisAngle(axis, float.DegreesToRadians(degrees))
            * Matrix4x4.CreateTranslation(about);

    public Vector3 Place(Vector3 point) => Vector3.Transform(point, _place);

    public Vector3 PlaceDirection(Vector3 direction) => Vector3.TransformNormal(direction, _place);
}
