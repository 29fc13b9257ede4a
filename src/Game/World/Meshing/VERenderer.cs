namespace VoxelEngine;

/// <summary>
/// Renders a mesh with its materials, for example a chunk, an item, a painting or a part of a player. It is a pooled
/// component, which starts without a mesh and visible. When its own mesh is replaced, the old one is destroyed.
/// </summary>
public class VERenderer : VEComponent
{
    private MeshRenderer _renderer = null!;
    private bool _isMeshShared;

    public Mesh? mesh
    {
        get => _renderer.Mesh;
        set => Hold(value, isShared: false);
    }

    /// <summary>The mesh, set as one that others use too. It is never destroyed by this renderer.</summary>
    public Mesh? sharedMesh
    {
        get => _renderer.Mesh;
        set => Hold(value, isShared: true);
    }

    public Material? sharedMaterial
    {
        get => _renderer.Material;
        set => _renderer.Material = value;
    }

    /// <summary>The materials, one for each sub-mesh.</summary>
    public Material[] sharedMaterials
    {
        get => _renderer.Materials;
        set => _renderer.Materials = value;
    }

    /// <summary>Sets the brightness of the first material. This affects everything else that uses the same material.</summary>
    public float EnvironmentLight
    {
        set
        {
            if (sharedMaterial is { } material && material.Color.R != value)
                material.Color = new Color(value, value, value);
        }
    }

    /// <summary>The bounding box of the mesh in world space.</summary>
    public Bounds bounds => _renderer.Bounds;

    /// <summary>Replaces the vertex colours of the mesh, which requires <see cref="Mesh.KeepsData"/>.</summary>
    public Color32[] Colors { set => mesh?.SetColors(value); }

    public bool isVisible { set => _renderer.IsVisible = value; }

    protected override void InitVEComponent() => _renderer = GameObject.AddComponent<MeshRenderer>();

    public override void CleanVEComponent()
    {
        mesh = null;
        isVisible = true;
        sharedMaterials = [];
        for (var i = childCount - 1; i >= 0; i--)
            GetChild(i)!.GameObject.Destroy();
    }

    protected override void OnDestroy() => mesh = null;

    private void Hold(Mesh? next, bool isShared)
    {
        if (!_isMeshShared && next != _renderer.Mesh)
            _renderer.Mesh?.Destroy();
        _renderer.Mesh = next;
        _isMeshShared = isShared;
    }
}
