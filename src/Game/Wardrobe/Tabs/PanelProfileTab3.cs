/*
 * Lists the armour of one slot at a time, while the header buttons serve both as page buttons and
 * as pictures of the equipped pieces. HighlightButton leads to ShowArmors, which remembers the
 * part, redraws header and figure, and fills the list. Previewing a piece and taking one off also
 * pass through RefreshEquipedArmors, which reads the profile afresh. The buttons, _slots and the
 * values of ArmorPart must share one order, because the code moves between them by index.
 */
using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>
/// Chooses armour for the classic figure. The header strip shows the four equipped pieces and their total defence.
/// </summary>
public sealed class PanelProfileTab3 : PanelProfileTab
{
    private const int EmptySize = 48;

    /// <summary>The four slots for armour, in the order of <see cref="ArmorPart"/>.</summary>
    private static readonly Slot[] _slots =
    [
        new(ArmorPart.Helmet, HeaderSize: 46, CellScale: 0.64f, () => ItemArmorsManager.emptyHelmet),
        new(ArmorPart.Chestplate, HeaderSize: 56, CellScale: 0.72f, () => ItemArmorsManager.emptyChestplate),
        new(ArmorPart.Legs, HeaderSize: 46, CellScale: 0.7f, () => ItemArmorsManager.emptyLegs),
        new(ArmorPart.Boots, HeaderSize: 34, CellScale: 0.6f, () => ItemArmorsManager.emptyBoots),
    ];

