namespace Quorvanel;

/// <summary>Describes the TNT run to the rest of the program.</summary>
public static class TNTRunMode
{
    public static readonly HUDLayout Layout = new() { Parts = hud => [hud.GetPart<HUDTNTRun>()] };

    public static readonly GameMode Mode = new(GameIds.TntRun, () => new TNTRunLogic())
    {
        Layouts = [Layout],
    };
}
