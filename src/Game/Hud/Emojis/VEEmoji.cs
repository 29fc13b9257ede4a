/*
 * Each emoji owns a pool that grows but never shrinks, and its instances share one material. An
 * instance is free while its GameObject is inactive, so EmojiEffect.Release returns it without
 * calling this class.
 */
namespace Quorvanel;

/// <summary>An emoji, with a pool of its instances.</summary>
public sealed class VEEmoji
{
    private const int Growth = 2;

    private readonly List<EmojiEffect> _instances = [];
    private readonly Lazy<Material> _material;

    public VEEmoji(string id)
    {
        this.id = id;
        _material = new(() => EffectMaterials.Smooth(Shaders.UnlitSeeThroughTwoSided, EmojiIds.ImagePath(id)));
        // Needs EmojisManager.EmojisContainer, which InitEmojis sets before it creates the emojis.
        Grow(1);
    }

    public string id { get; }

    public Texture? icon => _material.Value.Texture;

    /// <summary>Plays the emoji below a node, until the node's owner releases it.</summary>
    public void Spawn(Transform owner, Vector3 localPosition)
    {
        // Growing first guarantees that the search below finds an inactive instance.
        if (_instances.TrueForAll(instance => instance.GameObject.IsActive))
            Grow(Growth);
        _instances.First(instance => !instance.GameObject.IsActive).Play(_material.Value, owner, localPosition);
    }

    private void Grow(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var instance = EmojisManager.EmojisContainer.CreateChild<EmojiEffect>(id);
            instance.GameObject.IsActive = false;
            _instances.Add(instance);
        }
    }
}
