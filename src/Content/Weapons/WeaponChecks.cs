namespace Quorvanel.Content;

/// <summary>Stops the build where a catalogue and its art don't agree.</summary>
internal static class WeaponChecks
{
    /// <summary>The drawings by their ids, once each listed id is drawn exactly once and nothing else is.</summary>
    public static Dictionary<TId, PixelDrawing> Match<TId>(IEnumerable<TId> listed, params (TId Id, PixelDrawing Drawing)[] drawn)
        where TId : notnull
    {
        var ids = drawn.Select(each => each.Id).ToList();
        List<string> problems =
        [
            .. listed.Except(ids).Select(id => $"{id} is listed, but not drawn"),
            .. ids.Except(listed).Select(id => $"{id} is drawn, but not listed"),
            .. ids.CountBy(id => id).Where(count => count.Value > 1).Select(count => $"{count.Key} is drawn twice"),
        ];
        return problems.Count == 0 ? drawn.ToDictionary() : throw new InvalidDataException(string.Join('\n', problems));
    }

    /// <summary>The relief of a drawing, which must have something where the hand closes.</summary>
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
