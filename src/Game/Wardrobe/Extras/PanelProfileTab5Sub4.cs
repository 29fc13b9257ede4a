/*
 * Lists the banners for the figure's back; wearing one takes off the cape, while taking it off
 * leaves the cape's setting alone.
 */
using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel;

public sealed class PanelProfileTab5Sub4() : PanelProfileTabBack(ItemSkin.BannerKind, "banner")
{
    protected override bool IsWorn
    {
        get => Profile.BannerEnabled;
        set
        {
            Profile.BannerEnabled = value;
            Profile.CapeEnabled &= !value;
        }
    }

    protected override Outfit PutOn(Outfit figure, string skin) => figure with { Banner = skin };
}
