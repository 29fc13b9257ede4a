using MessagePack;

namespace VoxelEngine;

/// <summary>A record whose values must keep to limits. It is checked each time one is read.</summary>
public interface ICheckedRecord : IMessagePackSerializationCallbackReceiver
{
    /// <exception cref="InvalidDataException">The record must not be used, nor what it came with.</exception>
    void Check();

    void IMessagePackSerializationCallbackReceiver.OnBeforeSerialize() { }

    void IMessagePackSerializationCallbackReceiver.OnAfterDeserialize() => Check();
}
