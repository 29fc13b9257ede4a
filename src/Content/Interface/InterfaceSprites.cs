namespace Quorvanel.Content;

/// <summary>All sprites of the interface, by theme.</summary>
internal static class InterfaceSprites
{
    public static readonly (string Theme, SpriteArt[] Sprites)[] Themes =
    [
        ("panels", Panels.All),
        ("cells", Cells.All),
        ("buttons", Buttons.All),
        ("bars", Bars.All),
        ("navigation", Navigation.All),
        ("currency", Currency.All),
        ("people", People.All),
        ("places", Places.All),
        ("things", Things.All),
        ("tools", Tools.All),
        ("arms", Arms.All),
        ("teams", Teams.All),
        ("flags", Flags.All),
        ("overlay", Overlay.All),
        ("missions", Missions.All),
        ("festive", Festive.All),
    ];

    /// <summary>
    /// The themes that only some rounds and panels show. Each has an atlas of its own, which is loaded when it is first shown.
    /// </summary>
    public static readonly string[] SeldomThemes = ["teams", "flags", "overlay", "missions"];
}
