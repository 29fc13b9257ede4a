/*
 * Feeds the game with states from a simulated remote player and checks that bad content is
 * dropped, limited or survived. Invent builds random actions and states by reflection from fixed
 * pools of awkward values, and Damage then spoils some of the encoded bytes. The result reaches
 * the game through FarPlayer, while the scene of the Playground runs on between the messages. The
 * random numbers have a fixed seed, so runs with the same order of calls send the same states.
 */
using System.Numerics;
using System.Reflection;
using MessagePack;

namespace Quorvanel.Game.Tests;

/// <summary>
/// A member fills every action, appearance and state with values that might cause harm, and damages their bytes.
/// </summary>
[Collection(GameScene.Name)]
public sealed class HostileStateTests : IDisposable
{
    /// <summary>
    /// 2.2e9 is more than the largest int, -3e38 is close to the end of the float range, and 0
    /// stands twice so that it is drawn more often.
    /// </summary>
    private static readonly float[] _floats = [0, 0, 1, -1, 0.5f, 20.5f, 10, 255.9f, 1e-30f, 19_999, -19_999, 2.2e9f, -3e38f];
    /// <summary>
    /// Narrower types get these by a cast that wraps: as a byte, 256 becomes 0 and -1 becomes 255.
    /// </summary>
    private static readonly int[] _integers = [0, 1, 2, 5, 15, 16, 20, 255, 256, -1, 262, 332, 624, int.MaxValue, int.MinValue];

    private readonly Playground _ground = new();
    private readonly Random _random = new(11);
    private readonly string?[] _texts;

    /// <summary>
    /// The field initialisers run before this constructor, so the player of _ground already exists
    /// and its identifier can be used. Real identifiers and names stand among the malformed texts
    /// so that some messages get past the first lookup. The operations are read by reflection, so a
    /// new one is included without a change here.
    /// </summary>
    public HostileStateTests() => _texts =
    [
        null, "", "0", "1", "-1", "5,0,1", "66,1", "1,2,3,4,5,6", "NaN,NaN,NaN", "2147483647,0,0", ",,,", "[", "../..", "{0}{9}",
        "1e38,1,1,1,1,1,1,1,1,1,1,NaN", "WP_261", "CW_1", "BK_5_99", "PT_1_1", "GN_", "AM_624", new string('x', 300), "Liar",
        "bannerRed", "cape_3rd_1", "deformation", "RARE", "Cape", "Banner", "Player", "Pig", "Zombie", GameIds.BedWars,
        _ground.Player.identify, $"{_ground.Player.identify},NaN,1e30,0", ItemCartsManager.Carts[0].id,
        ItemHumansManager.GetItemHumans()[0].name,
        .. typeof(BlockOperations).GetFields().Select(field => (string?)field.GetValue(null)),
    ];

    public void Dispose() => _ground.Dispose();

    [Fact]
    public void ActionsAndAppearancesHaveAllTheirTypesAndMembers()
    {
        // No action has the number 8.
        Assert.Equal(Enumerable.Range(0, 24).Except([8]), Unions(typeof(NetworkMsgPlayerAction)).Select(union => union.Key));
        // The counts are in the order of the keys. As 8 is missing, the ninth count belongs to key
        // 9. Invent finds types and members through the same two helpers, so a member that they
        // overlook would also go untested below.
        Assert.Equal(
            [2, 5, 4, 5, 9, 5, 4, 5, 9, 3, 3, 1, 4, 2, 2, 2, 2, 4, 2, 4, 2, 5, 4],
            Unions(typeof(NetworkMsgPlayerAction)).Select(union => Members(union.SubType!).Count()));
        Assert.Equal(
            [7, 14, 10, 6, 6, 7],
            Unions(typeof(NetworkMsgPlayerAppearanceData)).Select(union => Members(union.SubType!).Count()));
    }

    [Fact]
    public void ABadActionCostsOnlyItselfAndABadStateOnlyThatState()
    {
        WatchedGame.Play(GameIds.Parkour);
        var liar = new FarPlayer(_ground, "Liar");
        var place = liar.State.position;
        var farAway = new NetworkMsgPlayerStopDrive { stop_position = new Vector3(2.2e9f) };
        // Both actions travel in one state. The ping of 7 arrives although the action before it is
        // refused.
        liar.Do(farAway, new NetworkMsgPlayerUpdateStatistics { ping = 7 });
        foreach (var wild in (float[])[2.2e9f, float.NaN, float.NegativeInfinity])
        {
            // Here the state itself is bad, so its ping of 8 must not arrive and the position must
            // stay as it was.
            liar.State.position.X = wild;
            liar.Do(new NetworkMsgPlayerUpdateStatistics { ping = 8 });
        }
        Assert.Equal((place, 7), (liar.Shown.position, liar.Shown.ping));
    }

