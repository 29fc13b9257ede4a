namespace Quorvanel;

/// <summary>A pooled model that an animator moves: a human or a pet.</summary>
public abstract class AnimatedFigure : VEComponent
{
    private readonly Material _material = new(Shaders.Lit);
    private List<MeshRenderer> _renderers = [];

    public Animator Animator { get; private set; } = null!;

    /// <summary>What the joints stand in.</summary>
    public Transform Model => Animator.Transform;

    public override void CleanVEComponent()
    {
        base.CleanVEComponent();
        // Its last owner may have made it see-through.
        foreach (var renderer in _renderers)
            renderer.Material = _material;
        _material.Color = Rendering.Ambient;
        Model.LocalPosition = Vector3.Zero;
        Model.LocalRotation = Quaternion.Identity;
        Animator.Rewind();
    }

    /// <summary>Builds the model, whose animator the caller binds.</summary>
    protected void Instantiate(FigureTemplate template, float modelScale)
    {
        InitVEComponent();
        Animator = CreateChild<Animator>("Model");
        Model.LocalScale = new Vector3(modelScale);
        _renderers = template.Instantiate(Model);
        _material.Texture = template.Texture;
    }
}
