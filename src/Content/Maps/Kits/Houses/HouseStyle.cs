using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

internal enum WindowShape
{
    None,

    /// <summary>Windows one or two cells wide and two high.</summary>
    Small,

    /// <summary>Windows from post to post, above a sill.</summary>
    Wide,

    /// <summary>Narrow windows from a sill up to the ceiling.</summary>
    Tall,

    /// <summary>Walls of glass.</summary>
    Full,
}

/// <summary>The materials and measures of a <see cref="House"/>.</summary>
/// <param name="Wall">The material of the outer walls.</param>
/// <param name="Trim">The material of the corner posts and the bands between the storeys.</param>
internal sealed record HouseStyle(Mix Wall, Mix Trim)
{
    /// <summary>The width and depth of a letter of the floor plan in cells, including one wall.</summary>
    public int Bay { get; init; } = 4;

    /// <summary>The free height of the rooms. A storey is two rows higher.</summary>
    public int Height { get; init; } = 3;

    /// <summary>Whether posts stand between all bays, not only at the corners.</summary>
    public bool HasPosts { get; init; }

    /// <summary>Whether the plinth continues down to the ground on a slope.</summary>
    public bool HasFoundation { get; init; } = true;

    public Mix Plinth { get; init; } = StoneBricks;
    public Mix InnerWall { get; init; } = Plaster.White;
    public Mix Floor { get; init; } = OakPlanks;
    public Mix Ceiling { get; init; } = Quartz;

    /// <summary>The material of terraces and flat roofs.</summary>
    public Mix Deck { get; init; } = SmoothStone;

    public MapBlock Light { get; init; } = Lamp;

    /// <summary>The furniture that each letter of a floor plan stands for.</summary>
    public IReadOnlyDictionary<char, Furnishing> Rooms { get; init; } = Furnishings.ByLetter;

    /// <summary>The materials of the rugs: one for the border, one for the middle.</summary>
    public (MapBlock Border, MapBlock Middle) Rug { get; init; } = (Carpet.Red, Carpet.Orange);

    /// <summary>The material of stairs and railings.</summary>
    public BlockSet Joinery { get; init; } = BlockSet.Spruce;

    /// <summary>The block of the doors; null leaves all doorways open.</summary>
    public MapBlock? Door { get; init; } = OakDoor;

    public WindowShape Windows { get; init; } = WindowShape.Small;

    /// <summary>The block in the windows; air leaves them open.</summary>
    public Cell Glazing { get; init; } = GlassPane;

    public bool HasShutters { get; init; }

    /// <summary>Whether some of the inner walls have paintings of tiles. Staircases always have them.</summary>
    public bool HasPaintings { get; init; }

    /// <summary>The stairs that hang outside below the windows and above the doors.</summary>
    public MapBlock? Sill { get; init; }

    public RoofShape RoofShape { get; init; } = RoofShape.Hipped;
    public BlockSet Roofing { get; init; } = BlockSet.Brick;

    /// <summary>The number of cells over which a roof rises from its eaves. Further in, it is flat.</summary>
    public int SlopeCells { get; init; } = 6;

    public int StoreyHeight => Height + 2;
}
