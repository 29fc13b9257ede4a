namespace VoxelEngine;

/// <summary>
/// A camera that flies through a scene: W A S D, Space and Shift move it, and the mouse turns it until Escape frees the
/// pointer. P applies the next texture pack.
/// </summary>
internal sealed class FlyingCamera : Component, IUpdate
{
    private const float Speed = 12;

    private Vector2 _angles;

    /// <summary>Moves the camera so that a point is in the middle of its view.</summary>
    /// <param name="angles">The new direction of the camera: degrees to the right of forward, and up.</param>
    public void LookAt(Vector3 point, float distance, Vector2 angles)
    {
        Turn(angles - _angles);
        Transform.Position = point - Transform.Forward * distance;
    }

    public void Turn(Vector2 degrees)
    {
        _angles = new Vector2(_angles.X + degrees.X, Math.Clamp(_angles.Y + degrees.Y, -89, 89));
        Transform.LocalEuler = new Vector3(-_angles.Y, _angles.X, 0);
    }

    public void Update()
    {
        if (Input.WasPressed(Key.Escape))
            Window.Main.CapturesPointer = false;
        else if (Input.WasPressed(Key.Mouse1))
            Window.Main.CapturesPointer = true;
        if (Window.Main.CapturesPointer)
            Turn(Input.PointerMovement / Script.PixelsPerDegree);

        var way = Transform.Right * Input.Axis(Key.D, Key.A)
            + Vector3.UnitY * Input.Axis(Key.Space, Key.LeftShift)
            + Transform.Forward * Input.Axis(Key.W, Key.S);
        Transform.Position += way * Speed * Time.Delta;

        if (Input.WasPressed(Key.P))
            ShowNextPack();
    }

    protected override void OnEnable()
    {
        Window.Main.CapturesPointer = true;
        Script.PixelsPerDegree = 8;
    }

    protected override void OnDisable() => Window.Main.CapturesPointer = false;

    private static void ShowNextPack()
    {
        var packs = AtlasesManager.AtlasMetas;
        var next = packs.SkipWhile(pack => pack != AtlasesManager.Current).Skip(1).FirstOrDefault(packs[0]);
        AtlasesManager.LoadCurrentAtlas(next.id);
    }
}
