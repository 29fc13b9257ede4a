namespace Quorvanel;

/// <summary>A map that came from another player in a room.</summary>
public class MapMetaRemote(string mapName) : MapMeta("Remote", mapName)
{
    /// <summary>The class of games it is made for.</summary>
    public string game = "";

    public int sun_night_mode;

    /// <summary>What the rules of its game need to know of the map.</summary>
    public string logicProperties = "";

    public override string GameClass => game;

    public override string? LogicText { get => logicProperties; set => logicProperties = value ?? ""; }

    public override int DayNightMode => sun_night_mode;
}
