/*
 * Runs a round on each client, from the shared start data to the ranking. SetGameMap prepares the
 * inventory, OnRoundAnnounced decodes the start data into zone and loot, and PlayRound then loops
 * until the round ends. Each pass of the loop moves the local player through the roles of rider,
 * jumper and fighter, or keeps a spectator in the world, and updates zone, map, grenades and
 * supplies. The plane and its scenery are built once and reused by later rounds, until CleanLogic
 * destroys them.
 */
namespace Quorvanel;

/// <summary>The battle royale: players jump from a plane, collect weapons from the ground, and the last one alive wins.</summary>
public sealed class SkyrendLogic : LogicBaseWithFpvGuns<SkyrendPlayerData>
{
    /// <summary>The number of seconds after which all players are pushed out of the plane.</summary>
    public const int RideSeconds = 90;

    /// <summary>The view distance from the plane, which covers the whole city.</summary>
    public const float DistanceFromAbove = 900;

    /// <summary>The degrees by which a parachutist looks down at first, to see the city.</summary>
    private const float JumpPitch = 20;

    private const float SecondsPerSupply = 20;

    private readonly PlayerRole _rider, _jumper, _fighter;
    private readonly Spectator _spectator;

    private SkyrendMapMeta _map = null!;
    private SkyrendServerData? _server_data;
    private SkyrendAmmunition _ammunition = null!;
    private SkyrendScenery? _scenery;
    /// <summary>
    /// Set only during a round. While it is null, Look returns no appearance and ShowArmor does
    /// nothing.
    /// </summary>
    private LogicHumanAppearance? _look;
    private double _lastPass;

    public SkyrendLogic()
    {
        _rider = new PlayerRole { Look = Look, Hand = static () => null, IsOnVehicle = true, MinViewDistance = DistanceFromAbove };
        _jumper = new PlayerRole
        {
            Look = Look,
            Hand = static () => null,
            IsOnParachute = true,
            // The player's own eyes would see nothing but sky.
            View = AngleOfView.FromBack,
            MinViewDistance = DistanceFromAbove,
        };
        // Reads items_system at each call, because the inventory is only created later, in
        // SetGameMap.
        _fighter = new PlayerRole { Look = Look, Hand = () => items_system?.HeldItem, View = AngleOfView.FirstPerson };
        var watcher = new PlayerRole { Look = Look, Hand = static () => null, IsUnseen = true, CanFly = true };
        _spectator = new Spectator(watcher, FindPlaceAbove, BattleRoyaleMode.Watching);
    }

    public override GameRules Rules { get; } = new BattleRoyaleRules();

    /// <summary>
    /// Starts without circles rather than as null, so that IsInDangerArea can be asked before a
    /// round is announced.
    /// </summary>
    public SkyrendZone Zone { get; private set; } = new([]);

    public SkyrendPlane? Plane { get; private set; }

    /// <summary>Whether the local player is in an area that causes damage.</summary>
    public bool IsInDangerArea => Player.IsAlive && Zone.IsDangerous(Player.position);

    protected override double SecondsToSettle => 1.5;

    /// <exception cref="InvalidDataException">The map belongs to another game.</exception>
    public override bool SetGameMap(MapManager gameMap)
    {
        // Comes first, so that a map of another game throws before the inventory and its handlers
        // are set up.
        _map = MetaOf<SkyrendMapMeta>(gameMap);
        // The numbers 0 to 3 must match those that SkyrendAmmunition.GetGunMagazineCurrency
        // returns, or guns would use up the wrong ammunition.
        items_system = VEItemsSystemManager.Create(
            new VECurrency(0, WeaponId.PistolBullets, VEColors.green), new VECurrency(1, WeaponId.RifleBullets, VEColors.yellow),
            new VECurrency(2, WeaponId.GrenadeBullet, VEColors.aqua), new VECurrency(3, WeaponId.RocketBullet, VEColors.darkYellow));
        _ammunition = new SkyrendAmmunition(items_system);
        items_system.slots.Changed += _ammunition.Follow;
        items_system.ShortcutChosen += _ammunition.Follow;
        items_system.slots.ArmorChanged += ShowArmor;
        Player.rig.fpvController.PrepareGun = TakeGun;
        return base.SetGameMap(gameMap);
    }

