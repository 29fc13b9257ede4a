namespace Quorvanel;

/// <summary>Tells the rest of the program about the snowball fight.</summary>
public static class SnowballMode
{
    public static readonly HUDLayout Layout = new();

    public static readonly GameMode Mode = new(GameIds.Snowball, CreateLogic: null)
    {
        Layouts = [Layout],
    };
}
