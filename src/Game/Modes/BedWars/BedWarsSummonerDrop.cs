/*
 * Runs the visuals of one generator slot and pays out what is collected. SpawnIngot shows a
 * falling model, Fall swaps it for the pile on the ground, and PickedByPlayer swaps that for a
 * pile that Fly moves until Arrive pays it out. The active flags of the three models serve as the
 * state, and UpdateSummoner must run for them to move on. The number of items on the ground isn't
 * kept here; the caller passes it in when a player collects them.
 */
namespace Quorvanel;

/// <summary>
/// Shows the items of a generator's slot: the one that falls, the pile on the ground, and the pile that flies to a player, who
/// receives it on arrival.
/// </summary>
public sealed class BedWarsSummonerDrop
{
    private const int HealthPerPiece = 5, HealingParticles = 12;
    private const float FallSeconds = 0.2f, TurnPerSecond = 20;

    /// <summary>
    /// A slot without a currency holds health packs, which heal the picker on arrival and don't
    /// enter the inventory.
    /// </summary>
    private readonly SlotKind _kind;
    private readonly Vector3 _from, _to;
    private readonly Transform _itemGround, _itemDropping, _itemPicking;
    private readonly List<VERenderer?> _renderers = [];

    private double _nextSpawnTime, _fallStart;
    /// <summary>
    /// Kept as an id and looked up again in each step of the flight, so that a player who leaves is
    /// noticed.
    /// </summary>
    private string? _pickerId;
    private int _pickedAmount;
    private PickupFlight _flight;

    public BedWarsSummonerDrop(Transform container, SlotKind kind, Vector3 from, Vector3 to)
    {
        (_kind, _from, _to) = (kind, from, to);
        var item = kind.Currency?.item ?? ItemWeaponsManager.GetWeapon(WeaponId.HealthPack);
        // Currencies 0 to 2 get the smaller model. Without a currency the pattern doesn't match,
        // so health packs get 0.8 as well.
        var scale = kind.Currency is { currency_id: < 3 } ? 0.64f : 0.8f;
        _itemGround = CreateModel("ingot_ground");
        _itemDropping = CreateModel("ingot_dropping");
        _itemPicking = CreateModel("ingot_picking");

        Transform CreateModel(string name)
        {
            var node = container.CreateChild(name);
            node.GameObject.IsActive = false;
            _renderers.Add(item.CreateCenteredRenderer(node, scale));
            return node;
        }
    }

    private static LocalPlayer Player => PlayersManager.localPlayer;

    private ParticleType Particle => _kind.Currency?.currency_id switch
    {
        0 => ParticleType.largesmoke,
        1 => ParticleType.witchMagic,
        2 => ParticleType.snowshovel,
        _ => ParticleType.heart,
    };

    /// <summary>Whether it is time for the next drop.</summary>
    public bool IsDue(int level) => _kind.Intervals.ElementAtOrDefault(level) > 0 && Time.Real >= _nextSpawnTime;

    /// <summary>Drops one item.</summary>
    /// <param name="level">The slot's level, which determines the time of the next drop.</param>
    public void SpawnIngot(int level)
    {
        // Counts from now and not from the time the drop was due, so a late drop delays those
        // after it. A level without an interval yields 0 here, but IsDue then refuses to drop at
        // all.
        _nextSpawnTime = Time.Real + _kind.Intervals.ElementAtOrDefault(level);
        _fallStart = Time.Real;
        ParticlesManager.instance.SpawnParticle(MapsManager.activedMap, Particle, _from, Vector3.Zero);
        Show(_itemDropping, _from, GameRandom.Shared.Between(0, 360));
    }

    /// <summary>Lets the whole pile fly to a player.</summary>
    public void PickedByPlayer(PlayerBase player, int amount)
    {
        // After a long frame, the previous pile may still be flying.
        Arrive();
        // An item still falling is hidden too, since Fall would otherwise show a pile again after
        // it was collected.
        _itemGround.GameObject.IsActive = _itemDropping.GameObject.IsActive = false;
        // Takes over the angle of the ground pile, so the model doesn't jump as it takes off.
        Show(_itemPicking, _to, _itemGround.LocalEuler.Y);
        (_pickerId, _pickedAmount, _flight) = (player.identify, amount, default);
    }

