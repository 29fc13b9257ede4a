namespace Quorvanel;

/// <summary>A wizard step with a list to choose from. Each item has an icon, a name and a description.</summary>
public abstract class GalleryStepList : PanelStepPageCells<GalleryStepCell>
{
    public abstract IReadOnlyList<(string Image, string Name, string Description)> Items { get; }

    /// <summary>The index of the chosen item.</summary>
    public int Chosen { get; set; }

    protected override void InitVEComponent() => InitCells(
        widget, (cell, _, index) => cell.GetComponent<GalleryStepCell>()!.Show(this, -index));

    public override void OnActive() => InitCellsData(Items.Count);
}

public sealed class GalleryStepGames : GalleryStepList
{
    public override IReadOnlyList<(string Image, string Name, string Description)> Items { get; } =
    [
        .. ClassesManager.classMetas.OfType<ClassMetaVisible>().Select(game => game.id)
            .Select(id => ($"Games/{id}", $"game_{id.ToLowerInvariant()}_name", $"game_{id.ToLowerInvariant()}_desc")),
    ];
}

public sealed class GalleryStepMaps : GalleryStepList
{
    public override IReadOnlyList<(string Image, string Name, string Description)> Items { get; } =
    [
        ("Backgrounds/day", "qv_map_CountrySide", "day_time_1"),
        ("Backgrounds/winter", "qv_map_ChristmasTown", "day_time_2"),
    ];
}
