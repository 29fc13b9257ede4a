namespace Quorvanel;

/// <summary>
/// The wardrobe. Each choice is stored in the player's record at once. The optional parameters are the indices of the tab and of
/// the sub-page to open.
/// </summary>
public sealed class PanelProfile : PanelItemChoice
{
    private PanelProfileTab[] _tabs = [];

    /// <summary>The message that covers a tab which the player's figure can't use.</summary>
    public PanelProfileUnAvailable unAvailable { get; private set; } = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        SetHeaderPanel("profile", SaveAndLeave);
        CreateTabs(
            HighlightButton,
            (0, "IconModels", "profile_models"),
            (1, "IconWeapons", "profile_weapons"),
            (2, "IconArmors", "profile_armors"),
            (3, "IconMounts", "profile_mounts"),
            (4, "IconAttached", "profile_attached"));
        _tabs =
        [
            PanelProfileTab.Create<PanelProfileTab1>(_container),
            PanelProfileTab.Create<PanelProfileTab2>(_container),
            PanelProfileTab.Create<PanelProfileTab3>(_container),
            PanelProfileTab.Create<PanelProfileTab4>(_container),
            PanelProfileTab.Create<PanelProfileTab5>(_container),
        ];
        unAvailable = _container.CreateWidget<PanelProfileUnAvailable>("UnAvailable", _depth++, _container.FullRect());
    }

    public void HighlightButton(int index)
    {
        HighlightTab(index);
        PanelProfileTab.Activate(_tabs, index);
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        Preview.PrepareForPreview(this, 0.4f, 0);
        var tab = NumberAt(0);
        if (tab is { } asked && asked >= 0 && asked < _tabs.Length)
            _tabs[asked].SubPageIndex = NumberAt(1) ?? 0;
        else
            tab = 0;
        parameters = null;
        HighlightButton(tab.Value);
    }

    private int? NumberAt(int index) => int.TryParse(parameters?.ElementAtOrDefault(index), out var number) ? number : null;

    private void SaveAndLeave()
    {
        VEPlayerData.SavePlayerData(force_update: false);
        SocialManager.CheckAndUploadSocialProfile();
        ShowPrevPanels();
    }
}
