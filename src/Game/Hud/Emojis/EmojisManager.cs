namespace Quorvanel;

/// <summary>Shows emojis above the players' heads.</summary>
public static class EmojisManager
{
    /// <summary>The parent of all pooled instances that are not playing.</summary>
    public static Transform EmojisContainer { get; private set; } = null!;

    public static IReadOnlyList<VEEmoji> Emojis { get; private set; } = [];

    public static void InitEmojis(IEnumerable<string> ids)
    {
        EmojisContainer = VEPersistent.instance.CreateChild("Emojis");
        Emojis = [.. ids.Select(id => new VEEmoji(id))];
    }

    /// <summary>Returns the emoji with this id, or null if it is unknown.</summary>
    public static VEEmoji? GetEmoji(string? id) => Emojis.FirstOrDefault(emoji => emoji.id == id);

    /// <summary>Stops all emojis below a node, and returns them to their pools.</summary>
    public static void ReleaseEmojis(Transform owner) => Release(owner, static _ => true);

    public static void ReleaseFinishedEmojis(Transform owner) => Release(owner, static effect => effect.IsFinished);

    private static void Release(Transform owner, Func<EmojiEffect, bool> isReleased)
    {
        for (var i = owner.ChildCount - 1; i >= 0; i--)
        {
            if (owner.Children[i].GameObject.GetComponent<EmojiEffect>() is { } effect && isReleased(effect))
                effect.Release();
        }
    }
}
