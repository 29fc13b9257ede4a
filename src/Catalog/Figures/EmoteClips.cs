namespace Quorvanel.Catalog;

/// <summary>The movements of the emote figure, by the id that players send.</summary>
public static class EmoteClips
{
    public const int FirstGesture = 1, FirstDance = 100, FallBackward = 9998, FallForward = 9999;

    public static readonly IReadOnlyDictionary<int, StanceClip> ById = new Dictionary<int, StanceClip>(
    [
        .. Gestures.All.Select((clip, index) => KeyValuePair.Create(FirstGesture + index, clip)),
        .. Dances.All.Select((clip, index) => KeyValuePair.Create(FirstDance + index, clip)),
        new(FallBackward, HumanMoves.Deaths[0]),
        new(FallForward, HumanMoves.Deaths[1]),
    ]);
}
