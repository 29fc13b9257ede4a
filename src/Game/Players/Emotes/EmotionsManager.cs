namespace Quorvanel;

/// <summary>An emote: a gesture or a dance.</summary>
/// <param name="id">The id in saved games and in messages to other players.</param>
/// <param name="price">The price in coins.</param>
public sealed record Emotion(int id, int price)
{
    public string DisplayName => VELocalization.Get($"emotion_{id}");

    public bool IsDance => id >= EmoteClips.FirstDance;

    public bool IsAvailable => IsDance || price < 1 || VEPlayerData.Items.IsEmotionPurchased(id);
}

/// <summary>The catalogue of emotes, and the resources of the figures that play them.</summary>
public static class EmotionsManager
{
    private const int Dances = 42;

    private static readonly int[] _gestureOrder =
        [1, 3, 5, 7, 2, 4, 6, 8, 15, 16, 9, 10, 11, 12, 13, 14, .. Enumerable.Range(17, 22)];

    /// <summary>The prices of emotes. Those that are missing here are free.</summary>
    private static readonly (int Price, int[] Ids)[] _prices =
    [
        (100, [10, 11, 12, 18, 19, 20, 21, 22, 24]),
        (200, [25, 27, 28, 31, 32, 33]),
        (240, [29, 30, 35, 37]),
        (280, [13, 14, 26, 36, 38]),
        (320, [34]),
    ];

    public static Vector3 EmotionModelScale { get; } = new(0.846f);

    /// <summary>All emotes in the order of their list in the game.</summary>
    public static IReadOnlyList<Emotion> Emotions { get; private set; } = [];

    public static void InitEmotionsManager()
    {
        var ids = _gestureOrder.Concat(Enumerable.Range(EmoteClips.FirstDance, Dances));
        Emotions = [.. ids.Select(id => new Emotion(id, PriceOf(id)))];
    }

    /// <summary>Creates a figure that plays emotes. Its owner reuses it, and deactivates it between emotes.</summary>
    public static EmotionModel CreateInstance(Transform container)
    {
        var model = container.CreateChild<EmotionModel>("model_player");
        model.scale = EmotionModelScale;
        return model;
    }

    private static int PriceOf(int id) => Array.Find(_prices, row => row.Ids.Contains(id)).Price;
}
