namespace Quorvanel;

/// <summary>
/// Creates muzzle flashes: three flames for the views from the front, from the side and from above. They point along +z.
/// </summary>
public static class MuzzleFlash
{
    public const string Name = "MuzzleFlash";

    /// <summary>The side length of a flame in the model's own units.</summary>
    private const float Size = 8;

    private static readonly Dictionary<(int Column, int Row), Mesh> _meshes = [];

    private static Material? _material;

    /// <summary>Creates a model with the children "Front", "Side" and "Top".</summary>
    /// <param name="number">
    /// The number of the shape within its category, from 0. <see cref="MuzzleFlashShape.CountOf"/> returns their count.
    /// </param>
    public static Transform Instantiate(Transform parent, MuzzleFlashCategory category, int number)
    {
        var (column, row) = MuzzleFlashShape.CellOf(category, number);
        var flash = parent.CreateChild(Name);
        AddFlame(flash, "Front", MeshOf(column, row), Quaternion.Identity, new(0, 0, Size / 20));
        var side = MeshOf(column + 1, row);
        AddFlame(flash, "Side", side, Rotation.FromEuler(0, -90, 0), new(0, 0, Size / 2));
        AddFlame(flash, "Top", side, Rotation.FromEuler(0, -90, 0) * Rotation.FromEuler(90, 0, 0), new(0, 0, Size / 2));
        return flash;
    }

    /// <summary>Turns the flash randomly about the barrel, so that successive shots look different.</summary>
    public static void Roll(Transform flash) =>
        flash.LocalRotation = Rotation.FromEuler(0, 0, GameRandom.Shared.Between(0, 360));

    private static void AddFlame(Transform flash, string name, Mesh mesh, Quaternion turn, Vector3 place)
    {
        var flame = flash.CreateChild<MeshRenderer>(name);
        flame.Mesh = mesh;
        flame.Material = _material ??=
            new Material(Shaders.UnlitSeeThroughTwoSided) { Texture = Resources.Texture(MuzzleFlashShape.Path) };
        flame.Transform.LocalRotation = turn;
        flame.Transform.LocalPosition = place;
    }

    /// <summary>Returns a square mesh in the plane of x and y.</summary>
    private static Mesh MeshOf(int column, int row)
    {
        if (_meshes.TryGetValue((column, row), out var known))
            return known;
        var cell = new Vector2(1f / MuzzleFlashShape.Columns, 1f / MuzzleFlashShape.Rows);
        var corner = new Vector2(column, MuzzleFlashShape.Rows - 1 - row) * cell;
        ReadOnlySpan<Vector2> places = [Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX];
        var vertices = new Vertex[places.Length];
        for (var i = 0; i < vertices.Length; i++)
        {
            var position = new Vector3((places[i] - new Vector2(0.5f)) * Size, 0);
            vertices[i] = new Vertex(position, -Vector3.UnitZ, corner + places[i] * cell, Color32.White);
        }
        var mesh = new Mesh { Name = "MuzzleFlash", KeepsData = true };
        mesh.SetVertices(vertices);
        mesh.AddQuads(0, 1);
        return _meshes[(column, row)] = mesh;
    }
}
