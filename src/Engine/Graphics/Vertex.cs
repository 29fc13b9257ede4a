using System.Numerics;
using System.Runtime.InteropServices;

namespace Quorvanel.Engine;

/// <summary>One vertex of a mesh, in the memory layout that the graphics card gets.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, Vector3 normal, Vector2 uv, Color32 color)
{
    public Vector3 Position = position;
    public Vector3 Normal = normal;
    public Vector2 Uv = uv;
    public Color32 Color = color;
}
