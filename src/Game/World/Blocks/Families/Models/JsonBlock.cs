namespace VoxelEngine;

/// <summary>
/// A block drawn as a model that is textured with tiles of the block atlas, so its look depends on the texture pack.
/// </summary>
public class JsonBlock : Block
{
    private readonly string _model;

    /// <param name="model">The name of the model.</param>
    /// <param name="tile">The tile that the crumbs of the broken block show.</param>
    public JsonBlock(string model, string tile)
    {
        _model = model;
        faces = [new Face(tile)];
    }

    public VEThirdPartyModel ModelData { get; private set; } = new();

    /// <summary>The bounding box of the model, facing forward.</summary>
    public Box Extent { get; private set; }

    public override bool isDirected => true;

    public override bool HasFlatTop(DataBlock cell) => false;

    /// <summary>Returns the side that the model's front is turned to.</summary>
    public virtual BoxSide GetTurn(DataBlock cell) => (BoxSide)cell.direction;

    public override void Init()
    {
        ModelData = Records.Decode<VEThirdPartyModel>(Resources.Bytes($"JsonBlocks/{_model}/model"));
        Extent = Box.Around(ModelData.Vertices);
        builder = new JsonBlockBuilder(this);
        collider = new JsonBlockCollider(this);
    }
}

public sealed class JsonBlockBuilder(JsonBlock block) : BlockBuilder(block)
{
    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        var model = block.ModelData;
        var turn = block.GetTurn(cell);
        builder.AddVertices(model.Vertices, pos, turn);
        builder.AddNormals(model.Normals, turn);
        builder.AddTexCoords(model.Uvs);
        builder.AddFaces((int)BlockMaterial.Standard, model.Vertices.Length / 4);
        builder.topology.Add(new BlockTopology(pos, BlockTopologyType.Vertex, model.Vertices.Length));
    }
}

public sealed class JsonBlockCollider(JsonBlock block) : BoxCollider(block)
{
    protected override Box GetBox(Map map, DataBlock cell, Vector3i pos) => block.Extent.TransformBox(pos, block.GetTurn(cell));
}

/// <summary>A lamp on a stick. In old maps it can also be horizontal.</summary>
public sealed class EndRodBlock(string model, string tile) : JsonBlock(model, tile)
{
    public override BoxSide GetTurn(DataBlock cell) => (BoxSide)Math.Min(cell.upperValue, (int)BoxSide.Bottom);
}
