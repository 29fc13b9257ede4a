/*
 * Builds exhibits of humans, pets and emotes, each of which runs a task of its own on the stand.
 * Humans play a list of acts: Perform cleans the human, calls the act's Begin once and its Step in
 * each of the following frames, then goes on to the next act. Pets alternate between rest and
 * movement by a clock, and emotes are replayed after a pause. Humans and pets are borrowed from
 * their managers and given back when the exhibit closes, so each way of showing one needs its
 * matching release.
 */
namespace Quorvanel;

/// <summary>The exhibits of humans, animated pets and emotes.</summary>
internal static class FigurePages
{
    /// <summary>
    /// Counted in frames, not seconds: at 60 frames a second an act lasts two and a half seconds.
    /// </summary>
    private const int FramesAnAct = 150;
    private const int Sword = 267;

    /// <summary>The actions that humans perform in the gallery: how each begins, and what it does in every frame.</summary>
    private static readonly Act[] _acts =
    [
        new("Waiting") { Step = human => human.UpdateHumanInPreview(needMovement: true) },
        new("Walking") { Step = human => Move(human, VEConfiguration.moveSpeed) },
        new("Sword") { Begin = human => Hold(human, Sword), Step = Attacking(human => human.PlayAttackAnimationArmed()) },
        new("Riding") { Begin = human => human.SetEquipedRiding("Horse", null),
            Step = human => Move(human, VEConfiguration.moveSpeed) },
        new("Sitting") { Begin = human => human.SetIsSitting() },
        new("Running") { Step = human => Move(human, VEConfiguration.runSpeed) },
        new("Backward") { Step = human => Move(human, VEConfiguration.moveSpeed, heading: 180) },
        new("Sideways") { Step = human => Move(human, VEConfiguration.moveSpeed, heading: 90) },
        new("Looking") { Step = human => Move(human, 0, look: 45 * Vector2.SinCos(new Vector2(2, 3) * (float)Time.Game).Sin) },
        new("Fists") { Step = Attacking(human => human.PlayAttackAnimationUnArmed()) },
        new("Bow") { Begin = human => Hold(human, WeaponId.Bow), Step = Attacking(human => human.PlayAttackAnimationBow()) },
        new("Throwing") { Step = Attacking(human => human.PlayAttackAnimationThrow()) },
        new("Building") { Step = Attacking(human => human.PlayBuildAnimation()) },
        new("Hit") { Step = Attacking(human => human.PlayBeHittedAnimation()) },
        new("Dying") { Begin = human => human.PlayDeadAnimation() },
        new("Treading water") { Begin = human => human.SetIsSwimming(true) },
        new("Swimming") { Begin = human => human.SetIsSwimming(true), Step = human => human.SetSwimmingProperties(1) },
        new("Climbing") { Begin = human => human.SetIsLaddering(true), Step = Climb },
    ];

    /// <summary>Shows each human waiting, walking, fighting, riding and sitting in turn.</summary>
    public static IEnumerable<ItemExhibit> Humans() =>
        ItemHumansManager.GetItemHumans().Select(item => Performing(item.name, item, _acts[..5]));

    /// <summary>
    /// Pairs each act with another human. Zip stops at the shorter list, so with 10 humans only the
    /// first 10 acts would be shown.
    /// </summary>
    public static IEnumerable<ItemExhibit> Acts() =>
        _acts.Zip(ItemHumansManager.GetItemHumans(), (act, item) => Performing(act.Name, item, [act]));

    /// <summary>
    /// The second argument, the camera, is left alone here, so these exhibits are seen from
    /// wherever it already stands.
    /// </summary>
    public static IEnumerable<ItemExhibit> Pets() => ItemPetAnimatorsManager.GetItemPets().Select(item =>
        new ItemExhibit(item.name, (stand, _) =>
        {
            var pet = item.GetUnusedPet(stand)!;
            pet.StartTask(RestAndRun(pet));
            return () => ItemPetAnimatorsManager.ReleasePet(pet);
        }));

    /// <summary>Shows each emote on a player with another skin, and every sixth in a suit of armour.</summary>
    public static IEnumerable<ItemExhibit> Emotes()
    {
        // There must be at least one skin, because its place is found by a remainder of the count;
        // with 4 skins, emote 5 takes skin 1.
        var skins = ItemSkinsManager.GetAllLocalSkins(ItemSkin.PlayerKind);
        return EmoteClips.ById.Select((emote, place) => new ItemExhibit($"{emote.Key} {emote.Value.Name}", (stand, _) =>
        {
            var model = EmotionsManager.CreateInstance(stand);
            model.scale *= 0.85f;
            // Places 5, 11 and 17 wear suits 0, 1 and 2. A new emote that fills another group of
            // six therefore needs one more suit in ArmorSuit.All.
            Dress(model, skins[place % skins.Count], place % 6 == 5 ? ArmorSuit.All[place / 6] : null);
            model.PlayAnimation(emote.Key);
            model.StartTask(Repeat(model, emote.Value.Seconds));
            return model.CleanVEComponent;
        }));
    }

