/*
 * Drives four members through 2000 random steps per seed, then checks that their maps agree.
 * Member.Edit applies an action to the member's own SharedMap and queues it; Send appends the
 * queue, as bytes, to Room.Order, the one sequence that members read through Receive, at different
 * speeds. Members[0] is the master and answers painting requests with responses that travel the
 * same way. One seeded Random makes all choices, so a draw more or less changes the rest of a run.
 * Room.Settle has to come before the comparison.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

/// <summary>
/// Several members edit one small space at random, each with a map of its own. The server delays their edits, and returns them to
/// all in one order. Meanwhile people walk over pressure plates, and members leave and join.
/// </summary>
[Collection(GameScene.Name)]
public sealed class SharedMapTests : IDisposable
{
    /// <summary>
    /// Both corners belong to the space: 5 by 4 by 5 cells, 100 in all. So few cells make members'
    /// edits collide.
    /// </summary>
    private static readonly Vector3i _first = new(14, 10, 14), _last = new(18, 13, 18);

    /// <summary>The block that hides the lower half of the space, and its lever.</summary>
    private static readonly Vector3i _regionBlock = new(22, 10, 16), _lever = new(24, 10, 16);

    /// <summary>
    /// Block id and sub id, to which Choose adds a third number from 0 to 3. An entry that is
    /// listed twice, such as stone, is drawn twice as often.
    /// </summary>
    private static readonly string[] _materials =
    [
        .. ((DataBlock[])
        [
            TestBlocks.Stone, TestBlocks.Stone, TestBlocks.Water, new(65), new(BlockId.OakDoor), new(26), new(33), new(66), new(68), new(175), new(96),
            new(38), new(232), new(BlockId.Wire), new(BlockId.Button, ButtonBlock.Lever), new(BlockId.ElectricStation), new(BlockId.Laser),
            new(BlockId.RegionVisible), new(BlockId.Pressure), new(BlockId.Pressure), new(253),
        ]).Select(block => $"{block.blockID},{block.subId}"),
    ];

    private readonly GameScene _scene = new();

    public SharedMapTests()
    {
        Startup.Run();
        NetworkLobby.IsConnected = false;
    }

    public void Dispose()
    {
        _scene.Dispose();
        // Room puts its walkers into this static property, where they would outlive the test.
        Map.Players = null;
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void WhateverMembersDoAtOnceTheirMapsAreEqualInTheEnd(int seed)
    {
        var random = new Random(seed);
        var room = new Room(random);
        for (var step = 0; step < 2000; step++)
        {
            var member = room.Members[random.Next(room.Members.Length)];
            // A member is drawn in about 500 of the steps and receives one entry in a third of
            // these, about 167, while the order grows past 300. Members thus fall behind, and
            // edits meet maps that have changed.
            if (random.Next(3) > 0)
                member.Edit();
            else
                member.Receive();
            if (random.Next(3) == 0)
                member.Send();
            if (random.Next(20) == 0)
                room.Walkers.Move(member.Map, random);
            if (random.Next(25) == 0)
                member.SeeWalkers();
            if (random.Next(200) == 0)
                room.ReplaceMember();
        }
        room.Settle();

        // Guards against a run that proves nothing because edits hardly collide. Refused counts
        // once per member that refuses, so an edit that four members refuse adds 4 to it, but only
        // 1 to the order.
        Assert.True(room.Refused > 50 && room.Order.Count > 300, $"{room.Refused} of {room.Order.Count} edits were refused.");
        var expected = Describe(room.Members[0].Map.Copy());
        foreach (var member in room.Members)
        {
            Assert.Equal(expected, Describe(member.Map.Copy()));
            Assert.Equal(expected, Describe(member.Shared.Agreed.Copy()));
            // Power and hidden cells are compared with a freshly loaded map, which has not
            // followed the edits one by one. The walkers step on it first, as Settle made them do
            // on the members' maps.
            var newcomer = Load(member.Map);
            room.Walkers.StepOn(newcomer);
            Assert.Equal(PowerIn(newcomer), PowerIn(member.Map));
            Assert.Equal(LookOf(newcomer), LookOf(member.Map));
        }
    }

    /// <summary>
    /// Random.Next excludes its upper bound, hence the + 1: y runs from 10 to 13.
    /// </summary>
    private static Vector3i AnyCell(Random random) => new(
        random.Next(_first.x, _last.x + 1), random.Next(_first.y, _last.y + 1), random.Next(_first.z, _last.z + 1));

    /// <summary>
    /// Takes the map through bytes, so the result shares no object with its source and has only
    /// what the records keep.
    /// </summary>
    private static Map Load(Map map)
    {
        var loaded = Records.Decode<Map>(Records.EncodeLZ4(map.Copy()));
        MapElectrics.PowerUp(loaded);
        return loaded;
    }

    /// <summary>Describes everything that a file of the map contains.</summary>
    private static string Describe(Map map)
    {
        var text = new System.Text.StringBuilder();
        // The upper margin of 6 takes x to 24, which brings in the region block and the lever
        // outside the edited space.
        Map.ExecuteForBlocks(_first - Vector3i.one * 4, _last + Vector3i.one * 6, (x, y, z) =>
        {
            var pos = new Vector3i(x, y, z);
            if (map.GetBlock(pos).hasValue || map.GetSignText(pos) != null)
                text.AppendLine($"{pos} {map.GetBlock(pos).blockID}:{map.GetBlock(pos).data} {map.GetSignText(pos)}");
        });
        // Members may have filled these collections in different orders although their maps are
        // equal, so the entries are sorted first.
        foreach (var guard in map.actived_doorguards.OrderBy(guard => guard.GuardPos.GetHashCode()))
            text.AppendLine($"guard {guard.GuardPos} of {guard.DoorUpperPos}: {guard.Password}");
        foreach (var region in map.actived_regions.OrderBy(region => $"{region.Pos}"))
            text.AppendLine($"region {region.Pos}: {region.Min} to {region.Max}");
        foreach (var (index, decoration) in map.decorations.OrderBy(pair => pair.Key))
            text.AppendLine($"painting {index}: {decoration.blockMin} {decoration.forward}");
        foreach (var source in map.actived_electric_switches.Select(source => $"source {source}").Order())
            text.AppendLine(source);
        return text.ToString();
    }

    private static string PowerIn(Map map)
    {
        List<Vector3i> powered = [];
        Map.ExecuteForBlocks(_first - Vector3i.one, _last + Vector3i.one, (x, y, z) =>
        {
            if (MapElectrics.GetBlockElectricStatus(map, new Vector3i(x, y, z)))
                powered.Add(new Vector3i(x, y, z));
        });
        return string.Join(' ', powered);
    }

    /// <summary>Describes what a player sees, where region blocks hide a part of the map.</summary>
    private static string LookOf(Map map)
    {
        var text = new System.Text.StringBuilder();
        Map.ExecuteForBlocks(_first - Vector3i.one, _last + Vector3i.one, (x, y, z) =>
            text.Append($"{map.GetBlock(x, y, z).blockID}{(map.IsHidden(new Vector3i(x, y, z)) ? "?" : " ")}"));
        return text.ToString();
    }

    /// <summary>People who step on pressure plates. The members see them at different times.</summary>
    private sealed class Walkers : IMapPlayers
    {
        private readonly Vector3i[] _places = new Vector3i[6];

        public (Vector3 Position, Vector2 HeadDirection)? Local => null;

        public bool IsStoodOn(Vector3i cell) => _places.Contains(cell);

        public Vector3? StopBeam(in Segment beam, float damage) => null;

        public void LiftOut(Map map, Vector3i cell) { }

        public Texture? TakeScreenshot(int width, int height) => null;

        /// <summary>Lets one of them step on another plate.</summary>
        public void Move(Map map, Random random)
        {
            // The plates come from one member's map, which may be ahead of or behind the others,
            // so a walker can stand where another member has no plate. Without plates nobody
            // moves.
            var plates = map.actived_electric_switches.FindAll(pos => map.GetRealBlock(pos).block is PressureBlock);
            if (plates.Count > 0)
                _places[random.Next(_places.Length)] = plates[random.Next(plates.Count)];
        }

        public void StepOn(Map map) => Array.ForEach(_places, place => PressureBlockController.OnPlayerStandOn(map, place));
    }

    /// <summary>The members and the edits that the server has ordered.</summary>
    private sealed class Room
    {
        private int _joined;

        public Room(Random random)
        {
            Random = random;
            Map.Players = Walkers;
            // Members is still null while these constructors run, so they must not ask IsMaster.
            Members = [.. Enumerable.Range(0, 4).Select(_ => new Member(this, _joined++))];
        }

        public Random Random { get; }
        public Member[] Members { get; }
        public Walkers Walkers { get; } = new();
        /// <summary>
        /// Grows only at the end; a member's count of received entries is its index here. Actions
        /// are kept as bytes so that receivers decode objects of their own.
        /// </summary>
        public List<(Member Author, byte[] Action)> Order { get; } = [];
        public int Refused { get; set; }

        /// <summary>Waits until everything sent has arrived.</summary>
        public void Settle()
        {
            // One round may not be enough: a painting request that arrives in it makes the master
            // queue a response, which the next round delivers. When nobody has anything unsent,
            // all have read the order to its end.
            do
            {
                Array.ForEach(Members, member => member.Send());
                foreach (var member in Members)
                {
                    while (member.Receive())
                        continue;
                }
            }
            while (Members.Any(member => member.HasUnsent));
            Array.ForEach(Members, member => member.SeeWalkers());
        }

        /// <summary>Lets a member leave, and somebody else join.</summary>
        public void ReplaceMember()
        {
            var newcomer = new Member(this, _joined++);
            newcomer.TakeMapOf(Members[0]);
            // Slot 0 is never drawn, so the master stays. What the leaving member had not sent is
            // lost with it, but its entries in the order still reach the others.
            Members[Random.Next(1, Members.Length)] = newcomer;
        }
    }

    private sealed class Member
    {
        private readonly Room _room;
        private readonly string _id;
        private readonly MapManager _manager;
        private readonly Queue<NetworkMsgPlayerAction> _unsent = [];
        private int _received;
        private float _time;

        public Member(Room room, int number)
        {
            _room = room;
            _id = $"member {number}";
            _manager = new GameObject(_id).AddComponent<MapManager>();
            _manager.meta = new Playground.Plot(new Vector3i(47, 47, 47));
            Map.ExecuteForBlocks(_first - new Vector3i(4, 1, 4), _last with { y = _first.y - 1 } + new Vector3i(4, 0, 4), (x, y, z) =>
                Map.SetBlock(x, y, z, TestBlocks.Stone));
            // Has to be placed before the corners are set below, as that code expects its region
            // to be the first. The corners take in y 10 and 11, the lower two of four layers.
            _manager.SetBlockAndRebuild(_regionBlock, new DataBlock(BlockId.RegionVisible));
            _manager.SetBlockAndRebuild(_regionBlock + Vector3i.right, TestBlocks.Stone);
            _manager.SetBlockAndRebuild(_lever, new DataBlock(BlockId.Button, ButtonBlock.Lever) { direction = BlockDirection.Right });
            (Map.actived_regions[0].Min, Map.actived_regions[0].Max) = (_first, _last with { y = _first.y + 1 });
            _manager.isShown = false;
            Shared = SharedMap.Of(_manager);
        }

        public Map Map => _manager.map;
        public SharedMap Shared { get; }
        public bool HasUnsent => _unsent.Count > 0;

        private bool IsMaster => this == _room.Members[0];
        private Random Random => _room.Random;

        /// <summary>Loads the map that the master sends. All edits that the master gets after that will arrive here, too.</summary>
        public void TakeMapOf(Member master)
        {
            _manager.map = Load(master.Shared.Agreed);
            // The agreed map and this count belong together: the newcomer goes on with the entry
            // that the master reads next. The master's own view can hold edits that are still
            // unsent, which would arrive once more.
            _received = master._received;
        }

        public void SeeWalkers()
        {
            _room.Walkers.StepOn(Map);
            _manager.AfterUpdate();
        }

        public void Edit()
        {
            var action = Choose();
            action.occurredTime = _time++;
            if (Shared.Do(new MapEdit(action, _id, StandOnMapCategory.Crafting, Vector3.Zero, IsMaster)))
                _unsent.Enqueue(action);
        }

        public void Send()
        {
            while (_unsent.TryDequeue(out var action))
                _room.Order.Add((this, Records.Encode(action)));
        }

        /// <summary>
        /// Reads one entry of the order, own edits included, and returns false when none is left.
        /// Members other than the master pass over a painting request; the master queues an answer
        /// to it.
        /// </summary>
        public bool Receive()
        {
            if (_received == _room.Order.Count)
                return false;
            var (author, bytes) = _room.Order[_received++];
            var action = Records.Decode<NetworkMsgPlayerAction>(bytes);
            var edit = new MapEdit(action, author._id, StandOnMapCategory.Crafting, Vector3.Zero, author.IsMaster);
            if (!edit.IsRequest)
                _room.Refused += Shared.Receive(edit, out _) ? 0 : 1;
            else if (IsMaster)
                Respond((NetworkMsgPlayerCraftDecoration)action);
            return true;
        }

        /// <summary>
        /// Places nothing by itself. The answer gets the master's index and time, and takes effect
        /// when it comes back through the order, for the master too.
        /// </summary>
        private void Respond(NetworkMsgPlayerCraftDecoration placed)
        {
            placed.status = ActionCraftDecorationStatus.Response;
            placed.decoration!.index = Map.GetDecorationIndexDelayed();
            placed.occurredTime = _time++;
            _unsent.Enqueue(placed);
        }

        private NetworkMsgPlayerAction Choose()
        {
            var cell = AnyCell(Random);
            switch (Random.Next(10))
            {
                case < 5:
                    return FarPlayer.Put(cell, $"{_materials[Random.Next(_materials.Length)]},{Random.Next(4)}");
                case < 7:
                    return FarPlayer.Destroy(cell);
                case 7:
                    return PutOrBreakPainting(cell);
                // An 8 flips the lever one time in ten, so 1 in 100 draws; the other 8s go to the
                // default case with the 9s.
                case 8 when Random.Next(10) == 0:
                    return FarPlayer.Operate(_lever, BlockOperations.FlipLever, $"{Random.Next(2)}");
                default:
                    return Use(cell);
            }
        }

        private NetworkMsgPlayerAction PutOrBreakPainting(Vector3i cell)
        {
            if (Map.decorations.Values.FirstOrDefault(painting => !Map.IsTemporary(painting)) is { } old && Random.Next(3) == 0)
            {
                return new NetworkMsgPlayerCraft
                {
                    type = ActionCraftType.DestroyFurniture, position = old.blockMin, parameters = $"{old.index}",
                };
            }
            // The master numbers its painting itself and sends it as a response at once. Others
            // use a local number and ask.
            var placed = FarPlayer.Hang(cell, _id, IsMaster ? Map.GetDecorationIndex() : Map.GetDecorationIndexLocal());
            placed.status = IsMaster ? ActionCraftDecorationStatus.Response : ActionCraftDecorationStatus.Request;
            return placed;
        }

        /// <summary>
        /// Picks an operation that suits the block in the member's own view, which others may have
        /// replaced before the edit reaches them. A region block at x 16 gets "14,11,14,16,12,18",
        /// so the width of its region depends on where it stands.
        /// </summary>
        private NetworkMsgPlayerAction Use(Vector3i cell) => Map.GetRealBlock(cell).block switch
        {
            SignBlock => Craft(cell, ActionCraftType.ChangeSignText, $"Text {Random.Next(100)}"),
            TrackBlock rail => Craft(cell, ActionCraftType.ChangeDirection, $"{rail.id},{Random.Next(4)}"),
            LeverBlock => FarPlayer.Operate(cell, BlockOperations.FlipLever, $"{Random.Next(2)}"),
            DoorGuardBlock => FarPlayer.Operate(cell, BlockOperations.SetCode, $"{Random.Next(9999)}"),
            RegionVisibleBlock => FarPlayer.Operate(cell, BlockOperations.SetRegion, $"{_first.x},11,{_first.z},{cell.x},12,{_last.z}"),
            _ => FarPlayer.Operate(cell, BlockOperations.SwitchStatus, $"{Random.Next(2)}"),
        };

        private static NetworkMsgPlayerCraft Craft(Vector3i cell, ActionCraftType type, string parameters) =>
            new() { type = type, position = cell, parameters = parameters };
    }
}
