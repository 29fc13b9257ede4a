namespace Quorvanel;

/// <summary>Tells the rest of the program about bed wars.</summary>
public static class BedWarsMode
{
    public static readonly HUDLayout Watching = new();
    public static readonly HUDLayout Playing = new() { Controls = HUDLayout.BuildControls };

    public static readonly GameMode Mode = new(GameIds.BedWars, CreateLogic: null)
    {
        Layouts = [Watching, Playing],
    };
}
