using System.Collections.Concurrent;

namespace VoxelEngine;

/// <summary>Loads the meshes and models that are shipped with the game.</summary>
public static class BakedMesh
{
    /// <summary>Files that failed to load. They are not tried again, so each has only one line in the log.</summary>
    private static readonly ConcurrentBag<string> _refused = [];

    /// <summary>Loads a mesh file into a new mesh. Returns null, and logs a line, if the file is missing or damaged.</summary>
    public static Mesh? Load(string path)
    {
        if (_refused.Contains(path))
            return null;
        try
        {
            var data = VEMeshSerializer.ReadMesh(Resources.Bytes(path));
            var mesh = new Mesh { Name = path, KeepsData = true };
            mesh.SetVertices(data.Positions, data.Normals, data.Uvs, default);
            mesh.AddTriangles(data.Triangles);
            return mesh;
        }
        catch (InvalidDataException failure)
        {
            Log.Warning($"{path} was refused: {failure.Message}");
            _refused.Add(path);
            return null;
        }
    }

    /// <summary>Loads a shipped record. Returns null, and logs a line, if the file is missing or damaged.</summary>
    public static T? LoadRecord<T>(string path) where T : class
    {
        if (_refused.Contains(path))
            return null;
        if (!Records.TryDecode<T>(Resources.Bytes(path), path, out var record))
            _refused.Add(path);
        return record;
    }

    /// <summary>Creates a mesh with one sub-mesh for each texture of the model. The caller owns it.</summary>
    public static Mesh CreateMesh(this Model3D model)
    {
        var colors = Array.ConvertAll(model.colors, color => (Color32)new Color(color.X, color.Y, color.Z, color.W));
        var mesh = new Mesh { KeepsData = true };
        mesh.SetVertices(model.vertices, model.normals, model.uvs, colors);
        foreach (var texture in model.textures)
            mesh.AddQuads(texture.indices);
        return mesh;
    }
}
