/*
 * Builds the tabs of a gallery in which creatures stand, walk, attack, sit or are ridden. Each tab
 * picks kinds from the catalogue and turns them into exhibits through Creature, Player or Exhibit,
 * the first two of which end in the third. An exhibit creates its mob only when it is put on a
 * stand, prepares it once, and then runs an update on it in every frame. Closing the exhibit gives
 * the mob back to ItemMobsManager.
 */
namespace Quorvanel;

/// <summary>The scene "creatures": shows every kind of creature in motion.</summary>
internal sealed class PanelCreatureGallery() : PanelExhibits(CreaturePages.All, yaw: 140);

/// <summary>The exhibits of the creature gallery, sorted into tabs.</summary>
internal static class CreaturePages
{
    /// <summary>
    /// The tabs hold functions rather than finished lists, so the catalogues are not read until a
    /// tab's function is called.
    /// </summary>
    public static readonly (string Title, Func<IEnumerable<ItemExhibit>> Exhibits)[] All =
    [
        ("Standing", () => [.. Moving.Select(kind => Creature(kind, Stand)), Blaze()]),
        ("Walking", () => Moving.Select(kind => Creature(kind, Walk))),
        ("Attacking", () => Kinds<MobHuman>().Select(kind => Creature(kind, Attack, Arm))),
        ("Sitting", Sitting),
        ("Ridden", () => ItemMobsManager.GetMetas(kind => kind.isRidable).Select(Ridden)),
        ("Skins", () => ItemMobsManager.Metas.Where(kind => kind.type != typeof(MobCape)).SelectMany(Skins)),
        ("Player", Players),
        ("Humans", FigurePages.Humans),
        ("Acts", FigurePages.Acts),
        ("Pets", FigurePages.Pets),
        ("Emotes", FigurePages.Emotes),
    ];

    private static IEnumerable<ItemMob> Moving => Kinds<MobBaseMoveable>();

    /// <summary>
    /// Takes T itself and whatever derives from it, so a new subclass turns up in the tabs without
    /// a change here.
    /// </summary>
    private static List<ItemMob> Kinds<T>() => ItemMobsManager.GetMetas(kind => kind.type.IsAssignableTo(typeof(T)));

    /// <summary>
    /// The pose is set once, in the preparation. It lasts because Stand doesn't touch it; Walk
    /// would put a dog back on its feet in the next frame.
    /// </summary>
    private static IEnumerable<ItemExhibit> Sitting() =>
    [
        .. Kinds<MobHuman>().Select(kind => Creature(kind, Stand, mob => mob.motor.isRiding = true)),
        .. from kind in Kinds<MobDogBase>()
           from position in (DogPosition[])[DogPosition.SITTING, DogPosition.PRONE]
           select Creature(kind, Stand, mob => ((MobDogBase)mob).dogAnimation = position),
    ];

    /// <summary>
    /// The mount is not an exhibit itself: a walking player is created, and the mount is put under
    /// him by name.
    /// </summary>
    private static ItemExhibit Ridden(ItemMob mount) =>
        Player(mount.mobName, player => player.SetEquipedRiding(mount.mobName, null));

    /// <summary>
    /// A kind without local skins adds nothing to the tab, and one with five adds five exhibits.
    /// </summary>
    private static IEnumerable<ItemExhibit> Skins(ItemMob kind) => ItemSkinsManager.GetAllLocalSkins(kind.mobName)
        .Select(skin => Exhibit(skin.name, kind, Stand, mob => mob.skinTexture = skin.skin));

    private static IEnumerable<ItemExhibit> Players() =>
    [
        Player("Sneaking", player => player.motor.isSneaking = true),
        Player("Running", player => player.motor.isRunning = true),
        Player("Aiming", player => player.SetEquipedWeapon(ItemGunsManager.GunsById.Values.First())),
        Player("Banner", player => player.SetEquipedBanner("bannerRed")),
        Player("Old layout", player => player.skinTexture = UpperHalf(player.skinTexture!)),
        Player("Lanky", player => player.SetScales(new(0.8f), new(0.8f, 1.6f, 0.8f), new(0.6f, 1.6f, 0.6f),
            new(0.7f, 1.6f, 0.7f))),
        Player("Stout", player => player.SetScales(new(1.6f), new(1.6f, 0.8f, 1.6f), new(1.2f, 0.7f, 1.2f),
            new(1.5f, 0.4f, 1.5f))),
        .. ItemSkinsManager.GetAllLocalSkins(ItemSkin.CapeKind).Select(cape => Player(cape.name, player =>
        {
            player.SetEquipedCape(cape.name);
            // Turns the player half round, to show the cape on his back. Move takes the direction
            // of the gaze from the mob's own angle, so the head turns along.
            player.localEuler = new Vector3(0, 180, 0);
        })),
    ];

