namespace Quorvanel;

/// <summary>An edit of a skin, which stores the old colours for undoing it. The caller uploads the changed texture.</summary>
public sealed class PanelCraftOperationEditSkin
{
    private readonly Texture _skin;
    private readonly List<(int X, int Y, Color32 Color)> _before = [];

    private PanelCraftOperationEditSkin(Texture skin) => _skin = skin;

    public bool IsEmpty => _before.Count == 0;

    /// <summary>Paints the pixels that a brush covers on the side that was hit.</summary>
    public static PanelCraftOperationEditSkin Paint(
        Texture skin, BodyPartIntesection hit, IEnumerable<Vector2i> brush, Color32 color)
    {
        var edit = new PanelCraftOperationEditSkin(skin);
        foreach (var texel in hit.TexelsUnder(brush))
        {
            var before = skin[texel.x, texel.y];
            if (before == color)
                continue;
            edit._before.Add((texel.x, texel.y, before));
            skin[texel.x, texel.y] = color;
        }
        return edit;
    }

    /// <summary>Paints both layers of a limb as the mirror image of the opposite limb.</summary>
    public static PanelCraftOperationEditSkin CopyBodyPart(Texture skin, BodyPartEnum to, bool slim)
    {
        var edit = new PanelCraftOperationEditSkin(skin);
        foreach (var overlay in (bool[])[false, true])
        {
            var target = SkinLayout.BoxOf(to, overlay, slim);
            edit.Remember(SkinLayout.BlockOf(target).Scaled(SkinLayout.RatioOf(skin)));
            PanelCraftSkinUtils.CopyMirrored(skin, SkinLayout.BoxOf(to.Opposite(), overlay, slim), target);
        }
        return edit;
    }

    public void Undo()
    {
        foreach (var (x, y, color) in _before)
            _skin[x, y] = color;
    }

    private void Remember(SkinBlock block)
    {
        for (var y = block.Y; y < block.Y + block.Height; y++)
        {
            for (var x = block.X; x < block.X + block.Width; x++)
                _before.Add((x, y, _skin[x, y]));
        }
    }
}
