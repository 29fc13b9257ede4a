using Quorvanel;

namespace VoxelEngine;

/// <content>The texts of signs. They are stored in the chunks, and displayed by labels in front of the signs.</content>
public sealed partial class MapManager
{
    /// <summary>The maximum length of a text from the dialog: five lines of 128 characters, and the line breaks.</summary>
    private const int MaxSignLength = 5 * 128 + 4;

    private const float SignUnitsPerBlock = 384;

    /// <summary>The size of a sign on the screen, in pixels, below which nobody can read it.</summary>
    private const float MinSignSize = 50;

    /// <summary>The position of the text within the cell of a sign that faces forward.</summary>
    private static readonly Vector3 _signMiddle = new(0.5f, 0.47f, 0.13f);

    /// <summary>The labels of each chunk, by the index of their cell.</summary>
    private readonly Dictionary<Chunk, Dictionary<int, Label>> _signLabels = [];

    public string? GetSignText(Vector3i pos) => map.GetSignText(pos);

    /// <summary>Writes a text on a sign. Null or an empty text clears the sign.</summary>
    public void UpdateSignText(Vector3i pos, string? text)
    {
        if (text?.Length > MaxSignLength || map.GetChunk(WorldPosition.ToChunkPosition(pos)) is not { } chunk)
            return;
        map.SetSignText(pos, VEWordFilter.FilterWord(text));
        hasBlocksChanged = true;
        RefreshSigns(chunk);
    }

    /// <summary>Creates, updates and removes the labels of a chunk, so that they are those of its signs.</summary>
    private void RefreshSigns(Chunk chunk)
    {
        if (!_signLabels.TryGetValue(chunk, out var labels))
        {
            if (chunk.signTexts.Count == 0)
                return;
            _signLabels[chunk] = labels = [];
        }
        foreach (var (index, label) in labels)
        {
            if ((!chunk.signTexts.ContainsKey(index) || map.IsHidden(PositionOf(index))) && labels.Remove(index))
                label.GameObject.Destroy();
        }
        foreach (var (index, text) in chunk.signTexts)
        {
            if (map.IsHidden(PositionOf(index)))
                continue;
            if (!labels.TryGetValue(index, out var label))
                labels[index] = label = CreateSignLabel();
            RefreshSign(label, text, PositionOf(index));
        }

        Vector3i PositionOf(int index) => WorldPosition.ToWorldPosition(chunk.position, BlockIndex.ToPosition(index));
    }

    /// <summary>Draws only the texts that can be read from where the camera is. The others would flicker, and take long.</summary>
    private void ShowReadableSigns()
    {
        if (_signLabels.Count == 0 || VECamera.CurrentCamera is not { } camera)
            return;
        var place = camera.Transform.Position;
        var distance = camera.Projection.M22 * Screen.Height / 2 / MinSignSize;
        foreach (var labels in _signLabels.Values)
        {
            foreach (var label in labels.Values)
                label.GameObject.IsActive = Vector3.DistanceSquared(label.Transform.LocalPosition, place) < distance * distance;
        }
    }

    /// <summary>Updates the text, the position and the light of a label.</summary>
    private void RefreshSign(Label label, string text, Vector3i pos)
    {
        if (label.Text != text)
            WriteSignLabel(label, text);
        var light = GetLight(pos);
        var grey = Math.Max(light.R, light.G) / 255f;
        label.Color = new Color(grey, grey, grey);
        var direction = map.GetRealBlock(pos).direction;
        label.Transform.LocalPosition = pos + BlockDirectionUtils.TransformBlockVertex(direction, _signMiddle);
        label.Transform.LocalRotation = Rotation.Look(-(Vector3)direction.ToVector3i());
    }

    /// <summary>Sets the text in large letters, or in small ones if the large ones would need more lines.</summary>
    private static void WriteSignLabel(Label label, string text)
    {
        const int SmallLetters = 28, LargeLetters = 40;
        (label.Text, label.FontSize) = (text, SmallLetters);
        var lines = label.LineCount;
        label.FontSize = LargeLetters;
        if (label.LineCount > lines || label.IsCut)
            label.FontSize = SmallLetters;
    }

    private Label CreateSignLabel()
    {
        var label = new GameObject("sign", this).AddComponent<WidgetPanel>().GameObject.AddComponent<Label>();
        label.Transform.LocalScale = new Vector3(1 / SignUnitsPerBlock);
        label.Font = VEResources.fontDynamic;
        label.Fit = TextFit.Cut;
        // Signs are made of light wood, so the letters need an outline.
        label.Effect = TextEffect.Outline;
        label.EffectDistance = new Vector2(3);
        (label.Width, label.Height) = (350, 270);
        return label;
    }
}
