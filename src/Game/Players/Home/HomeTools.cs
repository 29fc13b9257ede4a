/*
 * Finds the block in the line of sight in each frame and lets the mouse buttons break it, use it
 * or build against it. Aim fills _aimed, _pos and _prevPos, from which Update draws the cursor and
 * then calls Break or Place; the answers that Begin registers for scripts read the same fields.
 * Begin must run before the first Update, and a map must be active by then.
 */
namespace Quorvanel;

/// <summary>The left button breaks the aimed block, the right one uses it or puts the chosen block against it.</summary>
internal sealed class HomeTools : Component, IUpdate
{
    private const double BreakInterval = 0.2;

    private HomePlayer _player = null!;
    private PanelHome _panel = null!;
    private double _nextBreak;
    private DataBlock _aimed;
    private Vector3i _pos, _prevPos;

    public void Begin(HomePlayer player, PanelHome panel)
    {
        _player = player;
        _panel = panel;
        Script.Answers["player"] = words => Script.Tell(words,
            ("x", player.position.X), ("y", player.position.Y), ("z", player.position.Z),
            ("yaw", player.headDirection.Y), ("pitch", -player.headDirection.X), ("health", 100), ("held", panel.Chosen.name));
        // The face is the step from the aimed cell to the one before it: (3, 5, 5) minus (3, 4, 5)
        // gives (0, 1, 0), the top.
        Script.Answers["aim"] = words => Script.Tell(words, _aimed.hasValue
            ? [("block", ScriptAnswers.TellBlock(_aimed)), ("cell", _pos), ("face", _prevPos - _pos), ("before", _prevPos)]
            : [("block", "Air"), ("cell", "none"), ("face", "none"), ("before", "none")]);
    }

    public void Update()
    {
        var manager = MapsManager.activedMapManager!;
        var map = manager.map;
        Aim(map, pickInvisible: true);
        // Unseen lights can be taken away, but one looks through the unseen walls around the garden.
        if (_aimed.block is InvisibleBlock && !manager.IsValidCraftPosition(_pos))
            Aim(map, pickInvisible: false);
        VECursor.ResetCursor();
        if (_aimed.block is not { } block)
            return;
        VECursor.ShowCursor(map, _aimed, _pos);
        if (!Window.Main.CapturesPointer)
            return;
        // A new press breaks at once, while a held button waits 0.2 seconds between blocks.
        if (Input.WasPressed(Key.Mouse1) || Input.IsDown(Key.Mouse1) && Time.Real >= _nextBreak)
            Break(manager, block);
        else if (Input.WasPressed(Key.Mouse2) && !block.controller.OnClick(map, _pos))
            Place(manager, _panel.Chosen);
    }

    /// <summary>
    /// In water, fluids are left out, or the ray would stop at the water around the eyes.
    /// </summary>
    private void Aim(Map map, bool pickInvisible) => _aimed = MapRaycast.Raycast(
        map, new Ray(Transform.Position, Transform.Forward), VEConfiguration.meleeDistance, out _pos, out _prevPos,
        pickFluid: !_player.Motor.swimmingMotor.IsInWater(), pickInvisible: pickInvisible);

    private void Break(MapManager manager, Block block)
    {
        // Set before the position is checked, so that a held button also raises dust only every
        // 0.2 seconds.
        _nextBreak = Time.Real + BreakInterval;
        var (particles, id) = (ParticlesManager.instance, (byte)block.id);
        if (!manager.IsValidCraftPosition(_pos))
        {
            particles.SpawnBlockDustParticle(manager.map, _pos, _prevPos - _pos, id, block.subId);
            return;
        }
        VEAudioPlayer.instance?.Play3DSound($"break_{block.audio}".ToLowerInvariant(), _pos + new Vector3(0.5f));
        manager.SetBlockAndRebuild(_pos, DataBlock.empty);
        particles.SpawnBlockCrackParticle(manager.map, _pos, id, block.subId);
    }

    private void Place(MapManager manager, Block block)
    {
        var map = manager.map;
        var pos = map.GetBuildPosition(_pos, _prevPos);
        if (map.GetBlock(pos).isSolid || !manager.IsValidCraftPosition(pos))
            return;
        // A ladder hangs on the wall that is aimed at, also when the player looks along it.
        if (PlaceFacing(-Transform.Forward) || pos.y == _pos.y && PlaceFacing(pos - _pos))
            VEAudioPlayer.instance?.Play3DSound("put_item", pos + new Vector3(0.5f));

        // Returns false if the player is in the way or the map refuses the cell, which lets the
        // caller try the other direction. Blocks that are not solid may share a cell with the
        // player.
        bool PlaceFacing(Vector3 way)
        {
            var cell = block.controller.Create(map, pos, BlockDirectionUtils.ToBlockDirection(way)) with { subId = block.subId };
            var isBlocked = block.isSolid && IsPlayerInTheWay(block.controller.GetCells(cell, pos));
            return !isBlocked && manager.SetBlockAndRebuild(pos, cell);
        }
    }

    /// <summary>
    /// The exception holds only in the column of the aimed block: if the highest cell to fill is 4,
    /// with its top at 5, the feet must be above 4.55. Max names the last filled cell, so one is
    /// added to reach its far side.
    /// </summary>
    private bool IsPlayerInTheWay((Vector3i Min, Vector3i Max) cells)
    {
        // Whoever jumps can put a block under his feet, which lifts him the rest of the way.
        var isUnderFeet = cells.Min.x == _pos.x && cells.Min.z == _pos.z && _player.position.Y > cells.Max.y + 0.55f;
        return !isUnderFeet && _player.Motor.GetContactWithBlockPosition(cells.Min, cells.Max + Vector3i.one) != null;
    }
}
