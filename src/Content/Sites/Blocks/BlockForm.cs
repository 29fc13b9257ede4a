namespace Quorvanel.Content;

/// <summary>What shape a block has.</summary>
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

    /// <summary>Stands on the floor against what is behind it.</summary>
    Ladder,

    Vine,

    /// <summary>Two images that cross.</summary>
    Plant,

    /// <summary>A plant of two cells.</summary>
    TallPlant,

    Pot,

    /// <summary>A thin cover on the floor.</summary>
    Sheet,

    /// <summary>A cover on the floor that grows with the sub-type.</summary>
    Snow,

    Water,
    Bed,

    /// <summary>Drawn from a model of its own.</summary>
    Model,

    /// <summary>There, but not to be seen.</summary>
    Hidden,
}
