namespace Quorvanel.Content;

/// <summary>A seeded random generator, so that every build makes the same files.</summary>
internal struct SeededRandom(int seed)
{
    private uint _state = (uint)seed * 2654435761u + 0x9E3779B9u;

    public float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (_state >> 8) / 16777216f;
    }

    public float Between(float low, float high) => low + (high - low) * Next();

    public int Below(int count) => (int)(Next() * count);
}
