namespace Quorvanel;

/// <summary>The season's additions to a lobby's world: weather, and a pile of presents.</summary>
public sealed class LobbySpecials : VEComponent
{
    private const float LightIntensity = 0.3f;

    private static readonly (string Name, Vector3 Place, float Yaw)[] _presents =
    [
        ("SC_Christmas_Presents_08", Vector3.Zero, 22),
        ("SC_Christmas_Presents_07", new(0.2f, 0, 0.73f), 94.36f),
        ("SC_Christmas_Presents_06", new(-0.29f, 0, -1.17f), 8.55f),
    ];

    /// <summary>The bounds of the pile of presents in the world; null if there is none.</summary>
    public Bounds? GiftsBounds { get; private set; }

    public static LobbySpecials Create(LobbyMapMeta world)
    {
        var specials = VEPersistent.instance.CreateChild<LobbySpecials>("LobbySpecials");
        Spawn(world.weather, specials, world.weatherPosition);
        if (world.mapName == MapLayouts.XmasLobby.Name)
            specials.PileGifts();
        return specials;
    }

    /// <summary>Adds a soft light that affects only the layer of its owner.</summary>
    public static void AddLight(Transform owner, Vector3 angles)
    {
        var light = owner.CreateChild<Light>("Light");
        light.Intensity = LightIntensity;
        light.LayerMask = 1u << owner.GameObject.Layer;
        light.Transform.Euler = angles;
    }

    /// <param name="lift">The shadow's height above the ground: two shadows at one height would flicker.</param>
    public static void AddShadow(Transform owner, float width, float lift)
    {
        var shadow = owner.CreateChild<VEShadow>("Shadow", new Vector3(0, lift, 0));
        shadow.scales = new Vector2(width);
    }

    private static Transform? Spawn(string name, Transform parent, Vector3 place)
    {
        var spawned = VEPrefabs.SpawnInstance(name)?.Transform;
        spawned?.NormalizeToParent(parent);
        spawned?.LocalPosition = place;
        return spawned;
    }

    private void PileGifts()
    {
        var gifts = Transform.CreateChild("Gifts", new Vector3(120, 5, 67.6f));
        gifts.LocalScale = new Vector3(0.8f);
        foreach (var (name, place, yaw) in _presents)
            Spawn(name, gifts, place)!.LocalEuler = new Vector3(0, yaw, 0);
        gifts.SetLayerForAllChildren(VEConfiguration.LayerDecorations);
        GiftsBounds = Bounds.Of(gifts.GameObject);

        AddShadow(gifts, 3.8f, 0.02f);
        AddLight(gifts, new Vector3(14.75595f, -50.42014f, -82.15482f));
        var sparkle = Spawn("ItemSparkleSoftYellow", gifts, new Vector3(-0.7f, 0.8f, -0.8f))!;
        sparkle.LocalEuler = new Vector3(-90, 0, 0);
        sparkle.LocalScale = new Vector3(1.5f);
    }
}
