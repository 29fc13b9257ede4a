namespace VoxelEngine;

/// <summary>
/// Shows one mesh with its materials: a chunk, an item, a painting, a part of a player. It comes from a pool, blank and
/// visible, and goes back there. Meshes given to it as its own are destroyed when others take their place.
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

    /// <summary>The same mesh. One that is set here belongs to somebody else.</summary>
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

    /// <summary>One for each part of the mesh.</summary>
    public Material[] sharedMaterials
    {
        get => _renderer.Materials;
        set => _renderer.Materials = value;
    }

    /// <summary>Darkens the first material, and with it everything else that is drawn with it.</summary>
    public float EnvironmentLight
    {
        set
        {
            if (sharedMaterial is { } material && material.Color.R != value)
                material.Color = new Color(value, value, value);
        }
    }

    /// <summary>The box around what is drawn, in the world.</summary>
    public Bounds bounds => _renderer.Bounds;

    /// <summary>Replaces the colours of the mesh, which must have kept its data.</summary>
    public Color32[] Colors { set => mesh?.SetColors(value); }

    public bool isVisible
    {
        get => _renderer.IsVisible;
        set => _renderer.IsVisible = value;
    }

    /// <summary>Numbers for the shaders that hold for this renderer alone.</summary>
    public ShaderValues Values => _renderer.Values ??= new ShaderValues();

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _renderer = GameObject.AddComponent<MeshRenderer>();
    }

    public override void CleanVEComponent()
    {
        mesh = null;
        isVisible = true;
        sharedMaterials = [];
        _renderer.Values = null;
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
