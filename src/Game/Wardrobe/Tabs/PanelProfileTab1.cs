using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>Chooses what the player is. Each <see cref="ModelType"/> has a sub-page, and opening that chooses it.</summary>
public sealed class PanelProfileTab1 : PanelProfileTabMobs
{
    public override void InitVEComponent()
    {
        base.InitVEComponent();
        CreatePageButtons(HeaderStrip, HighlightButton, "model_modern", "model_classic", "model_others");
    }

    public override void OnActive()
    {
        base.OnActive();
        HighlightButton(TakeSubPage(usual: Math.Clamp(Profile.Type, 0, _btns.Length - 1)));
    }

    public void HighlightButton(int index)
    {
        HighlightPage(index);
        switch (index)
        {
            case ModelType.Modern: ShowHumans(); break;
            case ModelType.Classic: ShowClassic(); break;
            case ModelType.Creature: ShowCreatures(); break;
        }
    }

    protected override void DoPreviewItem(VEItem item) => PreviewFigure.ShowDressed(item);

    private void ShowHumans()
    {
        Profile.Type = ModelType.Modern;
        ShowMobsList([new MobsGroup(ItemHumansManager.GetItemHumans())], () => Profile.Modern, name => Profile.Modern = name);
    }

    private void ShowClassic()
    {
        Profile.Type = ModelType.Classic;
        DoPreviewItem(ItemMobsManager.GetMeta<MobPlayer>());
        ShowEditMobSkins(ItemSkin.PlayerKind, canReturn: false);
    }

    private void ShowCreatures()
    {
        Profile.Type = ModelType.Creature;
        var byShape = ItemMobsManager.GetMetas(mob => mob.isPlayerable && mob.IsVisible)
            .ToLookup(mob => ItemMobsManager.IsHumanShaped(mob.mobName));
        ShowMobsList(
            [new MobsGroup([.. byShape[true]], "humans"), new MobsGroup([.. byShape[false]], "model_others")],
            () => Profile.Other, name => Profile.Other = name);
    }
}
