namespace Quorvanel.Engine;

/// <summary>A widget that shows a texture, or a part of it.</summary>
public sealed class Image : Widget
{
    private Texture? _texture;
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

    internal override Texture? OwnTexture => _texture;

    private protected override void Draw(WidgetMesh mesh)
    {
        if (_texture is { IsDestroyed: false })
            mesh.Add(LocalRect, _uv, Color);
    }
}
