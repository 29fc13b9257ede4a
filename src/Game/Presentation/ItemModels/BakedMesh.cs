using System.Collections.Concurrent;

namespace VoxelEngine;

/// <summary>Turns the meshes and model records that are shipped with the game into meshes to draw.</summary>
public static class BakedMesh
{
    /// <summary>The files that are not asked for again, so that each has one line in the log and not one for each use.</summary>
    private static readonly ConcurrentBag<string> _refused = [];

    /// <summary>A new mesh from a mesh file; null, with a line in the log, if that is missing or damaged.</summary>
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

    /// <summary>A shipped record; null, with a line in the log, if it is missing or damaged.</summary>
    public static T? LoadRecord<T>(string path) where T : class
    {
        if (_refused.Contains(path))
            return null;
        if (!Records.TryDecode<T>(Resources.Bytes(path), path, out var record))
            _refused.Add(path);
        return record;
    }

    /// <summary>A new mesh with one part for each texture of the model. The caller owns it.</summary>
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
