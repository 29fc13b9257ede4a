namespace Quorvanel;

/// <summary>The base of the voxel editors with a preview of the item on the player's figure.</summary>
public abstract class PanelCraftWithPreview : PanelCraftWithItem
{
    /// <summary>The parent of the models in the preview, whose unit is a block.</summary>
    protected Transform _root_preview = null!;

    private PanelCraftToolsWithPreview _tools = null!;

    public bool IsPreviewing { get; private set; }

    /// <summary>The figure in the preview, or null until <see cref="ShowFigure"/> has created it.</summary>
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

    /// <summary>Creates the column of tools. Has to be called once, after the other parts of the screen were created.</summary>
    protected void InitPanelCraftWithPreview<T>() where T : PanelCraftToolsWithPreview, new()
    {
        _root_preview = Events.Models.CreateChild("Preview");
        _root_preview.LocalScale = Vector3.One / Events.Models.LocalScale;
        _tools = InitPanelCraftWithItem<T>();
    }

    /// <summary>Creates the models of the preview below <see cref="_root_preview"/>.</summary>
    protected abstract void OnShowPreview();

    /// <summary>Removes the models of the preview, and returns the item to the editor.</summary>
    protected virtual void CleanPreviewModels()
    {
        _root_item.GameObject.IsActive = true;
        _root_item.NormalizeToParent(Events.Models);
        ItemMobsManager.Release(Figure);
        Figure = null;
    }

    /// <summary>Shows the player's figure with the player's own skin.</summary>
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
