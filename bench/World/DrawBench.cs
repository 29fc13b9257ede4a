/*
 * Measures the time and the memory that a frame takes when the device draws nothing, which leaves
 * the work of the loop. Run fills the scene with 1024 meshes from MakeChunk, runs one frame
 * unmeasured, then times frames and averages their allocations. The scene is cleared before and
 * after, so that no other objects are counted.
 */
namespace Quorvanel.Bench;

/// <summary>What the loop itself costs in a frame with a thousand different chunk-like meshes in view.</summary>
internal static class DrawBench
{
    private const int Side = 32;
    private const int Frames = 200;

    public static void Run()
    {
        Scene.Clear();
        var camera = new GameObject("camera").AddComponent<Camera>();
        // Centred before the 512 wide grid. Its far end is about 812 away, well within the far
        // distance of 2000.
        camera.Transform.Position = new Vector3(Side * 8, 80, -300);
        camera.Far = 2000;
        Material[] materials = [new(Shaders.Unlit), new(Shaders.UnlitCutOut), new(Shaders.UnlitSeeThrough)];
        for (var i = 0; i < Side * Side; i++)
        {
            var chunk = new GameObject($"chunk {i}").AddComponent<MeshRenderer>();
            // Index 33 lands in column 1 of row 1, at (16, 0, 16).
            chunk.Transform.Position = new Vector3(i % Side, 0, i / Side) * 16;
            chunk.Mesh = MakeChunk(seed: i, materials.Length);
            chunk.Materials = materials;
        }

        var loop = new Loop(new JumpingClock(), new NullWindow(), new NullDevice());
        loop.RunFrames();
        var seconds = Figure.BestSeconds(Frames, loop.RunFrames);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < Frames; frame++)
            loop.RunFrames();
        var allocated = (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Frames;

        Figure.Print("draw.frame", seconds * 1000, "ms");
        Figure.Print("draw.allocated", allocated, "bytes");
        Scene.Clear();
    }

    private static Mesh MakeChunk(int seed, int parts)
    {
        var random = new Random(seed);
        var vertices = new Vertex[400];
        foreach (ref var vertex in vertices.AsSpan())
            vertex.Position = new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 16;
        var mesh = new Mesh();
        mesh.SetVertices(vertices);
        // One part for each material, and all of them use the same 400 vertices as 100 quads.
        for (var part = 0; part < parts; part++)
            mesh.AddQuads(0, vertices.Length / 4);
        return mesh;
    }
}
