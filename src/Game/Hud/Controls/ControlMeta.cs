namespace Quorvanel;

/// <summary>The description of a touch control, with the place where it lies until the player moves it.</summary>
/// <param name="type">The class of the control.</param>
/// <param name="defBoundary">The default rectangle on the virtual screen.</param>
/// <param name="depth">The depth among the controls; higher ones lie on top.</param>
/// <param name="AddTo">Callback that adds the control to an object.</param>
public sealed record ControlMeta(Type type, Rect defBoundary, int depth, Func<GameObject, BaseControl> AddTo)
{
    public string id => type.Name;

    /// <summary>The texture of the control, or null if it is invisible.</summary>
    public Texture? texture { get; } = type == typeof(TouchPadRotation) ? null : Resources.Texture($"Controls/{type.Name}");

    public string ControlName => VELocalization.Get($"ctl_{id.ToLowerInvariant()}");

    /// <summary>
    /// The control's rectangle, which the player can change. If the screen is narrower than it was then, all controls of a side
    /// move inward together.
    /// </summary>
    public Rect Boundary
    {
        get
        {
            var screen = VEConfiguration.ScreenRect;
            var places = ControlMetasManager.Controls.Select(meta => meta.Stored).ToArray();
            // Players can drag a control partly off the screen, but not its centre.
            if (Array.TrueForAll(places, place => MathF.Abs(place.Center.X) <= screen.Right))
                return Stored;
            var side = MathF.Sign(Stored.Center.X);
            var overhang = places.Max(place => side * place.Center.X + place.Width / 2) - screen.Right;
            return Stored with { X = Stored.X - side * MathF.Max(0, overhang) };
        }
    }

    private Rect Stored => VEPlayerData.Settings.GetControlRect(id) ?? defBoundary;
}

/// <summary>The list of all touch controls: two pads and six buttons.</summary>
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
