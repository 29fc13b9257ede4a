using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>What a camera removes before it draws.</summary>
public enum Clear { Sky, Color, Depth, Nothing }

/// <summary>A view of the scene from where its object stands, along its forward axis.</summary>
public sealed class Camera : Component
{
    /// <summary>Cameras draw in this order; what comes later stands in front.</summary>
    public float Order { get; set; }

    /// <summary>A bit for each layer that is seen.</summary>
    public uint LayerMask { get; set; } = uint.MaxValue;

    public Clear Clear { get; set; } = Clear.Sky;
    public Color Background { get; set; } = Color.Black;

    /// <summary>The part of the target that is drawn to, from 0 to 1.</summary>
    public Rect Viewport { get; set; } = Rect.One;

    /// <summary>The angle from the lower to the upper edge, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public bool IsOrthographic { get; set; }

    /// <summary>Half the height of an orthographic view.</summary>
    public float OrthographicSize { get; set; } = 1;

    public float Near { get; set; } = 0.1f;

    /// <summary>How far it sees. In perspective, things that are further away in any direction are left out.</summary>
    public float Far { get; set; } = 1000;

    /// <summary>Where it draws to; the screen if there is none.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Width by height of the view.</summary>
    public float Aspect => Target == null
        ? Screen.DrawnArea.Width * Viewport.Width / (Screen.DrawnArea.Height * Viewport.Height)
        : Target.Width * Viewport.Width / (Target.Height * Viewport.Height);

    public Matrix4x4 View
    {
        get
        {
            var place = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
            place.Translation = Transform.Position;
            Matrix4x4.Invert(place, out var view);
            return view;
        }
    }

    /// <summary>From the camera's space to -1..1 in all directions.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            var depth = Far - Near;
            if (IsOrthographic)
            {
                return new Matrix4x4(
                    1 / (OrthographicSize * Aspect), 0, 0, 0,
                    0, 1 / OrthographicSize, 0, 0,
                    0, 0, 2 / depth, 0,
                    0, 0, -(Far + Near) / depth, 1);
            }
            var height = 1 / MathF.Tan(FieldOfView * MathF.PI / 360);
            return new Matrix4x4(
                height / Aspect, 0, 0, 0,
                0, height, 0, 0,
                0, 0, (Far + Near) / depth, 1,
                0, 0, -2 * Far * Near / depth, 0);
        }
    }

    /// <summary>Draws now, once, into the target.</summary>
    public void Render() => Rendering.Draw(this, Rendering.Device);

    /// <summary>Where a point of the world is seen: 0 to 1 across the view, and its distance in front of the camera.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var seen = Vector3.Transform(point, View);
        var clip = Vector4.Transform(new Vector4(seen, 1), Projection);
        return new Vector3(clip.X / clip.W / 2 + 0.5f, clip.Y / clip.W / 2 + 0.5f, seen.Z);
    }

    /// <summary>The ray through a point of the view, from 0 to 1 across.</summary>
    public Ray ViewportToRay(Vector2 point)
    {
        Matrix4x4.Invert(View * Projection, out var toWorld);
        var near = Unproject(-1);
        return new Ray(near, Vector3.Normalize(Unproject(1) - near));

        Vector3 Unproject(float depth)
        {
            var at = Vector4.Transform(new Vector4(point.X * 2 - 1, point.Y * 2 - 1, depth, 1), toWorld);
            return new Vector3(at.X, at.Y, at.Z) / at.W;
        }
    }
}
