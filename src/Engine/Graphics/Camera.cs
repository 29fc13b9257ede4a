using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>What a camera clears before it draws.</summary>
public enum Clear { Sky, Color, Depth, Nothing }

/// <summary>Draws the scene as seen from its object's position, along the object's forward axis.</summary>
public sealed class Camera : Component
{
    /// <summary>The camera's place in the drawing order: higher ones draw later, over the others.</summary>
    public float Order { get; set; }

    /// <summary>A bit for each layer that the camera draws.</summary>
    public uint LayerMask { get; set; } = uint.MaxValue;

    public Clear Clear { get; set; } = Clear.Sky;
    public Color Background { get; set; } = Color.Black;

    /// <summary>The part of the target that the camera draws to, from 0 to 1.</summary>
    public Rect Viewport { get; set; } = Rect.One;

    /// <summary>The vertical angle of view in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public bool IsOrthographic { get; set; }

    /// <summary>Half the height of an orthographic view, in units of the world.</summary>
    public float OrthographicSize { get; set; } = 1;

    public float Near { get; set; } = 0.1f;

    /// <summary>The view distance. In perspective, it holds in every direction and not only straight ahead.</summary>
    public float Far { get; set; } = 1000;

    /// <summary>The texture that the camera draws to; null for the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>The aspect ratio of the view: width divided by height.</summary>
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

    /// <summary>The matrix from the camera's space to clip space, which reaches from -1 to 1 in all directions.</summary>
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

    /// <summary>Draws the camera's view into its target now.</summary>
    public void Render() => Rendering.Draw(this, Rendering.Device);

    /// <summary>
    /// Converts a point of the world to a point of the view, from 0 to 1, and its distance in front of the camera.
    /// </summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var seen = Vector3.Transform(point, View);
        var clip = Vector4.Transform(new Vector4(seen, 1), Projection);
        return new Vector3(clip.X / clip.W / 2 + 0.5f, clip.Y / clip.W / 2 + 0.5f, seen.Z);
    }

    /// <summary>Returns the ray through a point of the view, whose coordinates reach from 0 to 1.</summary>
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
