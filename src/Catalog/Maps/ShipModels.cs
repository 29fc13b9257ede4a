namespace Quorvanel.Catalog;

/// <summary>The models that furnish the impostors' ship, numbered as the sub-types of their block.</summary>
public enum ShipDevice : byte
{
    Explosives, Window, Reactor, Furnace, OperatingTable,

    /// <summary>The lever at which a player starts a task.</summary>
    Console,

    Crane, Bookshelf, Servers,

    /// <summary>The button that calls a meeting.</summary>
    EmergencyButton,

    MonitorPanel, SwitchPanel, PipePanel, ControlDesk, StarScreen, Tanks,
}

/// <param name="Name">The name that players read.</param>
/// <param name="File">The name of the model's file.</param>
/// <param name="Cells">The cells that the model covers while it faces forward, counted from its anchor.</param>
public sealed record ShipModel(string Name, string File, MapBox Cells = default);

public static class ShipModels
{
    public const byte BlockId = 232;

    private static readonly MapBox
        _low = new((-1, 0, -1), (1, 1, 1)),
        _high = new((-1, 0, -1), (1, 2, 1)),
        _wideWall = new((-1, -1, 0), (1, 0, 0)),
        _largeWall = new((-1, -1, 0), (1, 1, 0));

    /// <summary>All models, in the order of <see cref="ShipDevice"/>.</summary>
    public static readonly ShipModel[] All =
    [
        new("AI TNT", "tnt", _low),
        new("AI Window", "window"),
        new("Nuclear Reactor", "lit_redstone_torch", _high),
        new("AI Lit Furnace", "lit_furnace", _high),
        new("Operation Table", "crafting_table", _high),
        new("Enchanting Table", "enchanting_table_base"),
        new("Crafting Machine", "anvil", _high),
        new("Book Shelf", "bookshelf"),
        new("Scifi Tower", "carpet_brown"),
        new("Emergency Button", "emergencybutton"),
        new("Scifi Panel 2A", "gold_block"),
        new("Scifi Panel 2B", "iron_block"),
        new("Scifi Panel 2C", "utilitypanel_02c"),
        new("Scifi Panel 3A", "utilitypanel_03a", _wideWall),
        new("Scifi Panel 4A", "utilitypanel_04a", _largeWall),
        new("Scifi Panel 5A", "utilitypanel_05a", _largeWall),
    ];

    public static MapBox CellsOf(string file) => All.Single(model => model.File == file).Cells;
}
