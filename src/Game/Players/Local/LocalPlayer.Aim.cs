namespace Quorvanel;

/// <content>Finds what the player is aiming at: a character of the map, another player or a block.</content>
public partial class LocalPlayer
{
    /// <summary>The maximum distance for building by tapping.</summary>
    private const float TapDistance = 15;

    /// <summary>Whether a tap on the world has pressed the attack or the build button in this frame.</summary>
    public bool ForceBuildOrDestroy;

    public Aim Aim { get; private set; }

    /// <summary>Chooses the ray from the player's eye or finger, and the maximum distance of blocks on it.</summary>
    private (Ray Ray, float Distance) ChooseAimRay()
    {
        var buildsByTap = canCraft && !VEPlayerData.Settings.ClassicBuild && Hud.building.active;
        var isTap = buildsByTap && (TouchPadRotation.instance.IsPressing || ForceBuildOrDestroy);
        var ray = isTap ? mcController.GetMainCameraRay()
            : IsThirdPerson ? new Ray(rotationPitch.Position, rotationPitch.Forward)
            : mcController.GetMainCameraRay(0.5f, 0.5f);
        if (ForceBuildOrDestroy)
        {
            ForceBuildOrDestroy = false;
            InputsManager.SetButtonValue(nameof(ButtonAttack), false);
            InputsManager.SetButtonValue(nameof(ButtonBuild), false);
        }
        // With a captured pointer, the crosshair counts as a tap.
        return (ray, isTap || buildsByTap && Window.Main.CapturesPointer ? TapDistance : VEConfiguration.meleeDistance);
    }

    private void CheckAndPlaceCursor()
    {
        var (ray, distance) = ChooseAimRay();
        CleanAim();
        Aim = new Aim { Ray = ray };
        if (IsKilled || MapsManager.activedMapManager is not { } manager)
            return;
        Aim = Aim.Find(this, manager, ray, distance, pickFluid: !_motor.swimmingMotor.IsInWater());
        if (Aim.Player is { } hit)
            ShowCursorOn(manager.map, hit.player);
        else if (Aim is { Npc: null, Block.hasValue: true } && (!canCraft || Hud.BuildingBar != null))
            ShowCursorOnBlock(manager.map);
    }

    private void CleanAim()
    {
        VECursor.ResetCursor();
        Aim = default;
    }

    private void ShowCursorOnBlock(Map map)
    {
        switch (Aim.Block.blockID)
        {
            case BlockId.Artifact:
                VECursor.ShowCursorArtifact(map, map.GetArtifact(Aim.Pos));
                break;
            case BlockId.Decoration:
                VECursor.ShowCursor(map.GetDecoration(Aim.Pos));
                break;
            default:
                VECursor.ShowCursor(map, Aim.Block, Aim.Pos);
                if (canCraft && _breaking is { } breaking && breaking.Pos == Aim.Pos)
                {
                    var bounds = Aim.Block.block!.collider.GetBounds(map, Aim.Block, Aim.Pos);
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
