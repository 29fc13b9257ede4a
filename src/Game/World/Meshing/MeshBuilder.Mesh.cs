using System.Runtime.InteropServices;

namespace VoxelEngine;

/// <summary>Creates the final mesh, with a sub-mesh for each material.</summary>
public sealed partial class MeshBuilder
{
    /// <summary>The model instances of the mesh. Their vertices are added last, by <see cref="ToMesh"/>.</summary>
    public readonly List<VEThirdPartyModelInstance> third_party_models = [];

    /// <summary>For each block material, 1 if the last mesh has a sub-mesh for it, and 0 otherwise.</summary>
    public readonly int[] subMeshSizes = new int[MaxMaterialCount];

    private readonly List<Material> _third_party_materials = [];

    /// <summary>The vertex indices of the current sub-mesh.</summary>
    private readonly List<int> _corners = [];

    public void Clear()
    {
        vertices.Clear();
        normals.Clear();
        texCoords.Clear();
        colors.Clear();
        quads.Clear();
        topology.Clear();
        third_party_models.Clear();
        _third_party_materials.Clear();
    }

    /// <summary>Loads the models of all instances, and removes instances whose model does not exist.</summary>
    public void ValidateThirdPartyModels()
    {
        for (var i = third_party_models.Count - 1; i >= 0; i--)
        {
            ref var instance = ref CollectionsMarshal.AsSpan(third_party_models)[i];
            if (instance.Data == null)
                instance.LoadModelData(map);
            if (instance.Data == null)
                third_party_models.RemoveAt(i);
        }
    }

    /// <summary>
    /// Creates the mesh, or returns null when nothing is visible. Must only be called once per build, because it
    /// adds the vertices of the models.
    /// </summary>
    public Mesh? ToMesh()
    {
        var modelStart = vertices.count;
        AddModels();
        if (isEmpty)
            return null;

        Span<int> sizes = stackalloc int[MaxMaterialCount];
        sizes.Clear();
        foreach (var material in quads.Items)
            sizes[material]++;

        var mesh = new Mesh();
        WriteVertices(mesh.SetVertices(vertices.count, Bounds.Of(vertices.Items)), sizes, modelStart);
        AddBlockParts(mesh, sizes, modelStart);
        foreach (var material in _third_party_materials)
        {
            _corners.Clear();
            CollectModelCorners(modelStart, material);
            if (mesh.SubMeshCount < MaxMaterialCount)
                mesh.AddQuads(CollectionsMarshal.AsSpan(_corners));
        }
        return mesh;
    }

    /// <summary>Returns the materials for the sub-meshes of the last mesh.</summary>
    public Material[] GetMaterials(Material[] allMaterials)
    {
        var count = Math.Min(subMeshSizes.Sum() + _third_party_materials.Count, MaxMaterialCount);
        var materials = new Material[count];
        var next = 0;
        for (var i = 0; i < MaxMaterialCount; i++)
        {
            if (subMeshSizes[i] == 1)
                materials[next++] = allMaterials[i];
        }
        for (var i = 0; next < count; i++)
            materials[next++] = _third_party_materials[i];
        return materials;
    }

    /// <summary>Sorts the quads by material. Quads of the same material stay in the order in which they were added.</summary>
    private void WriteVertices(Span<Vertex> target, ReadOnlySpan<int> sizes, int modelStart)
    {
        Span<int> next = stackalloc int[MaxMaterialCount];
        next[0] = 0;
        for (var i = 1; i < next.Length; i++)
            next[i] = next[i - 1] + sizes[i - 1] * 4;

        for (var quad = 0; quad < quads.count; quad++)
        {
            ref var to = ref next[quads.buffer[quad]];
            CopyVertices(quad * 4, target.Slice(to, 4));
            to += 4;
        }
        CopyVertices(modelStart, target[modelStart..]);
    }

    private void CopyVertices(int from, Span<Vertex> target)
    {
        var positions = vertices.buffer.AsSpan(from, target.Length);
        var directions = normals.buffer.AsSpan(from, target.Length);
        var uvs = texCoords.buffer.AsSpan(from, target.Length);
        var lights = colors.buffer.AsSpan(from, target.Length);
        for (var i = 0; i < target.Length; i++)
            target[i] = new Vertex(positions[i], directions[i], uvs[i], lights[i]);
    }

    private void AddBlockParts(Mesh mesh, ReadOnlySpan<int> sizes, int modelStart)
    {
        var first = 0;
        for (var material = 0; material < MaxMaterialCount; material++)
        {
            var count = sizes[material] * 4;
            _corners.Clear();
            if (material == (int)BlockMaterial.Standard && third_party_models.Count > 0)
            {
                for (var corner = first; corner < first + count; corner++)
                    _corners.Add(corner);
                CollectModelCorners(modelStart, material: null);
            }
            if (_corners.Count > 0)
                mesh.AddQuads(CollectionsMarshal.AsSpan(_corners));
            else if (count > 0)
                mesh.AddQuads(first, sizes[material]);
            subMeshSizes[material] = count > 0 || _corners.Count > 0 ? 1 : 0;
            first += count;
        }
    }

    private void AddModels()
    {
        ValidateThirdPartyModels();
        foreach (var instance in third_party_models)
        {
            var model = instance.Data!;
            AddVertices(model.Vertices, instance.LocalPos + instance.DeltaPos, instance.Direction);
            AddNormals(model.Normals, (BoxSide)instance.Direction);
            AddTexCoords(model.Uvs);
            for (var part = 0; part < model.Indices.Length; part++)
            {
                var material = model.Indices[part].Length > 0 ? MaterialOf(instance, part) : null;
                if (material != null && !_third_party_materials.Contains(material))
                    _third_party_materials.Add(material);
            }
        }
    }

    /// <summary>
    /// Adds the vertex indices of all model parts with a material. Null stands for the parts that use the block atlas.
    /// </summary>
    private void CollectModelCorners(int firstVertex, Material? material)
    {
        foreach (var instance in third_party_models)
        {
            var model = instance.Data!;
            for (var part = 0; part < model.Indices.Length; part++)
            {
                if (MaterialOf(instance, part) != material)
                    continue;
                foreach (var index in model.Indices[part])
                    _corners.Add(firstVertex + index);
            }
            firstVertex += model.Vertices.Length;
        }
    }

    private static Material? MaterialOf(VEThirdPartyModelInstance instance, int part) =>
        instance.Data!.Textures.ElementAtOrDefault(part) is { Length: > 0 } texture ? instance.GetMaterial(texture) : null;
}
