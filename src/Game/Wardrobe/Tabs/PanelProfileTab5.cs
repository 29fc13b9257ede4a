/*
 * Hosts four child tabs in its body and has no list of its own to fill: HighlightButton marks the
 * page button and activates the child with the same index.
 */
namespace Quorvanel;

/// <summary>The tab for extras, with sub-pages for body shape, tails, capes and banners.</summary>
public sealed class PanelProfileTab5 : PanelProfileTab
{
    private PanelProfileTab[] _tabs = [];

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreatePageButtons(
            HeaderStrip, HighlightButton, "profile_5_shape", "profile_5_tails", "profile_5_capes", "profile_5_banners");
        // The order must match the captions above, since one index selects both.
        _tabs =
        [
            Create<PanelProfileTab5Sub1>(_body),
            Create<PanelProfileTab5Sub2>(_body),
            Create<PanelProfileTab5Sub3>(_body),
            Create<PanelProfileTab5Sub4>(_body),
        ];
    }

    public override void OnActive()
    {
        base.OnActive();
        HighlightButton(TakeSubPage(usual: 0));
    }

    public void HighlightButton(int index)
    {
        HighlightPage(index);
        Activate(_tabs, index);
    }
}
