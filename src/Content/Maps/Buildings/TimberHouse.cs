using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// A half-timbered house on a base of stone. It has no rooms. Its front lies at z = 0 and looks backward; each storey juts out
/// over the one below.
/// </summary>
internal sealed record TimberHouse(int Width, int Depth, int Storeys)
{
    private const int StoreyHeight = 4;

    public Mix Walls { get; init; } = Plaster.White;
    public Mix Base { get; init; } = new((StoneBricks, 5), (MossyStoneBricks, 1), (CrackedStoneBricks, 1));
    public MapBlock Timber { get; init; } = DarkOakWood;
    public MapBlock Beam { get; init; } = DarkOakPlanks;
    public MapBlock Door { get; init; } = SpruceDoor;
    public RoofStyle Roof { get; init; } = new(BrickStairs, BrickSlab, DarkOakPlanks, DarkOakStairs, Plaster.White);

    /// <summary>Whether the roof has a gable at the front.</summary>
    public bool HasFrontGable { get; init; }

    /// <summary>The number of rows by which the roof rises with each cell.</summary>
    public int RoofRise { get; init; } = 1;

    public void Build(Site site)
    {
        site.Fill(0, 0, 0, Width - 1, 0, Depth - 1, Base);
        for (var storey = 0; storey < Storeys; storey++)
            BuildStorey(site, 1 + storey * StoreyHeight, storey);
        var top = 1 + Storeys * StoreyHeight;
        var front = 1 - Storeys;
        new Roof(Roof with { Gable = Walls }).Gable(0, front, Width - 1, Depth - 1, top, !HasFrontGable, RoofRise).Build(site);
        site.Fill(0, top - 1, front, Width - 1, top - 1, Depth - 1, Beam);

        var door = Width / 2 - (Width > 8 ? 2 : 0);
        site.Door(door, 1, 0, Door, Backward);
        site[door, 0, -1] = StoneBrickStairs.Facing(Backward);
        site.Column(Width - 3, Depth - 3, top, top + (HasFrontGable ? Width / 2 : Depth / 2) * RoofRise + 2, Bricks);
    }

    private void BuildStorey(Site site, int y, int storey)
    {
        var front = -storey;
        var top = y + StoreyHeight - 1;
        site.Fill(0, y, front, Width - 1, top, Depth - 1, Walls);
        if (storey > 0)
            site.Fill(0, y - 1, front, Width - 1, y - 1, front, Beam);
        site.Walls(0, top, front, Width - 1, top, Depth - 1, Beam);
        var posts = Posts();
        foreach (var x in posts)
            site.Column(x, front, y, top, Timber).Column(x, Depth - 1, y, top, Timber);
        for (var z = front + 4; z < Depth - 2; z += 4)
            site.Column(0, z, y, top, Timber).Column(Width - 1, z, y, top, Timber);

        for (var i = 1; i < posts.Count; i++)
            Window(site, posts[i - 1] + 1, posts[i] - 1, y + 1, front);
        for (var z = front + 2; z < Depth - 2; z += 4)
        {
            Pane(site, 0, y + 1, z, Right);
            Pane(site, Width - 1, y + 1, z, Left);
        }
    }

    /// <summary>Returns the positions of the posts along the front, about four cells apart.</summary>
    private List<int> Posts()
    {
        var bays = Math.Max(1, (int)MathF.Round((Width - 1) / 4f));
        return [.. Enumerable.Range(0, bays + 1).Select(i => (int)MathF.Round((Width - 1) * i / (float)bays))];
    }

    /// <summary>Builds a window of one or two panes in the middle between two posts.</summary>
    private static void Window(Site site, int from, int to, int y, int z)
    {
        if (to - from >= 2)
            (from, to) = (from + (to - from - 1) / 2, from + (to - from - 1) / 2 + 1);
        for (var x = from; x <= to; x++)
            Pane(site, x, y, z, Forward);
    }

    /// <summary>Builds a pane of glass with a warm light behind it.</summary>
    private static void Pane(Site site, int x, int y, int z, Side inside)
    {
        var (stepX, stepZ) = inside.Step();
        site.Column(x, z, y, y + 1, GlassPane);
        site.Column(x + stepX, z + stepZ, y, y + 1, Terracotta.Yellow);
    }
}
