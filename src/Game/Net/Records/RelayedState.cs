using MessagePack;
using MessagePack.Formatters;

namespace Quorvanel;

/// <summary>
/// A state in the batch of a master, who sends it on without reading it. The receivers drop an invalid one, but not the others of
/// the batch.
/// </summary>
/// <param name="Bytes">The serialized state; null once it is received.</param>
/// <param name="State">The received state; null if it was invalid.</param>
[MessagePackFormatter(typeof(RelayedStateFormatter))]
public readonly record struct RelayedState(byte[]? Bytes, NetworkMsgPlayerRegularData? State);

internal sealed class RelayedStateFormatter : IMessagePackFormatter<RelayedState>
{
    public void Serialize(ref MessagePackWriter writer, RelayedState value, MessagePackSerializerOptions options) =>
        writer.WriteRaw(value.Bytes);

    public RelayedState Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        var bytes = reader.ReadRaw();
        try
        {
            return new RelayedState(null, MessagePackSerializer.Deserialize<NetworkMsgPlayerRegularData?>(bytes, options));
        }
        catch (MessagePackSerializationException failure)
        {
            Log.Warning($"A state in a batch was refused: {failure.GetBaseException().Message}");
            return default;
        }
    }
}
