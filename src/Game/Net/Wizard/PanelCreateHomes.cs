namespace Quorvanel;

/// <summary>The step of the wizard in which the player chooses a home as the waiting room.</summary>
public sealed class PanelCreateHomes : PanelChoices<MapMetaLocal, PanelCreateMapsCell>
{
    public override MapMetaLocal? Chosen
    {
        get => PanelCreate.CREATE_HOME;
        set => PanelCreate.CREATE_HOME = (ThirdPartyMapMeta?)value;
    }

    public override void OnActive()
    {
        var homes = ThirdPartyMapsManager.GetMaps(GameIds.Home, sort: true) ?? [];
        Chosen ??= homes.FirstOrDefault();
        List(homes);
    }
}
