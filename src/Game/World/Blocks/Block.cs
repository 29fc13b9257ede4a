namespace VoxelEngine;

/// <summary>
/// A sub-type of a block: what all cells of it have in common. How it is drawn, what it collides with and how it behaves
/// are told by its three parts, which <see cref="Init"/> replaces by the block's own.
/// </summary>
public class Block
{
    /// <summary>How much light a cell takes away beside the usual step: none, one more, all.</summary>
    public const byte AirAlpha = 0, HalfSolidAlpha = 1, SolidAlpha = 15;

    public int id;
    public int subId;

    /// <summary>How much light the block gives, 0 to 15.</summary>
    public int glow;

    public string name = "";

    /// <summary>Seconds it takes to break the block by hand.</summary>
    public float hardness;

    public AudioDestroy audio;

    /// <summary>The pictures of the block; the crumbs of a broken one show them.</summary>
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

    /// <summary>Whether the faces behind the block can be seen.</summary>
    public virtual bool isTransparent => true;

    public virtual bool isSolid => true;

    /// <summary>Whether the block turns, so that its front looks at the player who places it.</summary>
    public virtual bool isDirected => false;

    /// <summary>Whether crumbs bounce off the block instead of flying through it.</summary>
    public virtual bool CanBlockParticle => false;

    /// <summary>Whether the cell is full of water or lava, in which one swims.</summary>
    public virtual bool isFluid => false;

    /// <summary>Whether what is built against the block takes its place, as with grass.</summary>
    public virtual bool GivesWay => false;

    public virtual bool isElectric => false;
    public virtual bool isElectricPower => false;
    public virtual bool isElectricConsumer => false;

    /// <summary>How much light the block takes away. The first sub-type speaks for all of its id.</summary>
    public virtual byte lightAlpha => isTransparent ? HalfSolidAlpha : SolidAlpha;

    /// <summary>
    /// Whether the block fills that whole side of its cell, so that no face can be seen behind it. Of the four upright
    /// sides, the part between two heights may be asked for alone.
    /// </summary>
    public virtual bool CoversSide(DataBlock cell, BoxSide side, float from = 0, float to = 1) => !isTransparent;

    /// <summary>
    /// Whether shadows and dropped things can lie on the block. Solid blocks without a flat top over their whole cell
    /// say no: fences, panes, rails and the like.
    /// </summary>
    public virtual bool HasFlatTop(DataBlock cell) => isSolid;

    /// <summary>Whether plants, carpets, buttons and whatever else needs firm ground can be put onto the block.</summary>
    public virtual bool IsFirmGround(DataBlock cell) => false;

    /// <summary>Called once, when the block has its id and its faces.</summary>
    public virtual void Init() { }
}