    public override void CleanLogic()
    {
        Plane?.GameObject.Destroy();
        _scenery?.GameObject.Destroy();
        base.CleanLogic();
    }

    public override NetworkMsgPlayerAppearanceData? OverridedAppearance() =>
        status is GameStatus.Playing or GameStatus.Summary ? Look() : null;

    /// <summary>Returns the protection by armour that was found in the round. The player's own armour does not count.</summary>
    public override float GetProtection() => items_system?.slots.GetDefense() ?? 0;

    public override byte[] GetParametersForStartGame()
    {
        // Team numbers follow the shuffled order and start at 1, because 0 marks a player without
        // a place in the round. The amount of loot grows with the players within limits: 2 players
        // give 23, raised to 30; 10 give 55; 18 give 87, cut to 86.
        var players = PlayersManager.GetAllPlayersIdShuffled();
        var above = SkyrendZone.GetRandomCentralPlace(_map);
        var turn = Rotation.About(Vector3.UnitY, GameRandom.Shared.Between(15, 75));
        return Records.Encode(new SkyrendServerData
        {
            Staffs = SkyrendLoot.GenerateStaffs(_map.ValidStaffRegions, Math.Clamp(4 * players.Count + 15, 30, 86)),
            TeamIds = players.Index().ToDictionary(player => player.Item, player => player.Index + 1),
            PlanePosition = new Vector3(above.X, SkyrendPlane.PlaneHeight, above.Y),
            PlaneDirection = Vector3.Transform(Vector3.UnitZ, turn),
            Circles = SkyrendZone.CreateCircles(_map),
        });
    }

    /// <summary>
    /// Returns the data for players who join during the round, as spectators. The remaining loot is sent separately.
    /// </summary>
    public override byte[]? GetParametersForStartGameLater(string playerId) =>
        _server_data == null ? null : Records.Encode(_server_data with
        {
            Staffs = null,
            TeamIds = [],
            PlanePosition = Plane?.Position ?? _server_data.PlanePosition,
            PlaneDirection = Plane?.Direction ?? _server_data.PlaneDirection,
        });

    public override byte[]? GetGameRelatedData()
    {
        // Receivers copy this flag to their remote player in OnRecordReceived, where HasLanded
        // uses it to decide who can be hurt.
        _localData.IsOnParachute = Player.isOnParachute;
        return base.GetGameRelatedData();
    }

    /// <summary>Whether two players can hurt each other. Players who have not landed yet are excluded.</summary>
    public override bool AreEnemies(PlayerBase attacker, PlayerBase victim) => HasLanded(attacker) && HasLanded(victim);

    protected override void OnRecordReceived(string playerId, SkyrendPlayerData record)
    {
        PlayersManager.GetRemotePlayer(playerId)?.isOnParachute = record.IsOnParachute;
        // Every client keeps the master's countdown, so that one that becomes referee continues it
        // instead of starting anew.
        if (playerId == NetworkRoom.MasterClientId)
            _localData.NextTimeSpawnSupply = record.NextTimeSpawnSupply;
    }

    protected override void OnRoundAnnounced()
    {
        base.OnRoundAnnounced();
        // Missing or unreadable data becomes null. Zone and loot then stay empty, and PlayRound
        // throws.
        _server_data = Records.TryDecode<SkyrendServerData>(StartParameters ?? [], "The start of the round", out var data) ? data : null;
        Zone = new SkyrendZone(_server_data?.Circles ?? []);
        SkyrendLoot.SpawnGroundStaffs(items_system!.ground, _map.ValidStaffRegions, _server_data?.Staffs ?? []);
    }

