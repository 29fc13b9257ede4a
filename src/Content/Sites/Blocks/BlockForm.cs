namespace Quorvanel.Content;

/// <summary>The shape of a block.</summary>
internal enum BlockForm
{
    Cube,

    /// <summary>A cube with a front.</summary>
    Fronted,

    Glass,
    Slab,
    Stairs,
    Fence,
    Wall,
    Gate,
    Pane,
    Door,
    Trapdoor,
    Chest,

    /// <summary>A ladder against the block behind it.</summary>
    Ladder,

    Vine,

    /// <summary>A plant: two crossed images.</summary>
    Plant,

    /// <summary>A plant that is two cells high.</summary>
    TallPlant,

    Pot,

    /// <summary>A thin cover on the floor.</summary>
    Sheet,

    /// <summary>A layer of snow on the floor. Its height grows with the sub-type.</summary>
    Snow,

    Water,
    Bed,

    /// <summary>A block with a model of its own.</summary>
    Model,

    /// <summary>An invisible block.</summary>
    Hidden,
}
