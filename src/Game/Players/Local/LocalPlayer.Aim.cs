namespace Quorvanel;

/// <content>Finds what the player is aiming at: a character of the map, another player or a block.</content>
public partial class LocalPlayer
{
    /// <summary>The maximum distance for building by tapping.</summary>
    private const float TapDistance = 15;

    /// <summary>Whether a tap on the world has pressed the attack or the build button in this frame.</summary>
    public bool ForceBuildOrDestroy;

    private Ray _seeRay;
    private NpcData? _seeNpc;
    private HitPlayerInformation? _seeRemotePlayer;
    private DataBlock _seeBlockData;
    private Vector3i _seeBlockPos, _seeBlockPrevPos;

    /// <summary>The block in view, which may be empty, with its cell and the cell in front of the visible side.</summary>
    public (DataBlock Block, Vector3i Pos, Vector3i PrevPos) SeenBlock => (_seeBlockData, _seeBlockPos, _seeBlockPrevPos);

    /// <summary>The normal of the visible side; zero if the player's eyes are inside the block.</summary>
    private Vector3i SeenNormal => _seeBlockPrevPos - _seeBlockPos;

    /// <summary>Chooses the ray from the player's eye or finger, and returns the maximum distance of blocks on it.</summary>
    private float ChooseAimRay()
    {
        var buildsByTap = canCraft && !VEPlayerData.Settings.ClassicBuild && Hud.building.active;
        var isTap = buildsByTap && (TouchPadRotation.instance.IsPressing || ForceBuildOrDestroy);
        if (isTap)
            _seeRay = mcController.GetMainCameraRay();
        else if (IsThirdPerson)
            _seeRay = new Ray(rotationPitch.Position, rotationPitch.Forward);
        else
            _seeRay = mcController.GetMainCameraRay(0.5f, 0.5f);

        if (ForceBuildOrDestroy)
        {
            ForceBuildOrDestroy = false;
            InputsManager.SetButtonValue(nameof(ButtonAttack), false);
            InputsManager.SetButtonValue(nameof(ButtonBuild), false);
        }
        // With a captured pointer, the crosshair counts as a tap.
        return isTap || buildsByTap && Window.Main.CapturesPointer ? TapDistance : VEConfiguration.meleeDistance;
    }

    private void CheckAndPlaceCursor(float see_distance)
    {
        CleanAim();
        if (IsKilled || MapsManager.activedMapManager is not { } manager)
            return;
        AimAtSomebody(manager);
        if (_seeRemotePlayer is { } hit)
        {
            ShowCursorOn(manager.map, hit.player);
        }
        else if (_seeNpc == null)
        {
            AimAtBlock(manager, see_distance);
            if (_seeBlockData.hasValue && (!canCraft || Hud.BuildingBar != null))
                ShowCursorOnBlock(manager.map);
        }
    }

    private void CleanAim()
    {
        VECursor.ResetCursor();
        _seeBlockPos = _seeBlockPrevPos = Vector3i.zero;
        _seeBlockData = DataBlock.empty;
        _seeRemotePlayer = null;
        _seeNpc = null;
    }

    /// <summary>Finds the character or the player in view. If there are both, the nearer one counts.</summary>
    private void AimAtSomebody(MapManager manager)
    {
        _seeNpc = manager.GetHitNpcInformation(_seeRay, VEConfiguration.meleeDistance);
        _seeRemotePlayer = VERaycastPlayer.Raycast(this, manager.map, _seeRay, VEConfiguration.meleeDistance).Player;
        if (_seeRemotePlayer?.player is RemotePlayer { FilledCell: { } cell } && !AimsAtCell(manager, cell))
            _seeRemotePlayer = null;
        if (_seeNpc == null || _seeRemotePlayer is not { } hit)
            return;
        if (Vector3.DistanceSquared(position, _seeNpc.mob.position) <= Vector3.DistanceSquared(position, hit.hitPosition))
            _seeRemotePlayer = null;
        else
            _seeNpc = null;
    }

    /// <summary>
    /// Returns whether the player is aiming at this cell's block. This must also hold for players who stand there as a block,
    /// because the outline would otherwise reveal them.
    /// </summary>
    private bool AimsAtCell(MapManager manager, Vector3i cell)
    {
        AimAtBlock(manager, VEConfiguration.meleeDistance);
        var root = _seeBlockData is { block: DoublePlantBlock, additional: true } ? _seeBlockPos + Vector3i.down : _seeBlockPos;
        return _seeBlockData.hasValue && root == cell;
    }

    private void AimAtBlock(MapManager manager, float distance)
    {
        var pickFluid = !_motor.swimmingMotor.IsInWater();
        Cast(pickInvisible: canCraft);
        // Builders can remove invisible lights, but look through the invisible walls around their plot.
        if (_seeBlockData.block is InvisibleBlock && !manager.IsValidCraftPosition(_seeBlockPos))
            Cast(pickInvisible: false);

        void Cast(bool pickInvisible) => _seeBlockData = MapRaycast.Raycast(
            manager.map, _seeRay, distance, out _seeBlockPos, out _seeBlockPrevPos, pickFluid, pickInvisible: pickInvisible);
    }

    private void ShowCursorOnBlock(Map map)
    {
        switch (_seeBlockData.blockID)
        {
            case BlockId.Artifact:
                VECursor.ShowCursorArtifact(map, map.GetArtifact(_seeBlockPos));
                break;
            case BlockId.Decoration:
                VECursor.ShowCursor(map.GetDecoration(_seeBlockPos));
                break;
            default:
                VECursor.ShowCursor(map, _seeBlockData, _seeBlockPos);
                if (canCraft && _breaking is { } breaking && breaking.Pos == _seeBlockPos)
                {
                    var bounds = _seeBlockData.block!.collider.GetBounds(map, _seeBlockData, _seeBlockPos);
                    VECursor.ShowDestructionDegree(bounds, breaking.Progress);
                }
                break;
        }
    }

    /// <summary>Draws the outline of a disguised player, which is that of the imitated block.</summary>
    private static void ShowCursorOn(Map map, PlayerBase player)
    {
        if (player is RemotePlayer { appearanceType: Appearance.MovingBlock } moving)
            moving.ShowCursorForMovingBlock();
        else if (player.appearance is NetworkMsgPlayerAppearanceStaticBlock { Block: { } block } standing)
            VECursor.ShowCursor(map, new DataBlock(block) { subId = standing.subId }, standing.blockPos);
    }
}
