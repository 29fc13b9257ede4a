namespace Quorvanel;

/// <summary>
/// A change that a player makes to a map. It depends only on the map and on what all members of the room know, so it has the same
/// result for everybody who applies the same edits in the same order.
/// </summary>
/// <param name="Action">The change, as it is sent to the room.</param>
/// <param name="AuthorId">The id of the player.</param>
/// <param name="StandOnMap">The map that is changed.</param>
/// <param name="Place">The position of the player.</param>
/// <param name="IsFromMaster">Whether the player is the room's master.</param>
public sealed partial record MapEdit(
    NetworkMsgPlayerAction Action, string AuthorId, StandOnMapCategory StandOnMap, Vector3 Place, bool IsFromMaster)
{
    /// <summary>The cell that is changed, or the first one.</summary>
    public Vector3i Cell => Action switch
    {
        NetworkMsgPlayerCraft craft => craft.position,
        NetworkMsgPlayerAdvancedOperation operation => operation.position,
        _ => ((NetworkMsgPlayerCraftDecoration)Action).decoration!.blockMin,
    };

    /// <summary>The material that the player uses up, if the edit places a block.</summary>
    public ItemBlock? Material =>
        Action is NetworkMsgPlayerCraft { type: ActionCraftType.PutBlock } put ? ReadMaterial(put.parameters, out _) : null;

    /// <summary>
    /// Whether the result depends on who the author is, and where, when the edit is sent. That may have changed since it was made.
    /// </summary>
    public bool DependsOnSender => Action is NetworkMsgPlayerCraftDecoration
        or NetworkMsgPlayerAdvancedOperation { action_id: BlockOperations.SwitchStatus };

    private static GameRules Rules => GameRules.Current;

    public static bool IsEdit(NetworkMsgPlayerAction? action) => action is NetworkMsgPlayerCraft
        or NetworkMsgPlayerCraftDecoration
        or NetworkMsgPlayerAdvancedOperation { action_id: not (BlockOperations.SitDown or BlockOperations.RefuseSeat) };

    /// <summary>Whether this is the same edit, after it has travelled through the room.</summary>
    public bool IsSameAs(MapEdit other) =>
        AuthorId == other.AuthorId && Action.occurredTime == other.Action.occurredTime && Cell == other.Cell;

    /// <summary>Applies the edit if the rules of the game allow it.</summary>
    /// <returns>Whether the map has changed.</returns>
    public bool TryApply(MapManager manager)
    {
        using var edit = manager.map.BeginEdit();
        return IsAllowed(manager) && Apply(manager);
    }

    /// <summary>Applies the edit. Returns false, without having changed anything, if the blocks don't allow it.</summary>
    public bool Apply(MapManager manager)
    {
        using var edit = manager.map.BeginEdit();
        return Action switch
        {
            NetworkMsgPlayerCraft craft => ApplyCraft(manager, craft),
            NetworkMsgPlayerCraftDecoration placed => PutDecoration(manager, placed.decoration!),
            NetworkMsgPlayerAdvancedOperation operation =>
                manager.map.GetBlock(Cell).block?.controller.Operate(manager.map, Cell, operation.action_id!, operation.action_content)
                == true,
            _ => false,
        };
    }

    private bool IsAllowed(MapManager manager)
    {
        var mayBuild = Rules.LetsBuild(StandOnMap) && manager.IsValidCraftPosition(Cell);
        return Action switch
        {
            NetworkMsgPlayerCraft { type: ActionCraftType.PutBlock } =>
                mayBuild && Material is { } material && Rules.LetsPut(AuthorId, material),
            NetworkMsgPlayerCraft { type: ActionCraftType.Destroy } => mayBuild && Rules.LetsBreak(AuthorId, Cell),
            NetworkMsgPlayerCraftDecoration placed => mayBuild && MayDecorate(manager, placed),
            NetworkMsgPlayerAdvancedOperation { action_id: BlockOperations.SwitchStatus } door =>
                Rules.LetsBuild(StandOnMap) || !BlockOperations.IsOn(door.action_content)
                || DoorBlockController.FindGuardAgainst(manager.map, Cell, Place) == null,
            NetworkMsgPlayerAdvancedOperation { action_id: BlockOperations.SetCode or BlockOperations.SetRegion } => mayBuild,
            NetworkMsgPlayerAdvancedOperation => true,
            _ => mayBuild,
        };
    }

    private bool ApplyCraft(MapManager manager, NetworkMsgPlayerCraft craft)
    {
        switch (craft.type)
        {
            case ActionCraftType.PutBlock:
                return PutBlock(manager, craft.parameters);
            case ActionCraftType.Destroy:
                // Barriers and single cells of a decoration can't be broken.
                return manager.map.GetBlock(Cell).blockID is not (BlockId.Air or BlockId.Barrier or BlockId.Decoration or BlockId.Artifact)
                    && manager.SetBlockAndRebuild(Cell, DataBlock.empty);
            case ActionCraftType.DestroyFurniture:
                return FindDecoration(manager.map) is { } decoration && Destroy(manager, decoration);
            case ActionCraftType.ChangeDirection:
                return TurnRail(manager.map, craft.parameters);
            case ActionCraftType.PutBanner when craft.parameters is { } banner:
                manager.PlaceBanner(banner, Cell);
                return true;
            case ActionCraftType.ChangeSignText when manager.map.GetBlock(Cell).block is SignBlock:
                manager.UpdateSignText(Cell, craft.parameters);
                return true;
            default:
                return false;
        }
    }

    /// <summary>Places a block, which can replace flowers or water. Only materials of the catalogue are allowed.</summary>
    private bool PutBlock(MapManager manager, string? parameters) =>
        ReadMaterial(parameters, out var direction) is { } material && !manager.map.GetBlock(Cell).isSolid
        && manager.SetBlockAndRebuild(Cell, material.block, material.subId, direction);

    /// <param name="map">The map with the rail.</param>
    /// <param name="parameters">The id of the rail and its new direction.</param>
    private bool TurnRail(Map map, string? parameters)
    {
        var fields = new FieldReader(parameters, ',');
        if (!fields.TryRead(out int id) || !TryReadDirection(ref fields, out var direction)
            || map.GetBlock(Cell) is not { block: TrackBlock } rail || rail.blockID != id)
        {
            return false;
        }
        map.ChangeBlock(Cell, rail with { direction = direction });
        return true;
    }

    /// <param name="parameters">The id of the block, its sub-type and its direction.</param>
    private static ItemBlock? ReadMaterial(string? parameters, out BlockDirection direction)
    {
        var fields = new FieldReader(parameters, ',');
        direction = default;
        return fields.TryRead(out int id) && fields.TryRead(out int subId) && TryReadDirection(ref fields, out direction)
            ? ItemBlocksManager.GetBlock(id, subId)
            : null;
    }

    private static bool TryReadDirection(ref FieldReader fields, out BlockDirection direction)
    {
        var isRead = fields.TryRead(out int number) && number is >= 0 and <= 3;
        direction = isRead ? (BlockDirection)number : default;
        return isRead;
    }
}
