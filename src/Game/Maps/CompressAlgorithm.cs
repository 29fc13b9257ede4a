namespace Quorvanel;

/// <summary>The compression of a map that is sent between players.</summary>
public enum CompressAlgorithm
{
    LZ4 = 0,
    LZMA = 1,
}
