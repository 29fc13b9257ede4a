namespace Quorvanel;

/// <summary>The step at which one of the player's homes becomes the place where the members wait.</summary>
public sealed class PanelCreateHomes : PanelChoices<MapMetaLocal, PanelCreateMapsCell>
{
    public override MapMetaLocal? Chosen
    {
        get => NetworkRoom.CREATE_HOME;
        set => NetworkRoom.CREATE_HOME = (ThirdPartyMapMeta?)value;
    }

    public override void OnActive()
    {
        var homes = ThirdPartyMapsManager.GetMaps(ClassesManager.HOME, sort: true) ?? [];
        Chosen ??= homes.FirstOrDefault();
        List(homes);
    }
}
