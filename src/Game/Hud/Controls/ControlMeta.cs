namespace Quorvanel;

/// <summary>A control of the HUD, and where it lies unless the player has moved it.</summary>
/// <param name="type">Its class.</param>
/// <param name="defBoundary">On the virtual screen.</param>
/// <param name="depth">Its place among the controls, from below.</param>
/// <param name="AddTo">Adds one to an object.</param>
public sealed record ControlMeta(Type type, Rect defBoundary, int depth, Func<GameObject, BaseControl> AddTo)
{
    public string id => type.Name;

    /// <summary>Null for one that is not seen.</summary>
    public Texture? texture { get; } = type == typeof(TouchPadRotation) ? null : Resources.Texture($"Controls/{type.Name}");

    public string ControlName => VELocalization.Get($"ctl_{id.ToLowerInvariant()}");

    /// <summary>Where the player wants it.</summary>
    public Rect Boundary => VEPlayerData.Settings.GetControlRect(id) ?? defBoundary;
}

/// <summary>The two pads and the six buttons.</summary>
public static class ControlMetasManager
{
    public static IReadOnlyList<ControlMeta> Controls { get; private set; } = [];

    public static void InitControlMetasManager()
    {
        var screen = VEConfiguration.ScreenRect;
        Controls =
        [
            Describe<TouchPadRotation>(1, screen),
            Describe<TouchPadDirection>(2, screen with { Width = 300, Height = 300 }),
            Describe<ButtonSneak>(3, FromLowerRight(224, 12, 100)),
            Describe<ButtonDash>(4, FromLowerRight(112, 80, 100)),
            Describe<ButtonJump>(5, FromLowerRight(112, 210, 100)),
            Describe<ButtonReload>(6, FromLowerRight(224, 272, 100)),
            Describe<ButtonBuild>(7, FromLowerRight(336, 210, 100)),
            Describe<ButtonAttack>(8, FromLowerRight(234, 132, 120)),
        ];

        Rect FromLowerRight(int left, int up, int side) => new(screen.Right - left, screen.Y + up, side, side);
    }

    public static ControlMeta? GetControlMeta<T>() => Controls.FirstOrDefault(meta => meta.type == typeof(T));

    private static ControlMeta Describe<T>(int depth, Rect place) where T : BaseControl, new() =>
        new(typeof(T), place, depth, owner => owner.AddComponent<T>());
}
