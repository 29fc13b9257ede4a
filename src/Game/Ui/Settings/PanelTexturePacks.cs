namespace Quorvanel;

/// <summary>
/// The screen to buy and choose texture packs. The world uses the chosen one when the player leaves the screen.
/// </summary>
public sealed class PanelTexturePacks : PanelWithCoins
{
    private const int RowHeight = 134;

    /// <summary>A pack that is no longer for sale. Players who have chosen it keep it.</summary>
    private const string WithdrawnPack = "dc";

    private readonly List<PanelTexturePacksCell> _tps = [];

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("tps", DoSwitchingTexturePack);
        var content = _root.CreateSlicedSprite(_depth++, "Panel1", _root.ShrinkRect(0, 0, 0, HEADER_HEIGHT));
        var list = content.CreateScrollView();
        foreach (var meta in AtlasesManager.AtlasMetas.Where(meta => meta is { invisible: false, id: not WithdrawnPack }))
        {
            var top = _tps.Count * RowHeight;
            var cell = list.CreateScrollViewItem<PanelTexturePacksCell>(content.ShrinkTop(0, 0, top + RowHeight, top));
            cell.InitPanelTexturePack(meta);
            _tps.Add(cell);
        }
    }

    public void RefreshTexturePacks() => _tps.ForEach(cell => cell.RefreshTexturePack());

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        RefreshTexturePacks();
    }

    private void DoSwitchingTexturePack()
    {
        VEPlayerData.SavePlayerData(force_update: false);
        AtlasesManager.LoadCurrentAtlas(null);
        ShowPrevPanels();
    }
}
