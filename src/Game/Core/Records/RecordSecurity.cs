using MessagePack;

namespace VoxelEngine;

/// <summary>Records come from files and other players: nobody may choose keys that make a table slow.</summary>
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

        // Mixed with a number that is new with each start of the program.
        public int GetHashCode(Vector3i position) => HashCode.Combine(position.x, position.y, position.z);
    }
}
