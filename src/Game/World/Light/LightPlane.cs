using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>
/// One kind of light in the window of a <see cref="Lightmap"/>. Sixteen cells above each other lie together and are
/// worked on at once; the light of all cells a sweep has already passed flows on, as if it went cell by cell.
/// </summary>
internal sealed class LightPlane
{
    /// <summary>Light that needs more turns than this many sweeps to and fro can follow stops there.</summary>
    private const int MaxPasses = 3;

    private const int Run = Chunk.SizeY;
    private const int Row = Lightmap.RowStride * Run;
    private const int Layer = Lightmap.ColumnCount * Run;

    private readonly int _outside;

    /// <summary>One layer lies below the window and one above it.</summary>
    private readonly byte[] _levels = new byte[(Lightmap.LayerCount + 2) * Layer];

    /// <summary>The runs that light can still enter, in the order of a forward sweep, and what each cell takes away.</summary>
    private int[] _open = new int[1024];
    private Vector128<byte>[] _losses = new Vector128<byte>[1024];
    private int _openCount;

    /// <param name="outside">The level above the layers that are in use.</param>
    public LightPlane(int outside)
    {
        _outside = outside;
        _levels.AsSpan(^Layer..).Fill((byte)outside);
    }

    /// <summary>The layers in use. It is dark below them.</summary>
    public int Bottom { get; private set; }
    public int Top { get; private set; } = -1;

    public int Get(int column, int y)
    {
        var layer = y >> Chunk.BitsY;
        return layer > Top ? _outside : layer < Bottom ? 0 : _levels[ToIndex(layer, column) + (y & Chunk.MaskY)];
    }

    public Vector128<byte> GetRun(int layer, int column) =>
        layer > Top ? Vector128.Create((byte)_outside)
        : layer < Bottom ? Vector128<byte>.Zero
        : Vector128.LoadUnsafe(ref _levels[ToIndex(layer, column)]);

    /// <summary>Begins anew, with darkness in and around the given layers.</summary>
    public void Clear(int bottom, int top)
    {
        Bottom = bottom;
        Top = top;
        _openCount = 0;
        var end = Math.Min(top + 1, Lightmap.LayerCount - 1);
        if (end >= bottom)
            _levels.AsSpan(bottom * Layer, (end - bottom + 2) * Layer).Clear();
    }

    public void SetRun(int layer, int column, Vector128<byte> levels) =>
        levels.StoreUnsafe(ref _levels[ToIndex(layer, column)]);

    public void Set(int column, int y, int level) =>
        _levels[ToIndex(y >> Chunk.BitsY, column) + (y & Chunk.MaskY)] = (byte)level;

    /// <summary>Lets light flow into a run. Runs are opened by rising layer and column.</summary>
    public void Open(int layer, int column, ushort solid, ushort dim)
    {
        if (_openCount == _open.Length)
        {
            Array.Resize(ref _open, _openCount * 2);
            Array.Resize(ref _losses, _openCount * 2);
        }
        _open[_openCount] = ToIndex(layer, column);
        _losses[_openCount++] = Vector128<byte>.One + (Spread(solid) & Vector128.Create(Block.SolidAlpha)) + (Spread(dim) & Vector128<byte>.One);
    }

    /// <summary>Spreads the light by sweeps to and fro until nothing changes.</summary>
    public void Flow(bool forwardFirst)
    {
        for (var pass = 0; pass < MaxPasses; pass++)
        {
            var hasChanged = forwardFirst ? SweepForward() : SweepBackward();
            hasChanged |= forwardFirst ? SweepBackward() : SweepForward();
            if (!hasChanged)
                return;
        }
    }

    /// <summary>Light flows from lower to higher coordinates.</summary>
    private bool SweepForward()
    {
        var changed = Vector128<byte>.Zero;
        ref var levels = ref _levels[0];
        for (var i = 0; i < _openCount; i++)
        {
            var at = (nuint)_open[i];
            var old = Vector128.LoadUnsafe(ref levels, at);
            var before = Vector128.Max(Vector128.LoadUnsafe(ref levels, at - Run), Vector128.LoadUnsafe(ref levels, at - Row));
            var below = Vector128.CreateScalar(_levels[at - Layer + Run - 1]);
            if (IsTooDark(old | before | below))
                continue;

            var loss = _losses[i];
            var light = Vector128.Max(old, Vector128.SubtractSaturate(before, loss));
            light = Vector128.Max(light, Vector128.SubtractSaturate(Up1(light) | below, loss));
            loss = Vector128.AddSaturate(loss, Up1(loss));
            light = Vector128.Max(light, Vector128.SubtractSaturate(Up2(light), loss));
            loss = Vector128.AddSaturate(loss, Up2(loss));
            light = Vector128.Max(light, Vector128.SubtractSaturate(Up4(light), loss));
            loss = Vector128.AddSaturate(loss, Up4(loss));
            light = Vector128.Max(light, Vector128.SubtractSaturate(Up8(light), loss));
            light.StoreUnsafe(ref levels, at);
            changed |= light ^ old;
        }
        return changed != Vector128<byte>.Zero;
    }

    /// <summary>Light flows from higher to lower coordinates.</summary>
    private bool SweepBackward()
    {
        var changed = Vector128<byte>.Zero;
        ref var levels = ref _levels[0];
        for (var i = _openCount - 1; i >= 0; i--)
        {
            var at = (nuint)_open[i];
            var old = Vector128.LoadUnsafe(ref levels, at);
            var after = Vector128.Max(Vector128.LoadUnsafe(ref levels, at + Run), Vector128.LoadUnsafe(ref levels, at + Row));
            var above = Vector128<byte>.Zero.WithElement(Run - 1, _levels[at + Layer]);
            if (IsTooDark(old | after | above))
                continue;

            var loss = _losses[i];
            var light = Vector128.Max(old, Vector128.SubtractSaturate(after, loss));
            light = Vector128.Max(light, Vector128.SubtractSaturate(Down1(light) | above, loss));
            loss = Vector128.AddSaturate(loss, Down1(loss));
            light = Vector128.Max(light, Vector128.SubtractSaturate(Down2(light), loss));
            loss = Vector128.AddSaturate(loss, Down2(loss));
            light = Vector128.Max(light, Vector128.SubtractSaturate(Down4(light), loss));
            loss = Vector128.AddSaturate(loss, Down4(loss));
            light = Vector128.Max(light, Vector128.SubtractSaturate(Down8(light), loss));
            light.StoreUnsafe(ref levels, at);
            changed |= light ^ old;
        }
        return changed != Vector128<byte>.Zero;
    }

    private static int ToIndex(int layer, int column) => (layer + 1) * Layer + column * Run;

    /// <summary>Levels of 1 give nothing to their neighbours.</summary>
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
