using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>
/// The levels of sunlight or lamplight in a <see cref="LightWindow"/>. Light spreads from run to run until nothing changes.
/// With each step into a cell, it loses 1 and what the cell absorbs. The sixteen cells of a run are processed at once.
/// </summary>
internal sealed class LightField
{
    private const int Run = Chunk.SizeY;
    private const int Row = LightWindow.Size * Run;
    private const int Layer = LightWindow.LayerSize * Run;

    private readonly LightWindow _window;

    /// <summary>
    /// The levels of the window's layers, with a dark layer before them and behind them one with the level above the world.
    /// </summary>
    private readonly byte[] _levels = new byte[(LightWindow.LayerCount + 2) * Layer];

    private readonly bool[] _isWaiting = new bool[LightWindow.LayerCount * LightWindow.LayerSize];
    private int[] _waiting = new int[4096];
    private int[] _current = new int[4096];
    private int _waitingCount;

    private int _bottom;
    private int _top = -1;

    /// <param name="above">The light level above the layers in use.</param>
    public LightField(LightWindow window, byte above)
    {
        _window = window;
        _levels.AsSpan(^Layer..).Fill(above);
    }

    /// <summary>Returns the levels of a layer, run by run.</summary>
    public Span<byte> GetLayer(int layer)
    {
        var place = layer > _top ? LightWindow.LayerCount + 1 : layer < _bottom ? 0 : layer + 1;
        return _levels.AsSpan(place * Layer, Layer);
    }

    public int Get(int column, int y) => GetLayer(y >> Chunk.BitsY)[column * Run + (y & Chunk.MaskY)];

    /// <summary>
    /// Sets the range of layers to calculate. Their old levels are kept, but the layers next to them are
    /// read too, and cleared for that.
    /// </summary>
    public void UseLayers(int bottom, int top)
    {
        _bottom = bottom;
        _top = top;
        _levels.AsSpan(bottom * Layer, Layer).Clear();
        if (top < LightWindow.LayerCount - 1)
            _levels.AsSpan((top + 2) * Layer, Layer).Clear();
    }

    /// <summary>Queues a run that light may spread into.</summary>
    public void Touch(int layer, int column) => Touch(layer * LightWindow.LayerSize + column);

    /// <summary>Queues a run that has received light, and its neighbours.</summary>
    public void TouchAround(int layer, int column)
    {
        var run = layer * LightWindow.LayerSize + column;
        Touch(run);
        Touch(run - 1);
        Touch(run + 1);
        Touch(run - LightWindow.Size);
        Touch(run + LightWindow.Size);
        if (layer > _bottom)
            Touch(run - LightWindow.LayerSize);
        if (layer < _top)
            Touch(run + LightWindow.LayerSize);
    }

    /// <summary>Spreads the light until nothing changes.</summary>
    public void Flow()
    {
        while (_waitingCount > 0)
        {
            (_current, _waiting) = (_waiting, _current);
            var runs = _current.AsSpan(0, _waitingCount);
            _waitingCount = 0;
            foreach (var run in runs)
                Gather(run);
        }
    }

    private void Touch(int run)
    {
        if (_isWaiting[run])
            return;
        _isWaiting[run] = true;
        if (_waitingCount == _waiting.Length)
            Array.Resize(ref _waiting, _waitingCount * 2);
        _waiting[_waitingCount++] = run;
    }

    private void Gather(int run)
    {
        _isWaiting[run] = false;
        var at = (nuint)ToIndex(run);
        ref var levels = ref _levels[0];
        var old = Vector128.LoadUnsafe(ref levels, at);
        var around = Vector128.Max(
            Vector128.Max(Vector128.LoadUnsafe(ref levels, at - Run), Vector128.LoadUnsafe(ref levels, at + Run)),
            Vector128.Max(Vector128.LoadUnsafe(ref levels, at - Row), Vector128.LoadUnsafe(ref levels, at + Row)));
        var (below, above) = (_levels[at - Layer + Run - 1], _levels[at + Layer]);
        around = Vector128.Max(around, Vector128.CreateScalar(below).WithElement(Run - 1, above));
        if (Vector128.LessThanOrEqualAll(Vector128.Max(old, around), Vector128.Create(LightWindow.MinUseful[run])))
            return;

        var (solid, dim) = _window.GetRun(run);
        var loss = Vector128<byte>.One
            + (CellRun.Spread(solid) & Vector128.Create(Block.SolidAlpha))
            + (CellRun.Spread(dim) & Vector128.Create(Block.HalfSolidAlpha));
        var light = Vector128.Max(old, Vector128.SubtractSaturate(around, loss));
        // Usually, no more light has to spread within the run.
        if (Vector128.SubtractSaturate(Vector128.SubtractSaturate(CellRun.Beside(light), loss), light) != Vector128<byte>.Zero)
            light = CellRun.Flow(light, loss);
        if (light == old)
            return;

        light.StoreUnsafe(ref levels, at);
        Offer(light, run - 1);
        Offer(light, run + 1);
        Offer(light, run - LightWindow.Size);
        Offer(light, run + LightWindow.Size);
        if (light[0] > below + 1 && run >= (_bottom + 1) * LightWindow.LayerSize)
            Touch(run - LightWindow.LayerSize);
        if (light[Run - 1] > above + 1 && run < _top * LightWindow.LayerSize)
            Touch(run + LightWindow.LayerSize);
    }

    /// <summary>Queues a neighbouring run if the light would make it brighter.</summary>
    private void Offer(Vector128<byte> light, int run)
    {
        var there = Vector128<byte>.One + Vector128.LoadUnsafe(ref _levels[ToIndex(run)]);
        var gain = Vector128.SubtractSaturate(light, Vector128.Max(there, Vector128.Create(LightWindow.MinUseful[run])));
        if (gain == Vector128<byte>.Zero)
            return;
        if (Vector128.AndNot(gain, CellRun.Spread(_window.GetRun(run).Solid)) != Vector128<byte>.Zero)
            Touch(run);
    }

    private static int ToIndex(int run) => Layer + run * Run;
}
