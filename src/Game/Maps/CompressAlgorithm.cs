namespace Quorvanel;

/// <summary>How a map that travels is packed.</summary>
public enum CompressAlgorithm
{
    LZ4 = 0,
    LZMA = 1,
}
