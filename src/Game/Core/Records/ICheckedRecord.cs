using MessagePack;

namespace VoxelEngine;

/// <summary>A record whose values must keep to limits. It is validated each time one is read.</summary>
public interface ICheckedRecord : IMessagePackSerializationCallbackReceiver
{
    /// <exception cref="InvalidDataException">
    /// The record is invalid: neither it nor the message or file that contained it may be used.
    /// </exception>
    void Check();

    void IMessagePackSerializationCallbackReceiver.OnBeforeSerialize() { }

    void IMessagePackSerializationCallbackReceiver.OnAfterDeserialize() => Check();
}
