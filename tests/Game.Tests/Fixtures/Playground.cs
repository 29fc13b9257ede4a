using System.Numerics;
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

/// <summary>
/// The real local player on a stone floor, looking along z. The HUD is hidden; tests press its buttons directly.
/// </summary>
internal sealed class Playground : IDisposable
{
    /// <summary>The cell of the player's feet.</summary>
    public static readonly Vector3i Start = new(20, 10, 20);

    private readonly TestBar _bar;

    public Playground()
    {
        Startup.Run();
        _bar = PanelHUD.Instance.GetPart<TestBar>(450);
        _bar.active = true;
        NetworkLobby.IsConnected = true;
        var map = new Map();
        Map.ExecuteForBlocks(new Vector3i(0, 9, 0), new Vector3i(47, 9, 47), (x, y, z) =>
            map.SetBlock(new Vector3i(x, y, z), new DataBlock(BlockId.Stone)));
        var meta = new Plot(new Vector3i(47, 47, 47));
        Scene.Finish(MapsManager.instance.DoLoadRemoteMap(meta, map));
        MapsManager.instance.ShowMap(meta);
        Enter(Start + new Vector3(0.5f, 0, 0.5f));
    }

    public GameScene Scene { get; } = new();
    public LocalPlayer Player => PlayersManager.localPlayer;
    public Map Map => MapsManager.activedMap!;

    /// <summary>The texts of the message feed, oldest first.</summary>
    public List<string> Messages
    {
        get
        {
            List<string> texts = [];
            var feed = PanelHUD.Instance.messages.GetMessages(MsgCategory.All);
            feed.ForEach(0, feed.count - 1, (entry, _) => texts.Insert(0, ((MsgDataNormal)entry).message));
            return texts;
        }
    }

    public VEItem? MaterialSelected
    {
        get => _bar.MaterialSelected;
        set => _bar.MaterialSelected = value;
    }

    public bool HasAskedForTool => _bar.HasAskedForTool;

    /// <summary>How often the player was told that a material can't be placed.</summary>
    public int Refusals => _bar.Refusals;

    public static void Hold<T>(bool isDown = true) => InputsManager.SetButtonValue(typeof(T).Name, isDown);

    public static void Push(float ahead, float right = 0)
    {
        InputsManager.SetAxisValue(InputsManager.MOVEMENT_ALIAS_V, ahead);
        InputsManager.SetAxisValue(InputsManager.MOVEMENT_ALIAS_H, right);
    }

    public static TestGame Play(string game, int mode = 0, GameRules? rules = null)
    {
        var logic = new TestGame(rules);
        Play(logic, game, mode);
        return logic;
    }

    public static void PlayDisguise() => Play(new QuorvanelLogic(), GameIds.Disguise, mode: 0);

    /// <summary>Loads and shows one of the game's own maps.</summary>
    public void Visit(string name)
    {
        var meta = BuiltInMaps.Describe(MapLayouts.Named(name));
        MapsManager.instance.DestroyMap(MapsManager.activedMapManager!);
        // A home template is stored like the player's own maps, which begin as copies of it.
        Scene.Finish(meta is HomeTemplateMapMeta
            ? MapsManager.instance.DoLoadRemoteMap(meta, Records.Decode<Map>(File.ReadAllBytes(meta.DataPath)))
            : MapsManager.instance.DoLoadMap(meta));
        MapsManager.instance.ShowMap(meta)!.meta = new Plot(meta.maxBlock);
        Enter(Map.spawnPosition);
    }

    /// <summary>Adds another player at an offset from the local one.</summary>
    public RemotePlayer Join(string id, Vector3 offset)
    {
        var other = new FarPlayer(this, id);
        other.State.position = Player.position + offset;
        other.State.bool_values2 = NetworkMsgPlayerRegularData.InstantMove;
        other.Do();
        return other.Shown;
    }

    /// <summary>Places a block at an offset from the player's feet, and returns its cell.</summary>
    public Vector3i Put(int x, int y, int z, DataBlock block)
    {
        Map.SetBlock(Start + new Vector3i(x, y, z), block);
        return Start + new Vector3i(x, y, z);
    }

    public void Take(int weapon) => Player.RefreshPlayerModelItem(ItemWeaponsManager.GetWeapon(weapon));

    public void Step() => Scene.Run(1.0 / Time.FramesPerSecond);

    /// <summary>Returns the actions of a type that the player has sent since the last call.</summary>
    public List<T> TakeSent<T>()
    {
        var actions = Player.GetPlayerUpdatedData()!.actions;
        List<T> sent = [.. actions.OfType<T>()];
        actions.Clear();
        return sent;
    }

    /// <summary>Returns everything that the player has sent since the last call to the player, as the server does.</summary>
    public List<NetworkMsgPlayerAction> ReturnSent()
    {
        var state = Player.GetPlayerUpdatedData()!;
        List<NetworkMsgPlayerAction> sent = [.. state.actions.OfType<NetworkMsgPlayerAction>()];
        MsgUpdatePlayer.ProcessPlayerMessage(
            new RoomMember(1, Player.identify!), wasMaster: false, Records.Decode<NetworkMsgPlayerRegularData>(Records.Encode(state)));
        state.actions.Clear();
        return sent;
    }

    public void Dispose()
    {
        InputsManager.CleanInputs();
        NetworkLobby.IsConnected = false;
        NetworkRoom.room = null;
        NetworkRoom.logic = null;
        Scene.Dispose();
    }

    private static void Play(LogicBase logic, string game, int mode)
    {
        logic.status = GameStatus.Playing;
        NetworkRoom.room = new NetworkRoomData { game = game, mode = mode };
        NetworkRoom.logic = logic;
        if (MapsManager.activedMapManager is { } map)
            logic.SetGameMap(map);
    }

    private void Enter(Vector3 place)
    {
        Player.active = true;
        Player.standOnMap = StandOnMapCategory.Game;
        Player.RefreshPlayerProfile();
        Player.appearance = new NetworkMsgPlayerAppearancePlayer();
        Player.RefreshPlayerModel();
        Player.Teleport(place);
        Scene.Run(0.2);
    }

    /// <summary>A game in which everybody can hit everybody, and falls cause damage.</summary>
    internal sealed class TestGame(GameRules? rules) : LogicBase
    {
        public override GameRules Rules { get; } = rules ?? new GameRules();

        public List<(Vector3 Center, float Radius)> Explosions { get; } = [];

        public override bool AreEnemies(PlayerBase attacker, PlayerBase victim) => true;

        public override HitPlayerInformation? GetHitPlayerInformation(PlayerBase player, Segment segment) =>
            PlayersManager.GetHitPlayerInformation(segment, other => other != player);

        public override void HandleExplorsionHitPlayers(Vector3 center, float radius, float damage) =>
            Explosions.Add((center, radius));

        public override bool ReceiveFallDamageDuringGame() => true;

        public override IEnumerator<Wait> StartGameLogic() => throw new NotSupportedException();
    }

    private sealed class TestBar : HUDBase, IBuildingBar
    {
        public VEItem? MaterialSelected { get; set; }

        public bool HasAskedForTool { get; private set; }

        public int Refusals { get; private set; }

        public void AskForTool() => HasAskedForTool = true;

        public void RefuseMaterial() => Refusals++;
    }

    /// <summary>A map on which players may build everywhere except at its bottom and its edges.</summary>
    internal sealed class Plot(Vector3i last) : MapMeta("test", "playground")
    {
        private static readonly Vector3i _rim = new(3, 1, 3);

        protected override (Vector3i Min, Vector3i Max)? BuildRegion => (_rim, last - _rim);
    }
}
