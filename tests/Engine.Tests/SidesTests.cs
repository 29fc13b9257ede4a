/*
 * Checks that dividing a mesh into clusters by side leaves out hidden triangles but never one that
 * faces the eye. MakeCubes builds a cloud of cubes, Clusters fills the sorted index array, and
 * SeenFrom picks ranges of it for each eye. The test collects the triangles in these ranges and
 * compares them with Faces, a plain check of each triangle by itself.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

public class SidesTests
{
    [Fact]
    public void EveryTriangleThatCanBeSeenIsDrawnAndHiddenSidesAreNot()
    {
        var (vertices, triangles) = MakeCubes(200);
        var sorted = new int[triangles.Length];
        var sides = new Clusters(vertices, Bounds.Of(vertices), triangles, sorted, isDivided: true);
        Span<(int First, int Count)> pieces = stackalloc (int, int)[Clusters.MaxPieces];

        foreach (var eye in new Vector3[] { new(-50, 30, -20), new(60, -40, 70), new(5, 5, 5) })
        {
            var drawn = new HashSet<(int, int, int)>();
            // SeenFrom writes its ranges into the span and returns how many there are; the rest of
            // the span is left from before.
            foreach (var (first, count) in pieces[..sides.SeenFrom(eye, Matrix4x4.Identity, null, pieces)])
            {
                // Triangles are compared by their three indices in order, so sorting must keep the
                // order of the corners.
                for (var i = first; i < first + count; i += 3)
                    drawn.Add((sorted[i], sorted[i + 1], sorted[i + 2]));
            }
            for (var i = 0; i < triangles.Length; i += 3)
            {
                var triangle = (triangles[i], triangles[i + 1], triangles[i + 2]);
                // Drawing a triangle that faces away is allowed; leaving out one that faces the
                // eye is not.
                Assert.True(drawn.Contains(triangle) || !Faces(vertices, triangle, eye));
            }
            // 200 cubes have 2400 triangles, of which at most 1200 may be drawn.
            Assert.True(drawn.Count * 3 <= triangles.Length / 2);
        }
    }

    private static bool Faces(Vertex[] vertices, (int A, int B, int C) triangle, Vector3 eye)
    {
        var corner = vertices[triangle.A].Position;
        var normal = Vector3.Cross(vertices[triangle.B].Position - corner, vertices[triangle.C].Position - corner);
        // Seen edge-on, a triangle gives 0 and doesn't count as facing the eye.
        return Vector3.Dot(normal, eye - corner) > 0;
    }

    private static (Vertex[] Vertices, int[] Triangles) MakeCubes(int count)
    {
        // The fixed seed gives the same cubes in each run.
        var random = new Random(1);
        var vertices = new List<Vertex>();
        Vector3[] sides = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY, -Vector3.UnitZ];
        for (var cube = 0; cube < count; cube++)
        {
            var place = new Vector3(random.Next(10), random.Next(10), random.Next(10));
            foreach (var outward in sides)
            {
                // For the top and bottom, UnitY would be parallel to outward and the cross product
                // zero.
                var up = outward.Y == 0 ? Vector3.UnitY : Vector3.UnitZ;
                var right = Vector3.Cross(up, -outward);
                // The corners go round the face in order, four for each quad that AddQuads makes.
                foreach (var corner in new[] { -up - right, up - right, up + right, right - up })
                    vertices.Add(new Vertex(place + (outward + corner) / 2, outward, default, default));
            }
        }
        var mesh = new Mesh();
        mesh.SetVertices(vertices.ToArray());
        mesh.AddQuads(0, vertices.Count / 4);
        return (vertices.ToArray(), mesh.TrianglesOf(0).ToArray());
    }
}
