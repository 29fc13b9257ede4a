namespace Quorvanel.Bench;

/// <summary>Switching a long wire, and the tick of a map full of lasers and plates.</summary>
internal static class ElectricsBench
{
    private const int Floor = 10, WireRows = 100, WireRow = 199, Devices = 100;

    private static readonly DataBlock
        _stone = new(BlockId.Stone),
        _wire = new(BlockId.Wire),
        _laser = new(BlockId.Laser),
        _station = new(BlockId.ElectricStation),
        _plate = new(BlockId.Pressure),
        _lever = new(BlockId.Button) { subId = ButtonBlock.Lever };

    public static void Run() => WorldBench.InStartedGame(() =>
    {
        SwitchWire();
        Tick();
    });

    /// <summary>
    /// The wire winds to and fro over a floor and feeds it with every cell. The chunks that look different then are built again
    /// over several frames, of which the first is measured.
    /// </summary>
    private static void SwitchWire()
    {
        var manager = VEPersistent.instance.CreateChild<MapManager>();
        var map = manager.map = new Map();
        Map.ExecuteForBlocks(new(0, Floor, 0), new(WireRow, Floor, 2 * WireRows), (x, y, z) => map.SetBlock(x, y, z, _stone));
        for (var row = 0; row < WireRows; row++)
        {
            for (var x = 1; x <= WireRow; x++)
                map.SetBlock(x, Floor + 1, 2 * row, _wire);
            map.SetBlock(row % 2 == 0 ? WireRow : 1, Floor + 1, 2 * row + 1, _wire);
        }
        var lever = new Vector3i(0, Floor + 1, 0);
        map.SetBlock(lever, _lever);
        var isOn = false;
        var seconds = Enumerable.Range(0, 20).Min(_ =>
        {
            var first = Figure.BestSeconds(1, () =>
            {
                MapElectrics.Switch(map, lever, isOn = !isOn);
                manager.AfterUpdate();
            });
            while (map.switchedChunks.Count > 0)
                manager.AfterUpdate();
            // The graphics card frees the old meshes between two frames.
            Rendering.Device.FreeUnused();
            return first;
        });
        Figure.Print("electrics.switch", seconds * 1000, "ms");
        seconds = Figure.BestSeconds(200, () =>
        {
            map.switchedChunks.Clear();
            MapElectrics.Switch(map, lever, isOn = !isOn);
        });
        Figure.Print("electrics.circuit", seconds * 1000, "ms");
        manager.GameObject.Destroy();
    }

    private static void Tick()
    {
        var manager = new GameObject("Map").AddComponent<MapManager>();
        var map = manager.map;
        Figure.Print("electrics.none", Figure.BestSeconds(1000, manager.AfterUpdate) * 1000, "ms");
        for (var i = 0; i < Devices; i++)
        {
            map.SetBlock(2 * i, Floor, 0, _station);
            map.SetBlock(2 * i, Floor, 1, _laser);
            map.SetBlock(2 * i, Floor, 100, _plate);
            map.actived_electric_switches.AddRange([new(2 * i, Floor, 0), new(2 * i, Floor, 100)]);
        }
        MapElectrics.PowerUp(map);
        map.switchedChunks.Clear();
        Figure.Print("electrics.tick", Figure.BestSeconds(5000, manager.AfterUpdate) * 1000, "ms");
    }
}
