namespace Quorvanel;

/// <summary>Creates the meshes of the flat weapons, and holds their shared atlas.</summary>
public static class ItemDefault2DsManager
{
    private static readonly Vector3[] _corners =
        [new(0.5f, -0.5f, 0), new(0.5f, 0.5f, 0), new(-0.5f, 0.5f, 0), new(-0.5f, -0.5f, 0)];
    private static readonly Vector3[] _normals = [Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ];

    public static Texture? MainTexture => MainMaterial.Texture;

    /// <summary>The material of the flat squares, which are visible from both sides.</summary>
    public static Material MainMaterial { get; } = new(Shaders.UnlitCutOut);

    public static List<ItemDefault2D> InitItemDefault2DsManager()
    {
        var weapons = FlatWeapons.All.Select(entry => new ItemDefault2D(entry)).ToList();
        ItemIcons.Attach(FlatWeapons.Folder, weapons, weapon => $"{weapon.id}", TextureFilter.Point);
        MainMaterial.Texture = weapons[0].icon;
        return weapons;
    }

    /// <summary>Loads an extruded mesh into a new object, or returns null if there is none with this id.</summary>
    public static Mesh? GetMesh(int id) => BakedMesh.Load(FlatWeapons.MeshPath(id));

    /// <summary>Creates a square that shows a part of the atlas.</summary>
    public static Mesh GetMesh2D(Rect uv)
    {
        var mesh = new Mesh { KeepsData = true };
        Vector2[] uvs = [new(uv.Right, uv.Y), new(uv.Right, uv.Top), new(uv.X, uv.Top), new(uv.X, uv.Y)];
        mesh.SetVertices(_corners, _normals, uvs, default);
        mesh.AddQuads(firstVertex: 0, quads: 1);
        return mesh;
    }
}
