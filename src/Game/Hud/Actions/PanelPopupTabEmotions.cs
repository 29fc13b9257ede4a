namespace Quorvanel;

/// <summary>The tab with the gestures: first the four basic ones, then all others, some of which must be bought.</summary>
internal sealed class PanelPopupTabEmotions : PanelPopupEmotionsList
{
    private const int FirstSection = 4;

    protected override void FillList()
    {
        var gestures = EmotionsManager.Emotions.Where(emotion => !emotion.IsDance).ToList();
        AddHeader("free_e");
        AddCells(gestures[..FirstSection]);
        AddHeader("more_e");
        AddCells(gestures[FirstSection..]);
    }
}

/// <summary>The tab with the dances, which are all free.</summary>
internal sealed class PanelPopupTabEmotionsSkyrend : PanelPopupEmotionsList
{
    protected override void FillList() => AddCells([.. EmotionsManager.Emotions.Where(emotion => emotion.IsDance)]);
}
