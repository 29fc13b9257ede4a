using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// Hands out the materials of one texture of the solid items. If the texture is a vertical strip of square frames, it plays
/// them on all of its materials together.
/// </summary>
public sealed class Model3DMaterial
{
    private const double SecondsPerTick = 0.05;

    private readonly Texture _texture;
    private readonly int _totalFrames;
    private readonly int[] _frames;
    private readonly int[] _frameTimes;
    private readonly List<Material> _materials = [];
    private int _currentIndex;
    private double _shownSince;

    /// <summary>Without a texture, the one that the record names is loaded.</summary>
    /// <exception cref="InvalidDataException">There is no such texture.</exception>
    public Model3DMaterial(Model3DTexture meta, Texture? texture = null)
    {
        _texture = texture ?? Resources.Texture(meta.ResourcePath)
            ?? throw new InvalidDataException($"Failed to load the texture: {meta.pack}/{meta.path}");
        _totalFrames = _texture.Height / _texture.Width;
        if (meta.animation is { frames: { Length: > 0 } frames, frameTimes: { } frameTimes })
        {
            _frames = frames;
            _frameTimes = frameTimes;
            return;
        }
        _frames = [.. Enumerable.Range(0, _totalFrames)];
        _frameTimes = [.. Enumerable.Repeat(Math.Max(1, meta.animation?.time ?? 1), _totalFrames)];
    }

    /// <summary>A new material for one renderer, to be given back with <see cref="DestroyMaterial"/>.</summary>
    public Material CreateMaterial()
    {
        var material = ItemSkinsManager.SkinMaterialWithTexture(_texture);
        if (_totalFrames < 2)
            return material;
        material.TextureScale = new Vector2(1, 1f / _totalFrames);
        UpdateFrameIndex(material);
        _materials.Add(material);
        return material;
    }

    /// <summary>Takes a material out of the animation.</summary>
    public void DestroyMaterial(Material material) => _materials.Remove(material);

    /// <summary>Goes on to the next frame when it is due, by real time. Called once an update.</summary>
    public void UpdateMaterial()
    {
        if (_materials.Count == 0 || Time.Real < _shownSince + _frameTimes[_currentIndex] * SecondsPerTick)
            return;
        _currentIndex = (_currentIndex + 1) % _frames.Length;
        _shownSince = Time.Real;
        foreach (var material in _materials)
            UpdateFrameIndex(material);
    }

    private void UpdateFrameIndex(Material material)
    {
        var frame = Math.Clamp(_frames[_currentIndex], Model3DTextureAnimation.EmptyFrame, _totalFrames - 1);
        material.TextureOffset = frame == Model3DTextureAnimation.EmptyFrame
            ? Vector2.UnitX
            : new Vector2(0, (_totalFrames - 1f - frame) / _totalFrames);
    }
}
