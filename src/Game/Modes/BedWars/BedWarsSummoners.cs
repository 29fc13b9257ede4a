namespace Quorvanel;

/// <summary>The types of generators, in the order that actions and records use.</summary>
public enum SummonerKind { Team, Diamond, Crystal }

/// <summary>
/// All generators of a map. The master decides when something drops and who collects it, and all members show that. All of
/// them store the time of the last drop, so that a new master continues with the same rhythm.
/// </summary>
public sealed class BedWarsSummoners : VEComponent, IUpdate
{
    private const float PickDistanceSquared = 2.5f;

    private BedWarsSummoner[][] _summoners = [];

    private static LocalPlayer Player => PlayersManager.localPlayer;

    public void InitSummoners(BedWarsMapMeta meta, IReadOnlyList<VECurrency> currencies)
    {
        _summoners =
        [
            [.. meta.teams_meta.Select(team => Create(team.summoner, BedWarsSummoner.TeamSlots(currencies)))],
            [.. meta.summoners_meta_diamonds.Select(place => Create(place, new SlotKind(currencies[2], 10)))],
            [.. meta.summoners_meta_crystals.Select(place => new BedWarsSummonerCrystal(Transform, meta, place, currencies[3]))],
        ];

        BedWarsSummoner Create(BedWarsMetaSummoner place, params SlotKind[] slots) => new(Transform, meta, place, slots);
    }

    /// <summary>Creates the state at the start of a round.</summary>
    public BedWarsServerData CreateData() => new()
    {
        summoners_data_teams = new ushort[CountSlots(SummonerKind.Team)],
        summoners_data_diamonds = new ushort[CountSlots(SummonerKind.Diamond)],
        summoners_data_crystals = new ushort[CountSlots(SummonerKind.Crystal)],
    };

    /// <summary>Whether a received state matches the generators of this map.</summary>
    public bool Fits(BedWarsServerData data) =>
        Enum.GetValues<SummonerKind>().All(kind => WordsOf(data, kind).Length == CountSlots(kind));

    public void ResetSummoners()
    {
        foreach (var summoner in _summoners.SelectMany(kind => kind))
            summoner.ResetSummoner();
    }

    /// <summary>Shows the piles that exist already, for a player who joins during the round.</summary>
    public void ShowPiles(BedWarsServerData data)
    {
        foreach (var kind in Enum.GetValues<SummonerKind>())
        {
            foreach (var (i, word) in WordsOf(data, kind).Index())
            {
                var slots = _summoners[(int)kind][0].ingots.Length;
                if (SummonerSlot.FromWord(word).Count > 0)
                    _summoners[(int)kind][i / slots].ingots[i % slots].ShowPile();
            }
        }
    }

    /// <summary>Lets items drop and players collect them. Called in each pass of the round, on the master only.</summary>
    /// <param name="teams">The number of teams in the round. Generators at unused bases produce nothing.</param>
    public void MasterCheckSummoners(BedWarsServerData data, int teams)
    {
        foreach (var kind in Enum.GetValues<SummonerKind>())
        {
            foreach (var (i, summoner) in _summoners[(int)kind].Index())
            {
                var slots = summoner.ingots.Length;
                if (kind != SummonerKind.Team || i < teams)
                    Check(kind, i, summoner, WordsOf(data, kind).AsSpan(i * slots, slots));
            }
        }
    }

    /// <summary>Repeats an action of the master. Invalid parameters are ignored.</summary>
    /// <param name="data">The local state, which contains the levels.</param>
    public void Replay(BedWarsAction action, string? parameters, BedWarsServerData data)
    {
        var fields = new FieldReader(parameters, '\t');
        var isPick = action >= BedWarsAction.ServerPickTeamIngots;
        var kind = (SummonerKind)((int)action % 3);
        PlayerBase? picker = null;
        if (isPick && (!fields.TryRead(out string id) || (picker = PlayersManager.GetPlayerById(id)) == null))
            return;
        if (!fields.TryRead(out int index) || _summoners[(int)kind].ElementAtOrDefault(index) is not { } summoner)
            return;
        var slot = 0;
        if (isPick)
        {
            foreach (var drop in summoner.ingots)
            {
                if (fields.TryRead(out int amount) && amount > 0)
                    drop.PickedByPlayer(picker!, amount);
            }
        }
        else if ((kind != SummonerKind.Team || fields.TryRead(out slot)) && summoner.ingots.ElementAtOrDefault(slot) is { } drop)
        {
            drop.SpawnIngot(SummonerSlot.FromWord(WordsOf(data, kind)[index * summoner.ingots.Length + slot]).Level);
        }
    }

    public void Update()
    {
        var isShown = Player.standOnMap == StandOnMapCategory.Game;
        foreach (var summoner in _summoners.SelectMany(kind => kind))
        {
            summoner.Node.GameObject.IsActive = isShown;
            if (isShown)
                summoner.UpdateSummoner();
        }
    }

    protected override void OnDestroy()
    {
        foreach (var summoner in _summoners.SelectMany(kind => kind))
            summoner.Release();
    }

    private static ushort[] WordsOf(BedWarsServerData data, SummonerKind kind) => kind switch
    {
        SummonerKind.Team => data.summoners_data_teams,
        SummonerKind.Diamond => data.summoners_data_diamonds,
        _ => data.summoners_data_crystals,
    } ?? [];

    private static void Send(BedWarsAction action, params IEnumerable<object?> fields) =>
        Player.RegisterLogicRelatedAction(new NetworkMsgPlayerLogicRelated
        {
            game = GameIds.BedWars,
            action = (byte)action,
            parameters = string.Join('\t', fields),
        });

    private int CountSlots(SummonerKind kind) => _summoners[(int)kind].Sum(summoner => summoner.ingots.Length);

    private static void Check(SummonerKind kind, int index, BedWarsSummoner summoner, Span<ushort> words)
    {
        var hasDropped = false;
        for (var slot = 0; slot < words.Length; slot++)
        {
            var state = SummonerSlot.FromWord(words[slot]);
            if (!summoner.ingots[slot].IsDue(state.Level))
                continue;
            summoner.ingots[slot].SpawnIngot(state.Level);
            words[slot] = (state with { Count = state.Count + 1 }).ToWord();
            hasDropped = true;
            object[] fields = kind == SummonerKind.Team ? [index, slot] : [index];
            Send(BedWarsAction.ServerSpawnTeamIngots + (byte)kind, fields);
        }
        if (!hasDropped)
            GiveToNearbyPlayer(kind, index, summoner, words);
    }

    private static void GiveToNearbyPlayer(SummonerKind kind, int index, BedWarsSummoner summoner, Span<ushort> words)
    {
        int[] amounts = Array.ConvertAll(words.ToArray(), word => SummonerSlot.FromWord(word).Count);
        if (amounts.All(amount => amount == 0) || PlayersManager.GetPlayersAny(IsNear) is not { } picker)
            return;
        for (var slot = 0; slot < words.Length; slot++)
        {
            words[slot] = (SummonerSlot.FromWord(words[slot]) with { Count = 0 }).ToWord();
            if (amounts[slot] > 0)
                summoner.ingots[slot].PickedByPlayer(picker, amounts[slot]);
        }
        Send(BedWarsAction.ServerPickTeamIngots + (byte)kind, [picker.identify, index, .. amounts]);

        bool IsNear(PlayerBase player) => player.IsAlive && player.standOnMap == StandOnMapCategory.Game
            && Vector3.DistanceSquared(player.position, summoner.ingots_position) <= PickDistanceSquared;
    }
}