    protected override IEnumerable<Wait> PlayRound()
    {
        if (_server_data == null)
            throw new InvalidDataException("The master has not sent the start data of the round.");
        _look = new LogicHumanAppearance(with_armors: false, with_tails: false);
        // A player who is not in the list gets 0 and spectates. This covers those who join late,
        // since their start data has no team numbers.
        Player.teamId = _server_data.TeamIds.GetValueOrDefault(VEPlayerData.Identify);
        SetPlayerStandOnMap(StandOnMapCategory.Game);
        // Has to precede Board, which places the player at the plane's position.
        StartPlane(_server_data);
        if (Player.teamId > 0)
            Board();
        else
            _spectator.Begin();
        yield return FadeIn();
        while (IsPlaying)
        {
            FollowFlight();
            Zone.Update(timer.secondsElapsed, Player);
            ShowMiniMap();
            _ammunition.SpendGrenades(now: false);
            if (_spectator.IsWatching)
                _spectator.KeepInWorld();
            else if (DieIfKilled())
                DropInventory();
            // Waits until the fade has hidden the change from the dead player's view to that of a
            // spectator.
            if (HasSeenOwnDeath)
                yield return RoomTasks.Start(BehindFade(_spectator.Begin));
            items_system!.ground.MasterCheckPickGroundItems();
            DropSupplies();
            Referee();
            yield return Wait.Seconds(PassSeconds);
        }
    }

    protected override IEnumerable<Wait> ClearRound()
    {
        // Plane and scenery are only hidden, since StartPlane shows them again in the next round.
        Plane!.active = false;
        _scenery!.active = false;
        _look = null;
        return [];
    }

    protected override void DropLeftovers() => items_system!.Clean();

    protected override NetworkMsgFinish? Judge()
    {
        // Kills decide the ranking, and among equals those still in play come first. Spectators
        // are ranked too, but never count as survivors.
        var players = PlayersManager.AllPlayers.OrderByDescending(player => player.killed).ThenByDescending(IsInPlay).ToArray();
        var survivors = players.Where(IsInPlay).ToArray();
        // Null lets the round go on. One survivor, none at all, or the end of the time finishes
        // it.
        if (survivors.Length > 1 && !IsTimeUp)
            return null;
        var ranking = players.Select((player, place) => new NetworkMsgFinishPlayer
        {
            id = player.identify!,
            points = PointsFor(place, players.Length, IsInPlay(player)),
        });
        // Only a sole survivor wins. If time runs out with several alive, there is no winner.
        return ResultOf(ranking, winner: survivors is [var last] ? last.identify : null);
    }

    protected override void SpawnSupply(string item_id, string id, Vector3 from, Vector3 to)
    {
        // Ignores ids without the supply prefix and loot that yields no item.
        if (item_id.StartsWith(VEItemGround.SupplyPrefix, StringComparison.Ordinal) && SkyrendLoot.GetStaffItem(id) is { } stack)
            items_system!.ground.Add(item_id, stack, from, to);
    }

    protected override IRoundSummary OpenSummary() => PanelsManager.ShowUIPanel<PanelSummarySkyrend>();

    private static int PointsFor(int place, int players, bool hasSurvived)
    {
        // With 10 players, the first place gives 10 + 5 = 15 points, the third 8 + 1 = 9 and the
        // fourth 7. The 5 points for survival are added after the limit of 31, so 36 is the
        // maximum.
        ReadOnlySpan<int> bonuses = [5, 3, 1];
        return Math.Clamp(players - place + (place < bonuses.Length ? bonuses[place] : 0), 0, 31) + (hasSurvived ? 5 : 0);
    }

    private static bool IsInPlay(PlayerBase player) => player.IsAlive && player.teamId > 0;

    private static bool HasLanded(PlayerBase player) => player is { isOnVehicle: false, isOnParachute: false };

    private NetworkMsgPlayerAppearanceData? Look() => _look?.Appearance;

    private void ShowArmor()
    {
        if (_look == null)
            return;
        Player.ChangeClothes(_look.RefreshFromItemsSystem(items_system!));
    }

    private GunFpvController? TakeGun(ItemGun item)
    {
        var gun = PrepareGun(item);
        if (gun != null)
            _ammunition.Load(gun);
        return gun;
    }

    private void StartPlane(SkyrendServerData data)
    {
        if (Plane == null)
        {
            Plane = new GameObject("Plane").AddComponent<SkyrendPlane>();
            Plane.InitPlane(_map.minBlock, _map.maxBlock);
            _scenery = new GameObject("Scenery").AddComponent<SkyrendScenery>();
            _scenery.Build(Plane, _gameMap!, _map);
        }
        Plane.ResetPlane();
        Plane.Position = data.PlanePosition;
        // Drops the vertical part, so that the plane flies level, and restores the length to 1.
        Plane.Direction = Vector3.Normalize(data.PlaneDirection with { Y = 0 });
        _scenery!.active = true;
    }

