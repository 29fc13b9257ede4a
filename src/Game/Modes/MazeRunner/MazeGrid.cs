using Cell = (int X, int Z);

namespace Quorvanel;

/// <summary>What lies between two cells of a maze.</summary>
public enum MazeSide : byte { Undecided, Open, Wall, Door }

/// <summary>The plan of a maze: square cells, each in a room, and what separates them. It is carved depth first.</summary>
public sealed class MazeGrid
{
    public const int Front = 0, Back = 1, Right = 2, Left = 3;

    private const int SideCount = 4;

    /// <summary>How often a passage that would close a loop is made all the same.</summary>
    private const float LoopChance = 0.05f;

    private static readonly Cell[] _vectors = [(0, 1), (0, -1), (1, 0), (-1, 0)];
    private static readonly int[] _dirOpposited = [Back, Front, Left, Right];

    private readonly MazeSide[,,] _sides;

    /// <summary>Counted from 1; 0 where the carving has not been yet.</summary>
    private readonly int[,] _rooms;

    private readonly float? _doorChance;
    private int _roomCount = 1;

    /// <param name="width">In cells.</param>
    /// <param name="height">In cells, along z.</param>
    /// <param name="doorChance">How often a step leads through a door into a new room; null for a maze of passages.</param>
    public MazeGrid(int width, int height, float? doorChance)
    {
        _sides = new MazeSide[width, height, SideCount];
        _rooms = new int[width, height];
        _doorChance = doorChance;
        Start = (GameRandom.Shared.Next(width), GameRandom.Shared.Next(height));
        Carve();
    }

    public int Width => _rooms.GetLength(0);
    public int Height => _rooms.GetLength(1);
    public Cell Start { get; }

    /// <summary>The cell that was reached last.</summary>
    public Cell Terminal { get; private set; }

    public MazeSide SideOf(Cell cell, int side) => _sides[cell.X, cell.Z, side];

    public int RoomOf(Cell cell) => _rooms[cell.X, cell.Z];

    private void Carve()
    {
        _rooms[Start.X, Start.Z] = _roomCount;
        var path = new Stack<Cell>([Start]);
        while (path.TryPeek(out var cell))
        {
            if (DrawUndecidedSide(cell) is not { } side)
                path.Pop();
            else if (Decide(cell, side))
                path.Push(Terminal);
        }
    }

    private int? DrawUndecidedSide(Cell cell)
    {
        var first = GameRandom.Shared.Next(SideCount);
        for (var turn = 0; turn < SideCount; turn++)
        {
            var side = (first + turn) % SideCount;
            if (SideOf(cell, side) == MazeSide.Undecided)
                return side;
        }
        return null;
    }

    /// <summary>Answers whether that has led into a new cell.</summary>
    private bool Decide(Cell cell, int side)
    {
        Cell next = (cell.X + _vectors[side].X, cell.Z + _vectors[side].Z);
        if (next.X < 0 || next.X >= Width || next.Z < 0 || next.Z >= Height)
        {
            _sides[cell.X, cell.Z, side] = MazeSide.Wall;
            return false;
        }
        var isNew = RoomOf(next) == 0;
        var between = isNew ? Enter(cell, next) : CloseLoop(cell, next);
        _sides[cell.X, cell.Z, side] = between;
        _sides[next.X, next.Z, _dirOpposited[side]] = between;
        return isNew;
    }

    private MazeSide Enter(Cell from, Cell next)
    {
        var isNewRoom = GameRandom.Shared.Chance(_doorChance ?? 0);
        _rooms[next.X, next.Z] = isNewRoom ? ++_roomCount : RoomOf(from);
        Terminal = next;
        return isNewRoom ? MazeSide.Door : MazeSide.Open;
    }

    private MazeSide CloseLoop(Cell from, Cell visited)
    {
        var hasRooms = _doorChance != null;
        if (hasRooms && RoomOf(from) == RoomOf(visited))
            return MazeSide.Open;
        if (!GameRandom.Shared.Chance(LoopChance))
            return MazeSide.Wall;
        return hasRooms ? MazeSide.Door : MazeSide.Open;
    }
}
