namespace Quorvanel;

/// <summary>The state of a map's doors, gates, pistons, buttons and levers, as messages.</summary>
public static class SwitchRecords
{
    /// <summary>What makes a map, as it was read, like this one in which doors and levers have been used since.</summary>
    public static IEnumerable<NetworkMsgPlayerAdvancedOperation> Describe(Map map)
    {
        foreach (var pos in map.usedSwitches)
        {
            var cell = Circuit.GetCell(map, pos);
            if (cell.block is IBlockWithStatus door)
                yield return Create(BlockOperations.SwitchStatus, pos, door.GetStatus(cell));
            else if (cell.block is ButtonBlock button)
                yield return Create(button.Operation, pos, cell.upsideDown);
        }
    }

    private static NetworkMsgPlayerAdvancedOperation Create(string operation, Vector3i pos, bool isOn) =>
        new() { position = pos, action_id = operation, action_content = BlockOperations.ToContent(isOn) };
}
