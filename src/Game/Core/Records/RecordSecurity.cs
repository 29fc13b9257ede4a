using MessagePack;

namespace VoxelEngine;

/// <summary>Protects dictionaries of records from files and other players against keys that were chosen to collide.</summary>
internal sealed class RecordSecurity : MessagePackSecurity
{
    public RecordSecurity() : base(UntrustedData) { }

    protected override MessagePackSecurity Clone() => new RecordSecurity();

    protected override IEqualityComparer<T> GetHashCollisionResistantEqualityComparer<T>() =>
        typeof(T) == typeof(Vector3i)
            ? (IEqualityComparer<T>)(object)new SpreadPositions()
            : base.GetHashCollisionResistantEqualityComparer<T>();

    private sealed class SpreadPositions : IEqualityComparer<Vector3i>
    {
        public bool Equals(Vector3i a, Vector3i b) => a == b;

        // HashCode.Combine uses a seed that is new with each start of the program.
        public int GetHashCode(Vector3i position) => HashCode.Combine(position.x, position.y, position.z);
    }
}
