namespace Quorvanel;

/// <summary>All kinds of creatures, in the order in which they are listed.</summary>
internal static class MobKinds
{
    public static ItemMob[] Create() =>
    [
        ItemMob.Of<MobPlayer>(PlayerShapes.Wide),
        ItemMob.Of<MobCape>(PlayerShapes.Cape),
        ItemMob.Of<MobBanner>(PlayerShapes.Banner),
    ];
}
