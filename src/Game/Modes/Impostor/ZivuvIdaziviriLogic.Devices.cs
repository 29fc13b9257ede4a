namespace Quorvanel;

/// <content>Handles clicks on the devices of the ship.</content>
public sealed partial class ZivuvIdaziviriLogic
{
    /// <summary>The distance in rows from a vent down to the position where a player comes out below it.</summary>
    private const int VentDepth = 4;

    public override bool? ClickBlock(Map map, Vector3i pos)
    {
        if (status != GameStatus.Playing || Player.standOnMap != StandOnMapCategory.Game)
            return null;
        var cell = map.GetBlock(pos);
        if (cell.block is TrapdoorBlock)
        {
            UseVent(map, pos);
            return true;
        }
        if (cell.blockID != ShipModels.BlockId)
            return null;
        switch ((ShipDevice)cell.subId)
        {
            case ShipDevice.Console:
                if (TryGetTask(pos) is { } task)
                    OpenTask(task);
                return true;
            case ShipDevice.EmergencyButton:
                OnClickEmergencyMeeting();
                return true;
            default:
                return null;
        }
    }

    /// <summary>Returns the local player's task at a lever; null if there is none.</summary>
    public ZivuvIdaziviriTask? TryGetTask(Vector3i pos) => IsImpostor ? null : _tasks.Find(Ship.GetRoom(pos));

    /// <summary>Moves an impostor through a vent. Vents look like trapdoors, but no trapdoor opens during a round.</summary>
    private void UseVent(Map map, Vector3i vent)
    {
        var isVent = map.GetBlock(vent + Vector3i.down).blockID is BlockId.Ladder or BlockId.Ladder3D;
        if (!isVent || !IsImpostor || !Player.IsAlive)
            return;
        var isAbove = Player.position.Y >= vent.y - 0.25f;
        Player.Teleport(vent + new Vector3(0.5f, isAbove ? -VentDepth : 0.5f, 0.5f));
    }

    private void OpenTask(ZivuvIdaziviriTask task)
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Tab);
        Hud.active = false;
        PanelAIMission.Open(task.TaskIndex, () =>
        {
            FinishTask(task.Room);
            PanelsManager.ShowUIPanel<PanelHUD>();
        });
    }

    private void FinishTask(AIRoomCategory room)
    {
        _tasks.Finish(room);
        _localData.Tasks++;
        if (NetworkRoom.IsMasterClient)
            _masterData.FinishedTasks++;
    }
}