    /// <summary>Creates the exhibit of the blaze. It is in no catalogue, so players can't own skins for it.</summary>
    private static ItemExhibit Blaze() => Creature(
        new ItemMob<MobBlaze>(DrifterShapes.Blaze), Stand, mob => mob.skinTexture = Resources.Texture("MobSkins/Blaze/Ember"));

    /// <summary>
    /// Makes a skin of half the height: from 64 by 64 it cuts the 64 by 32 that begin at y 32.
    /// </summary>
    private static Texture UpperHalf(Texture skin) =>
        TextureUtility.Crop(skin, new Rect(0, skin.Height / 2, skin.Width, skin.Height / 2))!;

    private static void Stand(MobBaseMoveable mob) => Move(mob, 0);

    /// <summary>
    /// Serves dogs and other creatures alike: the cast gives null for the others, and the first
    /// line then does nothing.
    /// </summary>
    private static void Walk(MobBaseMoveable mob)
    {
        (mob as MobDogBase)?.dogAnimation = DogPosition.STANDING;
        // The speed follows the flag that the "Running" exhibit sets in its preparation.
        Move(mob, mob.motor.isRunning ? VEConfiguration.runSpeed : VEConfiguration.moveSpeed);
    }

    private static void Attack(MobBaseMoveable mob)
    {
        // The frame count is shared, so all attackers strike together. At 60 frames a second they
        // do so in frames 0, 60, 120 and so on.
        if (Time.Frame % Time.FramesPerSecond == 0)
            mob.motor.Attack();
        // Runs in the frames between the blows too, since the animation is played from here.
        Stand(mob);
    }

    /// <summary>
    /// The cast holds only for humans, so this may be passed as preparation for kinds from
    /// Kinds&lt;MobHuman&gt; alone.
    /// </summary>
    private static void Arm(MobBaseMoveable mob) =>
        ((MobHuman)mob).SetEquipedWeapon(ItemWeaponsManager.GetWeapon(WeaponId.IronShovel));

    /// <summary>Plays a creature's walking animation on the spot, looking straight ahead.</summary>
    private static void Move(MobBaseMoveable mob, float speed) =>
        mob.UpdateMobConstrained(speed, Vector3.Zero, new Vector2(0, mob.euler.Y));

    /// <summary>
    /// Players are updated by Walk, so what equip sets is seen in motion.
    /// </summary>
    private static ItemExhibit Player(string caption, Action<MobPlayer> equip) =>
        Exhibit(caption, ItemMobsManager.GetMeta<MobPlayer>(), Walk, mob => equip((MobPlayer)mob));

    /// <summary>
    /// The cast is made only if there is a preparation; with null its argument is never evaluated.
    /// </summary>
    private static ItemExhibit Creature(ItemMob kind, Action<MobBaseMoveable> update, Action<MobBaseMoveable>? prepare = null) =>
        Exhibit(kind.mobName, kind, update, mob => prepare?.Invoke((MobBaseMoveable)mob));

    private static ItemExhibit Exhibit(string caption, ItemMob kind, Action<MobBaseMoveable> update, Action<MobBase> prepare) =>
        new(caption, (stand, camera) =>
        {
            // The order counts: the mob is prepared before its task starts, so that the first
            // update already finds its skin, pose and equipment.
            var mob = kind.Get(stand);
            prepare(mob);
            // A mob that can't move is still shown, but gets no updates.
            if (mob is MobBaseMoveable moveable)
                mob.StartTask(Repeat(() => update(moveable)));
            ItemExhibit.Frame(stand, camera);
            return () => ItemMobsManager.Release(mob);
        });

    /// <summary>
    /// Has no end of its own. The wait gives control back after each update; without it the game
    /// would hang in the loop.
    /// </summary>
    private static IEnumerator<Wait> Repeat(Action update)
    {
        while (true)
        {
            update();
            yield return Wait.Frame;
        }
    }
}