    private void Board()
    {
        Player.OnRevive();
        Player.Teleport(Plane!.position + new Vector3(0, 0.1f, 0));
        Player.headDirection = new Vector2(0, 180);
        EnterRole(_rider, BattleRoyaleMode.Preparing);
    }

    /// <summary>Switches the player's role from passenger to parachutist, and to fighter after the landing.</summary>
    private void FollowFlight()
    {
        if (Player.IsKilled)
            return;
        if (Player.Role == _rider)
        {
            // The push comes before the check below, so that a player who leaves the vehicle at
            // once becomes a parachutist in the same pass.
            if (timer.secondsElapsed >= RideSeconds && Player.isOnVehicle)
                Plane!.PushLocalPlayer();
            if (Player.isOnVehicle)
                return;
            EnterRole(_jumper, BattleRoyaleMode.Parachuting);
            Player.headDirection = Player.headDirection with { X = JumpPitch };
        }
        else if (Player.Role == _jumper && (!Player.isOnParachute || Player.isSwimming))
        {
            Plane!.active = false;
            EnterRole(_fighter, BattleRoyaleMode.Playing);
        }
    }

    /// <summary>Drops the dead player's inventory. After a fall out of the world, it is deleted instead.</summary>
    private void DropInventory()
    {
        // Thrown grenades are still in the inventory until they are spent. Without this step, they
        // would be dropped as loot as well.
        _ammunition.SpendGrenades(now: true);
        items_system!.LocalPlayerDropItemsAll(drop: Player.position.Y > 0);
    }

    private void ShowMiniMap()
    {
        if (PanelsManager.GetShownPanel<PanelMiniMap>() is not { } map)
            return;
        // Passes no zone during the flight, which hides all circles on the map.
        if (Player.isOnVehicle)
            map.UpdateNav(_map, on_plane: true, Plane!.Position, Plane.Direction, null);
        else
            map.UpdateNav(_map, on_plane: false, Player.position, Player.rotationYaw.Forward, Zone);
    }

    private void DropSupplies()
    {
        // Measured on every client, referee or not, so that a new referee subtracts only the time
        // since its own last pass.
        var passed = (float)(Time.Real - _lastPass);
        _lastPass = Time.Real;
        // Only the referee gets as far as the subtraction; the others take over the master's
        // value.
        if (!IsReferee || (_localData.NextTimeSpawnSupply -= passed) > 0)
            return;
        _localData.NextTimeSpawnSupply = SecondsPerSupply;
        var place = _map.GetRandomPosition();
        // The place is two-dimensional, so its Y is the map's z.
        var top = MapUtils.GetMaxSeenY(_gameMap!.map, (int)place.X, (int)place.Y);
        var (crate, loot) = ($"{VEItemGround.SupplyPrefix}{Guid.NewGuid()}", SkyrendLoot.GenerateSupply());
        var start = new Vector3(place.X, SkyrendPlane.PlaneHeight, place.Y);
        var landing = start with { Y = top + 1.5f };
        SpawnSupply(crate, loot, start, landing);
        // Tells the other players about the crate. Start and landing differ only in height, so the
        // landing's Y is enough beside the position.
        Player.RegisterLogicRelatedAction(new NetworkMsgPlayerLogicRelated
        {
            action = (byte)VavoRIdudeAction.SpawnSupply,
            game = NetworkRoom.room!.game,
            position = start,
            parameters = $"{crate},{loot},{landing.Y}",
        });
    }

    /// <summary>Returns a position above the highest block in the player's column.</summary>
    private Vector3 FindPlaceAbove()
    {
        // Floor also picks the right column below zero: x = -3.2 gives cell -4, whose centre is
        // -3.5.
        var cell = Vector3i.Floor(Player.position);
        return new Vector3(cell.x + 0.5f, MapUtils.GetMaxSeenY(_gameMap!.map, cell.x, cell.z) + 4, cell.z + 0.5f);
    }
}
