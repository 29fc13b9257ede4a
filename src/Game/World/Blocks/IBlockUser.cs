namespace VoxelEngine;

/// <summary>The player who clicks a block: what the block needs to know of the player, and what it leads the player to.</summary>
public interface IBlockUser
{
    Vector3 position { get; }

    /// <summary>Whether the player may change the map, and so set what blocks do.</summary>
    bool CanBuild { get; }

    bool IsRiding { get; }

    /// <summary>Lets the others in the room know what was done to a block.</summary>
    /// <param name="operation">One of <see cref="BlockOperations"/>.</param>
    void Report(string operation, Vector3i pos, string? content = null);

    /// <summary>The same for a rail that now has another direction.</summary>
    void ReportTurn(Vector3i pos, DataBlock rail);

    /// <summary>Asks for the code of a guarded door, or lets a builder set it.</summary>
    void AskForCode(DoorGuardData guard);

    void ChooseRegion(RegionVisibleBlocksData region);

    /// <returns>False if the player can't write now.</returns>
    bool WriteSign(Vector3i pos);

    /// <summary>Sits down on a chair, unless somebody sits there.</summary>
    void SitDown(Vector3i chair);

    /// <summary>Begins a ride on a rail.</summary>
    void Ride(Vector3i rail, BlockDirection direction);
}
