using System.Numerics;

namespace Quorvanel.Game.Tests;

/// <summary>Examines single cells of a map: what is drawn there and what can be touched.</summary>
internal static class BlockSight
{
    public static readonly Vector3i Center = new(40, 40, 40);

    /// <summary>Returns the direction with a name such as "up" or "left".</summary>
    public static Vector3i Step(string name) => (Vector3i)typeof(Vector3i).GetField(name)!.GetValue(null)!;

    public static Map MapOf(params (Vector3i Step, DataBlock Cell)[] cells)
    {
        var map = new Map();
        foreach (var (step, cell) in cells)
            map.SetBlock(Center + step, cell);
        return map;
    }

    /// <summary>Returns the collision boxes of the centre cell, relative to that cell.</summary>
    public static Box[] GetBoxes(this Map map)
    {
        var boxes = new List<Box>();
        var cell = map.GetBlock(Center);
        cell.block!.collider.GetColliders(map, cell, Center, boxes);
        return [.. boxes.Select(box => box.TransformBox(-(Vector3)Center))];
    }

    /// <summary>Returns the mesh of the centre cell, relative to that cell.</summary>
    public static MeshBuilder Draw(this Map map)
    {
        var cell = map.GetBlock(Center);
        var mesh = new MeshBuilder();
        cell.block!.builder.BuildY(mesh, cell, default, Look(Vector3i.down), Look(Vector3i.up));
        cell.block!.builder.BuildX(mesh, cell, default, Look(Vector3i.left), Look(Vector3i.right));
        cell.block!.builder.BuildZ(mesh, cell, default, Look(Vector3i.back), Look(Vector3i.forward));
        return mesh;

        DataBlock Look(Vector3i step) => map.GetBlock(Center + step);
    }

    /// <summary>Whether any part of the mesh is at the front of the cell.</summary>
    public static bool ReachesForward(this MeshBuilder mesh) => mesh.vertices.Items.ToArray().Any(vertex => vertex.Z == 1);
}
