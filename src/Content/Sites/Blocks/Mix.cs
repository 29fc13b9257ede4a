namespace Quorvanel.Content;

/// <summary>What something is built of: one block, or several strewn by chance, each as often as its share says.</summary>
internal sealed class Mix(params (Cell Cell, int Share)[] parts)
{
    private readonly int _shares = parts.Sum(part => part.Share);

    public static implicit operator Mix(Cell cell) => new((cell, 1));

    public static implicit operator Mix(MapBlock block) => new((block, 1));

    /// <summary>The block for a place, always the same there.</summary>
    public Cell At(int x, int y, int z)
    {
        if (parts.Length == 1)
            return parts[0].Cell;
        var left = (int)(Noise.Grain(x, y, z) * _shares);
        foreach (var (cell, share) in parts)
        {
            left -= share;
            if (left < 0)
                return cell;
        }
        return parts[^1].Cell;
    }
}
