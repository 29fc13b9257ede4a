namespace VoxelEngine;

/// <summary>Updates the electric blocks of a map that change over time.</summary>
internal static class ElectricsTick
{
    /// <param name="parent">The parent of the laser beams.</param>
    public static void Run(Map map, Transform parent)
    {
        ReleasePlates(map);
        foreach (var laser in map.runtime_lasers.Values)
            laser.UpdateLaser(parent);
        CountDownButtons(map);
        BlinkButtons(map);
    }

    private static void ReleasePlates(Map map)
    {
        var plates = map.runtime_pressure_blocks;
        for (var at = plates.Count - 1; at >= 0; at--)
        {
            var pos = plates[at];
            if (Map.Players?.IsStoodOn(pos) == true)
                continue;
            plates.RemoveAt(at);
            PressureBlockController.OnPlayerStandOff(map, pos);
        }
    }

    private static void CountDownButtons(Map map)
    {
        var timers = map.runtime_radio_buttons;
        for (var at = timers.Count - 1; at >= 0; at--)
        {
            var timer = timers[at];
            timer.Time -= Time.Delta;
            if (timer.Time > 0)
                continue;
            timers.RemoveAt(at);
            MapElectrics.SetElectricOff(map, timer.Pos);
        }
    }

    /// <summary>Switches repeat buttons every second. A click on one exchanges the seconds in which it is on and off.</summary>
    private static void BlinkButtons(Map map)
    {
        var isOddSecond = (long)RoomClock.Now % 2 == 1;
        foreach (var pos in map.actived_electric_switches)
        {
            if (map.GetRealBlock(pos) is { block: ButtonBlock, subId: ButtonBlock.Repeat } button)
                MapElectrics.Switch(map, pos, isOn: button.upsideDown == isOddSecond);
        }
    }
}