    /// <summary>
    /// The model is not dressed directly. A player is borrowed, dressed, copied onto the model and
    /// released.
    /// </summary>
    private static void Dress(EmotionModel model, ItemSkin skin, ArmorSuit? suit)
    {
        var player = (MobPlayer)ItemMobsManager.GetMeta<MobPlayer>().Get();
        player.skinTexture = skin.skin;
        // The sum is worked out before the ?? applies. A suit with id 300 gives its parts 300, 301
        // and so on; without a suit the sum is null and each part gets 0, which also overwrites
        // what the player wore before.
        foreach (var (index, part) in Enum.GetValues<ArmorPart>().Index())
            player.SetEquipedArmor(part, suit?.Id + index ?? 0);
        // Must come before the release, after which the player may be handed out and dressed by
        // others.
        model.DuplicateProperties(player);
        ItemMobsManager.Release(player);
    }

    /// <summary>
    /// The same path serves both tabs: with five acts the human goes through them in turn, with one
    /// he begins it afresh each time.
    /// </summary>
    private static ItemExhibit Performing(string caption, ItemHuman item, Act[] acts) => new(caption, (stand, _) =>
    {
        var human = item.GetUnusedHuman(stand)!;
        human.StartTask(Perform(human, acts));
        return () => ItemHumansManager.ReleaseHuman(human);
    });

    private static IEnumerator<Wait> Perform(HumanAnimatorController human, Act[] acts)
    {
        // With five acts, turns 0 to 4 play them in order and turn 5 is the first again.
        for (var turn = 0; ; turn++)
        {
            var act = acts[turn % acts.Length];
            // Clears what the last act left, such as a mount or a weapon, before Begin sets up the
            // next.
            human.CleanVEComponent();
            human.localRotation = Quaternion.Identity;
            act.Begin?.Invoke(human);
            // Stands after Begin, which may put the human on a horse; a rider is shown smaller.
            human.scale = new Vector3(human.IsRiding ? 0.7f : 0.9f);
            for (var frame = 0; frame < FramesAnAct; frame++)
            {
                // Waits first, so Step begins one frame after Begin.
                yield return Wait.Frame;
                act.Step?.Invoke(human);
            }
        }
    }

    private static IEnumerator<Wait> RestAndRun(PetAnimatorController pet)
    {
        const float Rest = 4, Walk = 2, Run = 2;
        // One round takes 8 seconds: rest until 4, walk until 6, then run. The remainder carries
        // the surplus over, so 7.99 plus 0.02 goes on at 0.01.
        for (var time = 0f; ; time = (time + Time.Delta) % (Rest + Walk + Run))
        {
            if (time < Rest)
                pet.PlayIdleAnimation(time);
            else
                pet.PlayMoveAnimation(running: time > Rest + Walk);
            yield return Wait.Frame;
        }
    }

    private static IEnumerator<Wait> Repeat(EmotionModel model, float seconds)
    {
        while (true)
        {
            // Leaves 0.6 seconds after the end: an emote of 2 seconds starts again every 2.6.
            yield return Wait.Seconds(seconds + 0.6);
            model.ResetAnimation();
        }
    }

    /// <param name="heading">The direction of movement, in degrees to the right of the direction that the exhibit faces.</param>
    /// <param name="look">The angles by which the head is turned downward and to the right, relative to the exhibit.</param>
    private static void Move(HumanAnimatorController human, float speed, float heading = 0, Vector2 look = default)
    {
        // The human must stand under a parent, whose angle both directions are measured from. At a
        // yaw of 140, a heading of 90 moves him toward 230 while he still looks toward 140.
        var yaw = human.parent!.Euler.Y;
        var velocity = Vector3.Transform(Vector3.UnitZ * speed, Rotation.FromEuler(0, yaw + heading, 0));
        human.UpdateHumanPoser(speed, velocity, look + new Vector2(0, yaw));
    }

    /// <summary>
    /// Only reports a steady climb to the animator; the human stays where he is on the stand.
    /// </summary>
    private static void Climb(HumanAnimatorController human) => human.SetLadderingProperties(BlockDirection.Left, velocityY: 1);

    private static void Hold(HumanAnimatorController human, int weapon) =>
        human.SetEquipedItem(ItemWeaponsManager.GetWeapon(weapon));

    /// <summary>
    /// Wraps an attack so that it can be a Step, which is called in every frame but should strike
    /// only now and then.
    /// </summary>
    private static Action<HumanAnimatorController> Attacking(Action<HumanAnimatorController> attack) => human =>
    {
        const int FramesBetween = 50;
        // The 150 frames of an act hold three multiples of 50, so it shows three blows, at the
        // same moments for all humans.
        if (Time.Frame % FramesBetween == 0)
            attack(human);
    };

    private sealed record Act(string Name)
    {
        /// <summary>
        /// Null if the act needs no preparation.
        /// </summary>
        public Action<HumanAnimatorController>? Begin { get; init; }
        /// <summary>
        /// Null if the state set by Begin is enough, as for "Dying".
        /// </summary>
        public Action<HumanAnimatorController>? Step { get; init; }
    }
}
