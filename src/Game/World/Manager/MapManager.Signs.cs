namespace VoxelEngine;

/// <content>The texts of signs. They are stored in the chunks, and displayed by labels in front of the signs.</content>
public sealed partial class MapManager
{
    /// <summary>The maximum length of a text from the dialog: five lines of 128 characters, and the line breaks.</summary>
    private const int MaxSignLength = 5 * 128 + 4;

    private const float SignUnitsPerBlock = 384;

    /// <summary>The position of the text within the cell of a sign that faces forward.</summary>
    private static readonly Vector3 _signMiddle = new(0.5f, 0.47f, 0.13f);

    /// <summary>The parent of the labels for each chunk.</summary>
    private readonly Dictionary<Chunk, WidgetPanel> _sign_containers = [];

    public string? GetSignText(Vector3i pos) => FindSign(pos, out var index)?.signTexts.GetValueOrDefault(index);

    /// <summary>Writes a text on a sign. Null or an empty text clears the sign.</summary>
    public void UpdateSignText(Vector3i pos, string? text)
    {
        if (FindSign(pos, out var index) is not { } chunk || text?.Length > MaxSignLength)
            return;
        if (string.IsNullOrEmpty(text))
            chunk.signTexts.Remove(index);
        else
            chunk.signTexts[index] = VEWordFilter.FilterWord(text)!;
        hasBlocksChanged = true;
        RefreshSignTextMesh(chunk, index);
    }

    public void RemoveSignText(Vector3i pos) => UpdateSignText(pos, null);

    private Chunk? FindSign(Vector3i pos, out int index)
    {
        index = WorldPosition.ToBlockIndex(pos);
        return map.GetChunk(WorldPosition.ToChunkPosition(pos));
    }

    /// <summary>Updates the text, the position and the light of the label in a cell.</summary>
    private void RefreshSignTextMesh(Chunk chunk, int index)
    {
        var pos = WorldPosition.ToWorldPosition(chunk.position, BlockIndex.ToPosition(index));
        var name = $"{pos}";
        var label = _sign_containers.GetValueOrDefault(chunk)?.Transform.Find(name)?.GameObject.GetComponent<Label>();
        if (!chunk.signTexts.TryGetValue(index, out var text))
        {
            label?.GameObject.Destroy();
            return;
        }

        label ??= CreateSignLabel(chunk, name);
        if (label.Text != text)
            WriteSignLabel(label, text);
        var light = GetLight(pos);
        var grey = Math.Max(light.R, light.G) / 255f;
        label.Color = new Color(grey, grey, grey);
        // A region block may have hidden the sign.
        var sign = map.GetBlock(pos);
        label.GameObject.IsActive = sign.block is SignBlock;
        if (!label.GameObject.IsActive)
            return;
        label.Transform.LocalPosition = pos + BlockDirectionUtils.TransformBlockVertex(sign.direction, _signMiddle);
        label.Transform.LocalRotation = Rotation.Look(-(Vector3)sign.direction.ToVector3i());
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

    private Label CreateSignLabel(Chunk chunk, string name)
    {
        if (!_sign_containers.TryGetValue(chunk, out var container))
            _sign_containers[chunk] = container = new GameObject("sign_texts", this).AddComponent<WidgetPanel>();
        var label = new GameObject(name, container.Transform).AddComponent<Label>();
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
