namespace VoxelEngine;

/// <summary>A model that is painted with tiles of the block atlas, so that every texture pack changes it.</summary>
public class JsonBlock : Block
{
    private readonly string _model;

    /// <param name="model">The name of the model.</param>
    /// <param name="tile">What its crumbs show.</param>
    public JsonBlock(string model, string tile)
    {
        _model = model;
        faces = [new Face(tile)];
    }

    public VEThirdPartyModel ModelData { get; private set; } = new();

    /// <summary>The box around the model, facing forward.</summary>
    public Box Extent { get; private set; }

    public override bool isDirected => true;

    public override bool HasFlatTop(DataBlock cell) => false;

    /// <summary>How the model is turned in a cell.</summary>
    public virtual BoxSide GetTurn(DataBlock cell) => (BoxSide)cell.direction;

    public override void Init()
    {
        ModelData = Records.Decode<VEThirdPartyModel>(Resources.Bytes($"JsonBlocks/{_model}/model")!);
        Extent = Box.Around(ModelData.Vertices);
        builder = new JsonBlockBuilder(this);
        collider = new JsonBlockCollider(this);
    }
}
