using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>
/// The levels of one kind of light in a <see cref="LightWindow"/>. Light flows from run to run until nothing changes:
/// each step into a cell takes away 1, and what the cell itself takes. All sixteen cells of a run are worked on at once.
/// </summary>
/// <param name="above">The level above the layers in use.</param>
internal sealed class LightField(LightWindow window, byte above)
{
    private const int Run = Chunk.SizeY;
    private const int Row = LightWindow.Size * Run;
    private const int Layer = LightWindow.LayerSize * Run;

    /// <summary>With a dark layer below the window and one above it.</summary>
    private readonly byte[] _levels = new byte[(LightWindow.LayerCount + 2) * Layer];

    private readonly bool[] _isWaiting = new bool[LightWindow.LayerCount * LightWindow.LayerSize];
    private int[] _waiting = new int[4096];
    private int[] _current = new int[4096];
    private int _waitingCount;

    /// <summary>The layers in use. It is dark below them.</summary>
    private int _bottom;
    private int _top = -1;

    public int Get(int column, int y)
    {
        var layer = y >> Chunk.BitsY;
        return layer > _top ? above : layer < _bottom ? 0 : _levels[ToIndex(LightWindow.ToRun(layer, column)) + (y & Chunk.MaskY)];
    }

    public Vector128<byte> GetRun(int layer, int column) =>
        layer > _top ? Vector128.Create(above)
        : layer < _bottom ? Vector128<byte>.Zero
        : Vector128.LoadUnsafe(ref _levels[ToIndex(LightWindow.ToRun(layer, column))]);

    /// <summary>Chooses the layers to work on. Their old levels have to be replaced.</summary>
    public void UseLayers(int bottom, int top)
    {
        _bottom = bottom;
        _top = top;
        _levels.AsSpan(bottom * Layer, Layer).Clear();
        _levels.AsSpan((top + 2) * Layer, Layer).Clear();
    }

    public void Darken() => _levels.AsSpan((_bottom + 1) * Layer, (_top - _bottom + 1) * Layer).Clear();

    public void SetRun(int run, Vector128<byte> levels) => levels.StoreUnsafe(ref _levels[ToIndex(run)]);

    public void Set(int column, int y, int level) =>
        _levels[ToIndex(LightWindow.ToRun(y >> Chunk.BitsY, column)) + (y & Chunk.MaskY)] = (byte)level;

    /// <summary>Remembers that light may flow into a run.</summary>
    public void Touch(int run)
    {
        if (_isWaiting[run])
            return;
        _isWaiting[run] = true;
        if (_waitingCount == _waiting.Length)
            Array.Resize(ref _waiting, _waitingCount * 2);
        _waiting[_waitingCount++] = run;
    }

    /// <summary>The same for a run that was given light and for its neighbours.</summary>
    public void TouchAround(int run)
    {
        Touch(run);
        Touch(run - 1);
        Touch(run + 1);
        Touch(run - LightWindow.Size);
        Touch(run + LightWindow.Size);
        var layer = run / LightWindow.LayerSize;
        if (layer > _bottom)
            Touch(run - LightWindow.LayerSize);
        if (layer < _top)
            Touch(run + LightWindow.LayerSize);
    }

    /// <summary>Lets the light flow as far as it gets.</summary>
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

    private void Gather(int run)
    {
        _isWaiting[run] = false;
        var at = (nuint)ToIndex(run);
        ref var levels = ref _levels[0];
        var old = Vector128.LoadUnsafe(ref levels, at);
        var around = Vector128.Max(
            Vector128.Max(Vector128.LoadUnsafe(ref levels, at - Run), Vector128.LoadUnsafe(ref levels, at + Run)),
            Vector128.Max(Vector128.LoadUnsafe(ref levels, at - Row), Vector128.LoadUnsafe(ref levels, at + Row)));
        var ends = Vector128.CreateScalar(_levels[at - Layer + Run - 1]).WithElement(Run - 1, _levels[at + Layer]);
        around = Vector128.Max(around, ends);
        if (IsTooDark(old | around))
            return;

        var loss = Vector128<byte>.One
            + (Spread(window.Solid[run]) & Vector128.Create(Block.SolidAlpha))
            + (Spread(window.Dim[run]) & Vector128.Create(Block.HalfSolidAlpha));
        var light = Vector128.Max(old, Vector128.SubtractSaturate(around, loss));
        light = Vector128.Max(Rise(light, loss), Sink(light, loss));
        if (light == old)
            return;

        light.StoreUnsafe(ref levels, at);
        Offer(light, run - 1);
        Offer(light, run + 1);
        Offer(light, run - LightWindow.Size);
        Offer(light, run + LightWindow.Size);
        var layer = run / LightWindow.LayerSize;
        if (layer > _bottom && light[0] > _levels[at - Layer + Run - 1] + 1)
            Touch(run - LightWindow.LayerSize);
        if (layer < _top && light[Run - 1] > _levels[at + Layer] + 1)
            Touch(run + LightWindow.LayerSize);
    }

