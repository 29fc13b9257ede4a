using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>A triangle mesh whose vertices each follow one bone. A triangle between two bones stretches as they turn.</summary>
/// <param name="Vertices">Three vertices for each triangle, clockwise, each in the space of its bone.</param>
/// <param name="Bones">The bone index of each vertex.</param>
public sealed record SkinnedMesh(Vertex[] Vertices, int[] Bones)
{
    /// <summary>Writes the world positions of the vertices for the given bone matrices.</summary>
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
