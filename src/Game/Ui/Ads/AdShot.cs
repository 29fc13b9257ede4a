namespace Quorvanel;

/// <summary>
/// What a video ad shows: one flight of the camera through one of the game's maps, and the figures in it. Positions are in blocks
/// relative to the map's spawn point, with z in the direction in which players enter.
/// </summary>
internal sealed record AdShot(MapLayout Layout, AdShot.View Start, AdShot.View End, AdActor.Role[] Cast)
{
    /// <summary>All shots, which are shown in turn.</summary>
    public static readonly AdShot[] All =
    [
        // The camera flies from above the market down to the square, across which four friends come.
        new(MapLayouts.XmasLobby, new View(new(-6, 8, -3), new(1, 5, 18)), new View(new(0.6f, 1.4f, 0.5f), new(0, 1.9f, 8)),
        [
            new("Knight", From: new(-6, 0, 11), To: new(-2.3f, 0, 5.4f)),
            new("Amara", From: new(-1, 0, 15), To: new(-0.6f, 0, 4.6f), Hops: true),
            new("Wizard", From: new(4, 0, 13), To: new(1, 0, 5)),
            new("Robot", From: new(5, 0, 16), To: new(2.7f, 0, 5.6f), VEConfiguration.runSpeed, Hops: true),
        ]),

        // The camera flies over the hedge of a home and into its garden.
        new(MapLayouts.Named("Home6"), new View(new(-6, 7, -3), new(0, 2, 9)), new View(new(-0.6f, 1.5f, -0.5f), new(0, 2, 8)),
        [
            new("Builder", From: new(-2, 0, 7), To: new(-1.6f, 0, 3.8f), Speed: 1.6f),
            new("Mei", From: new(5, 0, 4), To: new(0.1f, 0, 3.4f), Speed: 2, Hops: true),
            new("Pirate", From: new(2, 0, 7), To: new(1.7f, 0, 4), Speed: 1.2f),
        ]),
    ];

    /// <summary>The position of the camera, and the point that it looks at.</summary>
    public readonly record struct View(Vector3 Eye, Vector3 Target);

    /// <param name="progress">
    /// The part of the flight that is over, from 0 to 1. The camera starts slowly, and arrives early enough to rest on the
    /// figures.
    /// </param>
    public View At(float progress)
    {
        const float arrival = 0.8f;
        var share = VEEase.SinInOut(0, 1, Math.Min(1, progress / arrival));
        return new View(Vector3.Lerp(Start.Eye, End.Eye, share), Vector3.Lerp(Start.Target, End.Target, share));
    }
}
