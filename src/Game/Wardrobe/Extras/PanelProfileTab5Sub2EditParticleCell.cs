namespace Quorvanel;

/// <summary>A particle on the canvas of the tail editor.</summary>
public sealed class PanelProfileTab5Sub2EditParticleCell : VEComponent, IUpdate
{
    private Image _texture = null!;
    private Sprite _highlight = null!;
    private ItemTailSingleUpdater? _tailUpdater;

    /// <summary>The particle that the cell shows; null while the cell is hidden.</summary>
    public ItemTail3rdDetail? Detail { get; private set; }

    public TouchBox Touches { get; private set; } = null!;

    public bool IsHighlight
    {
        get => _highlight.GetActive();
        set => _highlight.SetActive(value);
    }

    protected override void InitVEComponent()
    {
        _texture = widget.CreateTexture(widget.Depth, widget.FullRect());
        _highlight = widget.CreateSlicedSprite(widget.Depth + 1, "Panel23", widget.FullRect());
        Touches = widget.AttackCollider();
    }

    /// <summary>Shows a particle, or hides the cell if it is null.</summary>
    public void SetEditedDetail(ItemTail3rdDetail? detail)
    {
        Detail = detail;
        active = detail != null;
        if (detail == null || ItemTailsManager.GetItemTail(detail.id) is not ItemTailSingle kind)
            return;
        _texture.Color = kind.color;
        _texture.Texture = kind.icon;
        _texture.Uv = kind.uvRect;
        _tailUpdater = new ItemTailSingleUpdater(kind);
    }

    public void Update()
    {
        if (_tailUpdater?.UpdatePreviewAnimation() == true)
            _texture.Uv = _tailUpdater.uvRect;
    }
}
