using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// Lets a developer try the blocks of the gallery. Typing three digits flies to the block with that id and takes it in hand,
/// and R flies to its other side. The left button breaks the outlined block, the right one uses it or builds against it.
/// </summary>
internal sealed class GalleryTools : Component, IUpdate
{
    private const float MaxDistance = 10, Distance = 4, Pitch = -20;

    private MapManager _manager = null!;
    private Dictionary<int, Vector3i> _places = [];
    private string _digits = "";
    private Block? _held;
    private DataBlock _aimed;

    /// <summary>The bounds of the block that was visited last, and whether the camera is behind it.</summary>
    private Bounds? _visited;
    private bool _isBehind;

    /// <param name="manager">The manager of the gallery's map.</param>
    /// <param name="places">The position of each block id.</param>
    public void Begin(MapManager manager, Dictionary<int, Vector3i> places)
    {
        (_manager, _places) = (manager, places);
        VEAudioPlayer.instance?.Listen = Transform;
        Script.Queries["aim"] = _ => ScriptQueries.DescribeBlock(_aimed);
    }

    public void Update()
    {
        ReadDigits();
        if (Input.WasPressed(Key.R))
            Show(!_isBehind);

        var map = _manager.map;
        var ray = new Ray(Transform.Position, Transform.Forward);
        _aimed = MapRaycast.Raycast(map, ray, MaxDistance, out var pos, out var prevPos, pickFluid: true);
        VECursor.ResetCursor();
        if (_aimed.block is not { } block || !Window.Main.CapturesPointer)
            return;
        VECursor.ShowCursor(map, _aimed, pos);
        if (Input.WasPressed(Key.Mouse1))
            _manager.SetBlockAndRebuild(pos, DataBlock.empty);
        else if (Input.WasPressed(Key.Mouse2) && !block.controller.OnClick(map, pos, user: null))
            Build(map.GetBuildPosition(pos, prevPos));
    }

    private void ReadDigits()
    {
        foreach (var press in Input.Presses)
        {
            if (press.Key is >= Key.D0 and <= Key.D9)
                _digits += press.Key - Key.D0;
        }
        if (_digits.Length < 3)
            return;
        Visit(int.Parse(_digits[..3]));
        _digits = "";
    }

    private void Visit(int id)
    {
        if (!_places.TryGetValue(id, out var pos))
            return;
        _held = BlocksManager.GetBlock((byte)id, 0);
        var cell = _manager.map.GetBlock(pos);
        _visited = cell.block is { isSolid: true } block
            ? block.collider.GetBounds(_manager.map, cell, pos)
            : new Bounds(pos, pos + Vector3i.one);
        Show(isBehind: false);
    }

    private void Show(bool isBehind)
    {
        if (_visited is not { } bounds)
            return;
        _isBehind = isBehind;
        var angles = new Vector2(isBehind ? 180 : 0, Pitch);
        GameObject.GetComponent<FlyingCamera>()!.LookAt(bounds.Center, Distance + bounds.Size.Y, angles);
    }

    private void Build(Vector3i pos)
    {
        if (_held != null && !_manager.map.GetBlock(pos).isSolid)
            _manager.SetBlockAndRebuild(pos, _held, _held.subId, BlockDirectionUtils.ToBlockDirection(-Transform.Forward));
    }
}
