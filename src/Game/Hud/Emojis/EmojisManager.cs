namespace Quorvanel;

/// <summary>The signs that players show above their heads.</summary>
public static class EmojisManager
{
    /// <summary>Where the instances wait that are not playing.</summary>
    public static Transform EmojisContainer { get; private set; } = null!;

    public static IReadOnlyList<VEEmoji> Emojis { get; private set; } = [];

    public static void InitEmojis(IEnumerable<string> ids)
    {
        EmojisContainer = VEPersistent.instance.CreateChild("Emojis");
        Emojis = [.. ids.Select(id => new VEEmoji(id))];
    }

    /// <summary>Null for an id that this game does not know.</summary>
    public static VEEmoji? GetEmoji(string? id) => Emojis.FirstOrDefault(emoji => emoji.id == id);

    /// <summary>Takes back all that play below a node.</summary>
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
