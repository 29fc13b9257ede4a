namespace Quorvanel;

/// <summary>
/// What a clip shows: one flight of the camera through one of the game's maps. Places are in blocks from where players enter
/// the map, with z the way they look.
/// </summary>
internal sealed record AdShot(MapLayout Layout, AdShot.View Start, AdShot.View End)
{
    /// <summary>They are shown in turn.</summary>
    public static readonly AdShot[] All =
    [
        new(MapLayouts.XmasLobby, new View(new(-9, 17, 2), new(2, 17, 24)), new View(new(1.5f, 1.6f, 0), new(0, 2.6f, 8))),
        new(MapLayouts.XmasLobby, new View(new(6, 1.6f, 1), new(-6, 3, 16)), new View(new(-5, 9, 0), new(2, 10, 24))),
    ];

    /// <summary>Where the camera is, and what it looks at.</summary>
    public readonly record struct View(Vector3 Eye, Vector3 Target);

    /// <param name="progress">From 0 to 1; the camera sets off and arrives gently.</param>
    public View At(float progress)
    {
        var share = VEEase.SinInOut(0, 1, progress);
        return new View(Vector3.Lerp(Start.Eye, End.Eye, share), Vector3.Lerp(Start.Target, End.Target, share));
    }
}
