namespace Quorvanel;

/// <summary>Describes the block party to the rest of the program.</summary>
public static class BlockPartyMode
{
    public static readonly HUDLayout Layout = new() { Parts = hud => [hud.GetPart<HUDBlockParty>()] };

    public static readonly GameMode Mode = new(GameIds.BlockParty, () => new BlockPartyLogic())
    {
        Layouts = [Layout],
    };
}
