namespace Quorvanel.Engine;

/// <summary>A widget that shows a texture, or a part of it.</summary>
public sealed class Image : Widget
{
    private Texture? _texture;
    private Material? _material;
    private Rect _uv = Rect.One;

    public Texture? Texture
    {
        get => _texture;
        set
        {
            if (_texture == value)
                return;
            _texture = value;
            Changed();
        }
    }

    /// <summary>The part of the texture that is shown, in coordinates from 0 to 1.</summary>
    public Rect Uv
    {
        get => _uv;
        set
        {
            if (_uv == value)
                return;
            _uv = value;
            Changed();
        }
    }

    /// <summary>The material for drawing the image; null for the usual one.</summary>
    public Material? Material
    {
        get => _material;
        set
        {
            if (_material == value)
                return;
            _material = value;
            Changed();
        }
    }

    internal override Texture? OwnTexture => _texture;

    internal override Material? OwnMaterial => _material;

    private protected override void Draw(WidgetMesh mesh)
    {
        if (_texture is { IsDestroyed: false } || _material != null)
            mesh.Add(LocalRect, _uv, Color);
    }
}
