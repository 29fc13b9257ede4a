namespace Quorvanel;

/// <summary>Tells the rest of the program about the TNT run.</summary>
public static class TNTRunMode
{
    public static readonly HUDLayout Layout = new();

    public static readonly GameMode Mode = new(GameIds.TntRun, () => new TNTRunLogic())
    {
        Layouts = [Layout],
    };
}
