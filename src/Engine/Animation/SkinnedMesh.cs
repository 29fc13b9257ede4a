using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>Triangles whose corners each follow one bone. One between two bones stretches as they turn.</summary>
/// <param name="Vertices">Three a triangle, clockwise, each given in the space of its bone.</param>
/// <param name="Bones">The number of each vertex's bone.</param>
public sealed record SkinnedMesh(Vertex[] Vertices, int[] Bones)
{
    /// <summary>Writes the vertices as they stand when the bones have these placements.</summary>
    internal void Pose(ReadOnlySpan<Matrix4x4> bones, Span<Vertex> posed)
    {
        for (var i = 0; i < Vertices.Length; i++)
        {
            ref readonly var bone = ref bones[Bones[i]];
            posed[i] = Vertices[i];
            posed[i].Position = Vector3.Transform(Vertices[i].Position, bone);
            posed[i].Normal = Vector3.Normalize(Vector3.TransformNormal(Vertices[i].Normal, bone));
        }
    }
}
