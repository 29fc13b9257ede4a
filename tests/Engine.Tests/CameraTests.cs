/*
 * Checks the camera's conversions between world and view, and which meshes are drawn in what
 * order. The conversion test only needs clean static state, while the others run frames of a game
 * loop and read the list of draws that its device keeps. Those cameras stay at the origin and look
 * along positive z, so a mesh's z is its distance. MeshAt supplies geometry whose bounds matter
 * more than its looks.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

public class CameraTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void RayThroughAPointOfTheViewMeetsWhatIsSeenThere(bool isOrthographic)
    {
        CleanSlate.Make();
        var camera = new GameObject("camera").AddComponent<Camera>();
        camera.IsOrthographic = isOrthographic;
        camera.OrthographicSize = 5;
        camera.Transform.Position = new Vector3(3, 20, -4);
        camera.Transform.Euler = new Vector3(30, 60, 0);

        // The point is 2 to the right, 1 up and 10 ahead of the camera, so it must appear right of
        // and above the centre at 0.5. In the orthographic view, which is 10 units high, its
        // height is 0.5 + 1/10 = 0.6.
        var seen = camera.Transform.ToWorld(new Vector3(2, 1, 10));
        var place = camera.WorldToViewport(seen);
        var ray = camera.ViewportToRay(new Vector2(place.X, place.Y));

        Assert.True(place is { X: > 0.5f and < 1, Y: > 0.5f and < 1 });
        Assert.Equal(10, place.Z, 0.001);
        // The cross product vanishes when the point lies on the ray's line, at whatever distance
        // along it.
        Assert.True(Vector3.Cross(seen - ray.Origin, ray.Direction).Length() < 0.01f);
    }

    [Fact]
    public void AnotherMeshIsSeenWhereItsOwnCornersAre()
    {
        using var loop = new GameLoop();
        new GameObject("camera").AddComponent<Camera>();
        var renderer = new GameObject("thing").AddComponent<MeshRenderer>();
        renderer.Material = new Material(Shaders.Unlit);

        // The renderer itself stays at the origin, so only the mesh's corners tell whether it is
        // in view. Bounds kept from this first mesh would hide the second.
        renderer.Mesh = MeshAt(z: -10);
        loop.RunFrame();
        Assert.Empty(loop.Device.Drawn);
        renderer.Mesh = MeshAt(z: 10);
        loop.RunFrame();
        Assert.Single(loop.Device.Drawn);
    }

    [Fact]
    public void SeeThroughPartsOfOneMeshKeepTheirOrder()
    {
        // All parts are equally far away, so distance alone leaves their order open. The sort
        // built into .NET does not promise to keep equal items in order, and it only uses a plain
        // insertion sort for up to 16 of them.
        const int Parts = 30;
        using var loop = new GameLoop();
        new GameObject("camera").AddComponent<Camera>();
        var renderer = new GameObject("thing").AddComponent<MeshRenderer>();
        renderer.Mesh = MeshAt(z: 10, Parts);
        renderer.Materials = [.. Enumerable.Repeat(new Material(Shaders.UnlitSeeThrough), Parts)];
        loop.RunFrame();

        Assert.Equal(Enumerable.Range(0, Parts), loop.Device.Drawn.Select(drawn => drawn.SubMesh));
    }

    [Fact]
    public void OnlyWhatIsInViewIsDrawnInTheRightOrder()
    {
        using var loop = new GameLoop();
        var camera = new GameObject("camera").AddComponent<Camera>();
        // This mask has only the bit of layer 0, so a thing on layer 3 is left out.
        camera.LayerMask = 1;
        var solid = new Material(Shader.Parse("solid", "queue 2000\n---- vertex\n\n---- fragment\n"));
        var clear = new Material(Shader.Parse("clear", "queue 3000\nblend alpha\n---- vertex\n\n---- fragment\n"));
        var mesh = MeshAt(z: 0);

        Add("far", 50, solid);
        Add("near", 5, solid);
        Add("far glass", 60, clear);
        Add("near glass", 10, clear);
        Add("label", 70, clear).Order = 1;
        Add("behind", -5, solid);
        Add("beyond", 2000, solid);
        Add("hidden", 7, solid).IsVisible = false;
        Add("other layer", 7, solid).GameObject.Layer = 3;
        loop.RunFrame();

        // Solid things go from near to far and see-through ones from far to near. The label comes
        // last in spite of its distance because its Order is higher.
        Assert.Equal(["near", "far", "far glass", "near glass", "label"], loop.Device.Drawn.Select(drawn => drawn.Renderer));

        MeshRenderer Add(string name, float z, Material material)
        {
            var renderer = new GameObject(name).AddComponent<MeshRenderer>();
            renderer.Transform.Position = new Vector3(0, 0, z);
            renderer.Mesh = mesh;
            renderer.Material = material;
            return renderer;
        }
    }

    private static Mesh MeshAt(float z, int parts = 1)
    {
        var mesh = new Mesh();
        // The three corners lie on one line, so the triangle has no area, but its bounds are a
        // cube two units wide around z.
        mesh.SetVertices([new(-1, -1, z - 1), new(1, 1, z + 1), new(0, 0, z)], [], [], []);
        // Each call adds a further submesh with the same triangle.
        for (var part = 0; part < parts; part++)
            mesh.AddTriangles([0, 1, 2]);
        return mesh;
    }
}
