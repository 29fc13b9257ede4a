namespace VoxelEngine;

/// <summary>What a map needs to know about the players on it, and do to them.</summary>
public interface IMapPlayers
{
    /// <summary>The position and the view direction of the local player, or null while there is none in the world.</summary>
    (Vector3 Position, Vector2 HeadDirection)? Local { get; }

    bool IsStoodOn(Vector3i cell);

    /// <summary>
    /// Returns the point where a beam hits the first player, or null. The beam hurts the local player, except a builder.
    /// </summary>
    Vector3? StopBeam(in Segment beam, float damage);

    /// <summary>Moves the local player, if on this map, onto a block that has appeared at the player's position.</summary>
    void LiftOut(Map map, Vector3i cell);

    /// <summary>Renders the view of the local player, or returns null while there is none in the world.</summary>
    Texture? TakeScreenshot(int width, int height);
}
