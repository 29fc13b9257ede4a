/*
 * Builds the serializer options that Records passes to each encode and decode, joining the
 * formatters and resolvers with the key comparers of RecordSecurity.
 */
using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;

namespace VoxelEngine;

/// <summary>The formatters of all types, in the order of precedence: the first that supports a type is used.</summary>
internal static class RecordFormat
{
    /// <summary>
    /// Standard leaves compression off, so Records.Encode gives plain bytes. EnumResolver stands
    /// before the generated resolver, so an enum that both support gets EnumFormatter.
    /// </summary>
    public static readonly MessagePackSerializerOptions Options = MessagePackSerializerOptions.Standard
        .WithSecurity(new RecordSecurity())
        .WithResolver(CompositeResolver.Create(
            [
                new FloatsFormatter<Vector2>(),
                new FloatsFormatter<Vector3>(),
                new FloatsFormatter<Vector4>(),
                new FloatsFormatter<Quaternion>(),
                new FloatsFormatter<Color>(),
                new FloatsFormatter<Rect>(),
                new Color32Formatter(),
                new BoundsFormatter(),
            ],
            [
                new EnumResolver(),
                SourceGeneratedFormatterResolver.Instance,
                BuiltinResolver.Instance,
                DynamicGenericResolver.Instance,
                PrimitiveObjectResolver.Instance,
            ]));

    private sealed class EnumResolver : IFormatterResolver
    {
        /// <summary>
        /// Null makes the composite resolver ask the next one. A nullable enum also gets null here,
        /// because IsEnum is false for it.
        /// </summary>
        public IMessagePackFormatter<T>? GetFormatter<T>() => typeof(T).IsEnum ? new EnumFormatter<T>() : null;
    }
}
