/*
 * Offers the mobs that are both visible and ridable as mounts, and passes the list two delegates
 * that read and write Profile.Mount. Previews change only the Mount of the bare outfit.
 */
using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

/// <summary>Chooses the creature that the player rides, and whether the player rides at all.</summary>
public sealed class PanelProfileTab4 : PanelProfileTabMobs
{
    private PanelProfileTabToggle _panelToggle = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _panelToggle = CreateToggle("mount", isOn => Profile.MountEnabled = isOn);
    }

    public override void OnActive()
    {
        base.OnActive();
        // Other figures get a notice instead of the list, and the return leaves the toggle
        // unshown.
        if (!Outfit.Bare.IsHumanShaped)
        {
            TryOn(Outfit.Bare);
            ShowUnAvailable("cannot_ride");
            return;
        }
        _panelToggle.Show(Profile.MountEnabled);
        var mounts = ItemMobsManager.GetMetas(mob => mob.IsVisible && mob.isRidable);
        ShowMobsList([new MobsGroup(mounts)], () => Profile.Mount, name => Profile.Mount = name);
    }

    protected override void DoPreviewItem(VEItem item) => TryOn(Outfit.Bare with { Mount = ((ItemMob)item).mobName });
}
