namespace Quorvanel;

/// <summary>Tells the rest of the program about the impostor game.</summary>
public static class ImpostorMode
{
    public static readonly HUDLayout Living = new() { HasMarkers = true };
    public static readonly HUDLayout Ghost = Living with { Feed = FeedMode.ReadOnly };

    public static readonly GameMode Mode = new(GameIds.Impostors, CreateLogic: null)
    {
        Layouts = [Living, Ghost],
    };
}
