using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// Flies through the gallery: the mouse turns, W A S D, Space and Shift move. Three digits lead to the block of that id;
/// E uses it, R leads to its other side. P shows everything in the next texture pack, N by night or by day.
/// </summary>
internal sealed class FlyingCamera : Component, IUpdate
{
    private const float Speed = 12, Distance = 4;

    private Vector2 _angles;
    private string _id = "";
    private Vector3i _place;

    public Map Map { get; set; } = new();

    public Dictionary<int, Vector3i> Places { get; set; } = [];

    protected override void OnEnable()
    {
        Script.PixelsPerDegree = 8;
        Script.Answers["pack"] = _ => $"{AtlasesManager.Current?.name}";
    }

    public void Update()
    {
        Turn(Input.PointerMovement / Script.PixelsPerDegree);
        var right = Input.Axis(Key.D, Key.A);
        var up = Input.Axis(Key.Space, Key.LeftShift);
        var forward = Input.Axis(Key.W, Key.S);
        Transform.Position += (Transform.Right * right + Vector3.UnitY * up + Transform.Forward * forward) * Speed * Time.Delta;

        if (Input.WasPressed(Key.R))
        {
            Transform.Position += Transform.Forward with { Y = 0 } * Distance * 2;
            Turn(new Vector2(180, 0));
        }
        if (Input.WasPressed(Key.E))
            Map.GetBlock(_place).block?.controller.OnClick(Map, _place);
        if (Input.WasPressed(Key.P))
            ShowNextPack();
        if (Input.WasPressed(Key.N) && GameObject.GetComponent<DayAndNight>() is { } light)
            light.IsNight = !light.IsNight;
        foreach (var press in Input.Presses)
        {
            if (press.Key is >= Key.D0 and <= Key.D9)
                _id += press.Key - Key.D0;
        }
        if (_id.Length < 3)
            return;
        Show(int.Parse(_id));
        _id = "";
    }

    /// <summary>Goes to the block of an id, if it stands somewhere.</summary>
    public void Show(int id)
    {
        if (Places.TryGetValue(id, out _place))
            LookAt(_place + new Vector3(0.5f));
    }

    private static void ShowNextPack()
    {
        var packs = AtlasesManager.AtlasMetas;
        var next = packs.SkipWhile(pack => pack != AtlasesManager.Current).Skip(1).FirstOrDefault(packs[0]);
        AtlasesManager.LoadCurrentAtlas(next.id);
    }

    private void LookAt(Vector3 point)
    {
        _angles = Vector2.Zero;
        Turn(new Vector2(0, -20));
        Transform.Position = point - Transform.Forward * Distance;
    }

    public void Turn(Vector2 degrees)
    {
        _angles = new Vector2(_angles.X + degrees.X, Math.Clamp(_angles.Y + degrees.Y, -89, 89));
        Transform.LocalEuler = new Vector3(-_angles.Y, _angles.X, 0);
    }
}