    [Fact]
    public void AStateChangesTheMapAHundredTimesAtMost()
    {
        var edits = Enumerable.Repeat(FarPlayer.Destroy(Playground.Start), 150);
        var state = new NetworkMsgPlayerRegularData { actions = [.. edits, new NetworkMsgPlayerUpdateStatistics()] };
        // Of the 150 edits 100 are kept, and the action after them, which does not change the map,
        // is kept too: 101.
        Assert.Equal(101, Records.Decode<NetworkMsgPlayerRegularData>(Records.Encode(state)).actions.Count);
    }

    [Fact]
    public void APlayerWhoseLastActionFailsStillLeaves()
    {
        _ground.Scene.ExpectError("A NetworkMsgPlayerLogicRelated of Liar failed");
        var game = WatchedGame.Play(GameIds.Parkour);
        var liar = new FarPlayer(_ground, "Liar");
        liar.Send(
            new NetworkMsgPlayerLogicRelated { game = GameIds.Parkour, action = WatchedGame.FailingAction },
            new NetworkMsgPlayerLogicRelated { game = GameIds.Parkour, action = 1 });
        // Leaving carries out both waiting actions. The first one throws, and neither the second
        // nor the removal of the player may be lost by that.
        PlayersManager.OnRemotePlayerDisconnected("Liar");
        Assert.False(liar.Shown.active);
        Assert.Equal("Liar does 1", game.Calls[^1]);
    }

    [Theory]
    [InlineData(StandOnMapCategory.Game)]
    [InlineData(StandOnMapCategory.Crafting)]
    public void NoMessageOfAMemberBreaksTheGame(StandOnMapCategory map)
    {
        var points = VEPlayerData.Points;
        WatchedGame.Play(GameIds.BedWars);
        if (map == StandOnMapCategory.Crafting)
            WatchedGame.Craft();
        var liar = new FarPlayer(_ground, "Liar", map);
        // The variable HOSTILE_STATES allows longer runs. Without it, 600 states are sent for each
        // map.
        var states = int.Parse(Environment.GetEnvironmentVariable("HOSTILE_STATES") ?? "600");

        for (var sent = 0; sent < states; sent++)
        {
            // The damage is done after encoding, so some messages cannot even be decoded, which
            // the game must survive too.
            liar.Send(Damage(Records.Encode(InventState(map))));
            if (sent % 50 == 49)
            {
                // Actions that still wait are carried out when their player leaves.
                PlayersManager.OnRemotePlayerDisconnected("Liar");
                liar = new FarPlayer(_ground, "Liar", map);
            }
            _ground.Scene.Run(0.05);
            // The positions are halved before the check, so players may be twice as far out as
            // IsPlace itself allows.
            Assert.True(PeerLimits.IsPlace(_ground.Player.position / 2) && PeerLimits.IsPlace(liar.Shown.position / 2));
        }

        Assert.Equal(points, VEPlayerData.Points);
        // The lower bound permits any loss of health. NaN sorts below every number, so it would
        // fail here as well.
        Assert.InRange(_ground.Player.hp, float.MinValue, LocalPlayer.FullHealth);
    }

    [Fact]
    public void AFloodIsSpreadOverTimeAndKeepsNobodyElseWaiting()
    {
        var game = WatchedGame.Play(GameIds.Parkour);
        var (liar, honest) = (new FarPlayer(_ground, "Liar"), new FarPlayer(_ground, "Ann"));
        var action = new NetworkMsgPlayerLogicRelated { game = GameIds.Parkour };
        // Queues 50 * 1000 = 50,000 actions before Ann sends her only one. Hers must be carried
        // out at once, with at most 300 calls in total by then.
        for (var i = 0; i < 50; i++)
            liar.Send([.. Enumerable.Repeat(action, 1000)]);
        honest.Do(action);
        Assert.Contains("Ann does 0", game.Calls);
        Assert.InRange(game.Calls.Count, 1, 300);
    }