    /// <summary>Touches a neighbour that would be lit brighter.</summary>
    private void Offer(Vector128<byte> light, int run)
    {
        var gain = Vector128.SubtractSaturate(light, Vector128<byte>.One + Vector128.LoadUnsafe(ref _levels[ToIndex(run)]));
        if (Vector128.AndNot(gain, Spread(window.Solid[run])) != Vector128<byte>.Zero)
            Touch(run);
    }

    /// <summary>Light flows up through a run. The steps double: after the fourth, it has come all the way.</summary>
    private static Vector128<byte> Rise(Vector128<byte> light, Vector128<byte> loss)
    {
        light = Vector128.Max(light, Vector128.SubtractSaturate(Up1(light), loss));
        loss = Vector128.AddSaturate(loss, Up1(loss));
        light = Vector128.Max(light, Vector128.SubtractSaturate(Up2(light), loss));
        loss = Vector128.AddSaturate(loss, Up2(loss));
        light = Vector128.Max(light, Vector128.SubtractSaturate(Up4(light), loss));
        loss = Vector128.AddSaturate(loss, Up4(loss));
        return Vector128.Max(light, Vector128.SubtractSaturate(Up8(light), loss));
    }

    /// <summary>The same downwards.</summary>
    private static Vector128<byte> Sink(Vector128<byte> light, Vector128<byte> loss)
    {
        light = Vector128.Max(light, Vector128.SubtractSaturate(Down1(light), loss));
        loss = Vector128.AddSaturate(loss, Down1(loss));
        light = Vector128.Max(light, Vector128.SubtractSaturate(Down2(light), loss));
        loss = Vector128.AddSaturate(loss, Down2(loss));
        light = Vector128.Max(light, Vector128.SubtractSaturate(Down4(light), loss));
        loss = Vector128.AddSaturate(loss, Down4(loss));
        return Vector128.Max(light, Vector128.SubtractSaturate(Down8(light), loss));
    }

    private static int ToIndex(int run) => Layer + run * Run;

    /// <summary>A level of 1 gives nothing to its neighbours.</summary>
    private static bool IsTooDark(Vector128<byte> levels) => (levels & Vector128.Create((byte)14)) == Vector128<byte>.Zero;

    /// <summary>Every bit becomes a byte of all ones or zeros.</summary>
    public static Vector128<byte> Spread(ushort bits)
    {
        var bytes = Vector128.Shuffle(Vector128.Create(bits).AsByte(), Vector128.Create((byte)0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 1, 1));
        var bit = Vector128.Create(0x8040201008040201).AsByte();
        return Vector128.Equals(bytes & bit, bit);
    }

    private static Vector128<byte> Up1(Vector128<byte> v) => Vector128.Shuffle(v, Vector128.Create((byte)16, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14));
    private static Vector128<byte> Up2(Vector128<byte> v) => Vector128.Shuffle(v, Vector128.Create((byte)16, 16, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13));
    private static Vector128<byte> Up4(Vector128<byte> v) => Vector128.Shuffle(v, Vector128.Create((byte)16, 16, 16, 16, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11));
    private static Vector128<byte> Up8(Vector128<byte> v) => Vector128.Shuffle(v, Vector128.Create((byte)16, 16, 16, 16, 16, 16, 16, 16, 0, 1, 2, 3, 4, 5, 6, 7));
    private static Vector128<byte> Down1(Vector128<byte> v) => Vector128.Shuffle(v, Vector128.Create((byte)1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16));
    private static Vector128<byte> Down2(Vector128<byte> v) => Vector128.Shuffle(v, Vector128.Create((byte)2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 16));
    private static Vector128<byte> Down4(Vector128<byte> v) => Vector128.Shuffle(v, Vector128.Create((byte)4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 16, 16, 16));
    private static Vector128<byte> Down8(Vector128<byte> v) => Vector128.Shuffle(v, Vector128.Create((byte)8, 9, 10, 11, 12, 13, 14, 15, 16, 16, 16, 16, 16, 16, 16, 16));
}
