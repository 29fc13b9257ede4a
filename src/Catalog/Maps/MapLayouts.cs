namespace Quorvanel.Catalog;

/// <summary>The maps that come with the game.</summary>
public static class MapLayouts
{
    public static readonly MapLayout
        Home6 = new("HT", "Home6", new(30, 22, 30)) { BuildRegion = (new(2, 3, 4), new(29, 18, 29)) },
        XmasLobby = new("LB", "XmasLobby", new(126, 55, 121));
}
