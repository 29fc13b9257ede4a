namespace Quorvanel;

/// <summary>
/// Describes a game to the rest of the program. Each game has one of
/// these in its own folder, and <see cref="GameLogics"/> lists them.
/// </summary>
/// <param name="Id">The game's id, one of <see cref="GameIds"/>.</param>
/// <param name="CreateLogic">Creates the logic for a room.</param>
public sealed record GameMode(string Id, Func<LogicBase> CreateLogic)
{
    /// <summary>The game's own panels, each created when it is first needed.</summary>
    public IReadOnlyList<GamePanel> Panels { get; init; } = [];

    /// <summary>The layouts of the HUD in the game's rounds.</summary>
    public IReadOnlyList<HUDLayout> Layouts { get; init; } = [];
}

/// <summary>A panel that belongs to one game.</summary>
public sealed record GamePanel(Action<PanelsManager> Register)
{
    public static GamePanel On<T>(int layer) where T : PanelBase, new() =>
        new(panels => panels.RegisterPanelLaster<T>(layer));
}
