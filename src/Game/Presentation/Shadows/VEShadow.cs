namespace VoxelEngine;

/// <summary>A single flat shadow that its owner places, for example below a figure in a preview.</summary>
public sealed class VEShadow : VERenderer
{
    /// <summary>The shadow's width along x and its depth along z.</summary>
    public Vector2 scales { set => mesh = VEBoxBuilder.Instance.BuildSimplePlane(value.X, value.Y); }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        sharedMaterial = VEResources.shadowMaterial.Copy();
        scales = Vector2.One;
    }
}
