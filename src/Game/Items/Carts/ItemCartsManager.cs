namespace Quorvanel;

/// <summary>Knows the kinds of carts, and where a ride can begin.</summary>
public static class ItemCartsManager
{
    /// <summary>The first is for whoever has chosen none. While there is none at all, nobody rides.</summary>
    public static List<ItemCart> Carts { get; } = [];

    /// <summary>Whether a cell is an activator rail from which a track leads on, and in which direction.</summary>
    public static bool CanPutCart(Map map, Vector3i block_pos, out BlockDirection direction)
    {
        var rail = map.GetBlock(block_pos);
        var isAlongZ = BlockDirectionUtils.IsAxisTheSame(rail.direction, BlockDirection.Forward);
        direction = isAlongZ ? BlockDirection.Forward : BlockDirection.Right;
        if (!IsValidRailBlock(map, block_pos, direction))
            direction = direction.Invert();
        return rail.block is ActivatorRailBlock && IsValidRailBlock(map, block_pos, direction);
    }

    /// <summary>Whether the track goes on behind a cell: straight, around a corner, up or down.</summary>
    private static bool IsValidRailBlock(Map map, Vector3i block_pos, BlockDirection direction)
    {
        var ahead = block_pos + direction.ToVector3i();
        var (next, below) = (map.GetBlock(ahead), map.GetBlock(ahead + Vector3i.down));
        return next.block switch
        {
            RailBlock => BlockDirectionUtils.IsAxisTheSame(next.direction, direction),
            RailLeanBlock => next.direction == direction,
            RailTurnedBlock => true,
            null => below.block is RailLeanBlock && below.direction == direction.Invert(),
            _ => false,
        };
    }
}
