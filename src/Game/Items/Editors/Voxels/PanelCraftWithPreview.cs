namespace Quorvanel;

/// <summary>An editor of voxels whose item can be tried on by the player's figure.</summary>
public abstract class PanelCraftWithPreview : PanelCraftWithItem
{
    /// <summary>Holds what is shown while the item is tried on. A unit in it is a block.</summary>
    protected Transform _root_preview = null!;

    private PanelCraftToolsWithPreview _tools = null!;

    public bool IsPreviewing { get; private set; }

    /// <summary>The figure that tries the item on, once <see cref="ShowFigure"/> has made it.</summary>
    protected MobPlayer? Figure { get; private set; }

    protected override bool IsEditing => !IsPreviewing;

    public void SetIsPreviewing(bool on)
    {
        CleanPreviewModels();
        IsPreviewing = on;
        Guides.Root.GameObject.IsActive = Tools.AreButtonsShown = Palettes.isVisible = !on;
        if (on)
        {
            OnShowPreview();
            _tools.ShowPreviewing();
        }
        else
        {
            _tools.ShowCrafting();
        }
        ResetPreviewCamera();
    }

    public override void ReCreateChunks()
    {
        base.ReCreateChunks();
        if (IsPreviewing)
            SetIsPreviewing(false);
    }

    public override void Update()
    {
        base.Update();
        Figure?.UpdateMobInPreview(needMovement: false);
    }

    /// <summary>Builds the editor's own column. To be called once, after the screen stands.</summary>
    protected T InitPanelCraftWithPreview<T>() where T : PanelCraftToolsWithPreview, new()
    {
        _root_preview = Events.Models.CreateChild("Preview");
        _root_preview.LocalScale = Vector3.One / Events.Models.LocalScale;
        var column = InitPanelCraftWithItem<T>();
        _tools = column;
        return column;
    }

    /// <summary>Builds what wears or holds the item below <see cref="_root_preview"/>.</summary>
    protected abstract void OnShowPreview();

    /// <summary>Takes that away again, and puts the item back.</summary>
    protected virtual void CleanPreviewModels()
    {
        _root_item.GameObject.IsActive = true;
        _root_item.NormalizeToParent(Events.Models);
        ItemMobsManager.Release(Figure);
        Figure = null;
    }

    /// <summary>The player's figure in his skin.</summary>
    protected MobPlayer ShowFigure()
    {
        Figure = (MobPlayer)ItemMobsManager.GetMeta<MobPlayer>().Get(_root_preview);
        Figure.skinTextureName = VEPlayerData.GetMobSkin(ItemSkin.PlayerKind);
        Figure.skinColor = Color.White;
        return Figure;
    }

    protected override void DoBeforeShown()
    {
        CleanPreviewModels();
        IsPreviewing = false;
        Tools.AreButtonsShown = true;
        base.DoBeforeShown();
    }

    protected override void DoWhenDisable()
    {
        base.DoWhenDisable();
        if (!IsDestroyed)
            CleanPreviewModels();
    }
}
