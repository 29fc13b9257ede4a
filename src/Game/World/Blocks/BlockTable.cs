namespace VoxelEngine;

/// <summary>
/// All blocks of the game. Each family has its own table, in the folder with the code that its blocks share; a new block is a
/// line there. Saved maps store ids and the indices of sub-types, so neither may ever change.
/// </summary>
internal static class BlockTable
{
    /// <summary>
    /// Creates all block types. Each call creates new ones, because faces look up their tiles in the atlas layout
    /// that is loaded at that time.
    /// </summary>
    public static BlockType[] Declare() =>
    [
        .. CubeTable.Declare(),
        .. StairTable.Declare(),
        .. FenceTable.Declare(),
        .. PaneTable.Declare(),
        .. WireTable.Declare(),
        .. FluidTable.Declare(),
        .. FireTable.Declare(),
        .. PartialTable.Declare(),
        .. PlaneTable.Declare(),
        .. PlantTable.Declare(),
        .. DoorTable.Declare(),
        .. ElectricTable.Declare(),
        .. HouseholdTable.Declare(),
        .. ModelTable.Declare(),
        .. PistonTable.Declare(),
        .. RailTable.Declare(),
        .. SignTable.Declare(),
        .. VesselTable.Declare(),
        .. UnseenTable.Declare(),
    ];
}
