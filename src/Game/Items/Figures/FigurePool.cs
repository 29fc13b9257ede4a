namespace Quorvanel;

/// <summary>The models of one human or pet. Idle ones wait, switched off, in the container of their catalogue.</summary>
/// <param name="templatePath">Read when the first model is needed.</param>
/// <param name="init">Builds a new model.</param>
internal sealed class FigurePool<T>(string name, string templatePath, Action<T, FigureTemplate> init)
    where T : AnimatedFigure, new()
{
    private readonly List<T> _models = [];
    private FigureTemplate? _template;

    /// <summary>A clean model, shown below a parent if there is one; null if the template is missing.</summary>
    public T? Borrow(Transform container, Transform? parent)
    {
        // A model that was never given back has ended with its scene.
        _models.RemoveAll(model => model.IsDestroyed);
        var model = _models.Find(model => !model.active && model.parent == container) ?? Add(container);
        if (model == null)
            return null;
        model.CleanVEComponent();
        if (parent != null)
            model.parent = parent;
        model.active = true;
        return model;
    }

    public static void Release(T? model, Transform container)
    {
        if (model == null || model.IsDestroyed)
            return;
        model.CleanVEComponent();
        model.active = false;
        model.parent = container;
    }

    /// <summary>Gives back the models among the direct children of a node.</summary>
    public static void ReleaseBelow(Transform parent, Transform container)
    {
        for (var at = parent.ChildCount - 1; at >= 0; at--)
            Release(parent.Children[at].GameObject.GetComponent<T>(), container);
    }

    private T? Add(Transform container)
    {
        _template ??= FigureTemplate.Load(templatePath);
        if (_template == null)
            return null;
        var model = container.CreateChild<T>(name);
        init(model, _template);
        _models.Add(model);
        return model;
    }
}
