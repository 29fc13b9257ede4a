namespace VoxelEngine;

/// <summary>
/// A sub-type of a block, with everything that its cells have in common. Its builder draws it, its collider says what it
/// collides with, and its controller how it behaves. <see cref="Init"/> sets these three.
/// </summary>
public class Block
{
    /// <summary>How much light a cell absorbs in addition to the usual loss per cell: nothing, one level, everything.</summary>
    public const byte AirAlpha = 0, HalfSolidAlpha = 1, SolidAlpha = 15;

    public int id;
    public int subId;

    /// <summary>The light that the block emits, from 0 to 15.</summary>
    public int glow;

    public string name = "";

    /// <summary>Seconds that it takes to break the block by hand.</summary>
    public float hardness;

    public AudioDestroy audio;

    /// <summary>The textures of the block. The crumbs of a broken block show them too.</summary>
    public Face[] faces = [];

    public Block()
    {
        builder = new BlockBuilder(this);
        collider = new BlockCollider(this);
        controller = new BlockController(this);
    }

    public BlockBuilder builder { get; protected set; }
    public BlockCollider collider { get; protected set; }
    public BlockController controller { get; protected set; }

    /// <summary>Whether faces behind the block are visible.</summary>
    public virtual bool isTransparent => true;

    public virtual bool isSolid => true;

    /// <summary>Whether the block is turned when it is placed, so that its front faces the player.</summary>
    public virtual bool isDirected => false;

    /// <summary>Whether particles bounce off the block instead of flying through it.</summary>
    public virtual bool CanBlockParticle => false;

    /// <summary>Whether the cell is full of water or lava, in which players swim.</summary>
    public virtual bool isFluid => false;

    /// <summary>Whether a block that is placed against this one replaces it, as with grass.</summary>
    public virtual bool IsReplaceable => false;

    public virtual bool isElectric => false;
    public virtual bool isElectricPower => false;
    public virtual bool isElectricConsumer => false;

    /// <summary>How much light the block absorbs. The value of the first sub-type is used for the whole id.</summary>
    public virtual byte lightAlpha => isTransparent ? HalfSolidAlpha : SolidAlpha;

    /// <summary>
    /// Whether the block covers a whole side of its cell, so that no face behind that side is visible. For the four vertical
    /// sides, the range of heights can be limited.
    /// </summary>
    public virtual bool CoversSide(DataBlock cell, BoxSide side, float from = 0, float to = 1) => !isTransparent;

    /// <summary>
    /// Whether shadows and dropped items can lie on the block. Fences, panes, rails and other solid blocks without a flat top
    /// over their whole cell return false.
    /// </summary>
    public virtual bool HasFlatTop(DataBlock cell) => isSolid;

    /// <summary>Whether plants, carpets, buttons and other things that need firm ground can be placed on the block.</summary>
    public virtual bool IsFirmGround(DataBlock cell) => false;

    /// <summary>Creates the parts of the block. Called once, when the block has its id and its faces.</summary>
    public virtual void Init() { }
}
