namespace Quorvanel.Content;

/// <summary>Stops the build if the drawings of weapons don't match the catalogue.</summary>
internal static class WeaponChecks
{
    /// <summary>
    /// Returns the drawings by their keys. Throws unless each listed weapon is drawn exactly once, and no others are.
    /// </summary>
    public static Dictionary<string, PixelDrawing> Match(
        IEnumerable<string> listed, params (string Key, PixelDrawing Drawing)[] drawn)
    {
        var keys = drawn.Select(each => each.Key).ToList();
        List<string> problems =
        [
            .. listed.Except(keys).Select(key => $"{key} is listed, but not drawn"),
            .. keys.Except(listed).Select(key => $"{key} is drawn, but not listed"),
            .. keys.CountBy(key => key).Where(count => count.Value > 1).Select(count => $"{count.Key} is drawn twice"),
        ];
        return problems.Count == 0 ? drawn.ToDictionary() : throw new InvalidDataException(string.Join('\n', problems));
    }

    /// <summary>Returns the relief of a drawing. Throws if it has no pixel where the hand closes.</summary>
    public static Relief Rasterise(object id, PixelDrawing drawing, PixelGrid grid, (int X, int Y) grip)
    {
        try
        {
            var relief = new Relief(drawing, grid);
            return relief.ThicknessAt(grip.X, grip.Y) > 0 ? relief : throw new InvalidDataException("it would float in the hand");
        }
        catch (InvalidDataException problem)
        {
            throw new InvalidDataException($"{id}: {problem.Message}");
        }
    }
}
