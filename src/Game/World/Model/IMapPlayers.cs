namespace VoxelEngine;

/// <summary>The players on the shown map, as far as the map reacts to them.</summary>
public interface IMapPlayers
{
    /// <summary>Where the local player stands and looks; null while there is none in the world.</summary>
    (Vector3 Position, Vector2 HeadDirection)? Local { get; }

    bool IsStoodOn(Vector3i cell);

    /// <summary>Where a beam meets the first player. The local player is hurt by it, unless a builder.</summary>
    Vector3? StopBeam(in Segment beam, float damage);

    /// <summary>Puts the local player on top of a block that has appeared around the player.</summary>
    void LiftOut(Vector3i cell);

    /// <summary>What the local player sees; null while there is none in the world.</summary>
    Texture? TakeScreenshot(int width, int height);
}
