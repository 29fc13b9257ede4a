namespace Quorvanel;

/// <summary>A character that a map places in the world, such as a shop keeper.</summary>
public sealed class MapNpcMeta
{
    /// <summary>Names it within its map.</summary>
    public string id = "";

    /// <summary>Its kind of creature, and which skin of that kind it wears.</summary>
    public string mob = "", skin = "";

    /// <summary>A raw position: it stands three rows lower.</summary>
    public Vector3i position;

    /// <summary>The keys of the two lines above it.</summary>
    public string title = "", title_sub = "";

    /// <summary>How far above its feet they are, in blocks.</summary>
    public float title_height;

    /// <summary>The class of the panel that opens when the player strikes it, and what that is told; empty for none.</summary>
    public string open_panel = "", open_panel_parameters = "";
}
