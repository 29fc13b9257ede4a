namespace VoxelEngine;

/// <summary>
/// Handles what happens when a player places, removes or clicks a block, or when a neighbouring cell changes. The base class
/// allows the block anywhere, and a click opens or closes a block that can be opened.
/// </summary>
public class BlockController(Block block)
{
    protected readonly Block _block = block;

    /// <summary>
    /// Returns the cell to write when a player places the block. <paramref name="dir"/> points from the block to the player.
    /// </summary>
    public virtual DataBlock Create(Map map, Vector3i pos, BlockDirection dir) =>
        _block.isDirected ? new DataBlock(_block, dir) : new DataBlock(_block);

    public virtual bool CanCreate(Map map, DataBlock cell, Vector3i pos) => true;

    /// <summary>Returns the first and the last of the cells that the block occupies when it is placed.</summary>
    public virtual (Vector3i Min, Vector3i Max) GetCells(DataBlock cell, Vector3i pos) => (pos, pos);

    /// <summary>Called after the cell was written.</summary>
    public virtual void OnCreate(Map map, Vector3i pos) { }

    /// <summary>Called before the cell is overwritten.</summary>
    public virtual void OnRemove(Map map, Vector3i pos) { }

    /// <summary>Called after one of the six neighbours has changed.</summary>
    public virtual void OnAdjacentBlockChanged(Map map, Vector3i pos, Vector3i adjacentPos) { }

    /// <summary>Handles a click. Returns true if the block used it; otherwise the player builds against the block.</summary>
    /// <param name="user">The player who clicked; null if a block is clicked without one.</param>
    public virtual bool OnClick(Map map, Vector3i pos, IBlockUser? user)
    {
        if (_block is not IBlockWithStatus block)
            return false;
        var main = block.GetMainPart(map, map.GetBlock(pos), ref pos);
        Use(map, pos, user, BlockOperations.SwitchStatus, BlockOperations.ToContent(!block.GetStatus(main)));
        return true;
    }

    /// <summary>
    /// Carries out one of the <see cref="BlockOperations"/> after the click of any player. The block's own state is all that it may
    /// depend on, because all members of a room must get the same result.
    /// </summary>
    /// <returns>Whether anything has changed.</returns>
    public virtual bool Operate(Map map, Vector3i pos, string operation, string? content) =>
        operation == BlockOperations.SwitchStatus && map.SwitchBlockStatus(pos, BlockOperations.IsOn(content));

    /// <inheritdoc cref="Block.CanBlockParticle"/>
    public bool CanBlockParticle() => _block.CanBlockParticle;

    /// <summary>Carries out an operation for a player, whose game sends it to the other members of the room.</summary>
    protected bool Use(Map map, Vector3i pos, IBlockUser? user, string operation, string? content) =>
        user?.Operate(pos, operation, content) ?? Operate(map, pos, operation, content);

    /// <summary>Whether a cell is free for another part of the same block.</summary>
    protected static bool IsFree(Map map, Vector3i pos) => WorldPosition.Check(pos) && map.GetBlock(pos).isEmpty;

    /// <summary>Removes a cell that can't exist without another one, and with it everything that is attached to it.</summary>
    protected static void RemoveBlock(Map map, Vector3i pos)
    {
        map.ChangeBlock(pos, DataBlock.empty);
        map.NotifyNeighbours(pos);
    }
}

/// <summary>
/// A controller for blocks that can only be placed on firm ground. They remain when the ground is removed later.
/// </summary>
public class GroundedBlockController(Block block) : BlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) => map.GetBlock(pos + Vector3i.down).isFirmGround;
}
