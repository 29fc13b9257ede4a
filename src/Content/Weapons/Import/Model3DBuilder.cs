using System.Numerics;

namespace Quorvanel.Content;

/// <summary>Collects the faces of one imported model, sorted by their texture variables.</summary>
internal sealed class Model3DBuilder(IEnumerable<string> textures)
{
    private const int Corners = 4;

    public readonly List<Vector3> vertices = [];
    public readonly List<Vector3> normals = [];
    public readonly List<Vector2> uvs = [];
    public readonly List<Vector4> colors = [];
    public readonly OrderedDictionary<string, List<int>> indices = new(textures.ToDictionary(name => name, _ => new List<int>()));

    /// <summary>Begins a face of the next four vertices. Returns false if the model has no such texture.</summary>
    public bool AddFace(string texture)
    {
        if (!indices.TryGetValue(texture, out var quads))
            return false;
        quads.AddRange(Enumerable.Range(vertices.Count, Corners));
        return true;
    }

    public void AddVertex(Vector3 position) => vertices.Add(position);

    public void AddFaceNormal(Vector3 normal) => normals.AddRange(Enumerable.Repeat(normal, Corners));

    public void AddFaceColors() => colors.AddRange(Enumerable.Repeat(Vector4.One, Corners));

    /// <summary>Adds the texture coordinates of a face, turned by a multiple of 90 degrees.</summary>
    public void AddFaceUvs(Vector2 uv1, Vector2 uv2, Vector2 uv3, Vector2 uv4, int rotation) => uvs.AddRange(rotation switch
    {
        90 => new[] { uv4, uv1, uv2, uv3 },
        180 => [uv3, uv4, uv1, uv2],
        270 => [uv2, uv3, uv4, uv1],
        _ => [uv1, uv2, uv3, uv4],
    });
}
