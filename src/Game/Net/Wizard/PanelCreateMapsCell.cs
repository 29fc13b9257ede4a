namespace Quorvanel;

/// <summary>The row of a home or a map. Its icon is loaded when the row is first shown.</summary>
public sealed class PanelCreateMapsCell : PanelChoicesCell<MapMetaLocal>, IUpdate
{
    public void Update()
    {
        if (_meta?.icon is { } icon)
            _icon.Texture = icon;
    }

    protected override void Fill(MapMetaLocal meta)
    {
        var own = meta as ThirdPartyMapMeta;
        _labelName.Text = VEColors.Highlight(own?.data.name);
        _labelNameBold.Text = VEColors.Highlight(own == null ? meta.DisplayName : null);
        _labelDescription.Text = meta is BedWarsMapMeta bases
            ? VELocalization.Get("max_teams", bases.TeamsCount)
            : VELocalization.Get("x_dimension", meta.Dimension.x, meta.Dimension.z);
        _icon.Texture = meta.icon ?? ClassesManager.IconMapLoading;
        VEPersistent.instance.StartTask(meta.DoLoadIcon());
    }
}
