/*
 * Ties a reusable wizard cell to an item of a GalleryStepList: Show fills it from the list, and
 * highlighting it stores its index in the list's Chosen.
 */
namespace Quorvanel;

/// <summary>A game or map that can be chosen in the gallery's wizard.</summary>
public sealed class GalleryStepCell : PanelStepPageCellsCell
{
    private GalleryStepList? _list;
    private int _item;

    public override bool IsHighlight
    {
        get => base.IsHighlight;
        set
        {
            base.IsHighlight = value;
            // A highlight can be set before Show has assigned a list, and losing it leaves Chosen
            // alone.
            if (value && _list != null)
                _list.Chosen = _item;
        }
    }

    public void Show(GalleryStepList list, int item)
    {
        (_list, _item) = (list, item);
        var (image, name, description) = list.Items[item];
        _icon.Texture = Resources.Texture(image);
        _labelNameBold.Text = VELocalization.Get(name);
        _labelDescription.Text = VELocalization.Get(description);
        // Must follow the assignment of _item, since the setter writes that index back; a reused
        // cell would otherwise store its former item.
        IsHighlight = list.Chosen == item;
    }
}
