namespace Quorvanel;

/// <summary>Which sky a world lies under.</summary>
public enum SkyMode
{
    Day,
    Night,

    /// <summary>Sun and moon circle the world.</summary>
    Circle,

    /// <summary>Stars are all around, and a planet among them.</summary>
    Space,
}
