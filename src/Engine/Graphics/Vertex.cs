using System.Numerics;
using System.Runtime.InteropServices;

namespace Quorvanel.Engine;

/// <summary>One corner of a mesh, as the graphics card gets it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, Vector3 normal, Vector2 uv, Color32 color)
{
    public Vector3 Position = position;
    public Vector3 Normal = normal;
    public Vector2 Uv = uv;
    public Color32 Color = color;
}
