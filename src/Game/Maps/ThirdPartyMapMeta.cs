namespace Quorvanel;

/// <summary>A map that a player made or downloaded.</summary>
public class ThirdPartyMapMeta : MapMetaCraftable
{
    public ThirdPartyMapMeta(VEDataMap3rd data) : base(data.game, data.id, data.min, data.max)
    {
        this.data = data;
        allowedMinBlock = data.min_valid;
        allowedMaxBlock = data.max_valid;
    }

    /// <summary>Its entry among the player's maps; what is changed there is saved with them.</summary>
    public readonly VEDataMap3rd data;

    public string ParentPath => Path.Combine(VEPlayerData.SessionPath, "maps", data.id);

    public override string IconPath => Path.Combine(ParentPath, "icon.jpg");

    public override string DataPath => Path.Combine(ParentPath, "data.bin");

    /// <summary>The picture of the map with the time at which it was taken.</summary>
    public string EncodedIconPath => Path.Combine(ParentPath, "map.meta");
}
