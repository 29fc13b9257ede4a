using Quorvanel;

namespace VoxelEngine;

/// <summary>
/// Creates the materials for one texture of the item models. If the texture is a vertical strip of square frames, all of the
/// materials are animated together.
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

    /// <summary>Uses the given texture, or else loads the one that the record names.</summary>
    /// <exception cref="InvalidDataException">The texture does not exist.</exception>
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

    /// <summary>
    /// Creates a material for one renderer. The caller passes it to <see cref="DestroyMaterial"/> when it is no longer needed.
    /// </summary>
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

    /// <summary>Ends the animation of a material.</summary>
    public void DestroyMaterial(Material material) => _materials.Remove(material);

    /// <summary>Shows the next frame when it is due, in real time. Called in every frame of the game.</summary>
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
