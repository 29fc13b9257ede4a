namespace Quorvanel;

/// <summary>Converts the states of a map's doors, gates, pistons, buttons and levers to messages.</summary>
public static class SwitchRecords
{
    /// <summary>
    /// Returns messages for all switches that were used since the map was loaded. They bring a fresh copy of the map to the same
    /// state.
    /// </summary>
    public static IEnumerable<NetworkMsgPlayerAdvancedOperation> Describe(Map map)
    {
        foreach (var pos in map.usedSwitches)
        {
            var cell = map.GetRealBlock(pos);
            if (cell.block is IBlockWithStatus door)
                yield return Create(BlockOperations.SwitchStatus, pos, door.GetStatus(cell));
            else if (cell.block is ButtonBlock button)
                yield return Create(button.Operation, pos, cell.upsideDown);
        }
    }

    /// <summary>Brings the switches of a map to the described states. Messages that are invalid, or about other things, are ignored.</summary>
    public static void Apply(Map map, IEnumerable<NetworkMsgPlayerAdvancedOperation> switches)
    {
        using var edit = map.BeginEdit();
        foreach (var used in switches.Where(used => used.IsValid()))
        {
            if (used.action_id is BlockOperations.SwitchStatus or BlockOperations.PressRepeatButton or BlockOperations.FlipLever)
                map.GetBlock(used.position).block?.controller.Operate(map, used.position, used.action_id, used.action_content);
        }
    }

    private static NetworkMsgPlayerAdvancedOperation Create(string operation, Vector3i pos, bool isOn) =>
        new() { position = pos, action_id = operation, action_content = BlockOperations.ToContent(isOn) };
}
