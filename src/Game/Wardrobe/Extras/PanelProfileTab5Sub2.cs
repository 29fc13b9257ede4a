/*
 * Switches between the list of tails and the editor, which covers the whole tab. ShowParticlesList
 * offers the player's own tails before the game's; Edit opens the editor, and the preview's exit
 * button leads back to the list. The editor hands over its tail after each change, and the tail is
 * stored in the profile and tried on at once, so leaving the editor needs no saving step.
 */
using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>Chooses the player's tail, and opens the editor for tails that players draw themselves.</summary>
public sealed class PanelProfileTab5Sub2 : PanelProfileTab
{
    /// <summary>The camera's position, which leaves room for the particles above the head.</summary>
    private static readonly Vector3 _cameraPlace = new(0, 0.4f, -1.5f);

    private PanelProfileTabToggle _panelToggle = null!;
    private PanelProfileTab5Sub2EditParticle _panelEdit = null!;

    protected override float PreviewTurn => FromFront;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _panelToggle = CreateToggle("tail", isOn => Profile.TailEnabled = isOn);
        _panelEdit = widget.CreateWidget<PanelProfileTab5Sub2EditParticle>("TailEditor", _depth++, widget.FullRect());
        _panelEdit.Changed = tail =>
        {
            Profile.UpdateTail3rd(tail.id, tail.ToContent());
            TryOn(tail);
        };
    }

    public override void OnActive()
    {
        base.OnActive();
        TryOn(Outfit.Classic);
        TryOn(tail: null);
        _panelToggle.Show(Profile.TailEnabled);
        ShowParticlesList();
    }

    private void ShowParticlesList()
    {
        _panelEdit.active = false;
        _panelToggle.active = true;
        var own = ItemTailsManager.Tails3rd.Select(tail => OfferOf(tail) with
        {
            Buttons = [OfferButton.Edit(() => Edit(tail)), OfferButton.Delete("delete_tail_warning", () => Delete(tail))],
        });
        _list.Show(
            new OfferGroup(own, "tails_customized", Add),
            new OfferGroup(ItemTailsManager.Tails.Select(OfferOf), "tails_system"));
    }

    /// <summary>
    /// IsChosen is fixed when the offer is made, so the list must be shown again after other code
    /// here changes Profile.Tail.
    /// </summary>
    private static Offer OfferOf(ItemTail tail) => new()
    {
        FillCell = cell => cell.SetItemTail(tail),
        IsChosen = tail.id == Profile.Tail,
        Choose = () => Profile.Tail = tail.id,
        Show = () => TryOn(tail),
    };

    private static void TryOn(ItemTail? tail)
    {
        Preview.model.Figure.SetTail(tail);
        // The camera moves back for a large tail, and closer for a small one.
        var excess = tail is ItemTail3rd drawn ? Math.Clamp(2 * drawn.scale - 1, -1, 1) : 0;
        // Scale 0 gives an excess of -1 and z = -0.5, scale 0.5 gives 0 and z = -1.5, scale 1
        // gives 1 and z = -3.5. Other tails, and null, count as 0.
        Preview.model.cameraTransform.LocalPosition = _cameraPlace - Vector3.UnitZ * (excess > 0 ? 2 * excess : excess);
    }

    private void Add()
    {
        var tail = new ItemTail3rd(Profile.CreateTail3rd(), null);
        ItemTailsManager.Tails3rd.Add(tail);
        Profile.Tail = tail.id;
        // The editor calls Changed as it opens, so the new tail's content reaches the profile
        // before the player has changed anything.
        Edit(tail);
    }

    private void Edit(ItemTail3rd tail)
    {
        _panelToggle.active = false;
        _panelEdit.active = true;
        _panelEdit.EditTail(tail);
        Preview.RegisterEvent(PanelPreview.BTN_EXIT, _ => ShowParticlesList());
        Preview.ShowButtons(PanelPreview.BTN_EXIT);
    }

    private void Delete(ItemTail3rd tail)
    {
        // The choice moves to another tail first, so that the profile doesn't name one that is
        // gone.
        if (Profile.Tail == tail.id)
            Profile.Tail = (int)ParticleType.heart;
        ItemTailsManager.Tails3rd.Remove(tail);
        Profile.RemoveTail3rd(tail.id);
        ShowParticlesList();
    }
}
