namespace Quorvanel;

/// <summary>The position of a drawn tail: vertical in front of the head, or horizontal above it.</summary>
public enum TailsPlane { Front, Top }

/// <summary>A particle of a drawn tail.</summary>
/// <param name="id">The number of the particle's type.</param>
/// <param name="pos">The index of the particle's cell in the grid, row by row from the lower left.</param>
public sealed record ItemTail3rdDetail(int id, int pos);

/// <summary>A tail that a player has drawn by placing particles on a grid.</summary>
public sealed class ItemTail3rd : ItemTail
{
    public const int GridSize = 16;

    private const int Cells = GridSize * GridSize;
    private const float MaxScale = 4;

    // The width of the grid at full scale, and its distance from the head, in blocks.
    private const float WidthAtFullScale = 2.4f;
    private const float DistanceFromHead = 0.5f;

    /// <param name="body">
    /// The text that <see cref="ToContent"/> has returned, possibly on another player's machine. Invalid parts are ignored.
    /// </param>
    public ItemTail3rd(int id, string? body)
        : base(id)
    {
        icon = Resources.Texture("TailsCombined/tails_icon");
        if (body?.Split(',') is not [var planeText, var scaleText, .. var numbers])
            return;
        plane = int.TryParse(planeText, out var number) && number != 0 ? TailsPlane.Top : TailsPlane.Front;
        scale = float.TryParse(scaleText, out var factor) && float.IsFinite(factor) ? Math.Clamp(factor, 0, MaxScale) : 0;
        details.AddRange(numbers.Chunk(2).Select(ReadDetail).OfType<ItemTail3rdDetail>().Take(Cells));
    }

    public TailsPlane plane { get; set; }
    public float scale { get; set; } = 0.5f;
    public List<ItemTail3rdDetail> details { get; } = [];

    /// <summary>
    /// Serializes the tail: its plane and scale, followed by the type and the cell of each particle, all separated by commas.
    /// </summary>
    public string ToContent() => $"{(int)plane},{scale}{string.Concat(details.Select(detail => $",{detail.id},{detail.pos}"))}";

    public ItemTail3rdDetail AddDetail(int id, int pos)
    {
        var detail = new ItemTail3rdDetail(id, pos);
        details.Add(detail);
        return detail;
    }

    /// <summary>Moves a particle to another cell, and returns the particle that replaces it.</summary>
    public ItemTail3rdDetail MoveDetail(ItemTail3rdDetail detail, int pos)
    {
        var moved = detail with { pos = pos };
        details[details.IndexOf(detail)] = moved;
        return moved;
    }

    public void RemoveDetail(ItemTail3rdDetail detail) => details.Remove(detail);

    public override void CreateTail(Transform head, Transform? faceTo, float deltaPosY)
    {
        foreach (var detail in details)
        {
            var position = PlaceOf(detail.pos, head) + Vector3.UnitY * deltaPosY;
            ParticlesManager.instance.SpawnParticle(
                MapsManager.activedMap, (ParticleType)detail.id, position, Vector3.Zero, faceTo);
        }
    }

    /// <summary>
    /// Returns the position of a cell in the world. Viewers in front of the figure see the drawing as it was made.
    /// </summary>
    public Vector3 PlaceOf(int pos, Transform head)
    {
        var size = scale * WidthAtFullScale;
        var (row, column) = Math.DivRem(pos, GridSize);
        var across = head.Right * (size / 2 - column * size / GridSize);
        var along = row * size / GridSize;
        return plane == TailsPlane.Front
            ? head.Position + across + head.Forward * DistanceFromHead - head.Up * size / 2 + Vector3.UnitY * along
            : head.Position + across + head.Up * DistanceFromHead + head.Forward * (size / 2 - along);
    }

    private static ItemTail3rdDetail? ReadDetail(string[] pair)
    {
        if (pair.Length < 2 || !int.TryParse(pair[0], out var kind) || !int.TryParse(pair[1], out var cell))
            return null;
        return ItemTailsManager.GetItemTail(kind) is ItemTailSingle && cell is >= 0 and < Cells ? new(kind, cell) : null;
    }
}
