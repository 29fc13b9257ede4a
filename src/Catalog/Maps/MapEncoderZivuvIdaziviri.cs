using static Quorvanel.Catalog.MapDirections;
using static Quorvanel.Catalog.ShipDevice;

namespace Quorvanel.Catalog;

/// <summary>
/// Puts the fixed furniture of the impostors' ship into its map: a lever in each room with tasks, the seats and the emergency
/// button of the meeting room, and the machines of every room with the lights below them.
/// </summary>
/// <param name="idAt">Returns the id of the block in a cell, 0 for none.</param>
/// <param name="write">Puts a block with an id and a data byte into a cell.</param>
public sealed class MapEncoderZivuvIdaziviri(
    SpaceshipLayout layout, Func<MapCell, byte> idAt, Action<MapCell, byte, byte> write)
{
    private const byte Wire = 55, Fence = 85, Barrier = 166, Glow = 169, Terracotta = 233, Chair = 237;
    private const int GlowingTerracotta = 4, SmallChair = 8;

    /// <summary>
    /// The flags that mark the first and the last cell of a model that covers several cells. Its anchor has both.
    /// </summary>
    private const byte FirstCell = 0x40, LastCell = 0x80;

    /// <summary>The row of cells in which the furniture stands.</summary>
    private const int Floor = 99;

    /// <summary>The devices of each room, with the direction that their front faces.</summary>
    private static readonly Dictionary<AIRoomCategory, (ShipDevice Device, int Direction, MapCell Position)[]> _devices = new()
    {
        [AIRoomCategory.Meeting] =
        [
            (EmergencyButton, Forward, (66, 100, 62)), (Tanks, Left, (77, 100, 55)), (Tanks, Left, (77, 100, 69)),
            (Tanks, Right, (55, 100, 55)), (Tanks, Right, (55, 100, 69)), (StarScreen, Backward, (59, 100, 73)),
            (StarScreen, Backward, (73, 100, 73)), (Tanks, Forward, (73, 100, 51)), (Tanks, Forward, (59, 100, 51)),
        ],
        [AIRoomCategory.Engine] =
        [
            (Furnace, Backward, (54, 99, 112)), (Furnace, Backward, (70, 99, 112)), (ControlDesk, Forward, (66, 100, 97)),
        ],
        [AIRoomCategory.Trash] =
        [
            (Crane, Backward, (114, 99, 100)), (PipePanel, Right, (101, 100, 89)), (PipePanel, Right, (101, 100, 90)),
        ],
        [AIRoomCategory.Electrical] =
        [
            (SwitchPanel, Right, (34, 100, 77)), (SwitchPanel, Right, (34, 100, 78)), (SwitchPanel, Right, (34, 100, 84)),
            (SwitchPanel, Right, (34, 100, 85)), (ControlDesk, Backward, (40, 100, 89)),
        ],
        [AIRoomCategory.Utility] =
        [
            (Crane, Forward, (96, 99, 78)), (PipePanel, Right, (83, 100, 79)), (PipePanel, Right, (83, 100, 80)),
        ],
        [AIRoomCategory.Cafeteria] =
        [
            (Crane, Right, (21, 99, 68)), (Crane, Right, (24, 99, 68)), (Tanks, Right, (16, 100, 56)),
            (Tanks, Right, (16, 100, 62)), (Reactor, Forward, (23, 99, 56)), (Reactor, Forward, (23, 99, 53)),
        ],
        [AIRoomCategory.Workspace] =
        [
            (ControlDesk, Left, (136, 100, 54)), (ControlDesk, Left, (136, 100, 66)), (StarScreen, Backward, (130, 100, 69)),
            (StarScreen, Backward, (126, 100, 69)),
        ],
        [AIRoomCategory.Flowers] =
        [
            (Tanks, Left, (45, 100, 38)), (Tanks, Left, (45, 100, 43)),
        ],
        [AIRoomCategory.Medbay] =
        [
            (OperatingTable, Left, (89, 99, 32)), (OperatingTable, Left, (89, 99, 37)), (Tanks, Forward, (84, 100, 29)),
            (MonitorPanel, Left, (91, 100, 34)),
        ],
        [AIRoomCategory.Quarters] =
        [
            (StarScreen, Left, (137, 100, 40)),
        ],
        [AIRoomCategory.Toilets] =
        [
            (PipePanel, Right, (31, 100, 17)), (PipePanel, Right, (31, 100, 24)),
        ],
        [AIRoomCategory.Machines] =
        [
            (Crane, Backward, (55, 99, 28)), (Crane, Backward, (59, 99, 28)), (Furnace, Backward, (64, 99, 31)),
            (ControlDesk, Forward, (59, 100, 18)),
        ],
        [AIRoomCategory.Reactor] =
        [
            (Reactor, Forward, (102, 99, 21)), (Reactor, Forward, (116, 99, 21)), (ControlDesk, Forward, (105, 100, 18)),
            (ControlDesk, Forward, (114, 100, 18)), (Tanks, Left, (119, 100, 28)),
        ],
    };

    /// <summary>Puts all furniture into the map.</summary>
    public void CreateAdditional()
    {
        foreach (var room in layout.Rooms.Where(room => room.Category != AIRoomCategory.Meeting))
        {
            SaveBlock(room.Device, Terracotta, GlowingTerracotta);
            SaveDevice(room.Lever, ShipDevice.Console, room.Direction);
        }
        foreach (var seat in layout.Seats)
            SaveBlock(seat.Position, Chair, DataOf(SmallChair, Clockwise(seat.Direction)));

        CreatePlatform();
        foreach (var (device, direction, position) in _devices.Values.SelectMany(devices => devices))
        {
            SaveDevice(position, device, direction);
            if (position.Y == Floor)
                SaveBlockGlow(position with { Y = Floor - 1 });
        }
        CreateShelves();
        SaveBlocksFences((21, 51), (25, 58));
        SaveBlocksFences((123, 56), (127, 60));
    }

    /// <summary>
    /// Puts a block into a cell. A model that covers several cells takes those that are free, and leaves the others as they
    /// are.
    /// </summary>
    public void SaveBlock(MapCell position, byte id, byte data)
    {
        var cells = id == ShipModels.BlockId ? ShipModels.All[data & 15].Cells.Facing(data >> 4 & 3) : default;
        if (cells == default)
        {
            write(position, id, data);
            return;
        }
        var (first, last) = (position + cells.Min, position + cells.Max);
        foreach (var cell in new MapBox(first, last).Cells.Where(cell => idAt(cell) is 0 or Wire))
        {
            var marks = (cell == first || cell == position ? FirstCell : 0) | (cell == last || cell == position ? LastCell : 0);
            write(cell, id, (byte)(data | marks));
        }
    }

    private static byte DataOf(int subType, int direction) => (byte)(subType | direction << 4);

    private void SaveDevice(MapCell position, ShipDevice device, int direction) =>
        SaveBlock(position, ShipModels.BlockId, DataOf((int)device, direction));

    private void SaveBlockGlow(MapCell position) => SaveBlock(position, Glow, 0);

    /// <summary>Puts up a fence with invisible barriers above it, so that nobody can jump over it.</summary>
    private void SaveBlockFence(MapCell position)
    {
        SaveBlock(position, Fence, 0);
        SaveBlock(position with { Y = position.Y + 1 }, Barrier, 0);
        SaveBlock(position with { Y = position.Y + 2 }, Barrier, 0);
    }

    /// <summary>Puts up fences along the border of a rectangle.</summary>
    private void SaveBlocksFences((int X, int Z) min, (int X, int Z) max)
    {
        foreach (var cell in new MapBox((min.X, Floor, min.Z), (max.X, Floor, max.Z)).Cells)
        {
            if (cell.X == min.X || cell.X == max.X || cell.Z == min.Z || cell.Z == max.Z)
                SaveBlockFence(cell);
        }
    }

    /// <summary>Builds the platform below the emergency button.</summary>
    private void CreatePlatform()
    {
        var (x, y, z) = layout.Table;
        foreach (var cell in new MapBox((x - 1, y, z - 1), (x + 1, y, z + 1)).Cells)
            SaveDevice(cell, SwitchPanel, Forward);
    }

    /// <summary>Builds two stacks of shelves in the workspace.</summary>
    private void CreateShelves()
    {
        for (var y = Floor; y < Floor + 4; y++)
        {
            SaveDevice((121, y, 51), Bookshelf, Forward);
            SaveDevice((124, y, 51), Bookshelf, Forward);
        }
    }
}