    public void ShowPile() => Show(_itemGround, _to, 0);

    public void ResetSummoner()
    {
        // With 0, a slot whose level has an interval is due at the next check.
        _nextSpawnTime = 0;
        _pickerId = null;
        _itemGround.GameObject.IsActive = _itemDropping.GameObject.IsActive = _itemPicking.GameObject.IsActive = false;
    }

    public void UpdateSummoner()
    {
        if (_itemGround.GameObject.IsActive)
            _itemGround.Rotate(new Vector3(0, TurnPerSecond * Time.Delta, 0));
        if (_itemDropping.GameObject.IsActive)
            Fall();
        if (_itemPicking.GameObject.IsActive)
            Fly();
    }

    public void Release()
    {
        // Hands the renderers back to the pool. The list is emptied afterwards, so that a second
        // call can't return them twice.
        foreach (var renderer in _renderers)
            VEPool<VERenderer>.instance.Release(renderer);
        _renderers.Clear();
    }

    private static void Show(Transform model, Vector3 place, float yaw)
    {
        model.Position = place;
        model.LocalEuler = new Vector3(0, yaw, 0);
        model.GameObject.IsActive = true;
    }

    private void Fall()
    {
        // The share of the fall that is over: 0.1 s after the start it is 0.5, and from 0.2 s on
        // the item has landed. The times are subtracted as doubles, since a float loses fractions
        // of a second when the clock is large.
        var fallen = (float)(Time.Real - _fallStart) / FallSeconds;
        if (fallen < 1)
        {
            _itemDropping.Position = _to with { Y = VEEase.QuadIn(_from.Y, _to.Y, fallen) };
            return;
        }
        _itemDropping.GameObject.IsActive = false;
        // A pile that is already there keeps its own angle, and the fallen item just vanishes into
        // it. Only a new pile takes over the item's angle.
        if (!_itemGround.GameObject.IsActive)
            Show(_itemGround, _to, _itemDropping.LocalEuler.Y);
    }

    private void Fly()
    {
        if (PlayersManager.GetPlayerById(_pickerId) is not { } picker)
            _itemPicking.GameObject.IsActive = false;
        else if (_flight.Advance(_itemPicking, picker))
            Arrive();
    }

    /// <summary>
    /// Ends the flight. All members show it, but only the receiving player's machine adds the items to the inventory.
    /// </summary>
    private void Arrive()
    {
        var picker = PlayersManager.GetPlayerById(_pickerId);
        // Cleared before the payout, so each pile is paid once. PickedByPlayer calls this method
        // even when nothing is flying.
        _pickerId = null;
        _itemPicking.GameObject.IsActive = false;
        if (picker == null)
            return;
        // Heal runs on all machines because they all show its particles; it limits the health gain
        // to the picker's own machine itself.
        if (_kind.Currency == null)
            Heal(picker);
        else if (picker == Player)
            NetworkRoom.logic?.items_system?.Receive(new VEItemInventory(_kind.Currency.item, _pickedAmount, stackable: true));
    }

    private void Heal(PlayerBase picker)
    {
        var (low, high) = (new Vector3(-1, -0.5f, -1), new Vector3(1, 0.2f, 1));
        for (var i = 0; i < HealingParticles; i++)
        {
            // The box lies around a point 2 above the player's position, so particles appear
            // between 1.5 and 2.2 above it.
            var place = picker.position + new Vector3(0, 2, 0) + GameRandom.Shared.InsideBox(low, high);
            ParticlesManager.instance.SpawnParticle(MapsManager.activedMap, ParticleType.reddust, place, Vector3.Zero);
        }
        if (picker != Player || !Player.IsAlive)
            return;
        VEAudioPlayer.instance?.Play2DSound("pick_item");
        // Three pieces give 15 health, and the sum is capped at FullHealth.
        var gain = HealthPerPiece * _pickedAmount;
        Player.hp = MathF.Min(LocalPlayer.FullHealth, Player.hp + gain);
        PanelHUD.Instance.shortcuts.ShowGotHpIndicator(gain);
    }
}
