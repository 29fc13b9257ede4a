namespace Quorvanel;

/// <summary>A character that a map places in the world, such as a shop keeper.</summary>
public sealed class MapNpcMeta
{
    /// <summary>The character's unique id within its map.</summary>
    public string id = "";

    /// <summary>The character's kind of creature, and its skin.</summary>
    public string mob = "", skin = "";

    /// <summary>The raw position: the character stands three rows lower.</summary>
    public Vector3i position;

    /// <summary>The localization keys of the two lines above the character.</summary>
    public string title = "", title_sub = "";

    /// <summary>The height of the two lines above the character's feet, in blocks.</summary>
    public float title_height;

    /// <summary>
    /// The class name and the parameters of the panel that opens when the player hits the character; empty for none.
    /// </summary>
    public string open_panel = "", open_panel_parameters = "";
}
