namespace Quorvanel;

/// <summary>A wizard step with a list to choose from. Each item has an icon, a name and a description.</summary>
public abstract class GalleryStepList : PanelStepPageCells<GalleryStepCell>
{
    public abstract IReadOnlyList<(string Image, string Name, string Description)> Items { get; }

    /// <summary>The index of the chosen item.</summary>
    public int Chosen { get; set; }

    protected override void InitVEComponent() => InitCells(
        GameObject.GetComponent<Widget>()!, (cell, _, index) => cell.GetComponent<GalleryStepCell>()!.Show(this, -index));

    public override void OnActive() => InitCellsData(Items.Count);
}

public sealed class GalleryStepGames : GalleryStepList
{
    private static readonly string[] _games =
        ["hm", "qv", "bp", "tr", "bb", "cc", "mz", "mm", "bw", "rp", "pk", "sb", "sr", "ai"];

    public override IReadOnlyList<(string Image, string Name, string Description)> Items { get; } =
        [.. _games.Select(game => ($"Games/{game.ToUpperInvariant()}", $"game_{game}_name", $"game_{game}_desc"))];
}

public sealed class GalleryStepMaps : GalleryStepList
{
    public override IReadOnlyList<(string Image, string Name, string Description)> Items { get; } =
    [
        ("Backgrounds/day", "qv_map_CountrySide", "day_time_1"),
        ("Backgrounds/winter", "qv_map_ChristmasTown", "day_time_2"),
    ];
}
