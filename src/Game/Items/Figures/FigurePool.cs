namespace Quorvanel;

/// <summary>
/// A pool of models for one human or pet. Unused models are switched off, and are children of the catalogue's container.
/// </summary>
/// <param name="templatePath">The path of the template, which is loaded when the first model is needed.</param>
/// <param name="init">Initialises a new model.</param>
internal sealed class FigurePool<T>(string name, string templatePath, Action<T, FigureTemplate> init)
    where T : AnimatedFigure, new()
{
    private readonly List<T> _models = [];
    private FigureTemplate? _template;

    /// <summary>
    /// Takes a model from the pool and attaches it to a parent if there is one. Returns null if the template is missing.
    /// </summary>
    public T? Borrow(Transform container, Transform? parent)
    {
        // Models that were never returned were destroyed together with their scene.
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
