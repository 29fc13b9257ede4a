/*
 * Follows one burst of particles from its start until the last has gone. No game loop runs, so the
 * test calls Update and Prepare by hand and reads the vertices of the resulting mesh.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

public sealed class EmitterTests
{
    [Fact]
    public void AnEmitterFillsItsAreaForItsDurationShowsItsFramesInTurnAndKnowsItsEnd()
    {
        CleanSlate.Make();
        var camera = new GameObject("Camera").AddComponent<Camera>();
        var emitter = new GameObject("Smoke").AddComponent<ParticleEmitter>();
        emitter.Rate = 120;
        emitter.Duration = 0.25f;
        // Without speed and variation, only the area spreads the particles.
        emitter.Speed = emitter.Variation = 0;
        emitter.Area = new Vector3(10, 0, 0);
        emitter.Frames = [new Rect(0, 0, 0.5f, 1), new Rect(0.5f, 0, 0.5f, 1)];
        emitter.Play();

        var young = Run(frames: 20);
        Assert.False(emitter.IsPlaying);
        // A rate of 120 for 0.25 seconds makes about 30.
        Assert.InRange(emitter.Count, 28, 32);
        Assert.InRange(Bounds.Of(young).Size.X, 4, 10.1f);
        Assert.All(young, corner => Assert.InRange(corner.Uv.X, 0, 0.5f));
        Assert.All(Run(frames: 30), corner => Assert.InRange(corner.Uv.X, 0.5f, 1));
        Assert.True(emitter.IsAlive);
        Assert.Empty(Run(frames: 30));
        Assert.False(emitter.IsAlive);

        // Frames add up over the calls, so the three looks come after 20, 50 and 80 frames.
        Vertex[] Run(int frames)
        {
            for (var frame = 0; frame < frames; frame++)
                emitter.Update();
            emitter.Prepare(camera);
            return emitter.DrawnMesh!.Vertices.ToArray();
        }
    }
}
