namespace Quorvanel.Catalog;

/// <summary>The ids of the emojis, in the order in which they are offered. Players send these ids to each other.</summary>
public static class EmojiIds
{
    public static readonly string[] All =
    [
        "smile", "laugh", "wink", "love", "cool", "tongue", "party", "angel",
        "surprised", "thinking", "sad", "cry", "angry", "scared", "sleepy", "dizzy",
        "kiss", "secret", "devil", "robot", "ghost", "wave", "thumbs_up", "thumbs_down",
        "heart", "star", "fire", "gem", "gift", "trophy", "bomb", "question",
    ];

    public static string ImagePath(string id) => $"Emojis/{id}";
}
