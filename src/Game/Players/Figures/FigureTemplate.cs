/*
 * Turns a decoded model and its texture into a source for any number of figures. Load decodes the
 * files and builds one mesh for each part that has quads. Instantiate then creates fresh joints
 * and renderers for one figure and gives them these ready meshes, while AnimatedFigure puts the
 * texture on its own material.
 */
namespace Quorvanel;

/// <summary>The joints, meshes and texture that all models of a human or an animated pet share.</summary>
public sealed class FigureTemplate
{
    private readonly FigurePart[] _parts;
    /// <summary>
    /// Parallel to _parts, with null for a part without quads.
    /// </summary>
    private readonly Mesh?[] _meshes;

    private FigureTemplate(FigureModel model, Texture texture)
    {
        _parts = model.Parts;
        _meshes = Array.ConvertAll(_parts, CreateMesh);
        Texture = texture;
    }

    public Texture Texture { get; }

    /// <summary>Loads a template, or returns null if its files are missing.</summary>
    public static FigureTemplate? Load(string path) =>
        Resources.Bytes(path + FigureModel.Ending) is { } bytes && Resources.Texture(path) is { } texture
            ? new FigureTemplate(FigureModel.Decode(bytes), texture)
            : null;

    /// <summary>Creates the joints below a node, and returns their renderers.</summary>
    public List<MeshRenderer> Instantiate(Transform root)
    {
        var joints = new List<Transform>();
        var renderers = new List<MeshRenderer>();
        foreach (var (part, mesh) in _parts.Zip(_meshes))
        {
            // Parent is an index into the joints created so far, so a part must come after its
            // parent. Parts without a mesh get a joint too, which keeps the indices aligned.
            joints.Add((part.Parent < 0 ? root : joints[part.Parent]).CreateChild(part.Name, part.Position));
            if (mesh == null)
                continue;
            renderers.Add(joints[^1].GameObject.AddComponent<MeshRenderer>());
            renderers[^1].Mesh = mesh;
        }
        return renderers;
    }

    private static Mesh? CreateMesh(FigurePart part)
    {
        if (part.Quads.Length == 0)
            return null;
        var mesh = new Mesh { Name = part.Name, KeepsData = true };
        mesh.SetVertices([.. part.Quads.SelectMany(CornersOf)]);
        mesh.AddQuads(0, part.Quads.Length);
        return mesh;
    }

    private static Vertex[] CornersOf(FigureQuad quad)
    {
        // The order of the factors decides which way the quad faces: Up (0, 1, 0) and Right (1, 0,
        // 0) give (0, 0, -1).
        var normal = Vector3.Normalize(Vector3.Cross(quad.Up, quad.Right));
        return
        [
            new(quad.Corner, normal, quad.From, Color32.White),
            new(quad.Corner + quad.Up, normal, new Vector2(quad.From.X, quad.To.Y), Color32.White),
            new(quad.Corner + quad.Up + quad.Right, normal, quad.To, Color32.White),
            new(quad.Corner + quad.Right, normal, new Vector2(quad.To.X, quad.From.Y), Color32.White),
        ];
    }
}
