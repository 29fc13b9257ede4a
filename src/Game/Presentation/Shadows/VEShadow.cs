namespace VoxelEngine;

/// <summary>A single flat shadow that its owner places, for example below a figure in a preview.</summary>
public sealed class VEShadow : VERenderer
{
    private Vector2 _scale = Vector2.One;
    private Rect _uvRect = Rect.One;

    /// <summary>The shadow's width along x and its depth along z.</summary>
    public Vector2 scales
    {
        get => _scale;
        set => Reshape(value, _uvRect);
    }

    /// <summary>The part of the round shadow texture that is shown.</summary>
    public Rect uvRect
    {
        get => _uvRect;
        set => Reshape(_scale, value);
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        sharedMaterial = VEResources.shadowMaterial.Copy();
        mesh = VEBoxBuilder.Instance.BuildSimplePlane(1, 1);
    }

    private void Reshape(Vector2 size, Rect uv)
    {
        if (size == _scale && uv == _uvRect)
            return;
        _scale = size;
        _uvRect = uv;
        var half = new Vector3(size.X, 0, size.Y) / 2;
        var builder = new VEBoxBuilder();
        builder.BuildBoxFace(-half, half, uv, VEBoxSide.Top, doubleFace: false, mirror: false);
        mesh = builder.CreateMesh();
    }
}
