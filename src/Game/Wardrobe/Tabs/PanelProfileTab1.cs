/*
 * Lets the player pick a body through four sub-pages, and stores each choice in Profile at once.
 * OnActive decides which page opens, and HighlightButton routes to the method that fills the
 * shared list. Humans and creatures go through ShowMobsList, which calls back into DoPreviewItem;
 * the classic figure lists skins instead, and custom bodies build their own offers. The first
 * three pages set Profile.Type on opening, the last one only when an owned body is selected.
 */
using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>Chooses the player's body. Each <see cref="ModelType"/> has a sub-page, and opening that selects the type.</summary>
public sealed class PanelProfileTab1 : PanelProfileTabMobs
{
    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        // The labels must stay in the order of the ModelType values, because a button's index is
        // compared with them and Profile.Type serves as a page index.
        CreatePageButtons(HeaderStrip, HighlightButton, "model_modern", "model_classic", "model_others", "model_def");
    }

    public override void OnActive()
    {
        base.OnActive();
        // A requested page of 0 counts as no request, so the page of the current type opens; the
        // clamp keeps a stored type within the buttons.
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
            case ModelType.CustomBody: ShowBodies(); break;
        }
    }

    protected override void DoPreviewItem(VEItem item) => ShowDressed(item switch
    {
        ItemHuman human => new Outfit(ModelType.Modern, human.name),
        ItemMob creature => new Outfit(ModelType.Creature, creature.mobName),
        _ => throw new ArgumentException($"{item.GetType().Name} is no figure."),
    });

    private static void ShowDressed(Outfit outfit)
    {
        // Weapon and tail are set after the outfit because they go on the figure that TryOn shows;
        // fitting comes last so that it takes them into account.
        TryOn(outfit.Dressed());
        var figure = Preview.model.Figure;
        figure.Hold(VEPlayerData.WeaponEnabled ? ItemWeaponsManager.GetWeapon(VEPlayerData.Weapon) : null);
        figure.SetTail(ItemTailsManager.GetItemTail(ProfileAppearance.Tail));
        Preview.model.FitFigure();
    }

    private void ShowHumans()
    {
        Profile.Type = ModelType.Modern;
        ShowMobsList([new MobsGroup(ItemHumansManager.GetItemHumans())], () => Profile.Modern, name => Profile.Modern = name);
    }

    private void ShowClassic()
    {
        Profile.Type = ModelType.Classic;
        // The figure must be in the preview first, since selecting a skin only retextures a
        // creature found there.
        ShowDressed(Outfit.Classic);
        ShowEditMobSkins(ItemSkin.PlayerKind, canReturn: false);
    }

    private void ShowCreatures()
    {
        Profile.Type = ModelType.Creature;
        // A lookup yields an empty sequence for a missing key, so either group may be empty.
        var byShape = ItemMobsManager.GetMetas(mob => mob.isPlayerable && mob.IsVisible)
            .ToLookup(mob => ItemMobsManager.IsHumanShaped(mob.mobName));
        ShowMobsList(
            [new MobsGroup([.. byShape[true]], "humans"), new MobsGroup([.. byShape[false]], "model_others")],
            () => Profile.Other, name => Profile.Other = name);
    }

    /// <summary>Lists the bodies. The player keeps the present one until another is chosen that is already owned.</summary>
    private void ShowBodies()
    {
        Preview.ResetPanelPreview(cleanEvents: true);
        _list.Show(
            new OfferGroup(ItemDeformationsManager.GetDeformations2Legs().Select(OfferOf), "legs_2", () => Add(is4Legs: false)),
            new OfferGroup(ItemDeformationsManager.GetDeformations4Legs().Select(OfferOf), "legs_4", () => Add(is4Legs: true)));
    }

    private Offer OfferOf(ItemDeformationLocal body) => new()
    {
        FillCell = cell => cell.SetItemCrafted(body),
        IsChosen = body.RecordId == Profile.Deformation,
        Choose = () =>
        {
            // Runs only for an owned body, also when the list preselects it: a Classic player
            // whose Profile.Deformation names an owned body becomes CustomBody on opening the
            // page.
            Profile.Deformation = body.RecordId;
            Profile.Type = ModelType.CustomBody;
        },
        Show = () => TryOn(new Outfit(ModelType.CustomBody, body.RecordId)),
        Sale = Sale.Of(body),
        Shareable = new Shareable(WorkshopShareType.Deformation, () => body.RecordId, body.CheckAndGenerateID),
        Buttons =
        [
            OfferButton.Edit(() => Edit(body)),
            OfferButton.Delete("delete_weapon_warning", WorkshopShareType.Deformation, body.RecordId, () => Delete(body)),
        ],
    };

    private void Add(bool is4Legs) => Edit(ItemDeformationsManager.CreateDeformation(is4Legs));

    private void Edit(ItemDeformationLocal body) =>
        OpenEditor<PanelCraftDeformation>(body, editor => editor.DeformationCrafted = body);

    private void Delete(ItemDeformationLocal body)
    {
        // Leaves the type alone unless the deleted body is the one in use.
        if (Profile.Type == ModelType.CustomBody && Profile.Deformation == body.RecordId)
            Profile.Type = ModelType.Classic;
        ItemDeformationsManager.DeleteDeformation(body);
        ShowBodies();
    }
}
