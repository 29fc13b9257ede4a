namespace Quorvanel;

/// <summary>The base of pooled models with an animator: humans and pets.</summary>
public abstract class AnimatedFigure : VEComponent
{
    private readonly Material _material = new(Shaders.Lit);
    private List<MeshRenderer> _renderers = [];

    public Animator Animator { get; private set; } = null!;

    /// <summary>The root node of the joints.</summary>
    public Transform Model => Animator.Transform;

    public override void CleanVEComponent()
    {
        // The previous owner may have made the model transparent.
        foreach (var renderer in _renderers)
            renderer.Material = _material;
        _material.Color = Rendering.Ambient;
        Model.LocalPosition = Vector3.Zero;
        Model.LocalRotation = Quaternion.Identity;
        Animator.Rewind();
    }

    /// <summary>Creates the model. The caller then binds its animator.</summary>
    protected void Instantiate(FigureTemplate template, float modelScale)
    {
        Animator = CreateChild<Animator>("Model");
        Model.LocalScale = new Vector3(modelScale);
        _renderers = template.Instantiate(Model);
        _material.Texture = template.Texture;
    }
}