    /// <summary>
    /// Sorted, because reflection promises no order of attributes, and the tests compare by
    /// position.
    /// </summary>
    private static IEnumerable<UnionAttribute> Unions(Type type) =>
        type.GetCustomAttributes<UnionAttribute>().OrderBy(union => union.Key);

    private static IEnumerable<FieldInfo> Members(Type type) =>
        type.GetFields().Where(field => field.IsDefined(typeof(KeyAttribute)));

    /// <summary>
    /// Invents a random state. Most have a visible position and the current time, because the game would ignore others.
    /// </summary>
    private NetworkMsgPlayerRegularData InventState(StandOnMapCategory map)
    {
        var state = (NetworkMsgPlayerRegularData)Invent(typeof(NetworkMsgPlayerRegularData))!;
        // Invent leaves a list empty, as a list type has no members with keys, so the actions are
        // filled in here.
        state.actions = [.. Enumerable.Range(0, 8).Select(_ => (NetworkMsgPlayerAction?)Invent(typeof(NetworkMsgPlayerAction)))];
        state.lapsedTime = float.MaxValue;
        // One state in eight stays entirely random, so that states the game would ignore are
        // covered too.
        if (_random.Next(8) == 0)
            return state;
        // Must come before the two masks, which clear single bits in the packed bytes and leave
        // the others random.
        state.SetByteValues(state.Status, map, state.LadderDirection);
        state.bool_values &= unchecked((byte)~NetworkMsgPlayerRegularData.Unseen);
        state.bool_values2 &= unchecked((byte)~NetworkMsgPlayerRegularData.OnVehicle);
        state.position = Playground.Start + new Vector3(_random.Next(-9, 9), 0, 2);
        state.targetVelocity = _random.Next(-1, 9);
        return state;
    }

    /// <summary>
    /// Chooses by an instance: a value type is created with its default and matched by the type
    /// patterns, while anything else becomes a plain object and falls through to the conditions on
    /// the type. The arm for ValueType must stay below the specific structs, or it would return
    /// them unchanged. Three of four block positions lie within two cells of the start, where an
    /// action can have an effect. An abstract type is replaced by a random member of its union.
    /// </summary>
    private object? Invent(Type type) => Activator.CreateInstance(type.IsValueType ? type : typeof(object)) switch
    {
        bool => _random.Next(2) == 0,
        byte => (byte)Pick(_integers),
        sbyte => (sbyte)Pick(_integers),
        short => (short)Pick(_integers),
        int => Pick(_integers),
        float => Pick(_floats),
        Vector2 => new Vector2(Pick(_floats), Pick(_floats)),
        Vector3 => new Vector3(Pick(_floats), Pick(_floats), Pick(_floats)),
        Vector3i when _random.Next(4) == 0 => new Vector3i(Pick(_integers), Pick(_integers), Pick(_integers)),
        Vector3i => Playground.Start + new Vector3i(_random.Next(-2, 3), _random.Next(-1, 2), _random.Next(-2, 3)),
        Enum => Enum.GetValues(type).GetValue(_random.Next(Enum.GetValues(type).Length)),
        ValueType other => other,
        _ when type == typeof(string) => Pick(_texts),
        _ when type.IsArray => InventArray(type.GetElementType()!),
        _ when type.IsAbstract => Invent(Pick([.. Unions(type)]).SubType!),
        _ => InventRecord(type),
    };

    private Array InventArray(Type element)
    {
        var array = Array.CreateInstance(element, _random.Next(3));
        for (var i = 0; i < array.Length; i++)
            array.SetValue(Invent(element), i);
        return array;
    }

    /// <summary>
    /// Fields of the type Appearance are left alone, because the class of the record already
    /// determines them.
    /// </summary>
    private object InventRecord(Type type)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var member in Members(type).Where(member => member.FieldType != typeof(Appearance)))
            member.SetValue(record, Invent(member.FieldType));
        return record;
    }

    /// <summary>
    /// Replaces one byte in about one message of five, in place. The others stay well formed and
    /// get further into the game.
    /// </summary>
    private byte[] Damage(byte[] bytes)
    {
        if (_random.Next(5) == 0)
            bytes[_random.Next(bytes.Length)] = (byte)_random.Next(256);
        return bytes;
    }

    private T Pick<T>(T[] values) => values[_random.Next(values.Length)];
}
