namespace VoxelEngine;

/// <summary>A pressed reset button that will switch itself off.</summary>
public sealed class RuntimeRadioButtonBlock(Vector3i pos)
{
    public readonly Vector3i Pos = pos;

    /// <summary>Seconds until the button is off.</summary>
    public float Time = 1;

    public static void AddRuntimeRadioButton(Map map, Vector3i pos)
    {
        RemoveRuntimeRadioButton(map, pos);
        map.runtime_radio_buttons.Add(new RuntimeRadioButtonBlock(pos));
    }

    public static void RemoveRuntimeRadioButton(Map map, Vector3i pos) =>
        map.runtime_radio_buttons.RemoveAll(timer => timer.Pos == pos);
}
