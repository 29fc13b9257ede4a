namespace Quorvanel;

/// <summary>A map that came from another player in a room.</summary>
public class MapMetaRemote(string mapName) : MapMeta("Remote", mapName)
{
    /// <summary>The id of the game that the map is made for.</summary>
    public string game = "";

    public int sun_night_mode;

    /// <summary>The settings for the rules of the map's game, as text.</summary>
    public string logicProperties = "";

    public override string GameClass => game;

    public override string? LogicText { get => logicProperties; set => logicProperties = value ?? ""; }

    public override int DayNightMode => sun_night_mode;
}
