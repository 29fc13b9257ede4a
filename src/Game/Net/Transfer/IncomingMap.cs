namespace Quorvanel;

/// <summary>
/// The current map of a crafting room on its way to the local player. It is requested in pieces, so that all that the master does
/// meanwhile never waits behind the whole map on a slow line.
/// </summary>
public sealed class IncomingMap
{
    public const int MinPieceSize = 16 << 10;
    public const int MaxPieceSize = 1 << 20;

    /// <summary>The time that a piece should take.</summary>
    private const double PieceSeconds = 0.5;

    private readonly List<byte> _bytes = [];
    private double _lastPiece = Time.Real;

    public int Received => _bytes.Count;

    /// <summary>The share that has arrived, from 0 to 1.</summary>
    public float Progress { get; private set; }

    /// <summary>The size of the piece to request next, which adapts to the speed of the line.</summary>
    public int PieceSize { get; private set; } = MinPieceSize;

    /// <summary>Whether no piece has arrived for so long that none will.</summary>
    public bool IsOverdue => Time.Real - _lastPiece > NetworkRoom.TimeoutSeconds;

    /// <param name="piece">The piece that follows those that were received before.</param>
    /// <param name="total">The size of the whole map.</param>
    public void Add(byte[] piece, int total)
    {
        _bytes.AddRange(piece);
        Progress = (float)Received / total;
        var seconds = Math.Max(Time.Real - _lastPiece, PieceSeconds / 8);
        PieceSize = (int)Math.Clamp(piece.Length * PieceSeconds / seconds, MinPieceSize, MaxPieceSize);
        _lastPiece = Time.Real;
    }

    /// <summary>Drops all pieces, because another master starts again.</summary>
    public void Restart() => _bytes.Clear();

    public byte[] ToArray() => [.. _bytes];
}
