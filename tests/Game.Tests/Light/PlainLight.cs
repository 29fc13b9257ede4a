/*
 * Computes sunlight and lamp light for a window of cells around one chunk column by brute force.
 * The constructor copies the cells, seeds both light arrays and lets Flow spread each until
 * nothing changes; Get then reads the result by world position.
 */
namespace Quorvanel.Game.Tests;

/// <summary>A simple and slow calculation of the light around a column of chunks, with which the fast one must agree.</summary>
internal sealed class PlainLight
{
    /// <summary>
    /// A light of 15 loses at least 1 per step and is gone after 15 cells, so with a border of 20
    /// nothing outside the window can reach the 16 by 16 cells in its middle.
    /// </summary>
    private const int Border = 20, Size = 16 + 2 * Border, Height = 80;

    private readonly DataBlock[,,] _cells = new DataBlock[Size, Height, Size];
    private readonly int[,,] _sun = new int[Size, Height, Size];
    private readonly int[,,] _artificial = new int[Size, Height, Size];
    private readonly Vector3i _offset;

    public PlainLight(Map map, int cx, int cz)
    {
        _offset = new Vector3i(cx * 16 - Border, 0, cz * 16 - Border);
        for (var x = 0; x < Size; x++)
        {
            for (var z = 0; z < Size; z++)
            {
                for (var (y, isOpen) = (Height - 1, true); y >= 0; y--)
                {
                    var cell = _cells[x, y, z] = map.GetBlock(_offset + new Vector3i(x, y, z));
                    // Once a cell with alpha blocks the column, it and the cells below start
                    // without sun and get only what flows in.
                    isOpen &= cell.alpha == 0;
                    _sun[x, y, z] = isOpen ? 15 : 0;
                    _artificial[x, y, z] = cell.glow;
                }
            }
        }
        Flow(_sun);
        Flow(_artificial);
    }

    public (int Sun, int Artificial) Get(Vector3i pos)
    {
        // The position must lie inside the window: for cx 1, world x 16 becomes index 20.
        pos -= _offset;
        return (_sun[pos.x, pos.y, pos.z], _artificial[pos.x, pos.y, pos.z]);
    }

    private void Flow(int[,,] light)
    {
        for (var hasChanged = true; hasChanged;)
        {
            hasChanged = false;
            for (var x = 1; x < Size - 1; x++)
            {
                for (var y = 1; y < Height - 1; y++)
                {
                    for (var z = 1; z < Size - 1; z++)
                    {
                        var brightest = Math.Max(
                            Math.Max(light[x, y - 1, z], light[x, y + 1, z]),
                            Math.Max(
                                Math.Max(light[x - 1, y, z], light[x + 1, y, z]),
                                Math.Max(light[x, y, z - 1], light[x, y, z + 1])));
                        // Values only rise, so the passes come to an end. A neighbour of 15 gives
                        // a clear cell 14, and a cell of alpha 2 gets 12.
                        if (brightest - 1 - _cells[x, y, z].alpha <= light[x, y, z])
                            continue;
                        light[x, y, z] = brightest - 1 - _cells[x, y, z].alpha;
                        hasChanged = true;
                    }
                }
            }
        }
    }
}
