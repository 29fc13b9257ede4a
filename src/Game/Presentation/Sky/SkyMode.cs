namespace Quorvanel;

/// <summary>The kinds of skies that a world can have.</summary>
public enum SkyMode
{
    Day,
    Night,

    /// <summary>The sun and the moon circle the world.</summary>
    Circle,

    /// <summary>The viewer is surrounded by stars, with a planet among them.</summary>
    Space,
}
