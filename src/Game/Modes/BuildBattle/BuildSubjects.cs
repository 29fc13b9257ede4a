namespace Quorvanel;

/// <summary>
/// The subjects of a build battle. The English word is sent to the others, and shown in each player's language.
/// </summary>
public static class BuildSubjects
{
    public static IReadOnlyList<string> All { get; } =
    [
        "aircraft", "apple", "baby", "banana", "bear", "bed", "bee", "beer", "bicycle", "bird", "boat", "book", "bottle",
        "bowl", "bread", "brick", "grape", "sushi", "bridge", "brush", "bucket", "bus", "bush", "cake", "camera", "oven",
        "candle", "car", "carrot", "castle", "cat", "cattle", "cannon", "chair", "chicken", "child", "cigar", "clock",
        "computer", "peach", "cow", "desk", "dog", "cockroaches", "crab", "toothbrush", "pineapple", "duck", "ear", "egg",
        "elephant", "scissors", "milk", "juice", "fish", "flower", "butterfly", "gloves", "lantern", "cherry", "forest", "fox",
        "fridge", "elevator", "dragonfly", "strawberry", "garden", "gift", "goat", "goose", "tableware", "tomato", "gun",
        "hamburger", "hand", "hat", "snail", "pear", "orange", "horse", "hospital", "hotel", "house", "knife", "lorry",
        "monitor", "monkey", "mouse", "silkworm", "dumpling", "pen", "pencil", "piano", "pig", "mop", "robort", "basketball",
        "railway", "rainbow", "gorilla", "telephone", "compasses", "rose", "sheep", "scorpion", "comb", "cellphone", "battery",
        "ship", "shoe", "snake", "thermometer", "taxi", "television", "peacock", "calculator", "tiger", "tower", "train",
        "extinguisher", "tree", "truck", "umbrella", "watch", "rabbit", "kangaroo", "ant", "leopard", "eagle", "squirrel",
        "panda", "lion", "zebra", "deer", "giraffe", "turkey", "donkey", "squid", "lobster", "shark", "seal", "whale",
        "dolphin", "camel", "koala", "penguin", "parrot", "spider", "goldfish", "centipede", "washer", "pizza", "candy",
        "watermelon", "sunglasses", "jeep", "plane", "subway", "light", "phone", "sofa", "shelf", "wolf", "dove", "ostrich",
        "pot", "mp3", "crow", "turtle", "frog", "radio", "airconditioner",
    ];

    /// <summary>
    /// Returns the translated subject. A word that is not listed is not shown, because it comes from another player.
    /// </summary>
    public static string DisplayName(string? subject) => All.Contains(subject) ? VELocalization.Get($"subject_{subject}") : "???";
}
