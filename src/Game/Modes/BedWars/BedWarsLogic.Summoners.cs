namespace Quorvanel;

/// <content>The generators: their state, and the messages about them.</content>
public sealed partial class BedWarsLogic
{
    /// <summary>The upgrades that the local player has bought in this round.</summary>
    private readonly HashSet<(int Slot, int Level)> _ownUpgrades = [];

    private BedWarsSummoners? _summoners;

    /// <summary>The state of all generators. The master's is authoritative, and replaces that of the others.</summary>
    private BedWarsServerData _serverData = new();

    private Dictionary<int, string?[]?> _playerTeams = [];
    private string? _masterId;

    /// <summary>Raised when a team's generator was upgraded.</summary>
    public event Action? SummonerUpgraded;

    public override byte[]? GetGameRelatedData() =>
        status == GameStatus.Playing && NetworkRoom.IsMasterClient ? Records.Encode(_serverData) : null;

    public override void SetGameRelatedData(string playerId, byte[] data)
    {
        if (status != GameStatus.Playing || playerId != NetworkRoom.MasterClientId
            || !Records.TryDecode<BedWarsServerData>(data, "The state of the generators", out var state)
            || !_summoners!.Fits(state))
        {
            return;
        }
        // Levels only rise, and the master may not know of the latest upgrade yet, so the higher level is kept.
        for (var i = 0; i < state.summoners_data_teams!.Length; i++)
        {
            var slot = SummonerSlot.FromWord(state.summoners_data_teams[i]);
            var known = SummonerSlot.FromWord(_serverData.summoners_data_teams![i]);
            state.summoners_data_teams[i] = (slot with { Level = Math.Max(slot.Level, known.Level) }).ToWord();
        }
        _serverData = state;
        SummonerUpgraded?.Invoke();
    }

    public override void HandleLogicRelatedAction(RemotePlayer player, NetworkMsgPlayerLogicRelated action)
    {
        var kind = (BedWarsAction)action.action;
        if (status != GameStatus.Playing)
            return;
        if (kind == BedWarsAction.UpgradeSummoner)
            HandleUpgrade(player, action.parameters);
        else if (kind < BedWarsAction.UpgradeSummoner && action.isFromMaster)
            _summoners!.Replay(kind, action.parameters, _serverData);
    }

    /// <summary>Returns the level of a slot at a team's base. The first slot starts at level 1, all others at 0.</summary>
    public int GetSummonerLevel(int team, int slot)
    {
        var word = _serverData.summoners_data_teams?.ElementAtOrDefault(team * BedWarsUpgrades.Slots + slot) ?? 0;
        return Math.Max(SummonerSlot.FromWord(word).Level, slot == 0 ? 1 : 0);
    }

    /// <summary>Buys the next level of a slot at the team's base. Does nothing if the player can't pay for it.</summary>
    public void UpgradeSummoner(int slot)
    {
        var level = GetSummonerLevel(OwnTeam, slot) + 1;
        if (BedWarsUpgrades.PriceOf(slot, level) is not { } price || !items_system!.ConsumeCurrency(price.Currency, price.Amount))
            return;
        _ownUpgrades.Add((slot, level));
        RaiseLevel(OwnTeam, slot, level);
        SendUpgrade(slot, level);
    }

    private void CreateSummoners(BedWarsMapMeta meta)
    {
        _summoners = new GameObject("summoners").AddComponent<BedWarsSummoners>();
        _summoners.InitSummoners(meta, items_system!.Currencies);
        _serverData = _summoners.CreateData();
    }

    /// <param name="known">The state that a player receives who joins during the round; null at its start.</param>
    private void BeginSummoners(BedWarsServerData? known)
    {
        _ownUpgrades.Clear();
        _serverData = known != null && _summoners!.Fits(known) ? known : _summoners!.CreateData();
        _summoners.ShowPiles(_serverData);
    }

    private void UpdateSummoners()
    {
        if (_masterId != NetworkRoom.MasterClientId)
            ResendUpgrades();
        _masterId = NetworkRoom.MasterClientId;
        if (!NetworkRoom.IsMasterClient || !IsPlaying)
            return;
        items_system!.ground.MasterCheckPickGroundItems();
        _summoners!.MasterCheckSummoners(_serverData, TeamCount);
    }

    /// <summary>Sends the local player's upgrades again, in case the previous master has not forwarded them.</summary>
    private void ResendUpgrades()
    {
        foreach (var (slot, level) in _ownUpgrades)
            SendUpgrade(slot, level);
    }

    private void SendUpgrade(int slot, int level) => Player.RegisterLogicRelatedAction(new NetworkMsgPlayerLogicRelated
    {
        game = GameIds.BedWars,
        action = (byte)BedWarsAction.UpgradeSummoner,
        parameters = $"{OwnTeam}\t{slot}\t{level}",
    });

    private void HandleUpgrade(RemotePlayer buyer, string? parameters)
    {
        var fields = new FieldReader(parameters, '\t');
        var isRead = fields.TryRead(out int team) & fields.TryRead(out int slot) & fields.TryRead(out int level);
        var isOwnBase = isRead && team != Teams.None && team == TeamOf(buyer.identify);
        if (!isOwnBase || BedWarsUpgrades.PriceOf(slot, level) is not { Amount: > 0 } price)
            return;
        RaiseLevel(team, slot, level);
        if (team != OwnTeam || string.CompareOrdinal(buyer.identify, VEPlayerData.Identify) > 0)
            return;
        // Two players of the team have bought the same upgrade at the same time. The one whose id sorts last is refunded.
        if (_ownUpgrades.Remove((slot, level)))
            items_system!.Receive(new VEItemInventory(items_system.Currencies[price.Currency].item, price.Amount, stackable: true));
    }

    private void RaiseLevel(int team, int slot, int level)
    {
        var words = _serverData.summoners_data_teams!;
        var index = team * BedWarsUpgrades.Slots + slot;
        var state = SummonerSlot.FromWord(words[index]);
        words[index] = (state with { Level = Math.Max(state.Level, level) }).ToWord();
        SummonerUpgraded?.Invoke();
    }
}
