namespace Quorvanel.Engine;

/// <summary>A rectangle of one colour.</summary>
public sealed class ColorArea : Widget
{
    private protected override void Draw(WidgetMesh mesh) => mesh.Add(LocalRect, GlyphPage.Solid, Color);
}
