namespace Quorvanel;

/// <summary>
/// A cell on which a player can stand, or in which a player can swim or climb, and the height of the player's feet there.
/// </summary>
public readonly record struct Foothold(Vector3i Cell, float Height)
{
    public Vector3 Feet => new(Cell.x + 0.5f, Height, Cell.z + 0.5f);

    public bool Equals(Foothold other) => Cell == other.Cell;

    public override int GetHashCode() => Cell.x | Cell.z << 8 | Cell.y << 16;
}

/// <summary>
/// The places where a player can stand in a map, and the steps, jumps and falls between them. It uses the blocks' collision
/// boxes; doors and gates count as open.
/// </summary>
internal sealed class WalkGraph
{
    private const float BodyHeight = VEConfiguration.humanPlayerHeight, MaxJump = 1.2f;

    private readonly Map _map;
    private readonly Vector3i _max;
    private readonly List<Box> _boxes = [];

    /// <summary>Caches the lowest and highest collision point of cells that are not plain cubes.</summary>
    private readonly Dictionary<(int, int, int), (float Low, float High)> _spans = [];

    /// <param name="max">The last cell of the map, with the highest coordinates.</param>
    public WalkGraph(Map map, Vector3i max)
    {
        _map = map;
        _max = max;
    }

    /// <summary>
    /// Returns the highest foothold below a point. Returns null above the void, and where there is no room for a player.
    /// </summary>
    public Foothold? Below(Vector3 point)
    {
        var cell = Vector3i.Floor(point);
        return Landing(cell.x, cell.z, point.Y + 0.1f, point.Y, out _);
    }

    /// <summary>Returns the foothold on or in a cell; null if there is no room for a player.</summary>
    public Foothold? At(int x, int y, int z)
    {
        var cell = _map.GetBlock(x, y, z);
        var height = cell switch
        {
            { isEmpty: true } or { block: FluidBlock { isLava: true } } => float.NaN,
            { block.isFluid: true } => y + 0.25f,
            _ => IsLadder(cell) ? y : SpanOf(x, y, z).High,
        };
        return float.IsFinite(height) && IsClear(x, z, height, height + BodyHeight) ? new Foothold(new(x, y, z), height) : null;
    }

    /// <summary>
    /// Lists the footholds that a player can reach with one step, and the cost of each compared with a plain step.
    /// </summary>
    /// <returns>Whether the player can also leave the map with one step.</returns>
    public bool GetSteps(Foothold from, List<(Foothold To, float Cost)> steps)
    {
        var (cell, canLeave) = (from.Cell, false);
        foreach (var direction in Vector3i.directions)
        {
            var next = cell + direction;
            if (direction.y != 0)
            {
                if ((IsLoose(cell) || IsLoose(next)) && At(next.x, next.y, next.z) is { } level)
                    steps.Add((level, 8));
                continue;
            }
            var landing = Landing(next.x, next.z, from.Height + MaxJump, from.Height, out var isVoid);
            canLeave |= isVoid;
            if (landing is { } to && IsClear(cell.x, cell.z, from.Height, to.Height + BodyHeight))
                steps.Add((to, CostOf(from, to)));
        }
        return canLeave;
    }

    /// <summary>Whether a player swims or climbs in a cell, instead of standing on it.</summary>
    public bool IsLoose(Vector3i pos) => _map.GetBlock(pos) is var cell && (cell.block is { isFluid: true } || IsLadder(cell));

    private static bool IsLadder(DataBlock cell) => cell.blockID is BlockId.Ladder or BlockId.Ladder3D;

    /// <summary>
    /// Returns the cost of a step. It is lowest on floors and stairs, so that routes avoid fences and furniture.
    /// </summary>
    private float CostOf(Foothold from, Foothold to)
    {
        var block = _map.GetBlock(to.Cell).block;
        var isStairs = block is StairBlock || _map.GetBlock(from.Cell).block is StairBlock;
        var climb = MathF.Abs(to.Height - from.Height);
        return (block is CubeBlock or StairBlock or SlabBlock or PartialBlock ? 1 : 30)
            + (climb < 0.6f || isStairs && climb <= 1 ? 0 : 6 * climb * climb);
    }

    /// <summary>
    /// Returns the highest foothold of a column up to a height, for a player who enters the column with the feet at another
    /// height.
    /// </summary>
    private Foothold? Landing(int x, int z, float highest, float entry, out bool isVoid)
    {
        isVoid = x < 0 || z < 0 || x > _max.x || z > _max.z;
        if (isVoid)
            return null;
        for (var y = (int)MathF.Floor(highest); y >= 0; y--)
        {
            // A player who walks past a ladder or water does not jump into it.
            if (At(x, y, z) is { } found && found.Height <= (IsLoose(found.Cell) ? entry + 0.5f : highest))
                return IsClear(x, z, found.Height, entry + BodyHeight) ? found : null;
            if (y < entry && (float.IsFinite(SpanOf(x, y, z).High) || _map.GetBlock(x, y, z).block is FluidBlock))
                return null;
        }
        isVoid = IsClear(x, z, entry, entry + BodyHeight);
        return null;
    }

    private bool IsClear(int x, int z, float from, float to)
    {
        const float Tolerance = 0.01f;
        for (var y = (int)MathF.Floor(from); y < to; y++)
        {
            var (low, high) = SpanOf(x, y, z);
            if (high > from + Tolerance && low < to)
                return false;
        }
        return true;
    }

    private (float Low, float High) SpanOf(int x, int y, int z)
    {
        var cell = _map.GetBlock(x, y, z);
        if (cell.block is not { isSolid: true } block || block is DoorBlock or FenceGateBlock || IsLadder(cell))
            return (float.PositiveInfinity, float.NegativeInfinity);
        if (!cell.isTransparent)
            return (y, y + 1);
        if (_spans.TryGetValue((x, y, z), out var span))
            return span;
        _boxes.Clear();
        block.collider.GetColliders(_map, cell, new Vector3i(x, y, z), _boxes);
        return _spans[(x, y, z)] = _boxes.Count == 0
            ? (y, y + 1)
            : (Math.Max(y, _boxes.Min(box => box.min.Y)), Math.Min(y + 1, _boxes.Max(box => box.max.Y)));
    }
}
