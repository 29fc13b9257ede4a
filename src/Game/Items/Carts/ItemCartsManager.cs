namespace Quorvanel;

/// <summary>Lists the kinds of carts, and checks where a ride can start.</summary>
public static class ItemCartsManager
{
    public static IReadOnlyList<ItemCart> Carts { get; private set; } = [];

    /// <summary>The cart that the player has chosen, or the first one if the choice is unknown.</summary>
    public static ItemCart ChosenCart => Find(VEPlayerData.Cart) ?? Carts[0];

    /// <summary>The parent of all carts that are not attached to anything else.</summary>
    public static Transform container
    {
        get
        {
            if (field is not { GameObject.IsDestroyed: false })
            {
                field = VEPersistent.instance.CreateChild("Carts");
                field.GameObject.Layer = VEConfiguration.LayerTpvModels;
            }
            return field;
        }
    }

    public static void InitItemCartsManager()
    {
        Carts = [.. CartKind.All.Select(kind => new ItemCart(kind))];
        ItemIcons.Attach("carts", Carts, cart => cart.id);
    }

    /// <summary>Takes an unused cart of a kind from the pool. Returns null if the kind is unknown.</summary>
    public static CartController? GetUnusedCart(string name) => Find(name)?.GetUnusedCart();

    /// <summary>Returns a cart to its pool.</summary>
    public static void RemoveCart(CartController? cart)
    {
        if (cart is not { IsDestroyed: false })
            return;
        cart.parent = container;
        cart.Player = null;
        cart.active = false;
    }

    /// <summary>Returns the cart with the given player to its pool.</summary>
    public static void RemoveCart(PlayerBase player) => Carts.ExecuteForEach(cart => cart.RemoteCartWithPlayer(player));

    /// <summary>
    /// Whether a ride can start in a cell, and in which direction. It takes an activator rail that another rail continues.
    /// </summary>
    public static bool CanPutCart(Map map, Vector3i block_pos, out BlockDirection direction)
    {
        var rail = map.GetBlock(block_pos);
        var isAlongZ = BlockDirectionUtils.IsAxisTheSame(rail.direction, BlockDirection.Forward);
        direction = isAlongZ ? BlockDirection.Forward : BlockDirection.Right;
        if (!IsValidRailBlock(map, block_pos, direction))
            direction = direction.Invert();
        return rail.block is ActivatorRailBlock && IsValidRailBlock(map, block_pos, direction);
    }

    private static ItemCart? Find(string? id) => Carts.FirstOrDefault(cart => cart.id == id);

    /// <summary>Whether the track continues behind a cell: straight, around a corner, up or down.</summary>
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
