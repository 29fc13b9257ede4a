namespace Quorvanel;

/// <summary>The blue banner at the goal, which turns towards the local player. It is destroyed with its map.</summary>
public sealed class TerminalBanner : Component, IUpdate
{
    /// <summary>The distance from a banner's origin to the lower end of its pole.</summary>
    private const float PoleFoot = 0.65f;

    public static void Plant(MapManager map, Vector3i terminal)
    {
        var banner = map.Transform.CreateChild<TerminalBanner>("BannerTerminal", terminal + new Vector3(0.5f, -PoleFoot, 0.5f));
        ItemMobsManager.GetMeta<MobBanner>().Get(banner.Transform).skinTextureName = "bannerBlue";
        VEShadowsManager.UpdateShadow(banner, map.map, PoleFoot + 0.05f);
    }

    public void Update()
    {
        var toPlayer = PlayersManager.localPlayer.position - Transform.Position;
        Transform.LocalEuler = new Vector3(0, float.RadiansToDegrees(MathF.Atan2(toPlayer.X, toPlayer.Z)), 0);
    }
}
