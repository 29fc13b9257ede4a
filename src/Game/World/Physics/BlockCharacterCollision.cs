namespace VoxelEngine;

/// <summary>Calculates the contact between a character and a block.</summary>
public static class BlockCharacterCollision
{
    private static readonly List<Box> _boxes = new(5);

    /// <summary>
    /// Returns the point of a solid block that is nearest to a character's axis, or null for other blocks. A solid block
    /// without collision boxes fills its cell.
    /// </summary>
    /// <param name="bottom">The lower end of the character's axis.</param>
    /// <param name="top">The height of the axis's upper end.</param>
    public static Contact? GetContact(Map map, DataBlock block, Vector3i pos, Vector3 bottom, float top)
    {
        if (block.block is not { isSolid: true } type)
            return null;
        _boxes.Clear();
        type.collider.GetColliders(map, block, pos, _boxes);
        if (_boxes.Count == 0)
            return BoxCharacterCollision.GetContact(Box.MinSize(pos, Vector3.One), bottom, top);

        var best = BoxCharacterCollision.GetContact(_boxes[0], bottom, top);
        for (var i = 1; i < _boxes.Count; i++)
            best = Contact.ClosestToLine(best, BoxCharacterCollision.GetContact(_boxes[i], bottom, top));
        return best;
    }
}
