using System.Numerics;

namespace Quorvanel.Game.Tests;

/// <summary>A shown map with a stone floor, whose top is at height 10, and a body that walks on it.</summary>
internal sealed class TestWorld : IDisposable
{
    public const int Floor = 10;

    private readonly GameScene _scene = new();
    private readonly MapMeta _meta = new("tests", "physics");

    public TestWorld()
    {
        Fill(0, Floor - 6, 0, 40, Floor - 1, 40, new DataBlock(1));
        var maps = MapsManager.instance;
        maps.StartTask(maps.DoLoadRemoteMap(_meta, Map));
        for (var wait = 0; MapsManager.activedMap != Map && wait < 600; wait++)
        {
            _scene.Run(Time.RealDelta);
            if (maps.GetMap(_meta) is { hasBlocksChanged: false })
                maps.ShowMap(_meta);
        }
        Motor = new GameObject("Walker").AddComponent<CharacterMotor>();
        Motor.inputGravity = 20;
        Motor.inputJumpHeight = 0.7f;
        Motor.UpdateCollider(1.65f, 0.32f, false);
    }

    public Map Map { get; } = new();
    public CharacterMotor Motor { get; }

    public void Fill(int x1, int y1, int z1, int x2, int y2, int z2, DataBlock block) =>
        Map.ExecuteForBlocks(new(x1, y1, z1), new(x2, y2, z2), (x, y, z) => Map.SetBlock(x, y, z, block));

    public void Stand(float x, float y, float z) => Motor.position = new Vector3(x, y, z);

    /// <summary>The climbing direction on a ladder: 1 is up and -1 is down.</summary>
    public float Climb { get; set; }

    /// <summary>Moves the body in a direction by walking, swimming or climbing.</summary>
    /// <param name="seen">Called after each step.</param>
    public void Walk(Vector3 direction, double seconds, float speed = VEConfiguration.moveSpeed, Action? seen = null)
    {
        var heading = direction == Vector3.Zero ? direction : Vector3.Normalize(direction);
        for (var step = 0; step < seconds * Time.FramesPerSecond; step++)
        {
            Motor.inputMoveDirection = heading;
            Motor.inputTargetSpeed = speed;
            Motor.swimmingMotor.inputMoveDirection = Motor.flyingMotor.inputMoveDirection = heading;
            Motor.ladderingMotor.inputMoveDirection = heading;
            Motor.ladderingMotor.inputVerticalMove = Climb;
            Run(Time.RealDelta);
            seen?.Invoke();
        }
    }

    public void Run(double seconds) => _scene.Run(seconds);

    public void Dispose()
    {
        MapsManager.instance.DestroyMap(_meta);
        _scene.Dispose();
    }
}
