/*
 * Builds one clickable row of a region list, with a flag, a name with its ping, and a signal icon.
 * InitServersCell must run first, because it stores the region and creates the labels and the
 * sprite that RefreshRegionPing fills in. RefreshRegionPing can then be repeated to show a newer
 * ping. A click starts connecting to the stored region.
 */
using static Quorvanel.PanelBase;

namespace Quorvanel;

/// <summary>The row of a region, with its flag, its name and its ping.</summary>
public sealed class PanelServersCell : Component
{
    private NetworkRegionData _region = null!;
    private Label _labelServer = null!;
    private Label _pingLabel = null!;
    private Sprite _pingSprite = null!;

    /// <summary>
    /// Call this once per row, since each call creates the widgets anew and subscribes Connect
    /// again. The GameObject must already have a Widget and a TouchBox.
    /// </summary>
    public void InitServersCell(NetworkRegionData region)
    {
        _region = region;
        var row = GameObject.GetComponent<Widget>()!;
        var depth = row.Depth + 1;

        var left = row.CreateSlicedSprite(depth++, "Panel3A", row.ShrinkLeft(0, BUTTON_WIDTH, 0, 0));
        if (region.icon is { } flag)
            left.CreateSimpleSprite(depth++, flag, left.Width - 2 * BORDER_GAP, left.Height - 2 * BORDER_GAP);

        var middle = row.CreateSlicedSprite(depth++, "Panel49A", row.ShrinkRect(BUTTON_WIDTH, BUTTON_WIDTH, 0, 0));
        _labelServer = middle.CreateLabel(Font_Style.Bold, depth++, 34, middle.ShrinkRect(20, 20, 41, 4), Font_Alignment.Left);
        _pingLabel = middle.CreateLabel(Font_Style.Regular, depth++, 22, middle.ShrinkBottom(20, 20, 6, 46), Font_Alignment.Left);

        var right = row.CreateSlicedSprite(depth++, "Panel3A", row.ShrinkRight(BUTTON_WIDTH, 0, 0, 0));
        _pingSprite = right.CreateSimpleSprite(depth, "IconSign0", 74, 62);
        GameObject.GetComponent<TouchBox>()!.Clicked += Connect;
    }

    public void RefreshRegionPing()
    {
        var ping = VEPlayerData.GetRegionPing(_region.region);
        // A negative ping was never measured, and one of UnreachablePing or more has failed. Both
        // get the gray text, but only the failed one keeps its signal bars.
        var isKnown = ping is >= 0 and < NetworkRegionData.UnreachablePing;
        _labelServer.Text = VELocalization.Get("server_name", _region.RegionName);
        _pingLabel.Text = isKnown ? VELocalization.Get("ping_value", ping) : VELocalization.Get("ping_na");
        _pingLabel.Color = isKnown ? VEColors.yellow : VEColors.gray;
        // The signal bars are hidden for a region that was never measured: it must not look like one that failed.
        _pingSprite.SetActive(ping >= 0);
        _pingSprite.SpriteName = NetworkRegionData.ConvertPingToSprite(ping);
    }

    private void Connect()
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        PanelBlocking.During(NetworkLobby.DoConnectingRegion(_region.region));
    }
}
