namespace Quorvanel.Engine;

/// <summary>A widget that shows a rectangle of one colour.</summary>
public sealed class ColorArea : Widget
{
    private protected override void Draw(WidgetMesh mesh) => mesh.Add(LocalRect, GlyphPage.Solid, Color);
}
