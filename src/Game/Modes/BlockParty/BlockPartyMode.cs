namespace Quorvanel;

/// <summary>Tells the rest of the program about the block party.</summary>
public static class BlockPartyMode
{
    public static readonly HUDLayout Layout = new();

    public static readonly GameMode Mode = new(GameIds.BlockParty, () => new BlockPartyLogic())
    {
        Layouts = [Layout],
    };
}
