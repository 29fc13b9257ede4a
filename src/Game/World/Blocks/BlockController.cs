namespace VoxelEngine;

/// <summary>
/// What happens to a block when somebody places, removes or clicks it, or changes the cell beside it. This one can stand
/// anywhere, and opens and shuts with a click if its block can.
/// </summary>
public class BlockController(Block block)
{
    protected readonly Block _block = block;

    /// <summary>The cell to write when a player places the block; <paramref name="dir"/> points back to the player.</summary>
    public virtual DataBlock Create(Map map, Vector3i pos, BlockDirection dir) =>
        _block.isDirected ? new DataBlock(_block, dir) : new DataBlock(_block);

    public virtual bool CanCreate(Map map, DataBlock cell, Vector3i pos) => true;

    /// <summary>The first and the last of the cells that the block takes up when it is placed.</summary>
    public virtual (Vector3i Min, Vector3i Max) GetCells(DataBlock cell, Vector3i pos) => (pos, pos);

    /// <summary>The cell has just been written.</summary>
    public virtual void OnCreate(Map map, Vector3i pos) { }

    /// <summary>The cell is about to be overwritten.</summary>
    public virtual void OnRemove(Map map, Vector3i pos) { }

    /// <summary>One of the six neighbours has just changed.</summary>
    public virtual void OnAdjacentBlockChanged(Map map, Vector3i pos, Vector3i adjacentPos) { }

    /// <summary>True when the block made use of the click, so that nothing is built against it.</summary>
    /// <param name="user">Who clicks it; null if nobody needs to know.</param>
    public virtual bool OnClick(Map map, Vector3i pos, IBlockUser? user)
    {
        if (_block is not IBlockWithStatus)
            return false;
        map.SwitchBlockStatusByHand(pos, user);
        return true;
    }

    /// <summary>Opens or shuts it as another player's click has done. Most blocks have nothing to open.</summary>
    public virtual void ReplaySwitch(Map map, Vector3i pos, bool isOpen) => map.SwitchBlockStatus(pos, isOpen);

    /// <inheritdoc cref="Block.CanBlockParticle"/>
    public bool CanBlockParticle() => _block.CanBlockParticle;

    /// <summary>Whether another part of the block can stand in a cell.</summary>
    protected static bool IsFree(Map map, Vector3i pos) => WorldPosition.Check(pos) && map.GetBlock(pos).isEmpty;

    /// <summary>Takes away a cell that can't stay without another one. What hangs on it may fall too.</summary>
    protected static void TakeAway(Map map, Vector3i pos)
    {
        map.ChangeBlock(pos, DataBlock.empty);
        map.TellNeighbours(pos);
    }
}

/// <summary>For blocks that can only be put onto firm ground. They stay when the ground is taken away later.</summary>
public class GroundedBlockController(Block block) : BlockController(block)
{
    public override bool CanCreate(Map map, DataBlock cell, Vector3i pos) => map.GetBlock(pos + Vector3i.down).isFirmGround;
}
