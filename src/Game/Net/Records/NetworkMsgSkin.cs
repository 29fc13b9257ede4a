using MessagePack;

namespace Quorvanel;

/// <summary>An image with a name: a skin of a creature, or the icon of a map.</summary>
[MessagePackObject]
public sealed class NetworkMsgSkin
{
    [Key(0)] public string mob = "";
    [Key(1)] public string name = "";
    [Key(2)] public byte[] bytes = [];
}
