using System.Runtime.InteropServices;

namespace Quorvanel.Bench;

/// <summary>How long a picture of wide hills takes in a real window, from the first call until the pixels are there.</summary>
internal static class WindowBench
{
    private const int Chunks = 20;
    private const int ChunkSize = 16;
    private const int Pictures = 60;

    public static void Run()
    {
        Scene.Clear();
        if (BenchWindow.Device is not { } device)
            return;

        var camera = new GameObject("camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 20, -120);
        camera.Transform.Euler = new Vector3(15, 0, 0);
        Rendering.Sky = new Material(Shaders.Sky);
        var material = new Material(Shaders.Unlit) { Texture = MakeTile() };
        for (var i = 0; i < Chunks * Chunks; i++)
        {
            var chunk = new GameObject($"chunk {i}").AddComponent<MeshRenderer>();
            chunk.Mesh = MakeHills((i % Chunks - Chunks / 2) * ChunkSize, (i / Chunks - Chunks / 2) * ChunkSize);
            chunk.Material = material;
        }

        var pixel = new RenderTexture(1, 1);
        Draw();
        Figure.Print("window.picture", Figure.BestSeconds(Pictures, Draw) * 1000, "ms");
        Scene.Clear();
        Rendering.Sky = null;

        void Draw()
        {
            Rendering.DrawFrame(device);
            device.Present();
            // Reading anything waits until all is drawn.
            device.Read(pixel, pixel.Pixels);
        }
    }

    private static Texture MakeTile()
    {
        var tile = new Texture(16, 16) { SmallerLevels = 4 };
        for (var i = 0; i < tile.Pixels.Length; i++)
            tile.Pixels[i] = i * 7 % 5 < 2 ? new Color32(118, 185, 71) : new Color32(106, 170, 62);
        return tile;
    }

    private static Mesh MakeHills(int left, int near)
    {
        var corners = new List<Vertex>();
        for (var i = 0; i < ChunkSize * ChunkSize; i++)
        {
            var (x, z) = (left + i % ChunkSize, near + i / ChunkSize);
            var height = HeightAt(x, z);
            Add(new Vector3(x, height, z), Vector3.UnitZ, Vector3.UnitX, 255);
            for (var y = HeightAt(x, z - 1); y < height; y++)
                Add(new Vector3(x, y, z), Vector3.UnitY, Vector3.UnitX, 220);
            for (var y = HeightAt(x, z + 1); y < height; y++)
                Add(new Vector3(x + 1, y, z + 1), Vector3.UnitY, -Vector3.UnitX, 220);
            for (var y = HeightAt(x - 1, z); y < height; y++)
                Add(new Vector3(x, y, z + 1), Vector3.UnitY, -Vector3.UnitZ, 190);
            for (var y = HeightAt(x + 1, z); y < height; y++)
                Add(new Vector3(x + 1, y, z), Vector3.UnitY, Vector3.UnitZ, 190);
        }
        var mesh = new Mesh();
        mesh.SetVertices(CollectionsMarshal.AsSpan(corners));
        mesh.AddQuads(0, corners.Count / 4);
        return mesh;

        void Add(Vector3 corner, Vector3 up, Vector3 right, byte light)
        {
            var color = new Color32(light, light, light);
            corners.Add(new Vertex(corner, Vector3.UnitY, new Vector2(0, 0), color));
            corners.Add(new Vertex(corner + up, Vector3.UnitY, new Vector2(0, 1), color));
            corners.Add(new Vertex(corner + up + right, Vector3.UnitY, new Vector2(1, 1), color));
            corners.Add(new Vertex(corner + right, Vector3.UnitY, new Vector2(1, 0), color));
        }
    }

    private static int HeightAt(int x, int z) => (int)(5 * MathF.Sin(x * 0.13f) + 5 * MathF.Cos(z * 0.09f + x * 0.03f));
}
