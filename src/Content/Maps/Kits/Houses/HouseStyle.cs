using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

internal enum WindowShape
{
    None,

    /// <summary>One or two cells wide, two high.</summary>
    Small,

    /// <summary>From post to post, above a sill.</summary>
    Wide,

    /// <summary>Narrow, from a sill up to the ceiling.</summary>
    Tall,

    /// <summary>A wall of glass.</summary>
    Full,
}

/// <summary>What a <see cref="House"/> is built of, and its measures.</summary>
/// <param name="Wall">The outer walls.</param>
/// <param name="Trim">The corner posts, and the bands between the storeys.</param>
internal sealed record HouseStyle(Mix Wall, Mix Trim)
{
    /// <summary>How many cells a letter of the plan is wide and deep, with one wall.</summary>
    public int Bay { get; init; } = 4;

    /// <summary>The free height of the rooms. A storey is two rows higher.</summary>
    public int Height { get; init; } = 3;

    /// <summary>Whether a post stands between all bays, not only at the corners.</summary>
    public bool HasPosts { get; init; }

    /// <summary>Whether the plinth goes on down to the ground, on a slope.</summary>
    public bool HasFoundation { get; init; } = true;

    public Mix Plinth { get; init; } = StoneBricks;
    public Mix InnerWall { get; init; } = Plaster.White;
    public Mix Floor { get; init; } = OakPlanks;
    public Mix Ceiling { get; init; } = Quartz;

    /// <summary>The floor of terraces, and flat roofs.</summary>
    public Mix Deck { get; init; } = SmoothStone;

    public MapBlock Light { get; init; } = Lamp;

    /// <summary>What the letters of a floor plan stand for.</summary>
    public IReadOnlyDictionary<char, Furnishing> Rooms { get; init; } = Furnishings.ByLetter;

    /// <summary>The border and the middle of the rugs.</summary>
    public (MapBlock Border, MapBlock Middle) Rug { get; init; } = (Carpet.Red, Carpet.Orange);

    /// <summary>Stairs and railings.</summary>
    public BlockSet Joinery { get; init; } = BlockSet.Spruce;

    /// <summary>Null leaves all doorways open.</summary>
    public MapBlock? Door { get; init; } = OakDoor;

    public WindowShape Windows { get; init; } = WindowShape.Small;

    /// <summary>What fills the windows; air leaves them open.</summary>
    public Cell Glazing { get; init; } = GlassPane;

    public bool HasShutters { get; init; }

    /// <summary>Whether painted tiles are set into some of the inner walls. Staircases always have them.</summary>
    public bool HasPaintings { get; init; }

    /// <summary>Stairs that hang outside below the windows, and above the doors.</summary>
    public MapBlock? Sill { get; init; }

    public RoofShape RoofShape { get; init; } = RoofShape.Hipped;
    public BlockSet Roofing { get; init; } = BlockSet.Brick;

    /// <summary>A sloping roof climbs so far in from its eaves, and is flat from there on.</summary>
    public int RoofOverhang { get; init; } = 6;

    public int StoreyHeight => Height + 2;
}
