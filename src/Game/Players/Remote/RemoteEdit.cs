namespace Quorvanel;

/// <summary>A change that another player has made to a map.</summary>
/// <param name="IsFromMaster">Whether the sender was the room's master when the change arrived.</param>
/// <param name="SenderPlace">The sender's position, or null if it is unknown.</param>
public sealed partial record RemoteEdit(
    NetworkMsgPlayerAction Action, string SenderId, bool IsFromMaster, StandOnMapCategory StandOnMap, Vector3? SenderPlace = null)
{
    private const int MaxDoorCode = 9999;

    /// <summary>The real time at which the change arrived.</summary>
    public double ArrivalTime { get; } = Time.Real;

    /// <summary>The cell that was changed. Changes of the same cell are applied in their order.</summary>
    public Vector3i Cell => Action switch
    {
        NetworkMsgPlayerCraft craft => craft.position,
        NetworkMsgPlayerAdvancedOperation operation => operation.position,
        _ => ((NetworkMsgPlayerCraftDecoration)Action).decoration!.blockMin,
    };

    private static LocalPlayer Local => PlayersManager.localPlayer;

    private static EditOrder Order => PlayersManager.remoteEdits.order;

    public static bool ChangesMap(NetworkMsgPlayerAction? action) => action is NetworkMsgPlayerCraft
        or NetworkMsgPlayerCraftDecoration
        or NetworkMsgPlayerAdvancedOperation { action_id: not (BlockOperations.SitDown or BlockOperations.RefuseSeat) };

    /// <summary>
    /// Returns whether changes to a map are permanent. They must then be applied even while the local player is elsewhere.
    /// </summary>
    public static bool IsLasting(StandOnMapCategory map) =>
        map == StandOnMapCategory.WaitingRoom || GameRules.Current.LetsBuild(map);

    /// <summary>Applies the change. Returns false if it has to wait. Invalid and forbidden changes are ignored.</summary>
    public bool TryApply(MapManager manager) => Action switch
    {
        _ when IsAimedAtHiddenBlock(manager.map) => false,
        ITimedEdit edit when !Order.IsNewest(edit, SenderId, StandOnMap, Cell, Cell) => true,
        NetworkMsgPlayerAdvancedOperation operation => TryOperate(manager, operation) && Note(operation),
        NetworkMsgPlayerCraft craft when MayBuild(manager) => TryCraft(manager, craft),
        NetworkMsgPlayerCraftDecoration placed when MayDecorate(manager, placed.decoration!) => TryDecorate(manager, placed),
        _ => true,
    };

    private bool Note(ITimedEdit edit)
    {
        Order.Note(edit, SenderId, StandOnMap, Cell, Cell);
        return true;
    }

    private bool MayBuild(MapManager manager) => GameRules.Current.LetsBuild(StandOnMap) && manager.IsValidCraftPosition(Cell);

    /// <summary>Returns whether the target is hidden by a region block here, which the sender may still have seen.</summary>
    private bool IsAimedAtHiddenBlock(Map map) => map.GetBlock(Cell).isEmpty && Circuit.GetCell(map, Cell).hasValue
        && Action is NetworkMsgPlayerAdvancedOperation
            or NetworkMsgPlayerCraft { type: not (ActionCraftType.PutBlock or ActionCraftType.PutBanner) };

    /// <summary>Returns whether a door is locked by a code, which opens it only for the player who has entered it.</summary>
    private bool IsLockedOut(Map map) =>
        !GameRules.Current.LetsBuild(StandOnMap) && DoorBlockController.FindGuardAgainst(map, Cell, SenderPlace) != null;

    private bool TryOperate(MapManager manager, NetworkMsgPlayerAdvancedOperation operation)
    {
        var map = manager.map;
        switch (operation.action_id)
        {
            case BlockOperations.SwitchStatus when operation.action_content == "1" && IsLockedOut(map):
                break;
            case BlockOperations.SwitchStatus when Local.IsIntersectedWithBlockPos(Cell):
                return false;
            case BlockOperations.SwitchStatus:
                map.GetBlock(Cell).block?.controller.ReplaySwitch(map, Cell, operation.action_content == "1");
                break;
            case BlockOperations.PressResetButton or BlockOperations.PressRepeatButton or BlockOperations.FlipLever:
                ButtonBlockController.Replay(map, Cell, operation.action_id, isUp: operation.action_content == "1");
                break;
            case BlockOperations.SetCode when MayBuild(manager):
                if (int.TryParse(operation.action_content, out var code) && code is >= 0 and <= MaxDoorCode)
                    DoorGuardBlockController.GetDoorGuardByGuard(map, Cell)?.Password = code;
                break;
            case BlockOperations.SetRegion when MayBuild(manager):
                RegionVisibleBlockController.SetRegion(map, Cell, operation.action_content);
                break;
        }
        return true;
    }

    private bool TryCraft(MapManager manager, NetworkMsgPlayerCraft craft)
    {
        switch (craft.type)
        {
            case ActionCraftType.PutBlock or ActionCraftType.ChangeDirection when Local.IsIntersectedWithBlockPos(Cell):
                return false;
            case ActionCraftType.PutBlock when !TryPutBlock(manager, craft):
            case ActionCraftType.Destroy when !TryDestroyBlock(manager):
                PlayersManager.remoteEdits.Postpone(this);
                return true;
            case ActionCraftType.ChangeDirection:
                TurnRail(manager.map, craft.parameters);
                break;
            case ActionCraftType.DestroyFurniture when int.TryParse(craft.parameters, out var index):
                DestroyDecoration(manager, manager.map.GetDecoration(index));
                break;
            case ActionCraftType.PutBanner when craft.parameters is { } banner:
                manager.meta?.PlaceBanner(banner, Cell);
                break;
            case ActionCraftType.ChangeSignText when manager.map.GetBlock(Cell).block is SignBlock:
                manager.UpdateSignText(Cell, craft.parameters);
                break;
        }
        return Note(craft);
    }

    /// <summary>Places a block, which can replace flowers or water. Only materials of the catalogue are allowed.</summary>
    /// <param name="manager">The manager of the changed map.</param>
    /// <param name="craft">The change, whose parameters are the block's id, its sub-type and its direction.</param>
    /// <returns>False if the block can't be placed there now.</returns>
    private bool TryPutBlock(MapManager manager, NetworkMsgPlayerCraft craft)
    {
        var fields = new FieldReader(craft.parameters, ',');
        if (!fields.TryRead(out int id) || !fields.TryRead(out int subId) || !TryReadDirection(ref fields, out var direction)
            || ItemBlocksManager.GetBlock(id, subId) is not { } material || !GameRules.Current.LetsPut(SenderId, material))
        {
            return false;
        }
        var controller = material.block.controller;
        var value = controller.Create(manager.map, Cell, direction) with { subId = subId };
        var (min, max) = controller.GetCells(value, Cell);
        if (!Order.IsNewest(craft, SenderId, StandOnMap, min, max) || !TryMakeRoom(manager, craft, min, max)
            || !manager.SetBlockAndRebuild(Cell, value))
        {
            return false;
        }
        Order.Note(craft, SenderId, StandOnMap, min, max);
        return true;
    }

    /// <summary>
    /// Removes blocks that are so new that the sender could not have seen them. Returns false if others are in the way.
    /// </summary>
    private bool TryMakeRoom(MapManager manager, NetworkMsgPlayerCraft craft, Vector3i min, Vector3i max)
    {
        var hasRoom = true;
        Map.ExecuteForBlocks(min, max, (x, y, z) =>
        {
            var cell = new Vector3i(x, y, z);
            if (!WorldPosition.Check(cell) || !manager.map.GetBlock(cell).isSolid)
                return;
            if (!Order.IsUnseen(craft, SenderId, StandOnMap, cell))
            {
                hasRoom = false;
                return;
            }
            if (Order.FindAuthor(StandOnMap, cell) == Local.identify)
                NetworkRoom.logic?.OnOwnBlockReplaced(manager.map.GetBlock(cell));
            manager.SetBlockAndRebuild(cell, DataBlock.empty);
        });
        return hasRoom;
    }

    /// <param name="map">The map with the rail.</param>
    /// <param name="parameters">The id of the rail and its new direction.</param>
    private void TurnRail(Map map, string? parameters)
    {
        var fields = new FieldReader(parameters, ',');
        if (!fields.TryRead(out int id) || !TryReadDirection(ref fields, out var direction))
            return;
        if (map.GetBlock(Cell) is { block: TrackBlock } rail && rail.blockID == id)
            map.ChangeBlock(Cell, rail with { direction = direction });
    }

    /// <summary>Breaks a block. Barriers and single cells of a decoration can't be broken.</summary>
    /// <returns>False if the sender may not break the block now.</returns>
    private bool TryDestroyBlock(MapManager manager)
    {
        var cell = manager.map.GetBlock(Cell);
        if (cell.isEmpty)
            return true;
        var isFixed = cell.blockID is BlockId.Barrier or BlockId.Decoration or BlockId.Artifact;
        if (isFixed || !GameRules.Current.LetsBreak(SenderId, Cell))
            return false;
        NetworkRoom.logic?.OnRemotePlayerDestroyBlock(Cell);
        ParticlesManager.instance.SpawnBlockCrackParticle(manager.map, Cell, cell.blockID, cell.subId);
        manager.SetBlockAndRebuild(Cell, DataBlock.empty);
        return true;
    }

    private static bool TryReadDirection(ref FieldReader fields, out BlockDirection direction)
    {
        var isRead = fields.TryRead(out int number) && number is >= 0 and <= 3;
        direction = isRead ? (BlockDirection)number : default;
        return isRead;
    }
}
