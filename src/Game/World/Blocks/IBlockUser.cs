namespace VoxelEngine;

/// <summary>The player who clicks a block, as far as blocks need to know the player.</summary>
public interface IBlockUser
{
    Vector3 position { get; }

    /// <summary>Whether the player may change the map, and therefore the settings of blocks.</summary>
    bool CanBuild { get; }

    bool IsRiding { get; }

    /// <summary>Carries out an operation on a block, here and for all other members of the room.</summary>
    /// <param name="operation">One of <see cref="BlockOperations"/>.</param>
    /// <returns>Whether anything has changed.</returns>
    bool Operate(Vector3i pos, string operation, string? content);

    /// <summary>Turns a rail, here and for all other members of the room.</summary>
    void Turn(Vector3i pos, DataBlock rail);

    /// <summary>Asks the player for the code of a guarded door, or lets a builder set it.</summary>
    void AskForCode(DoorGuardData guard);

    void ChooseRegion(RegionVisibleBlocksData region);

    /// <returns>False if the player can't write now.</returns>
    bool WriteSign(Vector3i pos);

    /// <summary>Lets the player sit down on a chair, unless it is taken.</summary>
    void SitDown(Vector3i chair);

    /// <summary>Starts a ride on a rail.</summary>
    void Ride(Vector3i rail, BlockDirection direction);
}
