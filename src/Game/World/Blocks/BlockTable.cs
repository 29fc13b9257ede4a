namespace VoxelEngine;

/// <summary>
/// Every block of the game. Each family has a table of its own, in the folder with the code that its blocks share: a new
/// block is a line there. Saved maps hold the ids and the places of the sub-types, so neither may ever change.
/// </summary>
internal static class BlockTable
{
    /// <summary>Made anew with each call: the faces look their tiles up in the layout that is loaded then.</summary>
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
