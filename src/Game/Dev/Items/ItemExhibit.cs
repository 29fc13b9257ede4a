namespace Quorvanel;

/// <summary>One exhibit of the item gallery.</summary>
/// <param name="Caption">The text below the exhibit.</param>
/// <param name="Show">
/// Creates the exhibit on a turntable, and returns a callback that removes it. The camera looks along +z at a figure at the
/// origin, and may be moved.
/// </param>
internal sealed record ItemExhibit(string Caption, Func<Transform, Camera, Action?> Show)
{
    /// <summary>An offset that leaves room for an item in the figure's hand.</summary>
    private static readonly Vector3 _stepBack = new(0, 0, -0.6f);

    /// <summary>Shows the player's figure after adding clothes or an item to it.</summary>
    public static ItemExhibit OnFigure(string caption, Action<MobPlayer> equip) => new(caption, (stand, _) =>
    {
        var figure = (MobPlayer)ItemMobsManager.GetMeta<MobPlayer>().Get(stand);
        equip(figure);
        figure.UpdateMobInPreview(needMovement: false);
        return () => ItemMobsManager.Release(figure);
    });

    public static ItemExhibit Held(string caption, VEItem item) => OnFigure(caption, figure =>
    {
        figure.SetEquipedWeapon(item);
        figure.localPosition += _stepBack;
    });

    /// <summary>Shows an item in the hand of an animated human.</summary>
    public static ItemExhibit HeldByHuman(string caption, VEItem item) => new(caption, (stand, _) =>
    {
        var human = ItemHumansManager.GetItemHumans().First(each => each.IsFree).GetUnusedHuman(stand)!;
        human.SetEquipedItem(item);
        human.localPosition += _stepBack / 2;
        return () => ItemHumansManager.ReleaseHuman(human);
    });

    /// <summary>Shows an item as the player sees it in first person, with the camera turned towards the hand.</summary>
    public static ItemExhibit InFirstPerson(string caption, VEItem item) => new(caption, (_, camera) =>
    {
        var hand = camera.Transform.CreateChild("Hand", new Vector3(0.075f, -0.075f, 0.1f));
        hand.LocalScale = new Vector3(0.12f);
        hand.SetParent(camera.Transform.Parent, keepWorld: true);
        camera.Transform.Rotate(new Vector3(10, 30, 0));
        camera.FieldOfView = 80;
        camera.Near = 0.01f;
        return item.ShowInHandFpv(hand);
    });

    /// <summary>
    /// Centres the exhibit on its turntable, and moves the camera so that all of it is visible from every side.
    /// </summary>
    public static void Frame(Transform stand, Camera camera)
    {
        var bounds = Bounds.Of(stand.GameObject);
        foreach (var child in stand.Children)
            child.Position += (stand.Position - bounds.Center) with { Y = 0 };
        var reach = float.Hypot(bounds.Size.X, bounds.Size.Z) / 2;
        var radius = MathF.Max(0.62f * bounds.Size.Y + 0.15f * reach, 0.87f * reach);
        var distance = radius / MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2)) + reach / 2;
        camera.Transform.Position =
            stand.Position with { Y = bounds.Center.Y - 0.1f * radius } - camera.Transform.Forward * distance;
    }
}
