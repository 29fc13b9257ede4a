using System.Drawing;

namespace Quorvanel.Catalog;

/// <summary>
/// Finds places for the nets of boxes in a skin, each as high and then as far left as it fits. The skins that players have
/// painted rely on the result: a change to this class, or to the sizes in a shape, moves what they painted.
/// </summary>
internal sealed class SkinPacker(string kind, int width, int height)
{
    private readonly List<Rectangle> _taken = [];

    public void Reserve(CreatureBox box) => Take(box, box.Net);

    public (int U, int V) Place(CreatureBox box)
    {
        // Only positions where one of the net's two bands touches another net, or the border, can be the highest or
        // leftmost.
        var rows = Stops(_taken.Select(area => area.Bottom), box.Depth, height - box.Height - box.Depth);
        var columns = Stops(_taken.Select(area => area.Right), box.Depth, width - 2 * (box.Width + box.Depth));
        foreach (var v in rows)
        {
            foreach (var u in columns)
            {
                if (IsFree(Lids(box, (u, v))) && IsFree(Sides(box, (u, v))))
                    return Take(box, (u, v));
            }
        }
        throw new InvalidOperationException($"The skin of {kind} has no room for '{box.Name}'.");
    }

    private static int[] Stops(IEnumerable<int> edges, int depth, int last) =>
        [.. edges.SelectMany(edge => (int[])[edge, edge - depth]).Append(0).Where(at => at >= 0 && at <= last).Distinct()
            .Order()];

    private static Rectangle Lids(CreatureBox box, (int U, int V) net) => new(net.U + box.Depth, net.V, 2 * box.Width, box.Depth);

    private static Rectangle Sides(CreatureBox box, (int U, int V) net) =>
        new(net.U, net.V + box.Depth, 2 * (box.Width + box.Depth), box.Height);

    private bool IsFree(Rectangle area) => area.Width * area.Height == 0 || !_taken.Exists(area.IntersectsWith);

    private (int U, int V) Take(CreatureBox box, (int U, int V) net)
    {
        _taken.AddRange(((Rectangle[])[Lids(box, net), Sides(box, net)]).Where(area => area.Width * area.Height > 0));
        return net;
    }
}