    private Label _label_defense = null!;
    /// <summary>
    /// Set by ShowArmors before the list is filled; TakeOff receives no argument and reads the slot
    /// to clear from here.
    /// </summary>
    private ArmorPart _shownPart;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _list.TakeOff = TakeOff;
        CreatePageButtons(HeaderRest, _slots.Length);
        // Pairs buttons and slots by position, so the buttons must exist by now. Each pass has its
        // own slot variable, so each handler keeps its own part.
        foreach (var (button, slot) in _btns.Zip(_slots))
        {
            button.GameObject.Name = $"{slot.Part}";
            button.InitBtn("PanelLightAlpha", "PanelGreen", _ => HighlightButton(slot.Part));
        }
        // Must happen before the tab is activated, because RefreshEquipedArmors writes to the
        // label created here.
        CreateDefenceField();
    }

    public override void OnActive()
    {
        base.OnActive();
        HighlightButton(ArmorPart.Helmet);
    }

    public void HighlightButton(ArmorPart part)
    {
        HighlightPage((int)part);
        ShowArmors(part);
    }

    private void ShowArmors(ArmorPart part)
    {
        _shownPart = part;
        // Also dresses the figure in the chosen armour again, so a piece that was only tried on
        // disappears when the page changes.
        RefreshEquipedArmors();
        var system = ItemDefaultArmorsManager.Armors[part].Select(OfferOf);
        // Select is deferred: for parts other than the helmet, no crafted offers are built.
        var crafted = ItemCraftedArmorsManager.Helmets3rd.Select(OfferOfCrafted);
        if (part == ArmorPart.Helmet)
            _list.Show(new OfferGroup(crafted, "helmets_crafted", CraftNew), new OfferGroup(system, "helmets_system"));
        else
            _list.Show(new OfferGroup(system));
    }

    private void CreateDefenceField()
    {
        var field = widget.CreateSlicedSprite(_depth++, "Panel4A", HeaderEnd);
        field.CreateSimpleSprite(_depth++, "IconDefense", 35, 42, new Vector3(-52, 0, 0));
        _label_defense = field.CreateLabel(Font_Style.Regular, _depth++, 28, field.ShrinkRect(50, 0, 0, 0));
        _label_defense.GameObject.Name = "Defence";
        _label_defense.Color = VEColors.green;
    }

    /// <summary>
    /// The defence is promised only if the bare outfit is the classic model; for others the text is
    /// "armor_off". The cast to int picks the slot, so a helmet, at index 0, gets the scale 0.64.
    /// </summary>
    private Offer OfferOf(ItemArmor piece) => new()
    {
        FillCell = cell => cell.SetItemArmor(piece, _slots[(int)piece.part].CellScale),
        IsChosen = piece.id == Profile.GetArmor(piece.part),
        Choose = () => Profile.SetArmor(piece.part, piece.id),
        Show = () => TryOn(piece),
        Sale = new Sale(piece.price, () => piece.IsAvailable, piece.Purchase),
        Information = Outfit.Bare.Type == ModelType.Classic
            ? VELocalization.Get("defense_text", MathF.Round(piece.defence))
            : VELocalization.Get("armor_off"),
    };

    private Offer OfferOfCrafted(ItemCraftedHelmetLocal helmet) => OfferOf(helmet) with
    {
        Sale = Sale.Of(helmet),
        Shareable = new Shareable(WorkshopShareType.Helmet, () => helmet.RecordId, helmet.Helmet.CheckAndGenerateID),
        Buttons =
        [
            OfferButton.Edit(() => Edit(helmet)),
            OfferButton.Delete("delete_helmet_warning", WorkshopShareType.Helmet, helmet.RecordId, () => Delete(helmet)),
        ],
    };

    private void CraftNew() => Edit(ItemCraftedArmorsManager.CreateHelmetCrafted());

    private void Edit(ItemCraftedHelmetLocal helmet) =>
        OpenEditor<PanelCraftHelmet>(helmet, editor => editor.Item = helmet.Helmet);

    private void Delete(ItemCraftedHelmetLocal helmet)
    {
        // Id 0 stands for an empty slot. It is set first, so that the profile does not refer to a
        // deleted helmet.
        if (Profile.Helmet == helmet.id)
            Profile.Helmet = 0;
        ItemCraftedArmorsManager.DeleteHelmetCrafted(helmet);
        HighlightButton(ArmorPart.Helmet);
    }

    /// <summary>
    /// The refresh must come first, because it puts only the chosen armour on the figure and would
    /// otherwise remove the tried piece. The header keeps showing what is equipped, not what is
    /// tried on.
    /// </summary>
    private void TryOn(ItemArmor piece)
    {
        RefreshEquipedArmors();
        TryOn(Outfit.Classic.WithChosenArmor().With(piece));
    }

    private void TakeOff()
    {
        Profile.SetArmor(_shownPart, 0);
        RefreshEquipedArmors();
    }

    private void RefreshEquipedArmors()
    {
        TryOn(Outfit.Classic.WithChosenArmor());
        var defence = 0f;
        foreach (var (button, slot) in _btns.Zip(_slots))
        {
            var piece = ItemArmorsManager.GetItemArmor(slot.Part, Profile.GetArmor(slot.Part));
            ShowPiece(button.texture!, slot, piece);
            // An empty slot adds 0. The sum is rounded only at the end: two pieces of 1.4 make 2.8
            // and show 3, though each is listed as 1.
            defence += piece?.defence ?? 0;
        }
        _label_defense.Text = $"{MathF.Round(defence)}";
    }

    private static void ShowPiece(Image image, Slot slot, ItemArmor? piece)
    {
        if (piece != null)
        {
            image.ShowIcon(piece, slot.HeaderSize);
            return;
        }
        // The same image shows pieces and placeholders in turn, so texture, UV and size are all
        // set again. EmptyImage is a delegate, so the texture is looked up at this point and not
        // when _slots is initialised.
        image.Texture = slot.EmptyImage();
        image.Uv = Rect.One;
        image.ResizeSimpleTexture(EmptySize);
    }

    /// <param name="HeaderSize">The size of the equipped piece on its button.</param>
    /// <param name="CellScale">The scale of the pieces in the list.</param>
    private sealed record Slot(ArmorPart Part, int HeaderSize, float CellScale, Func<Texture?> EmptyImage);
}
